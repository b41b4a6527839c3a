import { onError } from '../../core/logging';
import { asRecord, list, messageOf, number, records, text } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { getPoints, getPresents as requestPresents } from '../../core/server/calls/cabinet';
import type { ServerResult } from '../../core/server/types';
import type { AppThunk, RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { followGuest, guestWork } from '../followGuest';

/** The code for a restaurant without points. */
const NO_BONUS_SYSTEM = 2;

/** The loyalty system may take a while to count the points: so often, and after so many ms, it is asked again. */
const RETRIES = 5;
const RETRY_DELAY = 2000;

/** How the balance is being asked for. It begins anew with each guest. */
let asking = { departures: -1, retriesLeft: 0, running: 0 };

function askingFor(getState: () => RootState): typeof asking {
  const { departures } = getState().cabinet;
  if (asking.departures !== departures) asking = { departures, retriesLeft: 0, running: 0 };
  return asking;
}

/** Asks for the guest's points until they have been counted. Does nothing while they are being asked for. */
export const getPointsRecursive = (): AppThunk => async (dispatch, getState) => {
  const current = askingFor(getState);
  if (current.running > 0) return;
  current.retriesLeft = RETRIES;
  await dispatch(_getPoints(current));
};

/** Asks once. Whoever is waiting to ask again does so once more, too. */
export const getPointsSingleTask = (): AppThunk => async (dispatch, getState) => {
  const current = askingFor(getState);
  current.retriesLeft = 0;
  await dispatch(_getPoints(current));
};

/** The guest has come to the cabinet, or left it: whoever comes back to a balance gets the latest. */
export const changeCabinetAppear =
  (isVisible: boolean, isBalanceLoaded = false): AppThunk =>
  async (dispatch) => {
    if (isVisible && isBalanceLoaded) await dispatch(getPointsSingleTask());
  };

const _getPoints = (current: typeof asking): AppThunk =>
  guestWork(async (dispatch, getState) => {
    const isSameGuest = followGuest(getState);
    dispatch({ type: 'FETCH_USER_POINTS_START' });
    current.running += 1;
    try {
      let balance = await readBalance();
      while (balance === 'uncounted' && current.retriesLeft > 0) {
        current.retriesLeft -= 1;
        await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
        if (!isSameGuest()) return;
        balance = await readBalance();
      }
      if (balance === 'uncounted') {
        onError('get points balance loaded error', 'balanceLoaded is false');
        throw new Error(Theme.dictionary.points.fetchError);
      }
      if (balance === 'absent') dispatch({ type: 'BONUS_SYSTEM_IS_ABSENT' });
      else dispatch({ type: 'FETCH_USER_POINTS_SUCCESS', payload: balance });
    } catch (error) {
      dispatch({ type: 'FETCH_USER_POINTS_ERROR', payload: messageOf(error) });
    } finally {
      current.running -= 1;
    }
  });

async function readBalance(): Promise<number | 'uncounted' | 'absent'> {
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
}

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
