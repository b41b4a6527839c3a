import { onError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { answerOf } from '../core/server/answer';
import { answerInTime } from '../core/server/answerInTime';
import { getMenu, getNomenclatureGroups } from '../core/server/calls/menu';
import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';
import { transformMenuResponse } from './transform';
import type { MenuRecords } from './types';

/** Stores the menu, with the pictures of its groups. False when the answer holds none; throws when it can't be read. */
export const onDataLoaded =
  (menu: ServerResult, groups?: ServerResult): AppThunk<boolean> =>
  (dispatch) => {
    const answer = answerOf(menu);
    if (menu.status !== 200 || !answer) return false;
    dispatch({ type: 'DATA_FETCH_SUCCESS', ...readMenu(answer, groups) });
    return true;
  };

/** Readings of the menu in this run, counted as they begin. Each point has a menu of its own, and answers overtake others. */
const readings = { begun: 0, stored: 0 };

/** Reads the whole menu again, however long that takes. Until it has come, the last one stays. */
const readAgain =
  (type: 'DATA_FETCH_SUCCESS' | 'REFRESH_DATA_SUCCESS'): AppThunk =>
  async (dispatch) => {
    readings.begun += 1;
    const own = readings.begun;
    const menu = await requestMenu();
    if (own < readings.stored) return;
    readings.stored = own;
    dispatch({ type, ...menu });
  };

/** The guest goes on with the last menu meanwhile. False when there is no other. */
export const refreshMenu = (): AppThunk<Promise<boolean>> => (dispatch) =>
  dispatch(readAgain('DATA_FETCH_SUCCESS')).then(
    () => true,
    () => false,
  );

/** He has asked for it himself, and doesn't wait for long. */
export const updateNomenclature = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'REFRESH_DATA_START' });
  try {
    await answerInTime(dispatch(readAgain('REFRESH_DATA_SUCCESS')));
  } catch (error) {
    dispatch({ type: 'REFRESH_DATA_ERROR', error });
  }
};

async function requestMenu(): Promise<MenuRecords> {
  const [menu, groups] = await Promise.all([requestNomenclature(), getNomenclatureGroups()]);
  return readMenu(menu, groups);
}

async function requestNomenclature(): Promise<unknown> {
  try {
    const answer = answerOf(await getMenu());
    if (!answer) throw new Error('get menu request is empty');
    return answer;
  } catch (error) {
    onError('Get data from server error', messageOf(error), error instanceof Error ? error.stack : undefined);
    throw error;
  }
}

function readMenu(answer: unknown, groups?: ServerResult): MenuRecords {
  const menu = transformMenuResponse(answer, groups && answerOf(groups));
  if (!menu) throw new Error("The menu can't be read");
  return menu;
}
