import { Events } from '../../../../demo/maps/library/events';
import { Fields } from '../../../../demo/maps/library/Fields';
import { GeoObjectCollection, Placemark, Polygon } from '../../../../demo/maps/library/geoObjects';
import { geoQuery } from '../../../../demo/maps/library/geoQuery';
import { AppConfigService } from '../../../core/AppConfigService';
import type { MapPoint } from '../../types';
import { square } from '../districtsForTest';
import type { PricedMapPolygon } from '../types';
import { addPolygons, addressMapPage, pickPoint } from './addressMapPage';
import { MapViewEvents } from './messages';

/** What the geocoder knows of a point. */
const place = (house: string, locality = 'Тихоречье') => ({
  properties: new Fields(
    {
      metaDataProperty: {
        GeocoderMetaData: {
          Address: {
            Components: [
              { kind: 'locality', name: locality },
              { kind: 'street', name: 'Липовая' },
              { kind: 'house', name: house },
            ],
          },
        },
      },
    },
    () => {},
  ),
  getLocalities: () => [locality],
  getThoroughfare: () => 'Липовая',
  getPremiseNumber: () => house,
  getAddressLine: () => `${locality}, Липовая, ${house}`,
});

const polygon = (districtId: string, west: number, fields: Partial<PricedMapPolygon> = {}) =>
  ({
    districtId,
    coordinates: [square(55, west)],
    isActiveNow: true,
    isValidForOrder: true,
    ...fields,
  }) as PricedMapPolygon;

/** A district that is closed, one over its eastern half, and one that the cart is too small for. */
const districts = [
  polygon('closed', 37, { isActiveNow: false }),
  polygon('open', 37.5),
  polygon('dear', 39, { isValidForOrder: false, deliverySum: 500 }),
];

let said: [event: string, data?: unknown][];
let map: { events: Events; geoObjects: GeoObjectCollection; setCenter: jest.Mock };
let geocode: jest.Mock;

const run = (script: string) => {
  const element = document.createElement('script');
  element.textContent = script;
  document.body.append(element);
};

/** What the page says to a pick, with the districts by their ids and the addresses by their houses. */
async function pick(point: MapPoint) {
  said = [];
  run(pickPoint(point));
  await jest.advanceTimersByTimeAsync(0);
  return said;
}
const marker = () => map.geoObjects.all().find((object) => object instanceof Placemark);

