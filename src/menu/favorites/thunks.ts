import { CacheService } from '../../core/CacheService';
import { logError } from '../../core/logging';
import { asRecord, texts } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { addToFavorites, deleteFromFavorites, getFavorites } from '../../core/server/calls/menu';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';

const cachedFavorites = async (): Promise<readonly string[]> =>
  (await CacheService.getInstance().getFavoriteProducts()) ?? [];

/** Brings together the favourite products saved on the device and on the server. Neither side loses any. */
export const getFavoritesProducts = (): AppThunk => async (dispatch) => {
  const cache = CacheService.getInstance();
  try {
    const [{ data }, cached] = await Promise.all([getFavorites(), cachedFavorites()]);
    const { error, answer } = asRecord(data);
    // A server that refuses the list wouldn't take ours either.
    const onServer = asRecord(error).code === 0 ? texts(answer) : cached;
    const onlyHere = cached.filter((id) => !onServer.includes(id));
    const onlyThere = onServer.filter((id) => !cached.includes(id));

    await Promise.all(onlyHere.map((id) => addToFavorites(id)));
    await Promise.all(onlyThere.map((id) => cache.addProductToFavorits(id)));
    const payload = onlyThere.length > 0 ? await cachedFavorites() : cached;
    dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload });
  } catch (error) {
    logError('getFavorites error', error);
    dispatch({ type: 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING', payload: false });
  }
};

/** The same, asked for by the guest. */
export const updateFavorites = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING', payload: true });
  await dispatch(getFavoritesProducts());
};

export const addProductToFavorites =
  (id: string): AppThunk =>
  async (dispatch) => {
    if (!(await CacheService.getInstance().addProductToFavorits(id))) return;
    showSuccessMessage(Theme.dictionary.favorites.added, 1000);
    await dispatch(getFavoritesProducts());
  };

export const removeProductFromFavorites =
  (id: string): AppThunk =>
  async (dispatch) => {
    try {
      await deleteFromFavorites(id);
    } catch {
      // The server still has it, and the list will show that.
    }
    await CacheService.getInstance().removeProductFromFavorites(id);
    await dispatch(getFavoritesProducts());
  };

/** Empties the list, on the server first: what is left there would come back. */
export const resetFavorites = (): AppThunk => async (dispatch) => {
  try {
    // None where the server refuses to keep a list.
    const onServer = texts(answerOf(await getFavorites()));
    await Promise.all(onServer.map((id) => deleteFromFavorites(id)));
    if (!(await CacheService.getInstance().resetFavorites())) throw new Error('the list on the device stays');
    dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: [] });
  } catch (error) {
    logError('reset favorites error', error);
    alert(Theme.dictionary.favorites.resetError);
  }
};
