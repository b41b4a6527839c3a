import type { Reducer } from 'redux';
import { AppConfigService } from '../core/AppConfigService';
import { fakeServer } from '../core/server/fakeServer';
import type { AppAction, RootState } from '../store/types';
import { createRootReducer } from './rootReducer';
import { configurationStore } from './store';

const reducer = createRootReducer();

beforeEach(() => {
  fakeServer({});
});
afterEach(() => jest.restoreAllMocks());

/** Also tells which actions have come through to the reducers. */
function observedStore() {
  const seen: string[] = [];
  const observed: Reducer<RootState, AppAction> = (state, action) => {
    seen.push(action.type);
    return reducer(state, action);
  };
  const store = configurationStore(observed);
  seen.length = 0;
  return { store, seen };
}

test('the state is changed when a plain action has been dispatched, and its promise brings nothing', async () => {
  const { store } = observedStore();
  const dispatched = store.dispatch({ type: 'SHOW_HOME_SCREEN' });
  expect(store.getState().application.showHomeScreen).toBe(true);
  expect(await dispatched).toBeUndefined();
});

test('dispatching a thunk gives its result at once, and no reducer sees it', () => {
  const { store, seen } = observedStore();
  expect(store.dispatch(() => 42)).toBe(42);
  expect(seen).toEqual([]);
});

test('what a middleware keeps for itself reaches no reducer', async () => {
  const { store, seen } = observedStore();
  jest.spyOn(AppConfigService.getInstance(), 'getStoreLink').mockResolvedValue(undefined);
  await store.dispatch({ type: 'SHOW_APP_RATING_REQUEST' });
  await store.dispatch({ type: 'ADD_PRODUCT_TO_CART_BY_ID', payload: 'unknown' });
  await store.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: 'active' });
  expect(seen).toEqual([]);
});

test('a reducer that fails is reported and stops nobody', async () => {
  jest.spyOn(console, 'error');
  const store = configurationStore((state, action) => {
    if (action.type === 'DATA_LOAD_SUCCESS') throw new Error('broken');
    return reducer(state, action);
  });
  await store.dispatch({ type: 'DATA_LOAD_SUCCESS' });
  expect(console.error).toHaveBeenCalledWith(
    'application middleware error on DATA_LOAD_SUCCESS',
    new Error('broken'),
  );
});

test('a change of restaurant empties what belongs to the last one, and keeps the list of restaurants', () => {
  const initial = reducer(undefined, { type: 'FULL_RESET' });
  const restaurants = { R1: { ID: 'R1', Name: 'Центр', Domain: 'one.example' } };
  const used = Object.fromEntries(
    Object.entries(initial).map(([key, slice]) => [key, { ...slice, restaurants, mark: true }]),
  ) as unknown as RootState;

  const reset = reducer(used, { type: 'FULL_RESET' });
  const emptied = Object.entries(reset).filter(([, slice]) => !('mark' in slice));
  expect(emptied.map(([key]) => key)).toEqual([
    'restaurants',
    'data',
    'cart',
    'order',
    'autocomplete',
    'cabinet',
    'gifts',
    'orderInfo',
    'referral',
    'discountAggregator',
    'address',
    'menuDiscount',
    'clientState',
    'terminal',
    'additionalProducts',
  ]);
  expect(reset.restaurants).toEqual({ ...initial.restaurants, restaurants });
});
