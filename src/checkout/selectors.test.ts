import { storeWith } from '../app/storeWith';
import { clientStateOrderFormSelector } from './orderData/selectors';
import { priorityServiceEnabledSelector, priorityServicePriceSelector } from './selectors';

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

test.each([
  ['79161234567', '916 123-45-67'],
  ['9161234567', '916 123-45-67'],
  // The guest is asked for one that the restaurant can call.
  ['380501234567', ''],
])('a phone that the server keeps as %s is shown as "%s"', (Phone, shown) => {
  const state = storeWith({ clientState: { StateOrderData: { Phone } } }).getState();
  expect(clientStateOrderFormSelector(state).phone).toBe(shown);
});
