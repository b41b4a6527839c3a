/*
 * Drives the web push service through events dispatched on `window`, while the token, the
 * permission request, Mindbox and `fetch` are replaced by mocks. Notices that reach the
 * application collect in `notices` and requests to the server in `requests`; both are emptied
 * before each test, which also gets a new service. Handling a message or a new token goes on after
 * the event has returned, so those tests wait with `settled` before they look at the outcome.
 */
import { updateToken } from '../../platform/mindbox';
import { getPushToken, requestPushPermission } from '../../platform/push';
import { globals } from '../globals';
import { Injector } from '../Injector';
import { AnalyticsService } from '../reporting/AnalyticsService';
import { FirebaseNotificationService } from './FirebaseNotificationService';
import type { PushNotice } from './NotificationService';

// The rest of the module stays real. The token is empty unless a test sets one, which is the case
// of a device without a token.
jest.mock('../../platform/push', () => ({
  ...jest.requireActual('../../platform/push'),
  getPushToken: jest.fn(async () => ''),
  requestPushPermission: jest.fn(),
}));
jest.mock('../../platform/mindbox', () => ({ updateToken: jest.fn(async () => undefined) }));

/**
 * The abstract class throws when it is constructed itself; this subclass inherits its empty
 * methods.
 */
class QuietAnalytics extends AnalyticsService {}

const deliver = (name: string, detail: unknown) => window.dispatchEvent(new CustomEvent(name, { detail }));
/**
 * A timer fires only after the promise callbacks already queued, and those they queue in turn,
 * have run.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

let notices: PushNotice[];
let requests: string[];
const take = async (notice: PushNotice) => void notices.push(notice);
let service: FirebaseNotificationService;

beforeEach(() => {
  notices = [];
  requests = [];
  Injector.getInstance().inject(AnalyticsService, new QuietAnalytics());
  service = new FirebaseNotificationService();
  globalThis.fetch = jest.fn(async (url, init) => {
    // The host is left out, so the expectations hold whichever server is configured.
    requests.push(`${new URL(String(url)).pathname} ${init?.body}`);
    return { ok: true, status: 200, text: async () => '{}' } as Response;
  });
});

test('a message is taken once, however often the start has run', async () => {
  service.listenForegroundNotifications(take);
  service.listenForegroundNotifications(take);

  const image = { imageUrl: 'https://one.example/a.png' };
  deliver('pushMessage', { notification: { title: 'Скидка', body: 'Сегодня', android: image } });
  deliver('backgroundPushMessage', { data: { fcm_options: { image: 'b.png' } } });
  // Converting this title to a string would throw, so it has to be dropped, and the odd `data`
  // must do no harm either: an empty notice is left.
  deliver('pushMessage', { notification: { title: { toString: null } }, data: 'odd' });
  await settled();
  expect(notices).toEqual([
    { title: 'Скидка', body: 'Сегодня', image: 'https://one.example/a.png' },
    { image: 'b.png' },
    {},
  ]);
});

test('the server learns the token, each later one, and when there is none', async () => {
  const lines = (['log', 'info', 'warn', 'error'] as const).map((method) => jest.spyOn(console, method));
  // Holds for one call. The second update gets the empty default and so produces the third
  // request, with an empty `registrationId`.
  jest.mocked(getPushToken).mockResolvedValueOnce('FIRST');
  service.listenTokenRefresh();
  service.listenTokenRefresh();
  await service.updateNotificationToken();
  deliver('pushToken', 'SECOND');
  await settled();
  expect(globals.debug.pushNotificationToken).toBe('SECOND');
  await service.updateNotificationToken();

  expect(requests).toEqual([
    expect.stringMatching(/^\/api\/json\/pushregistration registrationId=FIRST&service=2&model=/),
    expect.stringMatching(/^\/api\/json\/pushregistration registrationId=SECOND&service=2&model=/),
    expect.stringMatching(/^\/api\/json\/pushregistration service=2&registrationId=&model=/),
  ]);
  expect(jest.mocked(updateToken).mock.calls).toEqual([['FIRST']]);
  // The spies record what passes through these four console methods, so a token written to one of
  // them fails the test.
  expect(JSON.stringify(lines.map((line) => line.mock.calls))).not.toMatch(/FIRST|SECOND/);
});

test('a push service that fails stops neither the start nor the load of a restaurant', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(getPushToken).mockRejectedValueOnce(new Error('blocked'));
  jest.mocked(requestPushPermission).mockRejectedValueOnce(new Error('blocked'));
  await service.requestNotificationPermissions();
  await service.updateNotificationToken();
  // A failed lookup sends nothing, unlike an empty token, which the server is told about.
  expect(requests).toEqual([]);
});

test('a tap that has started the application is passed on', async () => {
  const callback = jest.fn();
  await service.checkInitialNotification(callback);
  expect(callback).not.toHaveBeenCalled();
  const message = { notification: { title: 'Скидка' } };
  // The callback receives this whole message, not the short notice made of foreground messages.
  deliver('launchPush', message);
  await service.checkInitialNotification(callback);
  expect(callback.mock.calls).toEqual([[message]]);
});
