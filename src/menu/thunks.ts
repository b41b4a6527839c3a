import { onError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { answerOf } from '../core/server/answer';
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

/** Reads the whole menu again. Until it has come, and when it can't be had, the last one stays. */
export const refreshMenu = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  try {
    dispatch({ type: 'DATA_FETCH_SUCCESS', ...(await requestMenu()) });
    return true;
  } catch {
    return false;
  }
};

/** The same for a guest who comes back: until then a loader lies over the dishes. */
export const fetchData = (): AppThunk => async (dispatch, getState) => {
  dispatch({ type: 'DATA_FETCH_START' });
  await dispatch({ type: 'RESTAURANT_NEEDED', parts: ['menu'] });
  if (!getState().data.dataLoading) return;
  dispatch({ type: 'DATA_FETCH_ERROR' });
  dispatch({ type: 'INIT_FAIL' });
};

/** The same for one who has asked for it, and waits. */
export const updateNomenclature = (): AppThunk => async (dispatch, getState) => {
  dispatch({ type: 'REFRESH_DATA_START' });
  await dispatch({ type: 'RESTAURANT_NEEDED', parts: ['menu'] });
  if (getState().data.dataRefreshing) dispatch({ type: 'REFRESH_DATA_ERROR' });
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
