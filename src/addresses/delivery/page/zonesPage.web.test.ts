import { Events } from '../../../../demo/maps/library/events';
import { GeoObjectCollection, Placemark, Polygon } from '../../../../demo/maps/library/geoObjects';
import { geoQuery } from '../../../../demo/maps/library/geoQuery';
import { scriptValue } from '../../../platform/pageText';
import { square } from '../../maps/districtsForTest';
import type { MapPoint } from '../../types';
import { events } from './events';
import { zonesPage } from './zonesPage';

/**
 * Zones cover one degree each way, so "west" spans longitudes 37 to 38 and "east" 37.5 to 38.5.
 */
const zone = (districtId: string, west: number, isActiveNow = true) => ({
  districtId,
  isActiveNow,
  coordinates: [square(55, west)],
});
/** The second lies over the eastern half of the first. */
const zones = [zone('west', 37), zone('east', 37.5, false), zone('far', 40)];

/**
 * One place named after the question, so an answer shows which text it belongs to.
 */
const found = (name: string) => ({ GeoObjectCollection: { featureMember: [{ GeoObject: { name } }] } });

/**
 * Emptied before a call or a tap, so it holds what was said since then.
 */
let said: [event: string, data?: unknown][];
let map: { events: Events; geoObjects: GeoObjectCollection; panTo: jest.Mock };
let geocode: jest.Mock;

const run = (script: string) => {
  // A script element made this way runs as it is added to the document.
  const element = document.createElement('script');
  element.textContent = script;
  document.body.append(element);
};

/** What the page says to a call. */
async function call(name: string, ...values: readonly unknown[]) {
  said = [];
  run(`${name}(${values.map(scriptValue).join(', ')})`);
  // Advancing by nothing still lets pending promises settle, so immediate answers are in before
  // `said` is returned.
  await jest.advanceTimersByTimeAsync(0);
  return said;
}

async function tap(coords: MapPoint) {
  said = [];
  map.events.fire('click', { coords });
  return said;
}

const target = () => map.geoObjects.all().find((object) => object instanceof Placemark);
const putTarget = (point: MapPoint, name = 'Липовая, 5') =>
  call('addDeliveryTargetByCoords', point, name, `${name}, Тихоречье`, false);

beforeEach(async () => {
  jest.useFakeTimers();
  geocode = jest.fn(async (text) => found(text));
  const nameOf = (code: number) => Object.entries(events).find(([, value]) => value === code)?.[0] ?? '';
  Object.assign(window, {
    ReactNativeWebView: {
      postMessage: (text: string) => {
        const { mapEvent, data } = JSON.parse(text);
        // Shortens the data to a zone's id or the first place's name, and otherwise keeps it
        // whole.
        said.push([nameOf(mapEvent), data?.districtId ?? data?.[0]?.name ?? data]);
      },
    },
    ymaps: {
      ready: (onReady: () => void) => onReady(),
      Map: class {
        events = new Events();
        geoObjects = new GeoObjectCollection();
        panTo = jest.fn(async () => {});
        setBounds = async () => {};
        getBounds = () => [
          [55, 37],
          [56, 41],
        ];
        constructor() {
          // Hands the page's map to the tests, which tap on it and watch its camera.
          map = this;
        }
      },
      ...{ GeoObjectCollection, Polygon, Placemark, geoQuery, geocode },
    },
  });
  said = [];
  run(
    new DOMParser().parseFromString(zonesPage('KEY'), 'text/html').body.querySelector('script')
      ?.textContent ?? '',
  );
  await jest.advanceTimersByTimeAsync(0);
  expect(said).toEqual([['ON_LOAD']]);
});
afterEach(() => jest.useRealTimers());

