import { mapsLibrary } from '../../../client/maps';
import { logError } from '../logging';
import { checkMapsApiKeyValid } from './mapsKey';

jest.mock('../logging', () => ({ logError: jest.fn() }));
jest.mock('../../platform/device', () => ({ systemName: 'android' }));
const device = jest.requireMock('../../platform/device');

const answers = (status: number) => async () => new Response('ymaps', { status });
const offline = () => Promise.reject(new TypeError('Failed to fetch'));

afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', 'takes it', answers(200), true],
  ['android', 'refuses', answers(403), false],
  ['android', 'can not be reached', offline, false],
  ['web', 'refuses', answers(403), false],
  // Whether it was refused or the browser keeps the answer to itself, the page can't tell.
  ['web', 'can not be read', offline, true],
])('on %s a key is checked by a service that %s', async (system, _, answer, expected) => {
  device.systemName = system;
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  expect(await checkMapsApiKeyValid('KEY')).toBe(expected);
  expect(fetch.mock.calls.map(([url]) => url)).toEqual([`${mapsLibrary}?apikey=KEY&lang=ru_RU`]);
  expect(JSON.stringify(jest.mocked(logError).mock.calls)).not.toContain('KEY');
});
