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
