import { fetchAddresses } from '../../addresses/thunks';
import { authSelector } from '../../cabinet/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { updateConfig } from '../../store/application/thunks';
import { outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';

/** Reads the remote configuration anew. With maps the guest has other addresses than without. */
export const readConfiguration = (): AppThunk =>
  outlivesRestaurant(async (dispatch, getState) => {
    const config = AppConfigService.getInstance();
    const usedMaps = config.isUseMaps();
    await dispatch(updateConfig());
    const { dataLoaded } = getState().application;
    if (dataLoaded && config.isUseMaps() !== usedMaps) dispatch(fetchAddresses(authSelector(getState())));
  });
