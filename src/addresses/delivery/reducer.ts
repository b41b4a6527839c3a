import type { AppAction } from '../../store/types';
import type { MapDeliveryState } from './types';

const initialState: MapDeliveryState = {};

export function mapDelivery(state = initialState, _action: AppAction): MapDeliveryState {
  return state;
}
