/**
 * The map on which guests pick their address. It is a text because it runs in a page of its own and must not lean on
 * anything of this file; it gets its settings as its argument. The application calls what it puts on the window.
 */
export const addressMapScript = `function (settings) {
  const { events } = settings;
  const tell = (mapEvent, data) => window.ReactNativeWebView.postMessage(JSON.stringify({ mapEvent, data }));

  let map;
  let marker;
  /** All districts, and the box around them. */
  let zones;
  let bounds;
  /** Only the answer for the last pick counts. */
  let lastPick = 0;

  // The library draws captions and balloons as markup.
  const markup = (text) => text.replace(/[&<>"']/g, (sign) => '&#' + sign.charCodeAt(0) + ';');
  const isKnown = (point) => Boolean(point && point[0] && point[1]);

  // Without its library the page keeps silent, and the application tells the guest.
  if (!window.ymaps) return;
  ymaps.ready(() => {
    tell(events.MAP_INIT);
    map = new ymaps.Map(
      'map',
      { center: [55.73, 37.75], zoom: 13, controls: [] },
      {
        suppressMapOpenBlock: true,
        yandexMapAutoSwitch: true,
        avoidFractionalZoom: false,
        // The map follows its frame when the phone is turned.
        autoFitToViewport: 'always',
      },
    );
    map.events.add('click', (event) => {
      const point = event.get('coords');
      getAddressByPoint(point);
      if (isKnown(point)) map.panTo(point, { flying: true });
    });
    map.events.add('boundschange', (event) => tell(events.MAP_ZOOM_CHANGED, event.get('newZoom')));
  });

  window.addPolygons = (polygons) => {
    const collection = new ymaps.GeoObjectCollection(
      {},
      { strokeWidth: 0.5, fillOpacity: 0.5, interactivityModel: 'default#transparent' },
    );
    for (const { coordinates, fillColor, strokeColor, ...district } of polygons) {
      const colors = district.isActiveNow
        ? { fillColor: fillColor || '#00ff00', strokeColor: strokeColor || '#0000ff' }
        : { fillColor: '#aaaaaa', strokeColor: '#000000' };
      collection.add(new ymaps.Polygon(coordinates, { district }, colors));
    }
    map.geoObjects.add(collection);
    zones = ymaps.geoQuery(map.geoObjects);
    bounds = collection.getBounds();
    tell(events.BOUNDING_BOX_READY, bounds);
    const onFitted = () => {
      tell(events.DISTRICTS_LOADED);
      map.options.set('restrictMapArea', true);
    };
    map.setBounds(bounds, { checkZoomRange: true }).then(onFitted, onFitted);
  };

  window.moveCameraByPoint = (point, zoom) => {
    if (!isKnown(point)) return;
    const [[south, west], [north, east]] = bounds;
    const [latitude, longitude] = point;
    if (latitude < south || latitude > north || longitude < west || longitude > east) {
      // The map can't leave its area: so near it would only show an empty edge.
      map.setBounds(bounds, { checkZoomRange: true });
      return;
    }
    map.setCenter(point, zoom, { checkZoomRange: true });
    setTimeout(() => tell(events.MAP_ZOOM_CHANGED, zoom), 300);
  };

  /** The guest's choice, by whichever way. */
  window.getAddressByPoint = (point) => {
    const pick = ++lastPick;
    const district = findDistrict(point);
    if (!district) {
      tell(events.POINT_OUT_OF_BOUNDS, point);
      putMarker(point).properties.set({ iconCaption: markup(settings.outOfArea), balloonContent: '' });
      return;
    }
    putMarker(point);
    tell(events.CHANGE_DISTRICT, district);

    const isLast = () => pick === lastPick;
    const fail = (error) => {
      if (!isLast()) return;
      marker.properties.set({ iconCaption: '', balloonContent: '' });
      // What a script says of an answer that it can't read is nothing for a guest.
      const isUnreadable = error instanceof TypeError || error instanceof SyntaxError;
      tell(events.GEOCODER_ERROR, (!isUnreadable && error && error.message) || settings.noAnswer);
    };
    const timer = setTimeout(fail, settings.longestWait);
    const options = { boundedBy: bounds, strictBounds: true, provider: 'yandex#map' };
    Promise.resolve(ymaps.geocode(point, options))
      .then(({ geoObjects }) => isLast() && showAddress(point, geoObjects.get(0)))
      .catch(fail)
      .then(() => clearTimeout(timer));
  };

  /** Of districts that overlap, the first one that takes orders. */
  function findDistrict(point) {
    const around = [];
    zones.searchContaining(point).each((zone) => around.push(zone.properties.get('district')));
    const district = around.find(({ isActiveNow }) => isActiveNow);
    if (district && district.isValidForOrder === false) tell(events.ON_MIN_SUM_ERROR, district.deliverySum);
    if (!district && around.length > 0) tell(events.ON_INACTIVE_POLYGON_SELECTED);
    return district;
  }

  /** It keeps its caption until the address is known. */
  function putMarker(point) {
    if (marker) {
      marker.geometry.setCoordinates(point);
      return marker;
    }
    marker = new ymaps.Placemark(
      point,
      { iconCaption: markup(settings.searching) },
      {
        preset: 'islands#violetDotIconWithCaption',
        draggable: true,
        iconColor: settings.markerColor,
        iconCaptionMaxWidth: '100',
      },
    );
    marker.events.add('dragend', () => getAddressByPoint(marker.geometry.getCoordinates()));
    map.geoObjects.add(marker);
    return marker;
  }

  /** @param place what the geocoder has found, if anything */
  function showAddress(point, place) {
    const localities = place ? place.getLocalities() : [];
    const areas = place && localities.length === 0 ? place.getAdministrativeAreas() : localities;
    const thoroughfare = place && place.getThoroughfare();
    const caption = [...areas, thoroughfare || (place && place.getPremise())].filter(Boolean).join(', ');
    marker.properties.set({
      iconCaption: markup(caption),
      balloonContent: markup(place ? place.getAddressLine() : ''),
    });

    const components =
      (place && place.properties.get('metaDataProperty.GeocoderMetaData.Address.Components')) || [];
    const named = (...kinds) => components.filter(({ kind }) => kinds.includes(kind)).map(({ name }) => name);
    tell(events.GET_ADDRESS_BY_POINT, {
      coords: point,
      street: settings.isStreetKnown
        ? named('street', 'district', 'locality', 'airport').reverse().join(', ')
        : null,
      house: settings.isStreetKnown ? named('house')[0] || '' : null,
      localities,
      premiseNumber: place && place.getPremiseNumber(),
      thoroughfare,
      addressComponents: components,
    });
  }
}`;
