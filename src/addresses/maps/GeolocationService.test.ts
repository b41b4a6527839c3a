/*
 * Runs GeolocationService against a mocked device and a fake clock, and watches which of its two
 * callbacks is called and what the guest is told. By default the permission is granted and a
 * position found; a test overrides what it wants to fail.
 */
import { alert } from '../../platform/alert';
import * as location from '../../platform/location';
import { GeolocationService } from './GeolocationService';

// With offersSettings true the alert gets its buttons, which the last test presses.
jest.mock('../../platform/location', () => ({
  offersSettings: true,
  requestLocationPermission: jest.fn(),
  getPosition: jest.fn(),
  openSystemSettings: jest.fn(),
}));
const device = jest.mocked(location);

const onLocation = jest.fn();
const onError = jest.fn();
/**
 * A new service remembers no position, so none is carried from one test to the next.
 */
const service = () => new GeolocationService(onLocation, onError);

beforeEach(() => {
  // The reset also removes what the mocks answer, so the defaults have to be set after it.
  jest.resetAllMocks();
  jest.useFakeTimers();
  device.requestLocationPermission.mockResolvedValue(true);
  device.getPosition.mockResolvedValue([55, 37]);
});
afterEach(() => jest.useRealTimers());

test('a position serves for 20 s', async () => {
  const guest = service();
  await guest.getLocation();
  jest.advanceTimersByTime(5_000);
  // The device has moved on, but after 5 s the second call is still answered with the remembered
  // [55, 37].
  device.getPosition.mockResolvedValue([56, 38]);
  await guest.getLocation();
  // Now exactly 20 s have passed since the reading. The age has to be below 20 s, so the device is
  // asked again.
  jest.advanceTimersByTime(15_000);
  await guest.getLocation();
  expect(onLocation.mock.calls).toEqual([[[55, 37]], [[55, 37]], [[56, 38]]]);
  expect(device.getPosition).toHaveBeenCalledTimes(2);
});

test('a position that can not be had is told', async () => {
  const failure = new Error('no satellites');
  device.getPosition.mockRejectedValue(failure);
  await service().getLocation(true);
  expect(onError.mock.calls).toEqual([[failure]]);
  expect(onLocation).not.toHaveBeenCalled();
});

test('without the permission nothing happens; who has pressed a button is shown the way to the settings', async () => {
  device.requestLocationPermission.mockResolvedValue(false);
  await service().getLocation();
  expect(alert).not.toHaveBeenCalled();

  await service().getLocation(true);
  expect([onLocation, onError, device.getPosition].flatMap(({ mock }) => mock.calls)).toEqual([]);
  // The first call of getLocation raised no alert, so this one belongs to the pressed button.
  const [title, , buttons] = jest.mocked(alert).mock.calls[0] ?? [];
  expect(title).toBe('Включите геолокацию');

  device.openSystemSettings.mockRejectedValue(new Error('no settings'));
  // The handler returns the promise of openSetting, so the alert about the failure is there once
  // this is awaited.
  await buttons?.[0]?.onPress?.();
  expect(alert).toHaveBeenLastCalledWith('Ошибка', 'Не удалость открыть настройки');
});
