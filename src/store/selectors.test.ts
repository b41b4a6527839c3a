import { storeWith } from '../app/storeWith';
import {
  authVariantsSelector,
  mapSettingsSelector,
  organizationIdSelector,
  restaurantAliasSelector,
  shouldSelectStreetSelector,
} from './selectors';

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
