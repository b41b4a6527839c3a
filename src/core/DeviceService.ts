import { Dimensions, type ScaledSize } from 'react-native';
import { type ApplicationState, onAppStateChange } from '../platform/appState';
import {
  appVersion,
  deviceId,
  deviceModel,
  deviceName,
  isIOS,
  isTablet,
  systemVersion,
} from '../platform/device';
import { getMindboxDeviceUUID } from '../platform/mindbox';
import { screenSize, windowSize } from '../platform/screenSize';
import { globals } from './globals';
import { Injector } from './Injector';
import { logError } from './logging';
import { messageOf } from './outsideData';
import { AnalyticsService } from './reporting/AnalyticsService';
import { postDeviceInfo } from './server/calls/device';
import { getCurrentVersionString } from './version';

/** What the restaurant's server and the reporting services know of a device. */
export interface DeviceInfoPayload {
  model: string;
  platform: 'iOS' | 'Android';
  uuid: string;
  /** Of the operating system. */
  version: string;
  name: string;
  appVersion: string;
  innerAppVersion: string;
  firebaseInstanceId?: string;
  mindboxDeviceUUID?: string;
}

/** What the store is told of the device. */
export type DeviceAction =
  | { type: 'DEVICE_STATE_CHANGE'; screen: ScaledSize; window: ScaledSize; imageRatioHeight?: number }
  | { type: 'SET_IS_PAD'; isPad: boolean }
  /** What the device reports; "CHANGE_BACKGROUND_STATE" is what the application makes of it. */
  | { type: 'APP_BACKGROUND_STATE_CHANGE'; backgroundState: 'active' | 'background' };

interface Sizes {
  screen: ScaledSize;
  window: ScaledSize;
}

const currentSizes = (): Sizes => ({ screen: screenSize(), window: windowSize() });

/** Tells the store what happens to the device: its sizes, and moves between foreground and background. */
export class DeviceService {
  private stopSizes: (() => void) | undefined;
  private reported = currentSizes();

  constructor(private readonly dispatch: (action: DeviceAction) => unknown) {
    this.onAppStateChange('active');
    const imageRatioHeight = (this.reported.screen.width * 9) / 16;
    dispatch({ type: 'DEVICE_STATE_CHANGE', ...this.reported, imageRatioHeight });
    onAppStateChange((state) => this.onAppStateChange(state));
    this.isPad();
  }

  static _getName(): string {
    return 'deviceService';
  }

  static async getDeviceInfo(): Promise<DeviceInfoPayload> {
    const { instanceId } = globals.firebase;
    return {
      model: deviceModel,
      platform: isIOS ? 'iOS' : 'Android',
      uuid: await deviceId(),
      version: systemVersion,
      name: deviceName,
      appVersion,
      innerAppVersion: getCurrentVersionString(),
      ...(instanceId && { firebaseInstanceId: instanceId }),
    };
  }

  isPad(): void {
    if (isTablet) this.dispatch({ type: 'SET_IS_PAD', isPad: true });
  }

  onAppStateChange(state: ApplicationState): void {
    if (state === 'inactive') return;
    this.stopSizes?.();
    this.stopSizes = undefined;
    this.dispatch({ type: 'APP_BACKGROUND_STATE_CHANGE', backgroundState: state });
    if (state === 'background') return;

    const subscription = Dimensions.addEventListener('change', () => this.onDimensionsChange(currentSizes()));
    this.stopSizes = () => subscription.remove();
    // The device may have been turned, or the browser's window resized, while nobody listened.
    const { window } = this.reported;
    const sizes = currentSizes();
    if (sizes.window.width !== window.width || sizes.window.height !== window.height) {
      this.onDimensionsChange(sizes);
    }
  }

  onDimensionsChange(sizes: Sizes): void {
    this.reported = sizes;
    this.dispatch({ type: 'DEVICE_STATE_CHANGE', ...sizes });
  }

  /** Nobody waits for it, and it never rejects. */
  async postDeviceInfoOnServer(): Promise<void> {
    try {
      const deviceInfo = await DeviceService.getDeviceInfo();
      const mindboxDeviceUUID = await getMindboxDeviceUUID().catch(() => undefined);
      if (mindboxDeviceUUID) deviceInfo.mindboxDeviceUUID = mindboxDeviceUUID;
      // The next load of a restaurant sends it again.
      postDeviceInfo(deviceInfo).catch(() => undefined);
      Injector.get(AnalyticsService).setUserDeviceInfo(deviceInfo);
    } catch (error) {
      logError('postDeviceInfoOnServer exception', messageOf(error));
    }
  }
}
