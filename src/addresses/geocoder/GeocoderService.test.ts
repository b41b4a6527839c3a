import { mapsGeocoder } from '../../../client/maps';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { GeocoderService } from './GeocoderService';

const place = (name: string, pos?: string) => ({
  GeoObject: {
    name,
    Point: { pos },
    metaDataProperty: { GeocoderMetaData: { kind: 'house', Address: { Components: 'none' } } },
  },
});
const found = (...featureMember: readonly unknown[]) => ({
  response: { GeoObjectCollection: { featureMember } },
});
const json = (body: unknown) => async () => new Response(JSON.stringify(body));

let fetch: jest.SpyInstance<Promise<Response>, Parameters<typeof globalThis.fetch>>;
beforeEach(() => {
  fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(json(found()));
  jest.replaceProperty(AppConfigService.getInstance(), 'mapsApiKey', 'KEY');
  jest.replaceProperty(globals, 'api', { session: 'SECRET', restaurant: 'R' });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['anywhere', undefined, true, ''],
  [
    'around the districts',
    [
      [55.5, 37.3],
      [55.9, 37.9],
    ] as const,
    true,
    '&bbox=36.8,55~38.4,56.4&rspn=1',
  ],
  [
    'among the districts',
    [
      [55.5, 37.3],
      [55.9, 37.9],
    ] as const,
    false,
    '&bbox=37.3,55.5~37.9,55.9&rspn=1',
  ],
])('places are looked for %s, and the service learns nothing else', async (_, box, bounded, where) => {
  expect(await new GeocoderService(box).getAddressSuggests('Липовая 5+', bounded)).toEqual([]);
  expect(fetch.mock.calls.map(([url]) => url)).toEqual([
    `${mapsGeocoder}?apikey=KEY&geocode=%D0%9B%D0%B8%D0%BF%D0%BE%D0%B2%D0%B0%D1%8F+5%2B${where}` +
      '&format=json&kind=locality&lang=ru_RU',
  ]);
});

test('no text is no question', async () => {
  expect(await new GeocoderService().getAddressSuggests('')).toEqual([]);
  expect(fetch).not.toHaveBeenCalled();
});

test('places keep their order; what lies nowhere is left out', async () => {
  const members = [place('Б', '37.61 55.75'), null, place('В'), place('Г', 'here'), place('А', '37 55')];
  fetch.mockImplementation(json(found(...members)));
  const geocoder = new GeocoderService();
  const places = (await geocoder.getAddressSuggests('Липовая')) ?? [];
  expect(places.map((one) => [one.name, geocoder.convertGeocoderPoint(one)])).toEqual([
    ['Б', [55.75, 37.61]],
    ['А', [55, 37]],
  ]);
  expect(places[0]?.metaDataProperty?.GeocoderMetaData).toMatchObject({
    kind: 'house',
    Address: { Components: [] },
  });
});

test.each([{}, { response: {} }, { response: { GeoObjectCollection: 'none' } }])(
  'an answer without a list: %j',
  async (answer) => {
    fetch.mockImplementation(json(answer));
    expect(await new GeocoderService().getAddressSuggests('Липовая')).toBeNull();
  },
);

test.each([
  ['refuses', async () => new Response('{}', { status: 403 })],
  ['can not be reached', () => Promise.reject(new Error('offline'))],
  ['sends a page', async () => new Response('<html>')],
])('a service that %s has found nothing out', async (_, answer) => {
  fetch.mockImplementation(answer);
  await expect(new GeocoderService().getAddressSuggests('Липовая')).rejects.toThrow();
});

test('nobody waits longer than 15 s, and a late answer still arrives', async () => {
  jest.useFakeTimers();
  fetch.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    return json(found(place('А', '37 55')))();
  });
  const onLate = jest.fn();
  const search = new GeocoderService().getAddressSuggests('Липовая', true, onLate);
  const outcome = expect(search).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(15_000);
  await outcome;
  expect(onLate).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(5_000);
  expect(onLate).toHaveBeenCalledWith([expect.objectContaining({ name: 'А' })]);
});
