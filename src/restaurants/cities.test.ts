import { fakeServer } from '../core/server/fakeServer';
import { cityMaps } from './cities';
import { readRestaurantInfo } from './readers/geography';

beforeEach(() => {
  fakeServer({});
});
afterEach(() => jest.restoreAllMocks());

const terminal = (ID: string) => ({
  ID,
  RestaurantID: `restaurant of ${ID}`,
  DepartmentID: `department of ${ID}`,
  OrganizationID: `organization of ${ID}`,
});
const department = (Active: boolean, ...ids: string[]) => ({
  ID: `D ${ids}`,
  Active,
  Terminals: ids.map(terminal),
});
const district = (ID: string, Departments: unknown[], fields = {}) => ({ ID, Departments, ...fields });
const mapsOf = (...DeliveryTargets: object[]) =>
  cityMaps(readRestaurantInfo({ R1: { DeliveryTargets } }, 'R1'));

test('the last point of the last active department speaks for its city', () => {
  const { citiesInfo } = mapsOf({
    ID: 'C1',
    Title: 'Город',
    Weight: 2,
    Active: true,
    DistrictsPrices: [
      district('D1', [department(true, 'T1', 'T2')]),
      district('D2', [department(true, 'T3', 'T4'), department(false, 'T5'), department(true)]),
    ],
  });
  expect(citiesInfo.C1).toMatchObject({
    id: 'C1',
    title: 'Город',
    weight: 2,
    restaurant: 'restaurant of T4',
    department: 'department of T4',
    organization: 'organization of T4',
  });
  expect(citiesInfo.C1?.districts.map(({ ID }) => ID)).toEqual(['D1', 'D2']);
});

test('a city that is off, or that nobody cooks for, has prices but is not served', () => {
  const served = [district('D1', [department(true, 'T1')])];
  const { citiesInfo, citiesPriceRules } = mapsOf(
    { ID: 'C1', Active: false, DistrictsPrices: served },
    { ID: 'C2', Active: true, DistrictsPrices: [district('D2', [department(false, 'T1')])] },
    { ID: 'C3', Active: true, DistrictsPrices: served },
  );
  expect(Object.keys(citiesInfo)).toEqual(['C3']);
  expect(Object.keys(citiesPriceRules)).toEqual(['C1', 'C2', 'C3']);
});

test('a city has only its own price rules, a district has all of its own', () => {
  const rules = [
    { CityID: 'C1', SumFrom: 500, DeliveryPrice: 99 },
    { CityID: 'C2', SumFrom: 900, DeliveryPrice: 0 },
    { CityID: 'C1', SumFrom: '1000', DeliveryPrice: 0 },
    { CityID: 'C1', SumFrom: 300 },
  ];
  const { citiesPriceRules } = mapsOf({
    ID: 'C1',
    DeliverySum: 700,
    DeliverySumPaid: 50,
    PriceRules: rules,
    DistrictsPrices: [district('D1', [], { DeliverySum: 800, PriceRules: rules }), district('D2', [])],
  });
  expect(citiesPriceRules.C1).toEqual({
    deliverySum: 700,
    deliverySumPaid: 50,
    priceRules: [
      { sumFrom: 500, deliveryPrice: 99 },
      { sumFrom: 1000, deliveryPrice: 0 },
    ],
    districts: {
      D1: {
        deliverySum: 800,
        deliverySumPaid: 0,
        priceRules: [
          { sumFrom: 500, deliveryPrice: 99 },
          { sumFrom: 900, deliveryPrice: 0 },
          { sumFrom: 1000, deliveryPrice: 0 },
        ],
      },
      D2: { deliverySum: 0, deliverySumPaid: 0 },
    },
  });
});
