import type { AddressComponent } from '../types';

/** A place that the geocoder has found, as it sends it. */
export interface GeoObject {
  readonly name?: string;
  readonly description?: string;
  /** Longitude and latitude, parted by a blank. */
  readonly Point?: { readonly pos?: string };
  readonly metaDataProperty?: { readonly GeocoderMetaData?: GeocoderMetaData };
}

export interface GeocoderMetaData {
  /** How precise the place is: "house", "street", "locality" … */
  readonly kind?: string;
  /** How well it fits the question: "exact", "number", "near" … */
  readonly precision?: string;
  readonly Address?: { readonly Components?: readonly AddressComponent[] };
}
