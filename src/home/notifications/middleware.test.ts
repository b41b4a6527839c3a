import { storeWith } from '../../app/storeWith';
import { CacheService } from '../../core/CacheService';
import { fakeServer } from '../../core/server/fakeServer';
import { onNotificationsScreenOpened } from './actions';
import { getApiNotifications } from './thunks';
import type { ApiNotification } from './types';

const NEWS = '/api/json/notifications';

const sent = (...times: number[]) =>
  times.map((Created) => ({ ID: `${Created}`, Created, Public: true }) as ApiNotification);

afterEach(() => jest.restoreAllMocks());

/** The guest comes to the screen with the first list, and the server answers with the second. */
async function open(known: number[], answer: unknown, auth = false) {
  const methods: string[] = [];
  fakeServer({
    [NEWS]: (_: URL, init?: RequestInit) => {
      methods.push(init?.method ?? 'GET');
      if (answer instanceof Response) return answer.clone();
      return new Response(JSON.stringify({ error: { code: 0 }, answer }));
    },
  });
  const cached = jest.spyOn(CacheService.getInstance(), 'cacheViewedNotificationDate');
  const store = storeWith({
    application: { dataLoaded: true },
    cabinet: { auth },
    appNotification: { apiNotifications: sent(...known), apiNotificationsViewed: 1 },
  });
  await store.dispatch(onNotificationsScreenOpened());
  const { apiNotifications, apiNotificationsFailed, apiNotificationsViewed } =
    store.getState().appNotification;
  const shown = apiNotifications.map(({ Created }) => Created);
  return {
    methods: methods.join(' '),
    shown,
    apiNotificationsFailed,
    apiNotificationsViewed,
    cached: cached.mock.lastCall?.[0],
  };
}

test.each([
  { who: 'a guest with an account', auth: true, known: [5], expected: { methods: 'PATCH GET GET' } },
  { who: 'any other guest', auth: false, known: [5], expected: { methods: 'GET GET' } },
  {
    who: 'a guest for whom there was nothing',
    auth: true,
    known: [],
    expected: { methods: 'GET', apiNotificationsViewed: 1, cached: undefined },
  },
])('$who sees what there is, and all of it counts as seen', async ({ auth, known, expected }) => {
  expect(await open(known, sent(3, 9, 5), auth)).toEqual({
    shown: [9, 5, 3],
    apiNotificationsFailed: false,
    apiNotificationsViewed: 9,
    cached: 9,
    ...expected,
  });
});

test.each([
  ['nothing to say', new Response(null, { status: 204 }), { shown: [7, 5], apiNotificationsFailed: false }],
  ['a failure', new Response('', { status: 500 }), { shown: [], apiNotificationsFailed: true }],
  ['nonsense', 'nonsense', { shown: [], apiNotificationsFailed: true }],
])('%s leaves the newest that was there as seen', async (_, answer, expected) => {
  expect(await open([7, 5], answer)).toMatchObject({ ...expected, apiNotificationsViewed: 7 });
});

test('a question that gets lost takes nothing away that a later one has brought', async () => {
  let lose = (_: Response) => {};
  const answers = [
    new Promise<Response>((resolve) => (lose = resolve)),
    new Response(JSON.stringify({ error: { code: 0 }, answer: sent(5) })),
  ];
  fakeServer({ [NEWS]: () => answers.shift() });
  const store = storeWith({});
  const lost = store.dispatch(getApiNotifications());
  await store.dispatch(getApiNotifications());
  lose(new Response('', { status: 500 }));
  await lost;
  expect(store.getState().appNotification).toMatchObject({
    apiNotifications: [{ Created: 5 }],
    apiNotificationsFailed: false,
  });
});
