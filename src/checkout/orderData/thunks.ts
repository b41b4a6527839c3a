import { readings } from '../../cart/clientState/readings';
import { fetchClientState, updateClientState } from '../../cart/clientState/thunks';
import { CacheService } from '../../core/CacheService';
import { latest } from '../../core/latest';
import { asRecord, messageOf, number, ownField, text, texts } from '../../core/outsideData';
import { answerOf, ServerFailure } from '../../core/server/answer';
import {
  changePriorityService,
  changeServiceFeeActive,
  getPointsAccrual,
} from '../../core/server/calls/order';
import type { ServerResult } from '../../core/server/types';
import { beginWork } from '../../store/restaurantWork';
import { restaurantIdSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import type { OrderForm } from '../orderForm';
import { updateOrderDataLocal } from './actions';
import {
  areChangesRead,
  areChangesTaken,
  readingOfChanges,
  reportAll,
  sendInTurn,
  watchLosses,
} from './changes';
import { heldForm, lastWithout, type OrderDataChange } from './OrderDataSync';
import { clientStateOrderDataSelector } from './selectors';
import { toUpdate } from './update';

/**
 * For the press on the order button: ends when the server has everything that the guest has said of his order, and
 * the store holds what has come of it. False when a part of it is lost, and the guest has been told so: then nothing
 * may be ordered.
 */
export const haveAllChangesArrived =
  (isNothingLost = watchLosses()): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    reportAll();
    do {
      if (!(await areChangesTaken(isNothingLost))) return false;
      if (!areChangesRead() && !(await dispatch(readChanges()))) return false;
      // The guest may have changed more meanwhile.
    } while (!areChangesRead());
    return isNothingLost();
  };

const readChanges = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const failure = await (readingOfChanges() ?? dispatch(updateClientState()));
  if (failure) showErrorMessage(failure);
  return !failure;
};

/**
 * Tells the server what the guest changes of the order form. Ends with whether the server has taken it. If not, the
 * guest has been told.
 * @param isSure false when the form may have been filled in where this page hasn't read it
 */
export const changeOrderData =
  (change: OrderDataChange, isReceipt = false, isSure = true): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    const form = heldForm.current;
    const show = (isNew: boolean) => {
      if (isReceipt) {
        // The rest shows with the next reading.
        const { receiptSendType, receiptRecipient } = form.held();
        const shown = toUpdate(clientStateOrderDataSelector(getState()));
        return dispatch(updateOrderDataLocal({ ...shown, receiptSendType, receiptRecipient }));
      }
      return isNew ? dispatch({ type: 'UPDATE_CLIENT_DATA_SUCCESS' }) : undefined;
    };
    try {
      await show(await form.inTurn(() => form.send(change, dispatch, isSure), show));
      return true;
    } catch (error) {
      if (isOvertaken()) return false;
      const message = messageOf(error) || Theme.dictionary.order.dataUpdateError;
      dispatch({ type: 'UPDATE_CLIENT_DATA_ERROR', payload: message });
      showErrorMessage(message);
      show(false);
      // Without an answer nobody knows whether the server has taken it.
      if (!(error instanceof ServerFailure)) dispatch(updateClientState());
      return false;
    }
  };

export const NOBODY: OrderForm = { name: '', phone: '', email: '', comment: '' };

/** The server keeps the form with the session, which the next guest orders with. */
export const emptyOrderForm = (): AppThunk<Promise<boolean>> => (dispatch) =>
  dispatch(changeOrderData(() => ({ ...NOBODY, receiptRecipient: '', change: '0' }), false, false));

const leftForms = async () => texts(await CacheService.getInstance().getLeftForms());

/** The form of this restaurant holds nothing of the last guest any more. */
export const onFormTakenOver = (): AppThunk => async (_dispatch, getState) => {
  const restaurant = restaurantIdSelector(getState());
  const left = await leftForms();
  if (!left.includes(restaurant)) return;
  await CacheService.getInstance().cacheLeftForms(left.filter((id) => id !== restaurant));
};

