import type { MapPolygon } from '../types';

declare const ReactNativeWebView: { postMessage(text: string): void };

/** What the pages with maps have in common. */
export default function mapTools(longestWait: number) {
  const tell = (mapEvent: number, data?: unknown): void =>
    ReactNativeWebView.postMessage(JSON.stringify({ mapEvent, data }));

  /** The library takes captions and balloons for markup. */
  const markup = (text: string): string => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

  /** What a marker says, and its balloon when it is tapped. */
  const words = (caption: string, balloon = '') => ({
    iconCaption: markup(caption),
    balloonContent: markup(balloon),
  });

  const createMap = (view: { center: ymaps.Point; zoom: number }, options?: object): ymaps.Map =>
    new ymaps.Map(
      'map',
      { ...view, controls: [] },
      // The map follows its frame when the phone is turned.
      { ...options, suppressMapOpenBlock: true, autoFitToViewport: 'always' },
    );

  const showAll = (map: ymaps.Map, bounds: ymaps.Box): Promise<void> =>
    map.setBounds(bounds, { checkZoomRange: true });

  /** @param closed the colours of districts that take no orders */
  function drawDistricts(map: ymaps.Map, polygons: readonly MapPolygon[], options: object, closed: object) {
    // Taps go through the districts to the map.
    const districts = new ymaps.GeoObjectCollection(
      {},
      { ...options, interactivityModel: 'default#transparent' },
    );
    for (const polygon of polygons) {
      const colors = {
        fillColor: polygon.fillColor || '#00ff00',
        strokeColor: polygon.strokeColor || '#0000ff',
        ...(polygon.isActiveNow ? undefined : closed),
      };
      districts.add(new ymaps.Polygon(polygon.coordinates, { polygon }, colors));
    }
    map.geoObjects.add(districts);
    return { districts: ymaps.geoQuery(map.geoObjects), bounds: districts.getBounds() };
  }

  const polygonOf = (district: ymaps.Polygon): MapPolygon => district.properties.get('polygon');

  /** Asks the geocoder. An answer that comes after the longest wait still counts. */
  function find<Found>(
    asked: string | ymaps.Point,
    options: object,
    take: (found: Found) => void,
    fail: (error?: unknown) => void,
  ): void {
    const patience = setTimeout(fail, longestWait);
    Promise.resolve(ymaps.geocode(asked, options) as Promise<Found>)
      .then(take)
      .catch(fail)
      .finally(() => clearTimeout(patience));
  }

  return { tell, markup, words, createMap, showAll, drawDistricts, polygonOf, find };
}

export type MapTools = ReturnType<typeof mapTools>;
