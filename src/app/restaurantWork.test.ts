import { beginLoad, outlivesRestaurant } from '../store/restaurantWork';
import type { AppDispatch, AppThunk } from '../store/types';
import { storeWith } from './storeWith';

test('work of a restaurant that the guest has left comes to nothing, unless it belongs to the whole run', async () => {
  const store = storeWith({});
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const show = (payload: boolean) => ({ type: 'CHANGE_BLOCK_SCREEN_LOADER_STATE', payload }) as const;
  const inner: AppThunk = async (dispatch) => dispatch(show(true));
  const late = async (dispatch: AppDispatch) => {
    await answered;
    await dispatch(inner);
    dispatch({ type: 'SET_DEBUG_MODE', payload: true });
  };
  const isShown = () => store.getState().application.showBlockScreenLoader;

  const bound = store.dispatch(late);
  const free = outlivesRestaurant(async (dispatch) => {
    await answered;
    dispatch(show(true));
  });
  beginLoad(store.dispatch, store.getState);
  answer();
  await bound;
  expect(isShown()).toBe(false);
  expect(store.getState().application.isDebugMode).not.toBe(true);
  await store.dispatch(free);
  expect(isShown()).toBe(true);
});
