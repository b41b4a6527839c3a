import { screenSize, windowSize } from '../../platform/screenSize';
import type { AppAction } from '../types';
import type { DeviceInfoState } from './types';

const initialState: DeviceInfoState = {
  isPad: false,
  screen: screenSize(),
  window: windowSize(),
};

export function deviceInfo(state = initialState, action: AppAction): DeviceInfoState {
  switch (action.type) {
    case 'DEVICE_STATE_CHANGE':
      return {
        ...state,
        screen: action.screen,
        window: action.window,
        portrait: action.screen.height > action.screen.width,
      };
    case 'SET_IS_PAD':
      return { ...state, isPad: action.isPad };
    default:
      return state;
  }
}
