/** The maps library, as far as the pages use it. It comes with the page. */
declare namespace ymaps {
  type Point = import('../../types').MapPoint;
  type Box = import('../../types').BoundingBox;

  interface Fields {
    /** @param path names joined by "." */
    get<Value>(path: string): Value;
    set(change: string | object, value?: unknown): void;
  }

  interface Events {
    add(type: string, handler: (event: Pick<Fields, 'get'>) => void): void;
  }

  class GeoObject {
    readonly events: Events;
    readonly options: Fields;
    readonly properties: Fields;
    readonly balloon: { open(): void };
  }

  class Polygon extends GeoObject {
    constructor(rings: readonly (readonly Point[])[], properties: object, options: object);
    readonly geometry: { contains(point: Point): boolean; getBounds(): Box };
  }

  class Placemark extends GeoObject {
    constructor(point: Point, properties: object, options: object);
    readonly geometry: { getCoordinates(): Point; setCoordinates(point: Point): void };
  }

  class GeoObjectCollection<Item = GeoObject> {
    constructor(properties: object, options: object);
    add(item: Item | GeoObjectCollection<Item>): void;
    remove(item: Item): void;
    get(index: number): Item | undefined;
    getBounds(): Box;
  }

  // biome-ignore lint/suspicious/noShadowRestrictedNames: the library's own name for it
  class Map {
    constructor(element: string, state: object, options: object);
    readonly events: Events;
    readonly options: Fields;
    readonly geoObjects: GeoObjectCollection;
    getBounds(): Box;
    setBounds(bounds: Box, options?: object): Promise<void>;
    setCenter(point: Point, zoom: number, options: object): Promise<void>;
    panTo(point: Point, options?: object): Promise<void>;
  }

  /** The districts that were on the map when it was asked. */
  interface Districts {
    get(index: number): Polygon | undefined;
    each(visit: (district: Polygon) => void): void;
    getBounds(): Box;
    searchContaining(point: Point): Districts;
    setOptions(name: string, value: unknown): void;
    addEvents(type: string, handler: () => void): void;
    then(onReady: () => void): void;
  }

  /** What the geocoder has found. */
  interface Place {
    readonly properties: Fields;
    getAddressLine(): string;
    getLocalities(): readonly string[];
    getAdministrativeAreas(): readonly string[];
    getThoroughfare(): string | undefined;
    getPremise(): string | undefined;
    getPremiseNumber(): string | undefined;
  }

  function ready(onReady: () => void, onError?: (error: unknown) => void): void;
  function geoQuery(objects: GeoObjectCollection): Districts;
  function geocode(asked: string | Point, options: object): Promise<unknown>;
  const geoXml: { load(address: string): Promise<{ geoObjects: GeoObjectCollection }> };
}
