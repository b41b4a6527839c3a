import type { ScaledSize } from 'react-native';

export type DeviceInfoAction =
  | { type: 'DEVICE_STATE_CHANGE'; screen: ScaledSize; window: ScaledSize }
  | { type: 'SET_IS_PAD'; isPad: boolean };
