import { userProfileSelector } from '../../cabinet/selectors';
import { CacheService } from '../../core/CacheService';
import { logError } from '../../core/logging';
import { asRecord, texts } from '../../core/outsideData';
import { queue } from '../../core/queue';
import { answerOf, expectSuccess } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { addToFavorites, deleteFromFavorites, getFavorites } from '../../core/server/calls/menu';
import { alert } from '../../platform/alert';
import type { AppThunk } from '../../store/types';
import { showErrorMessage, showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';

const cachedFavorites = async (): Promise<readonly string[]> =>
  (await CacheService.getInstance().getFavoriteProducts()) ?? [];

/**
 * Whatever is done with the favourites waits for what was begun before. Side by side, one would find on the device or
 * on the server what the other is about to take out, and bring it back.
 */
const inTurn = queue();

const tellOfFailure = (): void => showErrorMessage(Theme.dictionary.warnings.networkRequestError);

/** Takes off the device what is on another guest's account. It isn't to get onto the account of this one. */
const dropFavoritesOfOthers =
  (userId?: string): AppThunk =>
  async (dispatch) => {
    const cache = CacheService.getInstance();
    const { ids, userId: owner } = asRecord(await cache.getAccountFavorites());
    if (owner === undefined || owner === userId) return;
    await Promise.all(texts(ids).map((id) => cache.removeProductFromFavorites(id)));
    await cache.removeAccountFavorites();
    dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: await cachedFavorites() });
  };

/** The guest has signed out: his favourites stay on his account alone. Another tab may have taken them off the device. */
export const forgetAccountFavorites = (): AppThunk => (dispatch) =>
  inTurn(async () => {
    await dispatch(dropFavoritesOfOthers());
    dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: await cachedFavorites() });
  });

/** Brings together the favourite products saved on the device and on the server. Neither side loses any. */
export const getFavoritesProducts = (): AppThunk => (dispatch) => inTurn(() => dispatch(bringTogether()));

const bringTogether = (): AppThunk => async (dispatch, getState) => {
  const cache = CacheService.getInstance();
  const { userId } = userProfileSelector(getState());
  try {
    if (userId) await dispatch(dropFavoritesOfOthers(userId));
    const [{ data }, cached] = await Promise.all([getFavorites(), cachedFavorites()]);
    const { error, answer } = asRecord(data);
    // A server that refuses the list wouldn't take ours either.
    const isKept = asRecord(error).code === 0;
    const onServer = isKept ? texts(answer) : cached;
    const onlyHere = cached.filter((id) => !onServer.includes(id));
    const onlyThere = onServer.filter((id) => !cached.includes(id));

    await answerInTime(Promise.all(onlyHere.map((id) => addToFavorites(id))));
    await Promise.all(onlyThere.map((id) => cache.addProductToFavorits(id)));
    const payload = onlyThere.length > 0 ? await cachedFavorites() : cached;
    if (userId && isKept) await cache.cacheAccountFavorites(userId, payload);
    dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload });
  } catch (error) {
    logError('getFavorites error', error);
    const cached = await cache.getFavoriteProducts();
    if (cached) dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: cached });
    else dispatch({ type: 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING', payload: false });
  }
};

/** The same, asked for by the guest. */
export const updateFavorites = (): AppThunk => async (dispatch) => {
  dispatch({ type: 'CHANGE_GET_FAVORITE_PRODUCTS_LOADING', payload: true });
  await dispatch(getFavoritesProducts());
};

export const addProductToFavorites =
  (id: string): AppThunk =>
  (dispatch) =>
    inTurn(async () => {
      if (!(await CacheService.getInstance().addProductToFavorits(id))) return;
      showSuccessMessage(Theme.dictionary.favorites.added, 1000);
      dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: await cachedFavorites() });
      await dispatch(bringTogether());
    });

export const removeProductFromFavorites =
  (id: string): AppThunk =>
  (dispatch, getState) =>
    inTurn(async () => {
      try {
        await answerInTime(deleteFromFavorites(id));
      } catch {
        tellOfFailure();
        return;
      }
      await CacheService.getInstance().removeProductFromFavorites(id);
      dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: await cachedFavorites() });
      await dispatch(bringTogether());
      // The server has kept it.
      if (getState().data.favoriteProducts.includes(id)) tellOfFailure();
    });

/** Empties the list, on the server first: what is left there would come back. */
export const resetFavorites = (): AppThunk => (dispatch) =>
  inTurn(async () => {
    try {
      // None where the server refuses to keep a list.
      const onServer = texts(answerOf(await getFavorites()));
      await answerInTime(Promise.all(onServer.map((id) => deleteFromFavorites(id).then(expectSuccess))));
      if (!(await CacheService.getInstance().resetFavorites())) {
        throw new Error('the list on the device stays');
      }
      dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload: [] });
    } catch (error) {
      logError('reset favorites error', error);
      alert(Theme.dictionary.favorites.resetError);
    }
  });
