/** What the pages of the delivery map tell the application. */
export const events = {
  ON_LOAD: 1,
  ON_MAP_CLICK: 2,
  ON_POLYGONS_READY: 3,
  ON_POLYGON_SELECTED: 4,
  SUGGESTS_LOADED: 5,
  REMOVE_SELECTED_SUGGEST: 6,
  ON_LOCATION_SUGGEST_LOADED: 7,
  KML_LOAD_ERROR: 8,
  INJECT_SCRIPT_ERROR: 9,
  /** The geocoder doesn't answer; with true, while it was asked for the guest's position. */
  GEOCODER_ERROR: 10,
} as const;
