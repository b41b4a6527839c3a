/** @jest-environment node */
import { askServer } from '../askForTest';
import { restaurantInfoOf, streetsOf, zonesOf } from '../data/geography';
import { MAPS_KEY, restaurants, tihorechye } from '../data/restaurants';
import { townPlans } from '../data/towns';
import { type DemoServer, startDemo } from '../server';
import type { GeoObject } from './geocoder';
import { distance, isWithin, type MapPoint, pointOf, spotOf, townOf } from './layout';

// A package of the file plug-in that the test runner can't load as it is; only downloads need it.
jest.mock('content-disposition', () => ({ create: () => 'attachment' }));

/**
 * One server serves all tests of this file, as they only ask it questions; its state is put back
 * before each of them.
 */
let server: DemoServer;
beforeAll(async () => {
  server = await startDemo({ latency: 0, maps: true });
});
afterAll(() => server.close());
// The test of the journal relies on this: it expects exactly its own three requests, with none
// left over from earlier tests.
beforeEach(() => server.demo.reset());

const ask = async (query: Record<string, string>): Promise<readonly GeoObject[]> => {
  // The key is spread first, so a test needs to name only what it asks for, and could still
  // replace the key.
  const answer = await askServer(server.url, '/1.x/', { query: { apikey: MAPS_KEY, ...query } });
  const { featureMember } = answer.json().response.GeoObjectCollection;
  return featureMember.map((member: { GeoObject: GeoObject }) => member.GeoObject);
};
const named = (places: readonly GeoObject[]) => places.map(({ name }) => name);
/**
 * Looks in the first town only. A house that isn't found falls back to the town's centre, so a
 * misspelt street shows up as a wrong place in the assertion rather than as an exception here.
 */
const pointOfHouse = (street: string, number: string): MapPoint => {
  const town = townOf(townPlans[0] as (typeof townPlans)[number]);
  const house = town.houses.find((one) => one.street === street && one.number === number);
  return pointOf(town.plan, house?.at ?? [0, 0]);
};

test('each street of the street lists has houses on the map, and nearly all of them are delivered to', () => {
  const zones = restaurants.flatMap(({ ID }) => zonesOf(ID));
  const towns = townPlans.map(townOf);
  // A street is wrong if two of its houses share a number, or if fewer than nine tenths of them
  // lie in a delivery zone of any restaurant. Of 20 houses two may lie outside, but not three.
  // Collecting the streets instead of a mere count lets a failure print them.
  const wrong = towns.flatMap(({ plan, streets, houses }) =>
    streets.filter(({ name }) => {
      const own = houses.filter(({ street }) => street === name);
      const served = own.filter(({ at }) =>
        zones.some(({ outline }) => isWithin(pointOf(plan, at), outline)),
      );
      return new Set(own.map(({ number }) => number)).size !== own.length || served.length < own.length * 0.9;
    }),
  );
  expect(wrong).toEqual([]);
  const listed = restaurants.flatMap(({ ID }) => streetsOf(ID)).map(({ value }) => value);
  // Arrays are compared in order, so the restaurants' lists must name the streets in the same
  // order as the town plans, with names that occur twice kept twice.
  expect(listed).toEqual(towns.flatMap(({ streets }) => streets.map(({ name }) => name)));
});

test("a city's street list names its streets alone", async () => {
  const [, second] = restaurantInfoOf(tihorechye.ID).DeliveryTargets;
  const list = await askServer(server.url, '/ajax/streetList', { form: { city: second?.ID, input: 'сад' } });
  expect(list.json().answer).toEqual([{ value: 'Садовая улица', data: expect.any(String) }]);
  // Without a city the same text leads to two different ids, which shows that the single answer
  // above is due to the city.
  const all = await askServer(server.url, '/ajax/streetList', { form: { input: 'сад' } });
  const ids = all.json().answer.map(({ data }: { data: string }) => data);
  expect(new Set(ids).size).toBe(2);
});

test.each([
  ['липовая 5', ['Липовая улица, 5', 'Липовая улица, 5к2']],
  ['5, ул. Липовая', ['Липовая улица, 5', 'Липовая улица, 5к2']],
  ['Липовая улица, Центр, Тихоречье, 5к2', ['Липовая улица, 5к2']],
  ['липовая 5 корпус 2', ['Липовая улица, 5к2']],
  ['Мостовая улица, Заречье, Тихоречье, 77', ['Мостовая улица, 77']],
  // Not on the map: the street is all that is known.
  ['Липовая улица, 999', ['Липовая улица']],
  ['сад', ['Садовая улица', 'Садовая улица', 'Садова вулиця']],
  ['берез', ['Берёзовая улица']],
  ['ключи', ['Светлые Ключи']],
  ['улица', []],
  ['Нигдешная, 5', []],
  ['', []],
])('"%s" finds %j', async (geocode, found) => {
  // The cases ask for the kind `locality` and still expect streets and houses, so the kind must
  // not narrow a search by text. The order of the names counts as well. Among the rules pinned
  // here: a number may stand before the street, `корпус 2` equals `к2`, `е` finds `ё`, and a
  // general word such as `улица` finds nothing by itself.
  expect(named(await ask({ geocode, kind: 'locality' }))).toEqual(found);
});

