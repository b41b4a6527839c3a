import { onError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { answerOf } from '../core/server/answer';
import { answerInTime } from '../core/server/answerInTime';
import { getMenu, getNomenclatureGroups } from '../core/server/calls/menu';
import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';
import { beginMenuReading } from './readings';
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

/** Reads the whole menu again. Until it has come, the last one stays; nobody waits for long. */
export const fetchData = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'DATA_FETCH_START' });
  const counts = beginMenuReading();
  const store = (menu: MenuRecords) => counts() && dispatch({ type: 'DATA_FETCH_SUCCESS', ...menu });
  try {
    store(await answerInTime(requestMenu(), store));
  } catch {
    dispatch({ type: 'DATA_FETCH_ERROR' });
    dispatch({ type: 'INIT_FAIL' });
  }
};

/** The same, asked for by the guest. */
export const updateNomenclature = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'REFRESH_DATA_START' });
  const counts = beginMenuReading();
  const store = (menu: MenuRecords) => counts() && dispatch({ type: 'REFRESH_DATA_SUCCESS', ...menu });
  try {
    store(await answerInTime(requestMenu(), store));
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
