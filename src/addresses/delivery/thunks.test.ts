import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { getPosition, requestLocationPermission } from '../../platform/location';
import { MapService } from '../maps/MapService';
import type { MapPolygon } from '../maps/types';
import { fetchPolygons, mapDeliveryReset, requestUserLocation } from './thunks';

jest.mock('../../platform/location');

const zone = { districtId: 'D1' } as MapPolygon;
const answer = jest.spyOn(MapService.prototype, 'getDeliveryMapPolygons');
const restaurant = (OneStageCart: boolean) => storeWith({ restaurants: { settings: { OneStageCart } } });

beforeEach(() => {
  fakeServer({});
});

test.each<[string, boolean, readonly MapPolygon[] | undefined, object]>([
  ['zones', true, [zone], { isThere: true, polygons: [zone], isMapsValid: true }],
  ['no zones', true, [], { isThere: true, polygons: [], isMapsValid: false }],
  ['a failure', true, undefined, { isThere: false, polygons: null, isMapsValid: false }],
  ['a failure that the file makes up for', false, undefined, { isThere: true, polygons: [] }],
])('%s', async (_, isOneStage, polygons, outcome) => {
  answer.mockResolvedValue(polygons);
  const store = restaurant(isOneStage);
  const isThere = await store.dispatch(fetchPolygons());
  expect({ isThere, ...store.getState().mapDelivery }).toMatchObject(outcome);
});

test('what comes after the guest has left belongs to no later visit', async () => {
  answer.mockResolvedValue([zone]);
  jest.mocked(requestLocationPermission).mockResolvedValue(true);
  jest.mocked(getPosition).mockResolvedValue([55, 40]);
  const store = restaurant(true);
  const late = [store.dispatch(fetchPolygons()), store.dispatch(requestUserLocation())];
  store.dispatch(mapDeliveryReset());
  await Promise.all(late);
  expect(store.getState().mapDelivery).toMatchObject({ polygons: null, userLocation: null });

  await store.dispatch(requestUserLocation());
  expect(store.getState().mapDelivery).toMatchObject({ userLocation: [55, 40], locationPermissions: true });
});
