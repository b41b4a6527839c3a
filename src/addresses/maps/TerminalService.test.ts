/*
 * Checks which districts TerminalService gives for a map, with a fake server answering for the
 * terminals. The `shown` helper shortens each result to ids, so that a test can compare a whole
 * list at once. What terminals have answered outlives a single service, so the tests share that
 * memory; they run on a fake clock that starts later in each test.
 */
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { restaurantWith, square } from './districtsForTest';
import { TerminalService } from './TerminalService';

const PERIODS = '/api/json/limitOrderPeriod';
const open = { ASAP: { AvailableNow: true } };
const closed = { ASAP: { AvailableNow: false } };

let now = Date.parse('2026-05-01');
beforeEach(() => {
  jest.useFakeTimers({ now });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
  // What was answered in one test is forgotten in the next.
  now += 60_000;
});

/**
 * Makes a new service for each call, so a list kept by an earlier one can't answer. A failure
 * comes out as undefined, which differs from an empty list.
 */
const shown = async (restaurant: ReturnType<typeof restaurantWith>) =>
  (await new TerminalService(restaurant).getActiveDistrictsForMaps())?.map(
    ({ districtId, isActive }) => `${districtId}${isActive ? '' : ' closed'}`,
  );

test('a map shows the districts that are served and have an outline', async () => {
  const requests = fakeServer({});
  const polygon = { FillColor: '', StrokeColor: '' };
  const restaurant = restaurantWith(
    { ID: 'A' },
    { ID: 'B', Active: false },
    { ID: 'C', PolygonConfiguration: undefined },
    { ID: 'D', PolygonConfiguration: { ...polygon, Coordinates: [] } },
    { ID: 'E', Departments: [] },
    { ID: 'F', terminal: { IsTemporarilyNonActive: true } },
    { ID: 'G', terminal: { NotWorkingOnScheduleNow: true }, HideIfTerminalIsInactive: true },
    { ID: 'A', Title: 'Новый центр', PolygonConfiguration: { ...polygon, Coordinates: [square(50, 30)] } },
  );
  // B isn't active, C and D have no outline and E has no terminal. The second A takes the place of
  // the first. G stays although it hides when inactive, because its terminal is already known to
  // be closed.
  expect(await shown(restaurant)).toEqual(['A', 'F closed', 'G closed']);
  expect(await new TerminalService(restaurant).getActiveDistrictsForMaps()).toMatchObject([
    {
      title: 'Новый центр',
      departmentId: 'DEP',
      terminalId: 'T-A',
      polygonConfig: { coords: [square(50, 30)] },
      onlyLastDistrict: false,
    },
    {},
    {},
  ]);
  // Only G hides when inactive, and its terminal is not active anyway, so there is nothing to ask.
  expect(requests).toEqual([]);
  expect(await shown({})).toEqual([]);
});

test.each([
  ['takes orders', open, ['A', 'B']],
  ['takes none', closed, ['A']],
  ['says something else', 'later', ['A']],
  ['has no answer', null, ['A', 'B']],
  ['refuses', new Failing(500), ['A', 'B']],
  ['is silent', () => new Promise(() => undefined), ['A', 'B']],
])('a district that hides when closed, whose terminal %s', async (_, answer, expected) => {
  fakeServer({ [PERIODS]: answer });
  // Not awaited yet: the silent terminal would hold the test here for good, as the fake clock
  // moves only below.
  const districts = shown(restaurantWith({ ID: 'A' }, { ID: 'B', HideIfTerminalIsInactive: true }));
  // The map itself is given up after 15 s.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await districts).toEqual(expected);
});

test('terminals are asked once in 30 s for all maps, unless one is missing', async () => {
  const requests = fakeServer({ [PERIODS]: closed });
  const hidden = { HideIfTerminalIsInactive: true };
  const asked = async (...ids: readonly string[]) => {
    // Emptied in place, because the fake server goes on writing to this same array.
    requests.length = 0;
    expect(await shown(restaurantWith(...ids.map((ID) => ({ ID, ...hidden }))))).toEqual([]);
    return requests.map(({ searchParams }) => searchParams.get('terminal'));
  };
  expect(await asked('A', 'B')).toEqual(['T-A', 'T-B']);
  jest.advanceTimersByTime(29_999);
  expect(await asked('B')).toEqual([]);
  // C has no remembered answer, so B is asked again along with it, although its own answer still
  // holds.
  expect(await asked('B', 'C')).toEqual(['T-B', 'T-C']);
  jest.advanceTimersByTime(30_000);
  expect(await asked('C')).toEqual(['T-C']);
});
