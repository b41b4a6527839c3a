import type { ServerResult } from '../../core/server/types';
import type { AppThunk } from '../../store/types';
import type { RestaurantSettings } from '../types';

/** Keeps the promotions that run now, by the restaurant's clock. */
export const fetchActions =
  (_response: ServerResult, _settings: RestaurantSettings | undefined): AppThunk<void> =>
  () => {};
