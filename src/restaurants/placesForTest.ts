/*
 * Builds the address and restaurant parts of a store's state, with ids that agree with each other:
 * the address names the city, district, department and terminal made beside it. Renaming an id in
 * one place breaks the lookup from the address.
 */
import { Address } from '../addresses/Address';
import type { DeliveryTerms } from './delivery/PriceService';
import type { CityInfo, Terminal } from './types';

/** For tests: the address HOME is served by the point T1, which also serves guests, as T2 does. */
export const places = (terms: DeliveryTerms = { DeliverySum: 500, DeliverySumPaid: 0 }) => {
  const terminals = [
    { ID: 'T1', Name: 'Первая', Address: 'Липовая, 12', Active: true },
    { ID: 'T2', Name: 'Вторая', Address: 'Речная, 5', InHallSetting: { HallTablesNumber: 12 } },
  ] as Terminal[];
  // T1 is the same object here and in the list; `terms` put the delivery sums on the district.
  const district = { ID: 'D1', Departments: [{ ID: 'DEP', Terminals: [terminals[0]] }], ...terms };
  const citiesInfo = { C1: { id: 'C1', districts: [district] } as unknown as CityInfo };
  const home = new Address({
    app_id: 'HOME',
    cityId: 'C1',
    districtId: 'D1',
    departmentId: 'DEP',
    terminalId: 'T1',
    street: 'Садовая',
    house: '5',
  });
  return {
    address: { addressList: [home.toObject()], deliveryAddress: 'HOME' },
    restaurants: { citiesInfo, terminals },
  };
};
