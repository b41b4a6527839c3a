import type { ScaledSize } from 'react-native';
import type { ApplicationState } from '../application/types';

export type DeviceInfoAction =
  | { type: 'DEVICE_STATE_CHANGE'; screen: ScaledSize; window: ScaledSize; imageRatioHeight?: number }
  | { type: 'SET_IS_PAD'; isPad: boolean }
  /** What the device reports; "CHANGE_BACKGROUND_STATE" is what the application makes of it. */
  | { type: 'APP_BACKGROUND_STATE_CHANGE'; backgroundState: ApplicationState['backgroundState'] };
