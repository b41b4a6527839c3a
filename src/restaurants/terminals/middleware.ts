import type { Address } from '../../addresses/Address';
import { resetDeliveryAddress } from '../../addresses/actions';
import { showHeldAddress } from '../../addresses/heldAddress';
import { addressListSelector } from '../../addresses/selectors';
import { clientStateSelector, orderTypeSelector } from '../../cart/clientState/selectors';
import type { ClientState } from '../../cart/types';
import { areChangesRead } from '../../checkout/orderData/changes';
import { CacheService } from '../../core/CacheService';
import { GUID_EMPTY } from '../../core/globals';
import { messageOf } from '../../core/outsideData';
import { orderTypes } from '../../store/enums';
import type { AppMiddleware, AppThunk, RootState } from '../../store/types';
import {
  deliveryAddressSelector,
  isDeliveryAddressChangeInProgressSelector,
  isDeliverySelector,
  selfServiceTerminalSelector,
  v2inHallTerminalSelector,
  v2isTerminalSelectedSelector,
  v2orderTerminalSelector,
  v2selfServiceTerminalIdSelector,
} from '../selectors';
import {
  resetSelectedDeliveryTerminal,
  selectDeliveryTerminal,
  selectDeliveryTerminalError,
  selectInHallTerminal,
  selectSelfServiceTerminal,
  selectSelfServiceTerminalError,
} from './actions';
import { deliveryEntry, deliveryPriceInfoOf, pointEntry } from './selection';
import { showStoriesOf } from './stories';
import { doAfterTerminalChanged } from './thunks';

/**
 * Keeps the order's point in step with what the guest and the server choose. Whoever dispatches reads the changed
 * state in the next line, so only the choice of a point is held back, until it is known what that point takes.
 */
export const terminalsMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) => {
    /** The type in the server's last answer. The store's own already follows the guest's finger. */
    let answeredOrderType: number | undefined;

    return (action) => {
      switch (action.type) {
        case 'SELECT_ORDER_TERMINAL':
          return dispatch(selectByOrderType());
        case 'SELECT_DELIVERY_TERMINAL':
          return deliveryEntry(getState()).then(
            (payload) => {
              next({ ...action, payload });
              dispatch({ type: 'SELECT_DELIVERY_ADDRESS_SUCCESS' });
            },
            (error) => {
              console.log('SELECT_DELIVERY_TERMINAL error', messageOf(error));
              dispatch(selectDeliveryTerminalError(messageOf(error)));
              dispatch({ type: 'SELECT_DELIVERY_ADDRESS_ERROR' });
            },
          );
        case 'SELECT_SELF_SERVICE_TERMINAL': {
          const terminal = selfServiceTerminalSelector(getState());
          return pointEntry(getState(), terminal, 'Self service terminal not found').then(
            (payload) => next({ ...action, payload }),
            (error) => dispatch(selectSelfServiceTerminalError(messageOf(error))),
          );
        }
        case 'SELECT_IN_HALL_TERMINAL': {
          const terminal = v2inHallTerminalSelector(getState());
          return pointEntry(getState(), terminal, 'InHall terminal not found').then(
            (payload) => next({ ...action, payload }),
            (error) => dispatch({ type: 'SELECT_IN_HALL_ERROR', payload: messageOf(error) }),
          );
        }

        case 'UPDATE_DELIVERY_PRICE': {
          const state = getState();
          if (!isDeliverySelector(state) || !v2isTerminalSelectedSelector(state)) return;
          return next({ ...action, payload: deliveryPriceInfoOf(state) });
        }
        case 'REMOVE_ADDRESS':
          if (deliveryAddressSelector(getState())?.getAppId() === action.payload.getAppId()) {
            dispatch(resetDeliveryAddress());
          }
          return next(action);
        case 'RESET_DELIVERY_ADDRESS':
          // First, since without the address nobody knows the point any more.
          dispatch(resetSelectedDeliveryTerminal());
          return next(action);
        case 'RESET_DELIVERY_TERMINAL': {
          const state = getState();
          return isDeliverySelector(state) && v2orderTerminalSelector(state) ? next(action) : undefined;
        }

        case 'FETCH_CLIENT_STATE_SUCCESS': {
          const before = getState();
          const previous = answeredOrderType ?? orderTypeSelector(before) ?? -1;
          answeredOrderType = action.payload.OrderType;
          const passed = next(action);
          if (previous >= 0 && previous !== answeredOrderType) {
            dispatch(readAgainFor(answeredOrderType, before));
          }
          dispatch(findHeldAddress(before));
          return Promise.all([passed, dispatch(dropForgottenAddress(action.payload, before))]);
        }
        case 'FULL_RESET':
          answeredOrderType = undefined;
          return next(action);
        default:
          return next(action);
      }
    };
  };

