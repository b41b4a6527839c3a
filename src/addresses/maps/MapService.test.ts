/*
 * Checks what MapService tells the maps: priced polygons, the district of a point, an address
 * moved to a district, the status of a picked place and the id of a street. The tests share one
 * service, but the price rules live in a variable of its module, and no method takes them away
 * again. The test of missing rules therefore has to come before any are given.
 */
import { AppConfigService } from '../../core/AppConfigService';
import { fakeServer } from '../../core/server/fakeServer';
import { Address } from '../Address';
import type { MapPoint } from '../types';
import { restaurantWith, square } from './districtsForTest';
import { MapService } from './MapService';
import { TerminalService } from './TerminalService';
import { addressStatus, type MapDistrict, type MapPickedAddress } from './types';

const maps = new MapService();

beforeEach(() => {
  fakeServer({});
  // The spy counts the calls and lets them through.
  jest.spyOn(console, 'error');
});
afterEach(() => jest.restoreAllMocks());

test('polygons are priced for the cart, by the rules that were given last', async () => {
  const PriceRules = [
    { SumFrom: 500, DeliveryPrice: 150 },
    { SumFrom: 1500, DeliveryPrice: 0 },
  ];
  const restaurant = restaurantWith(
    { ID: 'A', PriceRules },
    { ID: 'B', terminal: { IsTemporarilyNonActive: true } },
  );
  // No rules have been given yet, so the pricing throws; the service logs that and resolves to
  // undefined instead of rejecting.
  expect(await maps.getPolygonsV2(restaurant, 0)).toBeUndefined();
  expect(console.error).toHaveBeenCalledTimes(1);

  // The rules are given through another instance, and the shared one has to price by them all the
  // same.
  new MapService().createPriceService({});
  // A cart of 700 lies between 500 and 1500: delivery costs 150, and is free from 1500. The
  // inactive district B stays on the map, marked as such.
  const polygons = await maps.getPolygonsV2(restaurant, 700);
  expect(polygons).toMatchObject([
    {
      districtId: 'A',
      coordinates: [square(55, 37)],
      polygonTitle: 'Район A',
      deliveryPrice: 150,
      freeDeliveryFrom: 1500,
      isValidForOrder: true,
      priceString: [{ selected: true }, { selected: false }],
    },
    { districtId: 'B', isActiveNow: false, deliveryPrice: 0, priceString: [] },
  ]);
  // 300 is below the lowest rule, so the cart won't do, and the sum it lacks is named by that
  // rule's 500.
  expect(await maps.getPolygonsV2(restaurant, 300)).toMatchObject([
    { isValidForOrder: false, deliverySum: 500 },
    {},
  ]);
  const [zone] = (await maps.getDeliveryMapPolygons(restaurant, 700)) ?? [];
  expect(zone).toMatchObject({ districtId: 'A', priceString: [{ selected: true }, { selected: false }] });
  // The map of all zones gets the same prices in words, but no verdict on the cart.
  expect(zone).not.toHaveProperty('isValidForOrder');
});

describe('a point', () => {
  // The second square begins half a degree of longitude after the first, so 37.7 lies in both and
  // the earlier district wins, while 38.2 lies only in B. Points hold the latitude first, which is
  // why the exchanged pair finds nothing.
  const overlapping = restaurantWith(
    { ID: 'A' },
    { ID: 'B', PolygonConfiguration: { Coordinates: [square(55, 37.5)], FillColor: '', StrokeColor: '' } },
  );
  test.each<[string, MapPoint | null, string | undefined]>([
    ['in one district', [55.5, 37.2], 'A'],
    ['in two of them', [55.5, 37.7], 'A'],
    ['in the second', [55.5, 38.2], 'B'],
    ['with its numbers exchanged', [37.2, 55.5], undefined],
    ['outside', [57, 37.2], undefined],
    ['that is missing', null, undefined],
  ])('%s', async (_, point, expected) => {
    const districts = (await new TerminalService(overlapping).getActiveDistrictsForMaps()) ?? [];
    // The service answers null when no district fits; the optional chaining makes that the
    // undefined of the table.
    expect(maps.getDistrictByPoint(point, districts)?.districtId).toBe(expected);
  });
});

test('an address follows the district that it lies in', () => {
  const address = new Address({ app_id: 'A', districtId: 'OLD', house: '5', coords: [55.5, 37.5] });
  const district = { districtId: 'D', cityId: 'C', terminalId: 'T', onlyLastDistrict: true, isActive: true };
  const moved = maps.getNewAddressWithDistrictInfo(address, { ...district, title: 'Центр' } as MapDistrict);
  // The district's fields replace those of the address, while its id, house and coordinates stay.
  // The title is passed in too, but isn't part of what the address gives back.
  expect(moved.toObject()).toEqual({ ...address.toObject(), ...district });
  expect(address.getDistrictId()).toBe('OLD');
});

const { VALID, WITHOUT_HOUSE, INVALID } = addressStatus;
// The coordinates are judged before the house: a 0 in either makes the place invalid even with a
// house number. A premise number will do in place of the house.
test.each<[MapPickedAddress | null, number]>([
  [{ coords: [55, 37], house: '5' }, VALID],
  [{ coords: [55, 37], house: '', premiseNumber: '5' }, VALID],
  [{ coords: [55, 37], house: null, street: 'Липовая' }, WITHOUT_HOUSE],
  [{ coords: [0, 37.6], house: '5' }, INVALID],
  [{ coords: [55.4, 0], house: '5' }, INVALID],
  [null, INVALID],
])('the place %j', (place, expected) => {
  expect(maps.getAddressStatus(place)).toBe(expected);
});

/**
 * The entry without a name must not be found, not even by the loose search, although an empty text
 * is contained in every name.
 */
const streets = [
  { value: 'Малая Садовая', data: 'S1' },
  { value: 'Садовая', data: 'S2' },
  { value: '', data: 'S3' },
  { value: 'Ул. Липовая', data: 'S4' },
];
// Each row has the name, the id that the strict search finds, and the one found when strictness is
// switched off.
test.each([
  [' садовая ', 'S2', 'S2'],
  ['Садовая улица, Центр', null, 'S2'],
  ['Малая Садовая улица', null, 'S2'],
  ['Липовая ул', null, 'S4'],
  ['Речная', null, null],
  ['', null, null],
])('the street %j', (name, strictly, loosely) => {
  expect(maps.getStreetId(name, streets)).toBe(strictly);
  // The strict search has to run before this, as the setting stays replaced until afterEach
  // restores it.
  jest.replaceProperty(AppConfigService.getInstance(), 'disableStrictStreet', true);
  expect(maps.getStreetId(name, streets)).toBe(loosely);
});
