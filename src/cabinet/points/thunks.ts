import { latest } from '../../core/latest';
import { onError } from '../../core/logging';
import { asRecord, list, messageOf, number, records, text } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { askAgain } from '../../core/server/askAgain';
import { getPoints, getPresents as requestPresents } from '../../core/server/calls/cabinet';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { guestWork } from '../followGuest';

/** The code for a restaurant without points. */
const NO_BONUS_SYSTEM = 2;

/** In ms, before each further question: the loyalty system may take a while to count the points. */
const RETRY_PAUSES = Array<number>(5).fill(2000);

/** Each question ends the patience of the one before it. */
const beginQuestion = latest();

/** Asks for the guest's points until they have been counted. Does nothing while they are being asked for. */
export const getPointsRecursive = (): AppThunk => async (dispatch, getState) => {
  if (!getState().cabinet.pointsLoading) await dispatch(_getPoints(beginQuestion()));
};

/** Asks once. Whoever is waiting to ask again does so once more, too. */
export const getPointsSingleTask = (): AppThunk => async (dispatch) => {
  beginQuestion();
  await dispatch(_getPoints(() => false));
};

/** The guest has come to the cabinet, or left it: whoever comes back to a balance gets the latest. */
export const changeCabinetAppear =
  (isVisible: boolean, isBalanceLoaded = false): AppThunk =>
  async (dispatch) => {
    if (isVisible && isBalanceLoaded) await dispatch(getPointsSingleTask());
  };

const _getPoints = (isPatient: () => boolean): AppThunk =>
  guestWork(async (dispatch) => {
    const isEnough = (balance: Balance) => balance !== 'uncounted' || !isPatient();
    dispatch({ type: 'FETCH_USER_POINTS_START' });
    try {
      const balance = await askAgain(() => dispatch(readBalance()), isEnough, RETRY_PAUSES);
      if (balance === 'uncounted') {
        onError('get points balance loaded error', 'balanceLoaded is false');
        throw new Error(Theme.dictionary.points.fetchError);
      }
      if (balance === 'absent') dispatch({ type: 'BONUS_SYSTEM_IS_ABSENT' });
      else dispatch({ type: 'FETCH_USER_POINTS_SUCCESS', payload: balance });
    } catch (error) {
      dispatch({ type: 'FETCH_USER_POINTS_ERROR', payload: messageOf(error) });
    }
  });

type Balance = number | 'uncounted' | 'absent';

const readBalance = (): AppThunk<Promise<Balance>> => async () => {
  const { status, data } = await getPoints();
  const { answer, error } = asRecord(data);
  const { code, message } = asRecord(error);
  if (status === 200 && code === NO_BONUS_SYSTEM) return 'absent';
  const { Balance, BalanceLoaded } = asRecord(answer);
  if (status === 200 && BalanceLoaded === false) return 'uncounted';
  const balance = number(Balance);
  if (status !== 200 || BalanceLoaded !== true || balance === undefined) {
    onError('get points exception', text(message) || 'unknown error');
    throw new Error(Theme.dictionary.points.fetchError);
  }
  return balance;
};

/**
 * The products that are sold for points.
 * @param response the server's answer, when it is there already
 */
export const getPresents =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      if (!response) dispatch({ type: 'FETCH_PRESENTS_START' });
      const answer = list(answerOf(response ?? (await requestPresents())));
      if (!answer) return;
      const presents = records(answer, ({ ProductID }) => ({ ProductID: text(ProductID) }));
      dispatch({ type: 'FETCH_PRESENTS_SUCCESS', presents });
    } catch (error) {
      dispatch({ type: 'FETCH_PRESENTS_ERROR', error });
    }
  };