const selectByOrderType = (): AppThunk<Promise<void> | undefined> => (dispatch, getState) => {
  const state = getState();
  const orderType = orderTypeSelector(state);
  if (orderType === orderTypes.delivery && deliveryAddressSelector(state)) {
    return dispatch(selectDeliveryTerminal());
  }
  // Nothing else would end the change of the address that may have led here.
  if (isDeliveryAddressChangeInProgressSelector(state)) dispatch({ type: 'SELECT_DELIVERY_ADDRESS_ERROR' });
  if (orderType === orderTypes.pickup && v2selfServiceTerminalIdSelector(state)) {
    return dispatch(selectSelfServiceTerminal());
  }
  if (orderType === orderTypes.hall && clientStateSelector(state).SelectedInHall?.TerminalID) {
    return dispatch(selectInHallTerminal());
  }
};

/** The order goes another way, to a point that was chosen earlier: menu, promotions and times may be others there. */
const readAgainFor =
  (orderType: number | undefined, before: RootState): AppThunk<void> =>
  (dispatch) => {
    if (orderType === orderTypes.delivery && deliveryAddressSelector(before)) {
      dispatch(doAfterTerminalChanged());
    }
    const pickupPoint = v2selfServiceTerminalIdSelector(before);
    if (orderType === orderTypes.pickup && pickupPoint) {
      dispatch(doAfterTerminalChanged());
      showStoriesOf(pickupPoint);
    }
    if (orderType === orderTypes.hall && v2inHallTerminalSelector(before)) {
      dispatch(doAfterTerminalChanged());
    }
  };

const isNone = (id: string | undefined) => !id || id === GUID_EMPTY;

/** The server answers with an address that leads nowhere. */
const isForgotten = (held: ClientState['SelectedDeliveryAddress']): boolean =>
  held !== undefined && isNone(held.TerminalID) && isNone(held.DistrictID);

/**
 * The addresses have chosen the one that the server holds as they came, unless its first answer comes after them. Later
 * the guest may choose another one in another tab.
 */
const findHeldAddress =
  (before: RootState): AppThunk<void> =>
  (dispatch, getState) => {
    const held = clientStateSelector(getState()).SelectedDeliveryAddress;
    const isHeld = (address: Address | null) => address?.isClientStateAddress(held) ?? false;
    const isKnown = held === clientStateSelector(before).SelectedDeliveryAddress;
    if (isKnown || isForgotten(held) || !areChangesRead()) return;
    if (!isHeld(deliveryAddressSelector(before)) && addressListSelector(before).some(isHeld)) {
      dispatch(showHeldAddress());
    }
  };

/** An address that the server doesn't hold for the order isn't chosen any more, nor in the runs to come. */
const dropForgottenAddress =
  ({ SelectedDeliveryAddress: held }: ClientState, before: RootState): AppThunk =>
  async (dispatch) => {
    if (!isForgotten(held) || !deliveryAddressSelector(before)) return;
    // The server may not have heard of the guest's choice when it gave this answer.
    if (!areChangesRead()) return;
    // At once: the next order may be given its address upon this very answer.
    dispatch(resetDeliveryAddress());
    await CacheService.getInstance().deleteSelectedDeliveryAddress();
  };
