import { Theme } from '../../../theme/Theme';
import { isKnownPoint } from '../../geocoder/points';
import type { MapPickedAddress, MapsState } from '../types';

/** The street as the map calls it, or whatever stands in for one. */
export const streetOf = ({ street, thoroughfare, localities = [] }: Partial<MapPickedAddress>): string =>
  street || thoroughfare || localities.join(', ');

/** The place under the marker in words. */
export function addressText(place: MapPickedAddress | null, district: string | null): string {
  const { outOfDeliveryArea, streetNotFound } = Theme.dictionary.address;
  if (!place) return streetNotFound;
  if (!district && isKnownPoint(place.coords)) return outOfDeliveryArea;
  const house = place.street ? place.house : place.premiseNumber;
  return [streetOf(place), house].filter(Boolean).join(', ') || streetNotFound;
}

/** Whether enough is known of the place to deliver there: the house, the town, or at least the one street. */
export function isComplete({ mapDistrict, address, isAddressPending }: MapsState): boolean {
  if (!mapDistrict || !address || isAddressPending) return false;
  const { house, thoroughfare, localities = [], addressComponents = [] } = address;
  const streets = addressComponents.filter(({ kind }) => kind === 'street');
  return Boolean(house && thoroughfare) || localities.length > 0 || streets.length === 1;
}
