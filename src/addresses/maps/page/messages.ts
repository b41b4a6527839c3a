import { logError } from '../../../core/logging';
import { asRecord, asText, list, number, texts } from '../../../core/outsideData';
import { isKnownPoint } from '../../geocoder/points';
import { readComponents } from '../../readAddress';
import type { BoundingBox, MapPoint } from '../../types';
import type { MapPickedAddress } from '../types';

/** What the page tells, by the numbers that it uses. */
export const MapViewEvents = {
  DISTRICTS_LOADED: 1,
  GET_ADDRESS_BY_POINT: 2,
  BOUNDING_BOX_READY: 3,
  CHANGE_DISTRICT: 4,
  MAP_INIT: 5,
  POINT_OUT_OF_BOUNDS: 6,
  MAP_ZOOM_CHANGED: 7,
  GEOCODER_ERROR: 8,
  ON_INACTIVE_POLYGON_SELECTED: 9,
  ON_MIN_SUM_ERROR: 10,
} as const;

/** What a page with a map has said; nothing when it is no message. */
export function readMapMessage(
  message: string,
): { readonly mapEvent?: unknown; readonly data?: unknown } | undefined {
  try {
    return asRecord(JSON.parse(message));
  } catch {
    logError('The map has sent a text that is no message', message);
  }
}

export function readPoint(sent: unknown): MapPoint | undefined {
  const [latitude = 0, longitude = 0] = (list(sent) ?? []).map(number);
  const point: MapPoint = [latitude, longitude];
  return isKnownPoint(point) ? point : undefined;
}

export function readBoundingBox(sent: unknown): BoundingBox | undefined {
  const [southWest, northEast] = (list(sent) ?? []).map(readPoint);
  return southWest && northEast && [southWest, northEast];
}

export function readPickedAddress(sent: unknown): MapPickedAddress | undefined {
  const address = asRecord(sent);
  const coords = readPoint(address.coords);
  return (
    coords && {
      coords,
      street: asText(address.street) ?? null,
      house: asText(address.house) ?? null,
      localities: texts(address.localities),
      premiseNumber: asText(address.premiseNumber),
      thoroughfare: asText(address.thoroughfare),
      addressComponents: readComponents(address.addressComponents),
    }
  );
}
