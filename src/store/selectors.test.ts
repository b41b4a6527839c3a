import { storeWith } from '../app/storeWith';
import { changeBlockLoaderState, removeInitFail } from './application/actions';
import {
  authVariantsSelector,
  mapSettingsSelector,
  organizationIdSelector,
  restaurantAliasSelector,
  restaurantStageSelector,
  shouldSelectStreetSelector,
} from './selectors';
import type { AppAction } from './types';

test('while a restaurant is being changed, questions about its settings have harmless answers', () => {
  const restaurants = { settings: { AuthVariants: [0, 1, 3], LoadStreets: true, YandexMapKey: 'KEY' } };
  const store = storeWith({ restaurants });
  expect(authVariantsSelector(store.getState())).toEqual([1, 3]);

  store.dispatch({ type: 'FULL_RESET' });
  const state = store.getState();
  expect(authVariantsSelector(state)).toEqual([]);
  expect(shouldSelectStreetSelector(state)).toBe(false);
  expect(mapSettingsSelector(state)).toEqual({});
  expect(organizationIdSelector(state)).toBeNull();
  expect(restaurantAliasSelector(state)).toBeUndefined();
});

test('the way into a restaurant, and from there into one that fails', () => {
  const { dispatch, getState } = storeWith({});
  const question = { body: '', onRepeat: jest.fn(), onFastBuy: jest.fn() };
  const way: [AppAction, string][] = [
    [{ type: 'INIT_FAIL' }, 'failed'],
    [removeInitFail(), 'loading'],
    [{ type: 'SHOW_RESTAURANT_LIST', restaurants: {} }, 'choosing'],
    [{ type: 'RESTAURANT_SELECTED', restaurant: 'R1', domain: '' }, 'loading'],
    [{ type: 'DATA_LOAD_SUCCESS' }, 'ready'],
    // Its menu couldn't be read again.
    [{ type: 'INIT_FAIL' }, 'ready'],
    [changeBlockLoaderState(true), 'loading'],
    [{ type: 'INIT_FAIL', restaurantId: 'R2' }, 'loading'],
    [changeBlockLoaderState(false), 'failed'],
    [{ type: 'SHOW_BONUS_SYSTEM_ANSWERING_ERROR', payload: question }, 'choosing'],
  ];
  for (const [action, stage] of way) {
    dispatch(action);
    expect([action, restaurantStageSelector(getState())]).toEqual([action, stage]);
  }
});
