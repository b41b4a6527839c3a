import { Dimensions } from 'react-native';
import type { ApplicationState } from '../platform/appState';
import type { AppDispatch } from '../store/types';
import { DeviceService } from './DeviceService';
import { Injector } from './Injector';
import { AnalyticsService } from './reporting/AnalyticsService';
import { postDeviceInfo } from './server/calls/device';

jest.mock('./server/calls/device', () => ({ postDeviceInfo: jest.fn(async () => undefined) }));
let move: (state: ApplicationState) => void;
jest.mock('../platform/appState', () => ({
  onAppStateChange: (listener: typeof move) => {
    move = listener;
  },
}));

const upright = { width: 400, height: 800, scale: 2, fontScale: 1 };
const lying = { ...upright, width: 800, height: 400 };
const turnTo = (size: typeof upright) => Dimensions.set({ window: size, screen: size });

test('the store learns the sizes and each move between foreground and background', () => {
  turnTo(upright);
  const actions: unknown[] = [];
  new DeviceService((async (action: unknown) => actions.push(action)) as unknown as AppDispatch);
  const reported = () => actions.splice(0);
  const moved = (backgroundState: string) => ({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState });
  const sized = (size: typeof upright) => ({ type: 'DEVICE_STATE_CHANGE', screen: size, window: size });
  expect(reported()).toEqual([moved('active'), { ...sized(upright), imageRatioHeight: 225 }]);

  move('inactive');
  move('active');
  turnTo(lying);
  expect(reported()).toEqual([moved('active'), sized(lying)]);

  move('background');
  turnTo(upright);
  expect(reported()).toEqual([moved('background')]);
  move('active');
  expect(reported()).toEqual([moved('active'), sized(upright)]);
});

test('the server and the reports get one record, with the Mindbox id only where there is one', async () => {
  const setUserDeviceInfo = jest.fn();
  class Analytics extends AnalyticsService {
    override setUserDeviceInfo = setUserDeviceInfo;
  }
  Injector.getInstance().inject(AnalyticsService, new Analytics());
  await new DeviceService(jest.fn()).postDeviceInfoOnServer();
  const [record] = jest.mocked(postDeviceInfo).mock.calls[0] ?? [];
  expect(record).toMatchObject({ platform: 'iOS', innerAppVersion: '602.06' });
  expect(record).not.toHaveProperty('mindboxDeviceUUID');
  expect(setUserDeviceInfo).toHaveBeenCalledWith(record);
});
