import type { BoundingBox, MapPoint } from '../types';
import type { BaseGeocoder, TakePlaces } from './BaseGeocoder';
import type { GeoObject } from './types';
import { YandexGeocoder } from './YandexGeocoder';

/** Finds places for what guests type. */
export class GeocoderService {
  private readonly geocoder: BaseGeocoder;

  /** @param boundingBox where the delivery districts lie; without it places are found anywhere */
  constructor(boundingBox?: BoundingBox | null) {
    this.geocoder = new YandexGeocoder(boundingBox);
  }

  /**
   * The places that fit the text, or null when the service answers without a list.
   * Rejects when there is no answer in time, or none that can be read.
   * @param onLate takes an answer that comes after that
   */
  getAddressSuggests(
    text: string,
    bounded = true,
    onLate?: TakePlaces,
  ): Promise<readonly GeoObject[] | null> {
    return this.geocoder.getAddressSuggests(text, bounded, onLate);
  }

  async checkMapsApiKeyValid(key: string): Promise<boolean> {
    return this.geocoder.checkIsKeyValid(key);
  }

  convertGeocoderPoint(place: GeoObject): MapPoint | undefined {
    return this.geocoder.getAppPoint(place);
  }
}