test('the page tells which zone holds a place, and an address stays in its own', async () => {
  expect(await call('addPolygons', zones)).toEqual([['ON_POLYGONS_READY']]);
  // Longitude 37.7 lies in both "west" and "east"; the first one drawn wins.
  expect(await tap([55.5, 37.7])).toEqual([['ON_POLYGON_SELECTED', 'west']]);
  expect(await tap([50, 30])).toEqual([['ON_POLYGON_SELECTED', null]]);

  expect(await putTarget([55.5, 37.2])).toEqual([['ON_POLYGON_SELECTED', 'west']]);
  // With an address on the map, a tap beside the zones answers for the address instead of with
  // null.
  expect(await tap([50, 30])).toEqual([['ON_POLYGON_SELECTED', 'west']]);
  expect(await call('highlightResult', 'west')).toEqual([]);
  expect(target()).toBeDefined();
  expect(await call('highlightResult', 'far')).toEqual([['REMOVE_SELECTED_SUGGEST', undefined]]);
  expect(target()).toBeUndefined();
  // The middle of "far", since the removed address no longer holds the camera.
  expect(map.panTo).toHaveBeenLastCalledWith([55.5, 40.5]);
});

test('of two addresses in a row the second one is shown', async () => {
  await call('addPolygons', zones);
  // Only the first camera move takes 500 ms, so the second address arrives while it is under way.
  map.panTo.mockImplementationOnce(() => new Promise((resolve) => setTimeout(resolve, 500)));
  await putTarget([55.5, 37.2]);
  await putTarget([55.5, 40.5], '<b>Речная</b>');
  await jest.advanceTimersByTimeAsync(500);
  // The second address tells its zone at once. When the first move ends, the same placemark, now
  // at the new point, tells it again; "west" is never named.
  expect(said).toEqual([
    ['ON_POLYGON_SELECTED', 'far'],
    ['ON_POLYGON_SELECTED', 'far'],
  ]);
  expect(target()?.properties.get('iconCaption')).toBe('&#60;b&#62;Речная&#60;/b&#62;');
});

test('calls that come before the zones wait for them, the last of each kind', async () => {
  expect(await call('search', 'липовая')).toEqual([]);
  expect(await call('search', 'речная')).toEqual([]);
  expect(await putTarget([55.5, 40.5])).toEqual([]);
  expect(await call('addPolygons', zones)).toEqual(
    expect.arrayContaining([
      ['SUGGESTS_LOADED', 'речная'],
      ['ON_POLYGON_SELECTED', 'far'],
    ]),
  );
  // "липовая" was replaced by "речная" while waiting, so it never reached the geocoder.
  expect(geocode).toHaveBeenCalledTimes(1);
});

test('only the latest text is answered, from memory when it was asked before', async () => {
  await call('addPolygons', zones);
  const late = (time: number) => async (text: string) => {
    await new Promise((resolve) => setTimeout(resolve, time));
    return found(text);
  };
  geocode.mockImplementationOnce(late(300)).mockImplementationOnce(late(100));
  await call('search', 'лип');
  await call('search', 'липо');
  await jest.advanceTimersByTimeAsync(300);
  // "липо" answers after 100 ms. "лип" comes at 300 ms, too late to be told but in time to be
  // remembered.
  expect(said).toEqual([['SUGGESTS_LOADED', 'липо']]);
  expect(await call('search', 'лип')).toEqual([['SUGGESTS_LOADED', 'лип']]);
  expect(await call('search', 'ли')).toEqual([['SUGGESTS_LOADED', null]]);
  // One question each for "лип" and "липо"; the repeated text came from memory and "ли" is too
  // short to ask.
  expect(geocode).toHaveBeenCalledTimes(2);

  // Told after 15 seconds; what comes later still counts.
  geocode.mockImplementationOnce(late(16_000));
  await call('search', 'речная');
  await jest.advanceTimersByTimeAsync(16_000);
  expect(said).toEqual([
    ['GEOCODER_ERROR', undefined],
    ['SUGGESTS_LOADED', 'речная'],
  ]);
});