beforeEach(() => {
  jest.useFakeTimers();
  geocode = jest.fn(async () => ({ geoObjects: { get: () => place('5') } }));
  const nameOf = (code: number) =>
    Object.entries(MapViewEvents).find(([, value]) => value === code)?.[0] ?? '';
  Object.assign(window, {
    ReactNativeWebView: {
      postMessage: (text: string) => {
        const { mapEvent, data } = JSON.parse(text);
        said.push([nameOf(mapEvent), data?.districtId ?? data?.house ?? data]);
      },
    },
    ymaps: {
      ready: (onReady: () => void) => onReady(),
      Map: class {
        events = new Events();
        options = new Fields({}, () => {});
        geoObjects = new GeoObjectCollection();
        setBounds = async () => {};
        setCenter = jest.fn();
        constructor() {
          map = this;
        }
      },
      GeoObjectCollection,
      Polygon,
      Placemark,
      geoQuery,
      geocode,
    },
  });
  said = [];
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

async function open(polygons = districts) {
  const page = new DOMParser().parseFromString(addressMapPage('KEY'), 'text/html');
  run(page.body.querySelector('script')?.textContent ?? '');
  run(addPolygons(polygons));
  await jest.advanceTimersByTimeAsync(0);
}

test('the page tells when it is ready, where its districts lie, and what the guest picks', async () => {
  await open();
  expect(said).toEqual([
    ['MAP_INIT'],
    [
      'BOUNDING_BOX_READY',
      [
        [55, 37],
        [56, 40],
      ],
    ],
    ['DISTRICTS_LOADED'],
  ]);
  // In two districts, of which one is open.
  expect(await pick([55.5, 37.7])).toEqual([
    ['CHANGE_DISTRICT', 'open'],
    ['GET_ADDRESS_BY_POINT', '5'],
  ]);
  expect(await pick([55.5, 39.5])).toEqual([
    ['ON_MIN_SUM_ERROR', 500],
    ['CHANGE_DISTRICT', 'dear'],
    ['GET_ADDRESS_BY_POINT', '5'],
  ]);
  expect(await pick([55.5, 37.2])).toEqual([
    ['ON_INACTIVE_POLYGON_SELECTED'],
    ['POINT_OUT_OF_BOUNDS', [55.5, 37.2]],
  ]);
  expect(await pick([50, 30])).toEqual([['POINT_OUT_OF_BOUNDS', [50, 30]]]);
  expect(marker()?.properties.get('iconCaption')).toBe('Вне зоны доставки');
});

test('the map goes to places among the districts, and keeps those in sight for one far away', async () => {
  await open();
  await pick([50, 30]);
  expect(map.setCenter).not.toHaveBeenCalled();
  await pick([55.5, 37.7]);
  expect(map.setCenter.mock.lastCall?.slice(0, 2)).toEqual([[55.5, 37.7], 19]);
});

test('only the address of the last pick counts, however late the answers come', async () => {
  await open();
  const answers: ((house: string) => void)[] = [];
  geocode.mockImplementation(
    () =>
      new Promise((resolve) => answers.push((house) => resolve({ geoObjects: { get: () => place(house) } }))),
  );
  await pick([55.5, 37.7]);
  await pick([55.5, 37.8]);
  said = [];
  answers[1]?.('second');
  answers[0]?.('first');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(said.filter(([event]) => event !== 'MAP_ZOOM_CHANGED')).toEqual([
    ['GET_ADDRESS_BY_POINT', 'second'],
  ]);
});

test('a geocoder that fails or keeps silent is told of; a late address still counts', async () => {
  await open();
  geocode.mockRejectedValueOnce(new Error('scriptError'));
  expect(await pick([55.5, 37.7])).toEqual([
    ['CHANGE_DISTRICT', 'open'],
    ['GEOCODER_ERROR', 'scriptError'],
  ]);
  geocode.mockResolvedValueOnce({});
  expect(await pick([55.5, 37.7])).toContainEqual(['GEOCODER_ERROR', 'Не удалось получить ответ от сервера']);

  geocode.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 16_000));
    return { geoObjects: { get: () => place('5') } };
  });
  await pick([55.5, 37.7]);
  await jest.advanceTimersByTimeAsync(16_000);
  expect(said.slice(-2)).toEqual([
    ['GEOCODER_ERROR', 'Не удалось получить ответ от сервера'],
    ['GET_ADDRESS_BY_POINT', '5'],
  ]);
});

test('names stay texts', async () => {
  await open([polygon('</script><b>x', 37.5)]);
  geocode.mockResolvedValue({ geoObjects: { get: () => place('5', '<img src=x>') } });
  expect(await pick([55.5, 37.7])).toContainEqual(['CHANGE_DISTRICT', '</script><b>x']);
  expect(marker()?.properties.get('iconCaption')).toBe('&#60;img src=x&#62;, Липовая');
});

test('a restaurant may not want street and house told apart', async () => {
  jest.replaceProperty(AppConfigService.getInstance(), 'disableStrictStreet', true);
  const tell = jest.fn();
  await open();
  Object.assign(window, { ReactNativeWebView: { postMessage: tell } });
  run(pickPoint([55.5, 39.5]));
  await jest.advanceTimersByTimeAsync(0);
  expect(JSON.parse(tell.mock.lastCall[0]).data).toMatchObject({
    street: null,
    house: null,
    premiseNumber: '5',
  });
});
