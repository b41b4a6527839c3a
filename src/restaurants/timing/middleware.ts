import { orderTypeSelector } from '../../cart/clientState/selectors';
import {
  clientStateDeliveryTimeSelector,
  clientStatePaymentTypeSelector,
  isClientStateASAPSelector,
} from '../../checkout/orderData/selectors';
import { postOrderOnServer } from '../../checkout/placing/sendOrder';
import { Injector } from '../../core/Injector';
import { logError } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import type { AppAction, AppMiddleware, RootState } from '../../store/types';
import { v2orderTerminalIdSelector } from '../selectors';
import { orderScheduleState } from './limitOrderPeriod';
import { TerminalTimeManager } from './TerminalTimeManager';

/** Asks the order's point when it takes the order, and sends the order off. */
export const terminalMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    switch (action.type) {
      case 'UPDATE_TERMINAL_SCHEDULE':
        return updateSchedule(getState, action.payload === true, next);
      case 'CHECK_SELECTED_TIME_STILL_AVAILABLE': {
        const { successCallback, errorCallback } = action.payload;
        return isOrderTimeAvailable(getState()).then((isAvailable) =>
          (isAvailable ? successCallback : errorCallback)?.(),
        );
      }
      case 'SEND_ORDER':
        return dispatch(postOrderOnServer(clientStatePaymentTypeSelector(getState())));
      default:
        return next(action);
    }
  };

/** Without an answer the point is taken to be closed. */
async function updateSchedule(
  getState: () => RootState,
  force: boolean,
  next: (action: AppAction) => unknown,
): Promise<void> {
  const terminalId = v2orderTerminalIdSelector(getState());
  const orderType = orderTypeSelector(getState());
  if (!terminalId) return;
  try {
    const limits = await Injector.get(TerminalTimeManager).getTerminalSchedule(terminalId, orderType, force);
    // By now the order may go elsewhere, whose hours have been asked for since.
    const isLeft =
      terminalId !== v2orderTerminalIdSelector(getState()) || orderType !== orderTypeSelector(getState());
    if (isLeft) return;
    await next({ type: 'UPDATE_TERMINAL_SCHEDULE', payload: limits ? orderScheduleState(limits) : null });
  } catch (error) {
    logError('UPDATE_TERMINAL_SCHEDULE error', messageOf(error));
  }
}

/** A guest whose time can't be checked chooses it anew, rather than facing a button that does nothing. */
async function isOrderTimeAvailable(state: RootState): Promise<boolean> {
  try {
    return await Injector.get(TerminalTimeManager).checkSelectedTimeStillAvailable(
      isClientStateASAPSelector(state),
      clientStateDeliveryTimeSelector(state) ?? 0,
      v2orderTerminalIdSelector(state),
      orderTypeSelector(state),
    );
  } catch (error) {
    logError('CHECK_SELECTED_TIME_STILL_AVAILABLE error', messageOf(error));
    return false;
  }
}
