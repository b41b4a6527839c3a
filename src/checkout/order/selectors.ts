import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { v2isOrderSumValidSelector } from '../../restaurants/delivery/selectors';
import {
  deliveryAddressSelector,
  deliveryAddressTypeErrorSelector,
  inHallSelectedTableSelector,
  inHallTerminalTablesCountSelector,
  v2inHallTerminalSelector,
  v2isTerminalSelectedSelector,
  v2selfServiceTerminalSelector,
} from '../../restaurants/selectors';
import { v2IsTimeSelectedSelector } from '../../restaurants/timing/selectors';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { forOrderType } from '../../store/enums';
import { allowDisableCallbackSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { clientStateOrderFormSelector } from '../orderData/selectors';
import { callbackStateSelector } from '../selectors';

/** The guest says who he is once he has said where and when. */
export const isOrderFormActiveSelector = (state: RootState): boolean =>
  v2isTerminalSelectedSelector(state) && v2IsTimeSelectedSelector(state);

/** The restaurant knows enough of the guest. */
function isFormValidSelector(state: RootState): boolean {
  const { name, phone, email } = clientStateOrderFormSelector(state);
  const { personalInfoEmailFieldRequired } = Injector.get(ViewSettingsService);
  const { hideEmail } = AppConfigService.getInstance();
  return name !== '' && phone !== '' && (email !== '' || hideEmail || !personalInfoEmailFieldRequired);
}

/** The guest is asked here, and not in the cart, whether he wants a call. */
export const isCallAskedInOrderSelector = (state: RootState): boolean =>
  !AppConfigService.getInstance().callMeBackSliderInCart && allowDisableCallbackSelector(state) === true;

/** The guest can go on to the payment. */
export const isOrderScreenButtonEnabled = (state: RootState): boolean =>
  isOrderFormActiveSelector(state) &&
  isFormValidSelector(state) &&
  isPlaceServed(state) &&
  !(isCallAskedInOrderSelector(state) && callbackStateSelector(state) === null) &&
  !deliveryAddressTypeErrorSelector(state);

const isPlaceServed = (state: RootState): boolean =>
  forOrderType(orderTypeSelector(state), {
    // Whoever deletes the chosen address leaves it on the server: nothing may go there unseen.
    delivery: deliveryAddressSelector(state) !== null && v2isOrderSumValidSelector(state) === true,
    pickup: v2selfServiceTerminalSelector(state)?.CanOrderSelfService === true,
    hall: v2inHallTerminalSelector(state)?.CanOrderSelfService === true && isTableChosen(state),
  }) ?? true;

/** Tables are counted from 1. */
function isTableChosen(state: RootState): boolean {
  const table = inHallSelectedTableSelector(state) ?? 0;
  return table > 0 && table <= (inHallTerminalTablesCountSelector(state) ?? 0);
}
