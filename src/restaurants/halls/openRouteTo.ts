import { mapsSite } from '../../../client/maps';
import { openLink } from '../../platform/links';
import type { RestaurantHall } from '../types';

/** Shows the hall in the maps application, or on the maps' site where there is none. */
export async function openRouteTo({
  Latitude,
  Longitude,
}: Pick<RestaurantHall, 'Latitude' | 'Longitude'>): Promise<void> {
  const query = `?whatshere[point]=${Longitude},${Latitude}&z=16`;
  try {
    await openLink(`yandexmaps://${query}`).catch(() => openLink(mapsSite + query));
  } catch (error) {
    console.error('error on trying to open link', error);
  }
}
