import { onMessage, setBackgroundMessageHandler } from '@react-native-firebase/messaging';
import { onBackgroundPushMessage, onPushMessage } from './push';

jest.mock('./firebase', () => ({ isFirebaseConfigured: () => true }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  onMessage: jest.fn(),
  setBackgroundMessageHandler: jest.fn(),
}));

test.each([
  ['in front', onPushMessage, onMessage],
  ['in the background', onBackgroundPushMessage, setBackgroundMessageHandler],
])(
  'a notification that the guest swipes away with the application %s is no message',
  (_, listen, service) => {
    const listener = jest.fn();
    listen(listener);
    const deliver = jest.mocked(service).mock.calls[0]?.[1] as (message: object) => void;
    const message = { messageId: '0:17', data: { sum: '100' } };
    for (const sent of [{ data: {} }, message]) deliver(sent);
    expect(listener.mock.calls).toEqual([[message]]);
  },
);

test('the phone stays awake until the work on a message in the background is done', async () => {
  const work = { isDone: false };
  onBackgroundPushMessage(async () => {
    await new Promise((resolve) => setTimeout(resolve));
    work.isDone = true;
  });
  await jest.mocked(setBackgroundMessageHandler).mock.lastCall?.[1]({ messageId: '0:17' } as never);
  expect(work.isDone).toBe(true);
});
