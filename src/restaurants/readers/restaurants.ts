import { isRecord, number, text } from '../../core/outsideData';
import { entries } from '../../core/server/answer';
import type { Restaurant, RestaurantsById } from '../types';

/** The restaurants that guests may choose. One that doesn't say whether it is active is. */
export function readRestaurants(answer: unknown): RestaurantsById {
  const sent = isRecord(answer) ? Object.values(answer) : answer;
  const restaurants = entries('restaurants', sent, (record): Restaurant | undefined => {
    const ID = text(record.ID);
    const Name = text(record.Name);
    if (!ID || !Name) return undefined;
    return {
      ID,
      Name,
      Domain: text(record.Domain),
      ...('Active' in record && { Active: record.Active === true }),
      SortWeight: number(record.SortWeight),
      Alias: text(record.Alias),
    };
  });
  const listed = restaurants.filter(({ Active }) => Active !== false);
  return Object.fromEntries(listed.map((restaurant) => [restaurant.ID, restaurant]));
}
