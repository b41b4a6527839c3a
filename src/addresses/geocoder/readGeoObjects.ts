/*
 * Rebuilds the geocoder's answer field by field, so that nothing beyond the fields named here is
 * passed on. The position stays text; pointOf reads it just to decide whether the place is kept,
 * so "37.6 0" is dropped for its latitude of 0.
 */
import { asRecord, asText, records, text } from '../../core/outsideData';
import { readComponents } from '../readAddress';
import { pointOf } from './points';
import type { GeoObject } from './types';

/** The geocoder's places. One that lies nowhere is left out: no map could go there. */
export const readGeoObjects = (sent: unknown): readonly GeoObject[] =>
  records(sent, ({ name, description, Point, metaDataProperty }): GeoObject => {
    const { kind, precision, Address } = asRecord(asRecord(metaDataProperty).GeocoderMetaData);
    const Components = readComponents(asRecord(Address).Components);
    return {
      name: text(name),
      description: text(description),
      Point: { pos: text(asRecord(Point).pos) },
      metaDataProperty: {
        GeocoderMetaData: { kind: asText(kind), precision: asText(precision), Address: { Components } },
      },
    };
  }).filter(({ Point }) => pointOf(Point?.pos));
