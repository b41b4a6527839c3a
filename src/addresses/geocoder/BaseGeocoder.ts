import type { BoundingBox, MapPoint } from '../types';
import type { GeoObject } from './types';

/** In degrees: addresses are also found this far around the delivery districts. */
const MARGIN = 0.5;

/** What takes the places found, or null when the service answers without a list. */
export type TakePlaces = (found: readonly GeoObject[] | null) => void;

/** A service that finds places. */
export abstract class BaseGeocoder {
  protected readonly expandedBoundingBox: BoundingBox | undefined;

  /** @param boundingBox where the delivery districts lie */
  constructor(protected readonly boundingBox?: BoundingBox | null) {
    if (!boundingBox) return;
    const [[south, west], [north, east]] = boundingBox;
    this.expandedBoundingBox = [
      [south - MARGIN, west - MARGIN],
      [north + MARGIN, east + MARGIN],
    ];
  }

  abstract checkIsKeyValid(key: string): Promise<boolean>;

  /**
   * The places that fit the text, or null when the service answers without a list.
   * @param bounded also looks around the districts, rather than only among them
   * @param onLate takes an answer that comes after the guest has been told that there is none
   */
  abstract getAddressSuggests(
    text: string,
    bounded?: boolean,
    onLate?: TakePlaces,
  ): Promise<readonly GeoObject[] | null>;

  abstract getAppPoint(place: GeoObject): MapPoint | undefined;
}
