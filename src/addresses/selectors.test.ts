import { storeWith } from '../app/storeWith';
import { Address } from './Address';
import { addressListSelector } from './selectors';

test('addresses of other restaurants are hidden, and the list stays the same object until it changes', () => {
  const addressList = [
    ['A', 'R1'],
    ['B', 'R2'],
    ['C', ''],
  ].map(([app_id, restaurantId]) => new Address({ app_id, restaurantId }).toObject());
  const store = storeWith({ application: { restaurantId: 'R1' }, address: { addressList } });
  const list = addressListSelector(store.getState());
  expect(list.map((address) => address.getAppId())).toEqual(['A', 'C']);

  store.dispatch({ type: 'DATA_LOAD_SUCCESS' });
  expect(addressListSelector(store.getState())).toBe(list);

  // One reader's change is not the others'.
  expect(list[0]?.setDistrictTitle('Центр').toObject().districtTitle).toBe('Центр');
  expect(addressListSelector(store.getState())[0]?.toObject().districtTitle).toBeUndefined();
});