test('a house is told of from the general to the precise, and only a house is exact', async () => {
  const [house] = await ask({ geocode: 'липовая 12' });
  const [latitude, longitude] = pointOfHouse('Липовая улица', '12');
  // The position is written with the longitude first, the reverse of the point it is compared
  // with.
  expect(house).toMatchObject({
    name: 'Липовая улица, 12',
    description: 'Центр, Тихоречье, Тихореченский край',
    Point: { pos: `${longitude} ${latitude}` },
  });
  const { kind, precision, Address } = house?.metaDataProperty.GeocoderMetaData ?? {};
  expect([kind, precision]).toEqual(['house', 'exact']);
  // The order is part of the check: the components must run from the province down to the house.
  expect(Address?.Components.map((component) => component.kind)).toEqual([
    'province',
    'locality',
    'district',
    'street',
    'house',
  ]);
  // There is no house 999, so the answer falls back to the street, and its precision says so. This
  // is how a caller can tell a street from an address that was really found.
  const [street] = await ask({ geocode: 'липовая 999' });
  expect(street?.metaDataProperty.GeocoderMetaData).toMatchObject({ kind: 'street', precision: 'street' });
});

test('a point is a house, a street without a number, a field or nothing', async () => {
  // Swaps the point into the longitude-first order of a query. An extra query is spread last, so
  // it can add a kind or a limit.
  const at = ([latitude, longitude]: MapPoint, query = {}) =>
    ask({ geocode: `${longitude},${latitude}`, ...query }).then(named);
  const plan = townPlans[0] as (typeof townPlans)[number];
  const house = pointOfHouse('Липовая улица', '5к2');
  // The places run from the precise to the general, the reverse of the components within a single
  // record.
  expect(await at(house)).toEqual(['Липовая улица, 5к2', 'Липовая улица', 'Центр', 'Тихоречье']);
  // For a point the kind does narrow the answer, unlike in the search by text above.
  expect(await at(house, { kind: 'locality' })).toEqual(['Тихоречье']);
  expect(await at(house, { results: '1' })).toHaveLength(1);
  // Only the first place is compared, the street itself; the more general ones that follow don't
  // matter here.
  expect((await at(pointOf(plan, [700, -1290])))[0]).toBe('Заводская улица');
  expect(await at(pointOf(plan, [1300, 600]))).toEqual(['Посёлок Ягодный', 'Тихоречье']);
  expect(await at([10, 10])).toEqual([]);
});

test('with a box only places within it count, unless it is a mere wish', async () => {
  const [latitude, longitude] = pointOfHouse('Липовая улица', '5');
  // Two corners, south-west and north-east, each with the longitude first. The house lies inside,
  // 0.02 degrees from the western edge and 0.03 from the eastern one.
  const bbox = `${longitude - 0.02},${latitude - 0.01}~${longitude + 0.03},${latitude + 0.01}`;
  expect(named(await ask({ geocode: 'садовая', bbox, rspn: '1' }))).toEqual(['Садовая улица']);
  // Without `rspn` the same box shuts nothing out, so the second street of that name comes back
  // too.
  expect(await ask({ geocode: 'садовая', bbox })).toHaveLength(2);
});

test('the library comes for the key of the chain alone, and requests for it are written down', async () => {
  const library = await askServer(server.url, '/2.1/', { query: { apikey: MAPS_KEY, lang: 'ru_RU' } });
  expect([library.status, library.headers['content-type']]).toEqual([200, 'text/javascript; charset=utf-8']);
  expect(library.text).toContain('ymaps');
  expect((await askServer(server.url, '/2.1/', { query: { apikey: 'another' } })).status).toBe(403);
  expect((await askServer(server.url, '/1.x/', { query: { geocode: 'липовая' } })).status).toBe(403);
  // Refused requests are written down like answered ones: the second and third got status 403.
  // They are awaited one after another, which fixes their order in the journal.
  expect(server.demo.journal.list().map(({ path }) => path)).toEqual(['/2.1/', '/2.1/', '/1.x/']);
});

test('the key stands in the configuration only where guests pick addresses on the map', async () => {
  const keyOf = async (url: string) =>
    (await askServer(url, '/api/json/appconfig')).json().answer.config.mapsApiKey;
  // A second server started without `maps`, to compare with the shared one. It has to be closed
  // within the test, as `afterAll` closes only the shared server.
  const streets = await startDemo({ latency: 0 });
  expect([await keyOf(server.url), await keyOf(streets.url)]).toEqual([MAPS_KEY, undefined]);
  await streets.close();
});

test('points stay the same on their way into a town and back', () => {
  for (const plan of townPlans) {
    // The way leads through latitude and longitude, so a distance below 0.2 is accepted instead of
    // equal numbers. With one positive and one negative coordinate of different size, swapped axes
    // or a lost sign would show.
    expect(distance(spotOf(plan, pointOf(plan, [1234, -567])), [1234, -567])).toBeLessThan(0.2);
  }
});