/** Empties it at a restaurant that the last guest had been to before he signed out at another one. */
export const emptyLeftForm = (): AppThunk => async (dispatch, getState) => {
  if (!(await leftForms()).includes(restaurantIdSelector(getState()))) return;
  const isEmptied = getState().clientState.StateOrderData && (await dispatch(emptyOrderForm()));
  if (isEmptied) await dispatch(onFormTakenOver());
  // The next guest has to correct it himself.
  else dispatch({ type: 'KEEP_UNSENT_ORDER_FORM', payload: NOBODY });
};

/** A service that the guest may add to his order for a price. */
interface Service {
  name: 'PriorityService' | 'ServiceFee';
  send: (active: boolean) => Promise<ServerResult>;
  start: 'TOGGLE_SERVICE_FEE_ACTIVE_START' | 'TOGGLE_PRIORITY_SERVICE_ACTIVE_START';
  error: 'TOGGLE_SERVICE_FEE_ACTIVE_ERROR' | 'TOGGLE_PRIORITY_SERVICE_ACTIVE_ERROR';
  /** For a server that refuses without a word. */
  refusal: string;
}

/** Shows the guest's wish at once. What comes of it, the next reading tells. */
function toggleOf({ name, send, start, error, refusal }: Service) {
  const inTurn = sendInTurn();
  const begin = latest();
  return (isActive: boolean): AppThunk =>
    async (dispatch, getState) => {
      const { isOvertaken } = beginWork(dispatch, getState);
      const change = async () => {
        const { data } = await send(!isActive);
        if (asRecord(data).answer !== true)
          throw new Error(text(ownField(asRecord(data).error, 'message')) || refusal);
      };
      const isLast = begin();
      lastWithout[name] = Number.POSITIVE_INFINITY;
      dispatch({ type: start, payload: !isActive });
      try {
        await inTurn(change, () => dispatch(fetchClientState())).finally(() => {
          if (isLast()) lastWithout[name] = readings.begun;
        });
        await dispatch(fetchClientState());
      } catch (failure) {
        if (isOvertaken()) return;
        dispatch({ type: error, payload: isActive });
        showErrorMessage(messageOf(failure));
        // An earlier press may have failed too, or this one have arrived without an answer.
        await dispatch(updateClientState());
      }
    };
}

/** @param isActive what the client state says now */
export const toggleServiceFeeActive = toggleOf({
  name: 'ServiceFee',
  send: changeServiceFeeActive,
  start: 'TOGGLE_SERVICE_FEE_ACTIVE_START',
  error: 'TOGGLE_SERVICE_FEE_ACTIVE_ERROR',
  refusal: 'Toggle service fee error',
});

/** @param isActive what the client state says now */
export const togglePriorityServiceActive = toggleOf({
  name: 'PriorityService',
  send: changePriorityService,
  start: 'TOGGLE_PRIORITY_SERVICE_ACTIVE_START',
  error: 'TOGGLE_PRIORITY_SERVICE_ACTIVE_ERROR',
  refusal: 'Toggle priority service error',
});

/** Until the server has reckoned the points once more, for the whole run. */
const MOST_ACCRUAL_REPEATS = 5;

let accrualRepeats = 0;
const beginQuestion = latest();

/** Asks how many points the order will earn. They change with those that pay a part of it. */
export const getOrderPointsAccrual = (): AppThunk => async (dispatch) => {
  const isLatest = beginQuestion();
  try {
    const response = await getPointsAccrual();
    if (response.status !== 200 || !isLatest()) return;
    const { Loaded, PointsAmount } = asRecord(answerOf(response));
    const points = number(PointsAmount);
    if (Loaded === true && points !== undefined) {
      accrualRepeats = 0;
      dispatch({ type: 'SET_ORDER_POINTS_ACCRUAL', payload: points });
    } else if (Loaded === false && accrualRepeats < MOST_ACCRUAL_REPEATS) {
      accrualRepeats += 1;
      await dispatch(getOrderPointsAccrual());
    }
  } catch {
    // The last promise stays.
  }
};
