import type { ScaledSize } from 'react-native';

export interface DeviceInfoState {
  isPad: boolean;
  screen: ScaledSize;
  window: ScaledSize;
  /** Absent until the first report of the sizes. */
  portrait?: boolean;
}
