import { storeWith } from '../app/storeWith';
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
