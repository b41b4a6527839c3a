/*
 * Runs the delivery map inside its page, with zones that come either from a file or from the
 * application. Its imports are types alone; the tools, event numbers and words arrive as
 * arguments. Once the zones are drawn, `setZones` releases the calls that came too early, and
 * later calls run at once. Addresses, taps and highlighting share one placemark and one set of
 * zones, and the results go back through `tell`. Whether `zonesFile` is given decides if a zone's
 * terms are shown on the map or the zone is told to the application.
 */
import type { GeoObject } from '../../geocoder/types';
import type { MapTools } from '../../maps/page/mapTools.page';
import type { MapPolygon } from '../../maps/types';
import type { events } from './events';

interface ZonesMapSettings {
  events: typeof events;
  /** Where the restaurant keeps its zones, unless the application draws them. */
  zonesFile?: string;
  /**
   * The caption that replaces the address when it lies outside the zones of the file.
   */
  outOfZones: string;
}

/** The geocoder's own answer. */
interface Found {
  /**
   * The shape that the geocoder gives when it is asked with `json: true`.
   */
  GeoObjectCollection: { featureMember: readonly { GeoObject: GeoObject }[] };
}

/** The delivery map. The application calls what it puts on the window. */
export default function zonesMap(tools: MapTools, settings: ZonesMapSettings): void {
  const { tell, markup } = tools;
  const { events, zonesFile } = settings;

  let map: ymaps.Map;
  /** The zones, as soon as they are drawn, and the box around them. */
  let zones: ymaps.Districts | undefined;
  // Set before the zones are, since centring the camera relies on it.
  let bounds: ymaps.Box;
  /** The address that was looked for. */
  let target: ymaps.Placemark | undefined;

  // Function declarations are hoisted, so they can be offered here, before the library is ready
  // and the map exists.
  Object.assign(window, {
    addPolygons,
    addDeliveryTargetByCoords,
    addDeliveryTargetByUserLocation,
    highlightResult,
    moveToCenter,
    search,
  });

  const placesIn = ({ GeoObjectCollection }: Found) =>
    GeoObjectCollection.featureMember.map(({ GeoObject }) => GeoObject);
  const messageOf = (error: unknown) => String((error as Error | undefined)?.message || error);

  // The outer catch tells of a library that fails to start or a map that can't be made. A failing
  // file has its own catch and its own event.
  new Promise<void>((resolve, reject) => ymaps.ready(resolve, reject))
    .then(() => {
      map = tools.createMap({ center: [55.76, 37.64], zoom: 7 });
      // Without a file the page is loaded as soon as the map exists, and the application can then
      // send its zones. With one, `loadZones` tells it after the zones are drawn.
      if (zonesFile === undefined) tell(events.ON_LOAD);
      else loadZones(zonesFile).catch((error) => tell(events.KML_LOAD_ERROR, messageOf(error)));
    })
    .catch((error) => tell(events.INJECT_SCRIPT_ERROR, messageOf(error)));

  async function loadZones(file: string): Promise<void> {
    const { geoObjects } = await ymaps.geoXml.load(file);
    map.geoObjects.add(geoObjects);
    bounds = geoObjects.getBounds();
    await map.setBounds(bounds);
    const loaded = ymaps.geoQuery(map.geoObjects);
    loaded.addEvents('click', removeTarget);
    // Calls that have waited run here, so their messages may come before `ON_LOAD`.
    setZones(loaded);
    tell(events.ON_LOAD);
  }

  function addPolygons(polygons: readonly MapPolygon[]): void {
    const looks = { strokeWidth: 0.4, fillOpacity: 0.4 };
    const drawn = tools.drawDistricts(map, polygons, looks, { fillColor: '#000000' });
    bounds = drawn.bounds;
    const tellReady = () => tell(events.ON_POLYGONS_READY);
    // A camera move that fails mustn't keep the application waiting, so both outcomes tell that
    // the zones are ready.
    moveToCenter().then(tellReady, tellReady);

    drawn.districts.then(() => {
      // Taps are heard only from here on, when `zoneAt` has zones to look in.
      setZones(drawn.districts);
      map.events.add('click', (event) => {
        const point = event.get<ymaps.Point>('coords');
        // A tap beside the zones says nothing about the address on the map.
        selectZone(target && !zoneAt(point) ? target.geometry.getCoordinates() : point);
      });
    });
  }

  /** The last call of each kind that has come before the zones. */
  const early = new Map<string, (zones: ymaps.Districts) => void>();

  function whenDrawn(kind: string, run: (zones: ymaps.Districts) => void): void {
    // Setting a kind again replaces its call but keeps its place: target, search, target runs the
    // second target first, then the search.
    if (zones) run(zones);
    else early.set(kind, run);
  }

  function setZones(drawn: ymaps.Districts): void {
    // Must come before the waiting calls, because they reach `zoneAt`, which finds nothing without
    // zones.
    zones = drawn;
    for (const run of early.values()) run(drawn);
    early.clear();
  }

  /** Of zones that overlap, the first one. */
  const zoneAt = (point: ymaps.Point) => zones?.searchContaining(point).get(0);
  // Halfway between the corners: [[55, 40], [56, 41]] gives [55.5, 40.5].
  const centreOf = ([[south, west], [north, east]]: ymaps.Box): ymaps.Point => [
    (south + north) / 2,
    (west + east) / 2,
  ];

  function isInSight([latitude, longitude]: ymaps.Point): boolean {
    const [[south, west], [north, east]] = map.getBounds();
    // A point exactly on the edge counts as out of sight, so the camera moves to it.
    return latitude > south && latitude < north && longitude > west && longitude < east;
  }

  function moveToCenter(): Promise<void> {
    return tools.showAll(map, bounds);
  }

  function selectZone(point: ymaps.Point): void {
    const zone = zoneAt(point);
    if (zonesFile !== undefined) {
      if (target) tellTerms(target, zone);
      return;
    }
    // Outside the zones no zone stays highlighted. The camera returns to the middle of them, or to
    // the address, but stays still for the guest's own location.
    if (!zone) {
      zones?.setOptions('fillOpacity', 0.4);
      if (!target) map.panTo(centreOf(bounds));
      else if (!target.properties.get('isLocation')) map.panTo(target.geometry.getCoordinates());
    }
    tell(events.ON_POLYGON_SELECTED, zone ? tools.polygonOf(zone) : null);
  }

  function tellTerms({ properties, balloon }: ymaps.Placemark, zone?: ymaps.Polygon): void {
    if (!zone) {
      properties.set('iconCaption', markup(settings.outOfZones));
      return;
    }
    // The restaurant's file words the terms as markup, which the map also shows for a tap on the zone.
    const terms = zone.properties.get<string | undefined>('description') ?? '';
    // Uses the `address` property, since `iconCaption` may hold the words for a place outside the
    // zones.
    properties.set('balloonContent', `${markup(properties.get('address'))}<br>${terms}`);
    balloon.open();
  }

  function highlightResult(districtId: string): void {
    whenDrawn('highlight', (drawn) => {
      let zone: ymaps.Polygon | undefined;
      drawn.each((one) => {
        // The walk goes on after a match, so the check for `zone` keeps the first of several with
        // the same id.
        if (!zone && tools.polygonOf(one).districtId === districtId) zone = one;
      });
      if (!zone) {
        drawn.setOptions('fillOpacity', 0.4);
        moveToCenter();
        return;
      }
      // Comes before the camera step below: once the address is gone, the map centres on the
      // chosen zone.
      if (target && !zone.geometry.contains(target.geometry.getCoordinates())) removeTarget();
      // Opacity of the other zones, then of the chosen one; an inactive zone stands out less.
      const [others, own] = tools.polygonOf(zone).isActiveNow ? [0.25, 0.7] : [0.2, 0.5];
      drawn.setOptions('fillOpacity', others);
      zone.options.set('fillOpacity', own);
      if (!target) map.panTo(centreOf(zone.geometry.getBounds()));
    });
  }

  // Tells the application even when there was no address to remove.
  function removeTarget(): void {
    if (target) map.geoObjects.remove(target);
    target = undefined;
    tell(events.REMOVE_SELECTED_SUGGEST);
  }

  function addDeliveryTargetByCoords(
    point: ymaps.Point,
    address: string,
    fullAddress: string,
    isLocation: boolean,
  ): void {
    whenDrawn('target', () => {
      const properties = { ...tools.words(address, fullAddress), address, isLocation };
      if (target) {
        target.geometry.setCoordinates(point);
        target.properties.set(properties);
        // An address already in sight leaves the camera alone, unless the zones come from a file
        // or it is the guest's location.
        if (zonesFile !== undefined || isLocation || !isInSight(point)) map.panTo(point);
        selectZone(point);
        return;
      }
      const made = new ymaps.Placemark(point, properties, {
        preset: 'islands#greenDotIconWithCaption',
        iconCaptionMaxWidth: '150',
      });
      // Kept before the camera arrives, so that a second address in the meantime moves this
      // placemark instead of making another.
      target = made;
      // Another address may have come on the way there, or none at all.
      const show = () => {
        if (target !== made) return;
        map.geoObjects.add(made);
        // Reads the point from the placemark, which may have been moved during the camera's way.
        selectZone(made.geometry.getCoordinates());
      };
      map.panTo(point).then(show, show);
    });
  }

  function addDeliveryTargetByUserLocation(point: ymaps.Point): void {
    const take = (found: Found) => {
      const places = placesIn(found);
      tell(events.ON_LOCATION_SUGGEST_LOADED, places.length === 1 ? places[0] : null);
    };
    const fail = () => tell(events.GEOCODER_ERROR, true);
    whenDrawn('location', () => tools.find(point, { results: 1, json: true }, take, fail));
  }

  /** What the geocoder has found, by the text that it was asked for. */
  const known = new Map<string, readonly GeoObject[]>();
  let lastSearch = '';

  function search(text: string): void {
    whenDrawn('search', (drawn) => {
      lastSearch = text;
      const answer = (places: readonly GeoObject[]) => {
        if (text === lastSearch) tell(events.SUGGESTS_LOADED, places.length > 0 ? places : null);
      };
      // Up to two characters count as an empty result: "ли" tells null without asking the
      // geocoder, while "лип" is looked up.
      const before = text.length > 2 ? known.get(text) : [];
      if (before) {
        answer(before);
        return;
      }
      const nearby = { boundedBy: drawn.getBounds(), strictBounds: true, provider: 'yandex#map' };
      const take = (found: Found) => {
        // Remembered even when a newer text has been typed since; `answer` then stays silent, but
        // the same text needs no second question.
        known.set(text, placesIn(found));
        answer(placesIn(found));
      };
      // A failure for an outdated text isn't told, as the guest is already waiting for another.
      const fail = () => text === lastSearch && tell(events.GEOCODER_ERROR);
      tools.find(text, { ...nearby, json: true, kind: 'house', results: 5 }, take, fail);
    });
  }
}
