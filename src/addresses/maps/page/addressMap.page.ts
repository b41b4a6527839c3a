import type { AddressComponent } from '../../types';
import type { MapPickedAddress, MapPolygon } from '../types';
import type { MapTools } from './mapTools.page';
import type { MapViewEvents } from './messages';

interface AddressMapSettings {
  events: typeof MapViewEvents;
  /** What the marker says while its address is looked for, and outside the districts. */
  searching: string;
  outOfArea: string;
  noAnswer: string;
  markerColor: string;
  isStreetKnown: boolean;
}

/** The map on which guests pick their address. The application calls what it puts on the window. */
export default function addressMap(tools: MapTools, settings: AddressMapSettings): void {
  const { tell, words } = tools;
  const { events } = settings;

  let map: ymaps.Map;
  let marker: ymaps.Placemark | undefined;
  /** All districts, and the box around them. */
  let districts: ymaps.Districts;
  let bounds: ymaps.Box;
  /** Only the answer for the last pick counts. */
  let lastPick = 0;

  const isKnown = (point?: ymaps.Point) => Boolean(point?.[0] && point[1]);

  // Without its library the page keeps silent, and the application tells the guest.
  if (!('ymaps' in window)) return;
  Object.assign(window, { addPolygons, moveCameraByPoint, getAddressByPoint });
  ymaps.ready(() => {
    tell(events.MAP_INIT);
    map = tools.createMap(
      { center: [55.73, 37.75], zoom: 13 },
      { yandexMapAutoSwitch: true, avoidFractionalZoom: false },
    );
    map.events.add('click', (event) => {
      const point = event.get<ymaps.Point>('coords');
      getAddressByPoint(point);
      if (isKnown(point)) map.panTo(point, { flying: true });
    });
    map.events.add('boundschange', (event) => tell(events.MAP_ZOOM_CHANGED, event.get('newZoom')));
  });

  function addPolygons(polygons: readonly MapPolygon[]): void {
    const looks = { strokeWidth: 0.5, fillOpacity: 0.5 };
    const closed = { fillColor: '#aaaaaa', strokeColor: '#000000' };
    ({ districts, bounds } = tools.drawDistricts(map, polygons, looks, closed));
    tell(events.BOUNDING_BOX_READY, bounds);
    const onFitted = () => {
      tell(events.DISTRICTS_LOADED);
      map.options.set('restrictMapArea', true);
    };
    tools.showAll(map, bounds).then(onFitted, onFitted);
  }

  function moveCameraByPoint(point: ymaps.Point, zoom: number): void {
    if (!isKnown(point)) return;
    const [[south, west], [north, east]] = bounds;
    const [latitude, longitude] = point;
    if (latitude < south || latitude > north || longitude < west || longitude > east) {
      // The map can't leave its area: so near it would only show an empty edge.
      tools.showAll(map, bounds);
      return;
    }
    map.setCenter(point, zoom, { checkZoomRange: true });
    setTimeout(() => tell(events.MAP_ZOOM_CHANGED, zoom), 300);
  }

  /** The guest's choice, by whichever way. */
  function getAddressByPoint(point: ymaps.Point): void {
    const pick = ++lastPick;
    const district = findDistrict(point);
    const { properties } = putMarker(point);
    if (!district) {
      tell(events.POINT_OUT_OF_BOUNDS, point);
      properties.set(words(settings.outOfArea));
      return;
    }
    tell(events.CHANGE_DISTRICT, district);

    tools.find<{ geoObjects: ymaps.GeoObjectCollection<ymaps.Place> }>(
      point,
      { boundedBy: bounds, strictBounds: true, provider: 'yandex#map' },
      ({ geoObjects }) => {
        if (pick !== lastPick) return;
        const place = geoObjects.get(0);
        properties.set(place ? words(captionOf(place), place.getAddressLine()) : words(''));
        tell(events.GET_ADDRESS_BY_POINT, addressOf(point, place));
      },
      (error) => {
        if (pick !== lastPick) return;
        properties.set(words(''));
        // What a script says of an answer that it can't read is nothing for a guest.
        const isUnreadable = error instanceof TypeError || error instanceof SyntaxError;
        const reason = isUnreadable ? undefined : (error as Error | undefined)?.message;
        tell(events.GEOCODER_ERROR, reason || settings.noAnswer);
      },
    );
  }

  /** Of districts that overlap, the first one that takes orders. */
  function findDistrict(point: ymaps.Point): MapPolygon | undefined {
    const around: MapPolygon[] = [];
    districts.searchContaining(point).each((district) => around.push(tools.polygonOf(district)));
    const open = around.find(({ isActiveNow }) => isActiveNow);
    if (open?.isValidForOrder === false) tell(events.ON_MIN_SUM_ERROR, open.deliverySum);
    if (!open && around.length > 0) tell(events.ON_INACTIVE_POLYGON_SELECTED);
    return open;
  }

  /** It keeps its caption until the address is known. */
  function putMarker(point: ymaps.Point): ymaps.Placemark {
    if (marker) {
      marker.geometry.setCoordinates(point);
      return marker;
    }
    const made = new ymaps.Placemark(point, words(settings.searching), {
      preset: 'islands#violetDotIconWithCaption',
      draggable: true,
      iconColor: settings.markerColor,
      iconCaptionMaxWidth: '100',
    });
    made.events.add('dragend', () => getAddressByPoint(made.geometry.getCoordinates()));
    map.geoObjects.add(made);
    marker = made;
    return made;
  }

  function captionOf(place: ymaps.Place): string {
    const localities = place.getLocalities();
    const areas = localities.length > 0 ? localities : place.getAdministrativeAreas();
    return [...areas, place.getThoroughfare() || place.getPremise()].filter(Boolean).join(', ');
  }

  /** @param place what the geocoder has found, if anything */
  function addressOf(point: ymaps.Point, place?: ymaps.Place): MapPickedAddress {
    const components =
      place?.properties.get<AddressComponent[]>('metaDataProperty.GeocoderMetaData.Address.Components') ?? [];
    const named = (...kinds: readonly string[]) =>
      components.filter(({ kind }) => kinds.includes(kind)).map(({ name }) => name);
    return {
      coords: point,
      street: settings.isStreetKnown
        ? named('street', 'district', 'locality', 'airport').reverse().join(', ')
        : null,
      house: settings.isStreetKnown ? (named('house')[0] ?? '') : null,
      localities: place?.getLocalities() ?? [],
      premiseNumber: place?.getPremiseNumber(),
      thoroughfare: place?.getThoroughfare(),
      addressComponents: components,
    };
  }
}
