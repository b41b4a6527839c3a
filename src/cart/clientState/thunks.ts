import { updateBdayPresents } from '../../cabinet/birthday/actions';
import { sendInTurn } from '../../checkout/orderData/changes';
import { withUnreadChanges } from '../../checkout/orderData/OrderDataSync';
import { updateUserPartialPointsInfo } from '../../checkout/partialPay/actions';
import { latest } from '../../core/latest';
import { log, onError } from '../../core/logging';
import { isRecord, messageOf } from '../../core/outsideData';
import { lastInTurn } from '../../core/queue';
import { expectSuccess, ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { againIfLost } from '../../core/server/askAgain';
import { getClientState, changeOrderType as sendOrderType } from '../../core/server/calls/cart';
import { RequestError } from '../../core/server/http';
import type { ServerResult } from '../../core/server/types';
import type { DeliveryAndPay } from '../../restaurants/types';
import { orderTypes } from '../../store/enums';
import { beginWork, followRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { updateDeliveryPrice } from '../actions';
import { fetchAdditionalProducts } from '../additional/thunks';
import { fetchGifts } from '../gifts/thunks';
import { checkMultipleGiftsState } from '../multipleGifts/thunks';
import type { ClientState } from '../types';
import { readClientState } from './readClientState';
import { readings } from './readings';
import { clientStateSelector } from './selectors';

/** In ms, so that the guest sees the switch move before the server is busy with it. */
const ORDER_TYPE_DELAY = 150;

/** In ms from a failed reading to the next, which is made once. */
const REPEAT_DELAY = 3000;

/** For the whole run: a server that keeps answering oddly isn't asked for ever. */
const MOST_ORDER_TYPE_REPEATS = 10;

let orderTypeRepeats = 0;

/**
 * As the last reading had it. Some servers forget the type with each order, though the guest may still have to pay it:
 * then it is chosen again, once.
 */
let lastOrderType: number | undefined;

/** Whether this reading may lack the type that the guest has chosen last. */
let lacksOrderType = (_reading: number): boolean => false;

/**
 * Reads the cart and the order as the server holds them, then all that depends on them.
 * Requests may overlap: an answer that was asked for before the one in the store is dropped.
 * @param response the server's answer, when it is there already
 * @param onFetched runs once the store holds this state or a newer one; not after a failure
 * @param terms given by the first reading of a restaurant: they choose an order type where the server has none
 */
export const fetchClientState =
  (response?: ServerResult, onFetched?: (state: ClientState) => void, terms?: DeliveryAndPay): AppThunk =>
  async (dispatch) => {
    const failure = await dispatch(updateClientState(response, onFetched, terms));
    if (!failure) return;
    showErrorMessage(failure, 3000);
    const { begun } = readings;
    // The guest has been told, and would otherwise not know what is in the cart until he opens it.
    setTimeout(() => begun === readings.begun && dispatch(updateClientState()), REPEAT_DELAY);
  };

/**
 * The same for those who tell the guest themselves when it fails. Gives the words for the failure, or for a cart that is
 * too long in coming: the store takes it all the same.
 */
export const updateClientState =
  (
    response?: ServerResult,
    onFetched?: (state: ClientState) => void,
    terms?: DeliveryAndPay,
  ): AppThunk<Promise<string | undefined>> =>
  (dispatch) => {
    const reading = answerInTime(dispatch(readAnew(response, onFetched, terms)))
      .catch(messageOf)
      .finally(() => {
        if (readings.current === reading) readings.current = undefined;
      });
    readings.current = reading;
    return reading;
  };

const readAnew =
  (
    ...[response, onFetched, terms]: Parameters<typeof updateClientState>
  ): ReturnType<typeof updateClientState> =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    dispatch({ type: 'FETCH_CLIENT_STATE_START' });
    readings.begun += 1;
    const reading = readings.begun;
    let state: ClientState;
    try {
      state = stateOf(response ?? (await getClientState()));
      const { Cart, OrderType, StateOrderData } = state;
      // It would empty the order form, which then goes back to the server as it is.
      if (!Cart && !StateOrderData && OrderType === undefined && clientStateSelector(getState()).Cart) {
        throw new ServerFailure(0, 'the answer says nothing');
      }
      // So would half an answer, and the place with it. Only an order ends them, together with the cart.
      if (!StateOrderData && Cart?.Content.length) {
        const told = Object.entries(state).filter(([, value]) => value !== undefined);
        // These come and go with the cart: servers that have none to tell of leave them out.
        const gone = { Forbidden: undefined, Invalid: undefined, Promo: undefined };
        state = { ...clientStateSelector(getState()), ...gone, ...Object.fromEntries(told) };
      }
    } catch (error) {
      // The guest has a newer cart before him by now.
      if (isOvertaken() || reading < readings.stored) return undefined;
      log('fetch client state error', messageOf(error));
      const message = Theme.dictionary.warnings.networkRequestError;
      dispatch({ type: 'FETCH_CLIENT_STATE_ERROR', payload: message });
      return message;
    }
    if (isOvertaken()) return undefined;
    const isNewest = reading > readings.stored;
    if (isNewest) readings.stored = reading;
    state = isNewest ? withUnreadChanges(state, getState()) : clientStateSelector(getState());

    // Not the type that the guest had at another restaurant.
    const forgotten = clientStateSelector(getState()).Cart && lastOrderType;
    if (isNewest) lastOrderType = state.OrderType;
    const isTypeOld = lacksOrderType(reading);
    const isTypeMissing = state.OrderType === undefined && !isTypeOld;
    const offered = terms && offeredOrderType(terms);
    if (isTypeMissing && offered !== undefined) {
      // Ends in another reading, which brings the state with the type.
      await dispatch(changeOrderType(offered));
      return undefined;
    }

    if (isNewest) dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: state, isTypeOld });
    onFetched?.(state);
    if (isNewest) dispatch(updateDependents());
    if (isTypeMissing && forgotten !== undefined) dispatch(changeOrderType(forgotten));
    return undefined;
  };

