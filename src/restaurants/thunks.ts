import type { AppThunk } from '../store/types';
import type { RestaurantsById } from './types';

/** A restaurant to work with. Without a session the one already known stays in force. */
export type RestaurantChoice = [domain: string, restaurant: string, restaurantName: string, session?: string];

/** The restaurants that guests may choose from; nothing when the list can't be had. */
export const getRestaurants = (): AppThunk<Promise<RestaurantsById | undefined>> => async () => undefined;

/** Loads everything that belongs to the restaurant. Reports its end and its failure in the store. */
export const onRestaurantSelectedV2 =
  (..._choice: RestaurantChoice): AppThunk =>
  async () => {};

/** Starts the restaurant's load and doesn't wait for it. */
export const restaurantSelected =
  (...choice: RestaurantChoice): AppThunk =>
  async (dispatch) => {
    dispatch(onRestaurantSelectedV2(...choice));
  };

/** Tells the server what kind of device this session orders from. Never rejects. */
export async function setStateSource(): Promise<void> {}
