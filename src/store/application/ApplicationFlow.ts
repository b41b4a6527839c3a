import type { AppThunk } from '../types';

/** A restaurant to work with. Without a session the one already known stays in force. */
export type RestaurantChoice = [domain: string, restaurant: string, restaurantName: string, session?: string];

/** What features may ask of the application as a whole. The start-up registers the one that does it. */
export abstract class ApplicationFlow {
  static _getName(): string {
    return 'applicationFlow';
  }

  /** Begins the run anew, up to the choice of a restaurant. */
  abstract initialize(): AppThunk;

  /** Starts the load of the run's first restaurant and doesn't wait for it. */
  abstract restaurantSelected(...choice: RestaurantChoice): AppThunk;

  /** Leaves the restaurant that the guest has been using for another one, under the blocking loader. */
  abstract onRestaurantChanged(...choice: RestaurantChoice): AppThunk;

  /** Begins anew with the restaurant whose load broke off. */
  abstract reloadRestaurant(): AppThunk<void>;
}
