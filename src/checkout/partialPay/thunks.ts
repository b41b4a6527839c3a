import { fetchClientState } from '../../cart/clientState/thunks';
import { logError } from '../../core/logging';
import {
  asRecord,
  flag,
  isRecord,
  messageOf,
  number,
  text,
  type UnknownRecord,
} from '../../core/outsideData';
import { answerOf, expectSuccess, ServerFailure } from '../../core/server/answer';
import { changePartialState, getPartialPayState } from '../../core/server/calls/order';
import type { AppThunk } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { sendInTurn } from '../orderData/changes';
import { updateUserPartialPointsInfo } from './actions';
import type { PartialPayCartState, PartialPayInfo } from './types';

/** In ms, while the server is still finding out how many points the guest has. */
const BALANCE_DELAY = 1000;

let nextQuestion: ReturnType<typeof setTimeout> | undefined;

/** Reads how far a signed-in guest may pay with points. */
export const getPartialPay = (): AppThunk => async (dispatch) => {
  clearTimeout(nextQuestion);
  try {
    const response = await getPartialPayState();
    if (response.status !== 200) return;
    const answer = answerOf(response);
    if (!isRecord(answer)) throw new Error('no points in the answer');
    const info = readInfo(answer);
    if (info.enabled && !info.balanceInitialized) {
      // By the action, which comes to nothing when the guest has signed out meanwhile.
      nextQuestion = setTimeout(() => dispatch(updateUserPartialPointsInfo()), BALANCE_DELAY);
    }
    dispatch({ type: 'BONUS_SYSTEM_SET_INFO', payload: info });
  } catch (error) {
    logError('get partial pay error', messageOf(error));
  }
};

const inTurn = sendInTurn();

/**
 * Pays this many points of the order, as far as the server agrees.
 * @param isTold false after an order: the guest would take a failure for that order's
 */
export const setPartialPayUsedPoints =
  (points: number, isTold = true): AppThunk =>
  async (dispatch) => {
    const send = async () => {
      const response = await changePartialState(points);
      if (response.status === 200) expectSuccess(response);
      return response;
    };
    try {
      const response = await inTurn(send, () => dispatch(fetchClientState()));
      if (response.status === 200) {
        dispatch({
          type: 'SET_PARTIAL_PAY_CART_STATE',
          payload: readCartState(asRecord(answerOf(response))),
        });
      }
    } catch (error) {
      logError('get partial pay error', messageOf(error));
      const refusal = error instanceof ServerFailure && error.message;
      if (isTold) showErrorMessage(refusal || Theme.dictionary.warnings.networkRequestError);
      return;
    }
    await dispatch(fetchClientState());
  };

/** The guest pays none of the order with points. */
export const resetPartialPayUsedPoints = (): AppThunk => setPartialPayUsedPoints(0);

const readInfo = (sent: UnknownRecord): PartialPayInfo => ({
  message: text(sent.Message),
  description: text(sent.CustomActionText) || undefined,
  enabled: flag(sent.PartialPayEnabled) ?? false,
  maxBoundary: number(sent.MaxBoundary) ?? 0,
  totalPoints: number(sent.TotalPoints) ?? 0,
  allowed: flag(sent.PartialPayAllowed) ?? false,
  balanceInitialized: flag(sent.BalanceInitialized) ?? false,
  countBonusInMinSum: flag(sent.CountBonusInMinSum),
});

const readCartState = (sent: UnknownRecord): PartialPayCartState => ({
  partialPayPoints: number(sent.PartialPayPoints),
});
