import { clientStateSelector } from '../cart/clientState/selectors';
import { CacheService } from '../core/CacheService';
import { asRecord } from '../core/outsideData';
import { selectOrderTerminal } from '../restaurants/terminals/actions';
import type { AppThunk } from '../store/types';
import type { Address } from './Address';
import { resetDeliveryAddress } from './actions';
import { addressListSelector } from './selectors';

/** From now on the guest sees that the order goes there. */
export const showChosenAddress =
  (address: Address): AppThunk<void> =>
  (dispatch) => {
    dispatch({ type: 'SELECT_DELIVERY_ADDRESS', payload: address.getAppId() });
    CacheService.getInstance().cacheSelectedDeliveryAddress(address);
  };

/** The address chosen for the order is also kept by itself, and has to follow the guest's changes. */
export async function updateChosenAddress(changed: Address): Promise<void> {
  const cache = CacheService.getInstance();
  const chosen = asRecord(await cache.getSelectedDeliveryAddress());
  if (chosen.app_id === changed.getAppId()) await cache.cacheSelectedDeliveryAddress(changed);
}

/**
 * The server hasn't taken the guest's choice: shows him where the order really goes, so that no dinner is sent to
 * an address that he believes to have left.
 */
export const showHeldAddress = (): AppThunk<void> => (dispatch, getState) => {
  const { SelectedDeliveryAddress } = clientStateSelector(getState());
  const held = addressListSelector(getState()).find((address) =>
    address.isClientStateAddress(SelectedDeliveryAddress),
  );
  if (!held) {
    dispatch(resetDeliveryAddress());
  } else if (held.getAppId() !== getState().address.deliveryAddress) {
    dispatch(showChosenAddress(held));
    dispatch(selectOrderTerminal());
  }
};
