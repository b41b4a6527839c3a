/*
 * Wraps a plain record of what the geocoder found, so that callers read it through methods, while
 * toObject and fromObject pass the same record out and in without copying it.
 */
import { pointOf } from '../geocoder/points';
import type { GeoObject } from '../geocoder/types';
import type { StoredSuggest } from './types';

/** A place that the geocoder suggests on the delivery map. */
export class DeliverySuggest {
  private constructor(private readonly fields: StoredSuggest) {}

  /** @param isLocation it is where the guest is */
  static fromResponse(found: GeoObject, isLocation = false): DeliverySuggest {
    const { name = '', description = '', Point, metaDataProperty } = found;
    return new DeliverySuggest({
      name,
      description,
      point: pointOf(Point?.pos),
      properties: metaDataProperty?.GeocoderMetaData,
      isLocation,
    });
  }

  static fromObject = (fields: StoredSuggest) => new DeliverySuggest(fields);
  toObject = (): StoredSuggest => this.fields;

  getTitle = () => this.fields.name;
  getDescription = () => this.fields.description;
  /**
   * An empty part is left out, so a name without a description gets no trailing comma.
   */
  getFullTitle = () => [this.fields.name, this.fields.description].filter(Boolean).join(', ');
  getCoords = () => this.fields.point;
  /**
   * Without the geocoder's data this is false.
   */
  isHasHouse = () => this.fields.properties?.kind === 'house';
  isLocation = () => this.fields.isLocation;
}
