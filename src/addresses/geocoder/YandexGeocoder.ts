/*
 * Asks the maps geocoder for places that fit a text, and reads its answer. The text and an
 * optional box become a URL, placesIn unwraps the reply down to its list, and readGeoObjects turns
 * that into places. The reading is part of the promise given to answerInTime, so an unreadable
 * reply rejects just as a failed request does.
 */
import { mapsGeocoder } from '../../../client/maps';
import { AppConfigService } from '../../core/AppConfigService';
import { checkMapsApiKeyValid } from '../../core/appConfig/mapsKey';
import { isRecord, ownField } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import { queryText } from '../../core/server/encoding';
import { externalGet } from '../../core/server/request';
import type { BoundingBox, MapPoint } from '../types';
import { BaseGeocoder, type TakePlaces } from './BaseGeocoder';
import { pointOf } from './points';
import { readGeoObjects } from './readGeoObjects';
import type { GeoObject } from './types';

export class YandexGeocoder extends BaseGeocoder {
  /** A spare key that has replaced it since holds for the next geocoder. */
  private readonly apiKey = AppConfigService.getInstance().mapsApiKey || '';

  checkIsKeyValid(key: string): Promise<boolean> {
    return checkMapsApiKeyValid(key);
  }

  async getAddressSuggests(text: string, bounded = true, onLate?: TakePlaces) {
    // An empty text costs no request, and gives an empty list rather than the null of an answer
    // without one.
    if (!text) return [];
    const url = this.searchUrl(text, bounded ? this.expandedBoundingBox : this.boundingBox);
    const places = externalGet(url).then(({ data }) => placesIn(data));
    return answerInTime(places, onLate);
  }

  getAppPoint({ Point }: GeoObject): MapPoint | undefined {
    return pointOf(Point?.pos);
  }

  /** Nothing of the restaurant's server goes along, above all no session. */
  private searchUrl(text: string, box: BoundingBox | null | undefined): string {
    // Boxes hold the latitude first, the geocoder wants the longitude first: [[55, 37], [56, 38]]
    // becomes bbox=37,55~38,56. Without a box both bbox and rspn are left out, as rspn=1 confines
    // the search to the box.
    return [
      `${mapsGeocoder}?${queryText({ apikey: this.apiKey })}`,
      queryText({ geocode: text }).replaceAll('%20', '+'),
      ...(box ? [`bbox=${box.map(([latitude, longitude]) => `${longitude},${latitude}`).join('~')}`] : []),
      queryText({ ...(box && { rspn: 1 }), format: 'json', kind: 'locality', lang: 'ru_RU' }),
    ].join('&');
  }
}

function placesIn(answer: unknown): readonly GeoObject[] | null {
  if (!isRecord(answer)) throw new Error('The geocoder has given no readable answer');
  const collection = ownField(answer.response, 'GeoObjectCollection');
  // A readable answer without a collection gives null, while a collection without a featureMember
  // array counts as one with no places.
  if (!isRecord(collection)) return null;
  const members = Array.isArray(collection.featureMember) ? collection.featureMember : [];
  return readGeoObjects(members.map((member) => ownField(member, 'GeoObject')));
}
