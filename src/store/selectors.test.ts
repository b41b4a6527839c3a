import { Address } from '../addresses/Address';
import { storeWith } from '../app/storeWith';
import {
  addressListSelector,
  authVariantsSelector,
  mapSettingsSelector,
  organizationIdSelector,
  priorityServiceEnabledSelector,
  priorityServicePriceSelector,
  restaurantAliasSelector,
  shouldSelectStreetSelector,
} from './selectors';

test('addresses of other restaurants are hidden, and the list stays the same object until it changes', () => {
  const addressList = [
    ['A', 'R1'],
    ['B', 'R2'],
    ['C', ''],
  ].map(([app_id, restaurantId]) => new Address({ app_id, restaurantId }).toObject());
  const store = storeWith({ application: { restaurantId: 'R1' }, address: { addressList } });
  const list = addressListSelector(store.getState());
  expect(list.map((address) => address.getAppId())).toEqual(['A', 'C']);

  store.dispatch({ type: 'START_BLUR' });
  expect(addressListSelector(store.getState())).toBe(list);
});

test.each([
  [0, true, 90],
  [1, false, 0],
  [2, false, 0],
  [undefined, false, 0],
])('being served first for order type %s: %s, %s', (OrderType, isOffered, price) => {
  const settings = { PriorityServiceDeliveryEnabled: true, PriorityServiceDeliveryPrice: 90 };
  const state = storeWith({ clientState: { OrderType }, restaurants: { settings } }).getState();
  expect([priorityServiceEnabledSelector(state), priorityServicePriceSelector(state)]).toEqual([
    isOffered,
    price,
  ]);
});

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
