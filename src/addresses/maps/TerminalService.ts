import type { RestaurantInfo } from '../../restaurants/types';
import type { MapDistrict } from './types';

/** The delivery districts that a map shows. */
export class TerminalService {
  constructor(readonly restaurantInfo: Partial<RestaurantInfo>) {}

  /** Nothing when the points' working hours can't be had. */
  async getActiveDistrictsForMaps(): Promise<readonly MapDistrict[] | null> {
    return [];
  }
}
