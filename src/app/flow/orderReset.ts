import { getAddressList } from '../../addresses/cabinet/thunks';
import { setDeliveryAddressWithTerminalSelect } from '../../addresses/thunks';
import { authSelector } from '../../cabinet/selectors';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { fetchClientState, postServerOrderType } from '../../cart/clientState/thunks';
import { setSelfServiceTerminal } from '../../checkout/destination/thunks';
import { changeOrderInfoLoader, resetOrderInfo } from '../../checkout/orderInfo/actions';
import { setPartialPayUsedPoints } from '../../checkout/partialPay/thunks';
import { here } from '../../checkout/placing/keepOrder';
import { recallPayment } from '../../checkout/placing/lookForOrder';
import { isAnotherCart, stateOfOrder } from '../../checkout/placing/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { deliveryAddressSelector, v2orderTerminalIdSelector } from '../../restaurants/selectors';
import { orderTypes } from '../../store/enums';
import { selfServiceTerminalsSelector } from '../../store/selectors';
import type { AppThunk, RootState } from '../../store/types';

/** After an order: an empty cart that goes where the last order went. */
export const resetAfterOrder = (): AppThunk => async (dispatch, getState) => {
  dispatch(changeOrderInfoLoader(true));
  const state = stateOfOrder(getState());
  // The guest may have begun another cart, which goes where he has said, and is paid as he has said.
  const orderType = orderTypeSelector(getState()) ?? orderTypeSelector(state);
  const chooseDestinationAgain = destinationOf(state);
  if (authSelector(state)) dispatch(getAddressList());
  if (orderType !== undefined) await dispatch(postServerOrderType(orderType));

  let isFetched = false;
  await dispatch(
    fetchClientState(undefined, ({ Cart, OrderType }) => {
      isFetched = true;
      const isEmpty = Cart?.Content.length === 0;
      // The next order has a comment of its own.
      if (isEmpty) CacheService.getInstance().removeWrittenWishes(here());
      if (isEmpty && OrderType === undefined) dispatch(chooseDestinationAgain);
      else dispatch(changeOrderInfoLoader(false));
      dispatch(resetOrderInfo());
      if (!isAnotherCart(getState())) dispatch(setPartialPayUsedPoints(0, false));
    }),
  );
  // The guest couldn't leave the screen of the finished order while its button is busy.
  if (!isFetched) dispatch(changeOrderInfoLoader(false));
  // An earlier order may still have to be paid.
  dispatch(recallPayment());
};

/** Chooses the place where this state's order goes once more, unless the restaurant wants guests to choose anew. */
function destinationOf(state: RootState): AppThunk<void> {
  const orderType = orderTypeSelector(state);
  const address = deliveryAddressSelector(state);
  const terminalId = v2orderTerminalIdSelector(state);
  const { orderSuccessDisableAddressCache, orderSuccessDisableTerminalCache } =
    AppConfigService.getInstance();

  return (dispatch, getState) => {
    if (orderType === orderTypes.delivery && address && !orderSuccessDisableAddressCache) {
      dispatch(setDeliveryAddressWithTerminalSelect(address));
    }
    if (orderType === orderTypes.pickup && !orderSuccessDisableTerminalCache) {
      const terminal = selfServiceTerminalsSelector(getState())?.find(({ ID }) => ID === terminalId);
      if (terminal) dispatch(setSelfServiceTerminal(terminal));
    }
  };
}