/** What each reading of the cart asks for anew. */
const dependents = (
  [
    checkMultipleGiftsState,
    updateUserPartialPointsInfo,
    fetchGifts,
    updateDeliveryPrice,
    updateBdayPresents,
    fetchAdditionalProducts,
  ] as readonly (() => AppThunk)[]
).map((ask) => ({ ask, inTurn: lastInTurn() }));

const updateDependents = (): AppThunk<void> => (dispatch) => {
  for (const { ask, inTurn } of dependents) inTurn(() => dispatch(ask()));
};

const inTurn = sendInTurn();
const beginOrderType = latest();

/** Shows the new type at once and tells the server a moment later. What has come of the last one is read. */
export const changeOrderType =
  (orderType: number): AppThunk =>
  async (dispatch) => {
    const isLast = beginOrderType();
    const isHere = followRestaurant();
    let lastBlindReading = Number.POSITIVE_INFINITY;
    lacksOrderType = (reading) => isHere() && reading <= lastBlindReading;
    dispatch({ type: 'PRE_CHANGE_ORDER_TYPE', payload: orderType });
    await new Promise((resolve) => setTimeout(resolve, ORDER_TYPE_DELAY));
    const read = () => dispatch(fetchClientState());
    const post = async () => {
      const failure = await dispatch(postServerOrderType(orderType));
      if (failure) throw new Error(failure);
    };
    try {
      await inTurn(post, read);
    } catch (error) {
      showErrorMessage(messageOf(error));
    }
    lastBlindReading = readings.begun;
    if (isLast()) await read();
  };

/** Never rejects. Gives words for the guest when the server hasn't taken the type. */
export const postServerOrderType =
  (orderType: number): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    try {
      // A new guest would have none until he orders.
      const response = await againIfLost(() => sendOrderType(orderType), REPEAT_DELAY);
      if (response.status === 200) {
        orderTypeRepeats = 0;
        expectSuccess(response);
      } else if (orderTypeRepeats < MOST_ORDER_TYPE_REPEATS) {
        orderTypeRepeats += 1;
        dispatch(postServerOrderType(orderType));
      } else {
        throw new Error('Change order type server error');
      }
      return undefined;
    } catch (error) {
      onError('post server order type error', messageOf(error));
      const refusal = error instanceof ServerFailure ? error.message : '';
      return refusal || Theme.dictionary.warnings.networkRequestError;
    }
  };

function stateOf(response: ServerResult): ClientState {
  if (response.status !== 200) throw new RequestError(response.status);
  const answer = expectSuccess(response);
  if (!isRecord(answer)) throw new ServerFailure(0, 'no cart in the answer');
  return readClientState(answer);
}

function offeredOrderType(terms: DeliveryAndPay): number | undefined {
  if (terms.EnableDeliveryCourier) return orderTypes.delivery;
  if (terms.EnableSelfService) return orderTypes.pickup;
  return terms.EnableInHall ? orderTypes.hall : undefined;
}
