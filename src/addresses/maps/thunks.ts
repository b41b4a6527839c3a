import { AppConfigService } from '../../core/AppConfigService';
import { latest } from '../../core/latest';
import { answerInTime } from '../../core/server/answerInTime';
import { updateCityStreets } from '../../restaurants/actions';
import { bind } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { resetMapsApiKeyError } from './actions';
import type { MapPickedDistrict } from './types';

/** The marker stands in another district. */
export const changeMapDistrict =
  (district: MapPickedDistrict): AppThunk<void> =>
  (dispatch) => {
    dispatch(updateCityStreets(district.cityId));
    dispatch({ type: 'CHANGE_MAP_DISTRICT', payload: district });
  };

/** Only the last check counts, and none after the guest has left the map. */
const beginCheck = latest();

/** Finds a key that the maps service takes. The guest is told when that takes too long; a late key still opens the map. */
export const getValidApiKey = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const show = bind(dispatch, getState, beginCheck());
  const finish = (key: string | null | undefined) =>
    show(
      key
        ? { type: 'GET_VALID_API_KEY_SUCCESS', payload: key }
        : { type: 'GET_VALID_API_KEY_ERROR', payload: Theme.dictionary.yandexMaps.keyError },
    );
  show({ type: 'GET_VALID_API_KEY_START' });
  try {
    finish(await answerInTime(AppConfigService.getInstance().getValidMapsApiKey(), finish));
  } catch {
    show({ type: 'GET_VALID_API_KEY_ERROR', payload: Theme.dictionary.yandexMaps.error });
  }
};

/** The guest leaves the map: the next visit begins anew. */
export const resetMaps = (): AppThunk<void> => (dispatch, getState) => {
  beginCheck();
  if (getState().maps.apiKeyError) dispatch(resetMapsApiKeyError());
  dispatch({ type: 'RESET_MAPS' });
};
