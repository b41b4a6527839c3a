/*
 * Asks the geocoder for places and reads areas from KML files, turning both into collections of
 * map objects. The geocoder's address, key and language come from the URL of the running script,
 * which is therefore read once while the script loads. Records and KML files put longitude first,
 * whereas map points put latitude first, so every way in or out swaps the two.
 */
import type { AddressComponent, GeoObject as GeocodedRecord } from '../geocoder';
import type { MapPoint } from '../layout';
import { GeoObjectCollection, Placemark, Polygon } from './geoObjects';
import type { Bounds } from './projection';

/** Where this script came from, with the key that the page has. */
const own = new URL((document.currentScript as HTMLScriptElement).src);

/**
 * The leading slash keeps only the origin of the script's URL; its path and its query with the key
 * are dropped.
 */
export const termsAddress = new URL('/maps-terms', own).href;

/** A place that the geocoder has found. */
class FoundPlace extends Placemark {
  /**
   * Keeps the order of the record's components. A kind that is absent gives an empty list, so the
   * getters that take the first name return undefined.
   */
  private readonly named = (kind: AddressComponent['kind']): string[] =>
    this.record.metaDataProperty.GeocoderMetaData.Address.Components.filter(
      (component) => component.kind === kind,
    ).map(({ name }) => name);

  constructor(private readonly record: GeocodedRecord) {
    // A position of `39 45` becomes the point [45, 39]. The parameter is used here because `this`
    // is not available before `super`.
    const [longitude = 0, latitude = 0] = record.Point.pos.split(' ').map(Number);
    super([latitude, longitude], { ...record, text: record.metaDataProperty.GeocoderMetaData.text });
  }

  getAddressLine = () => this.record.metaDataProperty.GeocoderMetaData.text;
  getAdministrativeAreas = () => this.named('province');
  getLocalities = () => this.named('locality');
  getThoroughfare = () => this.named('street')[0];
  getPremiseNumber = () => this.named('house')[0];
  /** A building with a name of its own; these towns have none. */
  getPremise = () => undefined;
}

interface GeocodeOptions {
  boundedBy?: Bounds;
  strictBounds?: boolean;
  kind?: string;
  results?: number;
  skip?: number;
  /** The service's own record rather than objects for the map. */
  json?: boolean;
}

/** @param asked a text, or a point whose address is wanted */
export async function geocode(asked: string | MapPoint, options: GeocodeOptions = {}) {
  const { boundedBy, strictBounds = false, kind, results = 10, skip = 0, json = false } = options;
  // Resolved against the script's own URL: from `/2.1/` it leads to `/1.x/` on the same server.
  const address = new URL('../1.x/', own);
  // A point [45, 39] is sent as `39,45`, and a box as two such pairs joined by `~`. `rspn` goes
  // along only with a box, and tells whether places outside it are ruled out.
  address.search = String(
    new URLSearchParams({
      apikey: own.searchParams.get('apikey') ?? '',
      geocode: typeof asked === 'string' ? asked : `${asked[1]},${asked[0]}`,
      ...(boundedBy && {
        bbox: boundedBy.map(([latitude, longitude]) => `${longitude},${latitude}`).join('~'),
        rspn: strictBounds ? '1' : '0',
      }),
      ...(kind && { kind }),
      results: String(results),
      skip: String(skip),
      format: 'json',
      lang: own.searchParams.get('lang') ?? 'ru_RU',
    }),
  );
  const answer = await fetch(address);
  // `fetch` doesn't reject on an error status, so the status has to be turned into an error here.
  if (!answer.ok) throw new Error(`scriptError ${answer.status}`);
  const { GeoObjectCollection: found } = (await answer.json()).response as {
    GeoObjectCollection: { featureMember: { GeoObject: GeocodedRecord }[] };
  };
  if (json) return { GeoObjectCollection: found };
  const geoObjects = new GeoObjectCollection<FoundPlace>();
  for (const { GeoObject } of found.featureMember) geoObjects.add(new FoundPlace(GeoObject));
  return { geoObjects };
}

/** A colour of a zone file: opacity, blue, green, red. */
function colorOf(text = ''): { fillColor?: string; fillOpacity?: number } {
  // `80ff9900` gives the colour `#0099ff` with an opacity of 128 / 255, about 0.5. Text that isn't
  // exactly eight characters long gives an empty object, which leaves the polygon's fill unset.
  const [, opacity = '', blue, green, red] = /^(..)(..)(..)(..)$/.exec(text.trim()) ?? [];
  return red ? { fillColor: `#${red}${green}${blue}`, fillOpacity: Number.parseInt(opacity, 16) / 255 } : {};
}

/** The areas of a KML file, each with its name and description. */
export async function loadGeoXml(url: string) {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`Can't load ${url}: ${answer.status}`);
  const file = new DOMParser().parseFromString(await answer.text(), 'text/xml');
  // `DOMParser` doesn't throw on malformed XML but returns a document all the same, so the root
  // element is checked before its content is used.
  if (file.documentElement.localName !== 'kml') throw new Error(`${url} is no KML file`);
  const geoObjects = new GeoObjectCollection<Polygon>();
  for (const placemark of file.getElementsByTagName('Placemark')) {
    const textOf = (name: string) => placemark.getElementsByTagName(name)[0]?.textContent ?? undefined;
    // Each `coordinates` element becomes one ring of the same polygon, so holes come along with
    // the outline. Points are parted by white space, and a third number, the height, is ignored.
    const rings = [...placemark.getElementsByTagName('coordinates')].map((ring) =>
      (ring.textContent ?? '')
        .trim()
        .split(/\s+/)
        .map((point): MapPoint => {
          const [longitude = 0, latitude = 0] = point.split(',').map(Number);
          return [latitude, longitude];
        }),
    );
    const [name, description] = [textOf('name'), textOf('description')];
    const properties = { name, description, balloonContentHeader: name, balloonContentBody: description };
    const color = colorOf(placemark.getElementsByTagName('PolyStyle')[0]?.textContent ?? undefined);
    geoObjects.add(new Polygon(rings, properties, { ...color, strokeColor: color.fillColor }));
  }
  return { geoObjects };
}
