/*
 * Builds the HTML documents of the delivery map as text, one for zones that the application hands
 * over and one for zones loaded from a file. Both go through one builder, which joins a common
 * script with the script of its kind inside a single function, so the two halves share variables
 * such as the zones and the placemark. The common half creates the map, calls the other half's
 * `init`, and holds calls back until `setZones` receives the drawn zones. Answers leave as JSON
 * with an event number and its data.
 */
import { LONGEST_WAIT } from '../../../core/server/answerInTime';
import { scriptValue } from '../../../platform/pageText';
import { Theme } from '../../../theme/Theme';
import { mapDocument } from '../../maps/page/mapDocument';
import { events } from './events';

/**
 * The pages that hold the delivery map. The application calls their functions and hears their messages. Each script is a
 * text, since it runs in its page alone.
 */

/** For restaurants whose zones the application knows. It draws them with `addPolygons`, and is told which one is picked. */
export const html = (mapKey = ''): string => page(mapKey, {}, oneStageScript);

/** For restaurants that keep their zones in a file. The map itself tells the terms of a zone. */
export const doubleStage = (mapKey = '', kmlLink = ''): string => {
  // The words are read when the page is built, so the page keeps the dictionary's text of that
  // moment. With `followsTarget` the camera moves to a changed address even when it is already in
  // sight; without it, the camera stays still for such an address unless it is the guest's own
  // location.
  const { outOfDeliveryZone } = Theme.dictionary.address;
  return page(mapKey, { kmlLink, outOfDeliveryZone, followsTarget: true }, twoStageScript);
};

/**
 * Events and settings enter the script as arguments, written out by `scriptValue`, because the
 * page can't import them. The common script comes first and may still call `init`, even where that
 * is a `const` further down: the call sits in a promise callback, which runs after the whole
 * function has. Calls that come before the zones are kept by kind, and a later one replaces the
 * earlier one but keeps its place in the order: target, search, target runs the second target and
 * then the search. `longestWait` is spread last, so a page's settings can't override it.
 */
const page = (apiKey: string, settings: object, script: string): string =>
  mapDocument({
    apiKey,
    scale: 'initial-scale=0.9, maximum-scale=0.9',
    script: `(function (events, settings) {
${commonScript}
${script}
})(${scriptValue(events)}, ${scriptValue({ ...settings, longestWait: LONGEST_WAIT })})`,
  });

/** Each page adds `init` and `selectPolygonByCoords`. */
const commonScript = `
// What the application calls.
Object.assign(window, { addDeliveryTargetByCoords, search });

let myMap;
/** The zones, as soon as they are drawn. */
let deliveryZones;
/** The address that was looked for. */
let deliveryPlacemark;

const post = (mapEvent, data) => ReactNativeWebView.postMessage(JSON.stringify({ mapEvent, data }));
// The library takes captions and balloons for markup.
const plain = (text) => text.replace(/[&<>"']/g, (sign) => '&#' + sign.charCodeAt(0) + ';');
const messageOf = (error) => String((error && error.message) || error);

new Promise((resolve, reject) => ymaps.ready(() => resolve(), reject))
  .then(() => {
    myMap = new ymaps.Map(
      'map',
      { center: [55.76, 37.64], zoom: 7, controls: [] },
      // The map follows its frame when the phone is turned.
      { suppressMapOpenBlock: true, autoFitToViewport: 'always' },
    );
    return init();
  })
  .catch((error) => post(events.INJECT_SCRIPT_ERROR, messageOf(error)));

/** The last call of each kind that has come before the zones. */
const early = new Map();

function whenDrawn(kind, run) {
  if (deliveryZones) run();
  else early.set(kind, run);
}

function setZones(zones) {
  deliveryZones = zones;
  for (const run of early.values()) run();
  early.clear();
}

/** An answer that comes after the longest wait still counts. */
function whenAnswered(answer, take, fail) {
  const patience = setTimeout(fail, settings.longestWait);
  Promise.resolve(answer)
    .then(take)
    .catch(fail)
    .finally(() => clearTimeout(patience));
}

const zoneAt = (point) => deliveryZones.searchContaining(point).get(0);
const getCenter = ([from, to]) => [from[0] + (to[0] - from[0]) / 2, from[1] + (to[1] - from[1]) / 2];
const moveCamera = (point) => myMap.panTo(point);

function isInSight([latitude, longitude]) {
  const [southWest, northEast] = myMap.getBounds();
  return latitude > southWest[0] && latitude < northEast[0] && longitude > southWest[1] && longitude < northEast[1];
}

function removeTarget() {
  if (deliveryPlacemark) myMap.geoObjects.remove(deliveryPlacemark);
  deliveryPlacemark = undefined;
  post(events.REMOVE_SELECTED_SUGGEST);
}

function addDeliveryTargetByCoords(point, address, fullAddress, isLocation) {
  whenDrawn('target', () => {
    const words = { iconCaption: plain(address), balloonContent: plain(fullAddress), address, isLocation };
    if (deliveryPlacemark) {
      deliveryPlacemark.geometry.setCoordinates(point);
      deliveryPlacemark.properties.set(words);
      if (settings.followsTarget || isLocation || !isInSight(point)) moveCamera(point);
      selectPolygonByCoords(point);
      return;
    }
    const target = new ymaps.Placemark(point, words, {
      preset: 'islands#greenDotIconWithCaption',
      iconCaptionMaxWidth: '150',
    });
    deliveryPlacemark = target;
    // Another address may have come on the way there, or none at all.
    const show = () => {
      if (deliveryPlacemark !== target) return;
      myMap.geoObjects.add(target);
      selectPolygonByCoords(target.geometry.getCoordinates());
    };
    moveCamera(point).then(show, show);
  });
}

/** What the geocoder has found, by the text that it was asked for. */
const geocodeCache = new Map();
let lastSearch;

function search(text) {
  whenDrawn('search', () => {
    lastSearch = text;
    const answer = ({ GeoObjectCollection }) => {
      const found = GeoObjectCollection.featureMember.map(({ GeoObject }) => GeoObject);
      if (text === lastSearch) post(events.SUGGESTS_LOADED, found.length > 0 ? found : null);
    };
    if (!text || text.length <= 2) post(events.SUGGESTS_LOADED, null);
    else if (geocodeCache.has(text)) answer(geocodeCache.get(text));
    else {
      const question = ymaps.geocode(text, {
        boundedBy: deliveryZones.getBounds(),
        strictBounds: true,
        json: true,
        kind: 'house',
        results: 5,
        provider: 'yandex#map',
      });
      whenAnswered(
        question,
        (found) => {
          answer(found);
          geocodeCache.set(text, found);
        },
        () => text === lastSearch && post(events.GEOCODER_ERROR),
      );
    }
  });
}`;

/**
 * `addPolygons` has to set `mapBounds` before `moveToCenter` reads it, and it reports readiness
 * whether or not the camera move succeeds. The zones are queried while addresses still wait in
 * `early`, so the placemark isn't among them. A tap beside the zones asks again about the
 * placemark's own point if there is one. In `highlightResult` an address outside the chosen zone
 * is removed first, which lets the last line centre the zone. An active zone gets opacity 0.7
 * against 0.25 for the others, an inactive one 0.5 against 0.2; an unknown district puts them back
 * to 0.4.
 */
const oneStageScript = `
Object.assign(window, { addPolygons, highlightResult, addDeliveryTargetByUserLocation, moveToCenter });

let myGeoObjects;
let mapBounds;

const recordOf = (zone) => zone.properties.get('polygon');

function init() {
  // Taps go through the zones to the map.
  myGeoObjects = new ymaps.GeoObjectCollection({}, {
    strokeWidth: 0.4,
    fillOpacity: 0.4,
    interactivityModel: 'default#transparent',
  });
  post(events.ON_LOAD);
}

function addPolygons(polygons) {
  for (const polygon of polygons) {
    myGeoObjects.add(new ymaps.Polygon(polygon.coordinates, { polygon }, {
      fillColor: polygon.isActiveNow ? polygon.fillColor || '#00ff00' : '#000000',
      strokeColor: polygon.strokeColor || '#0000ff',
    }));
  }
  myMap.geoObjects.add(myGeoObjects);
  mapBounds = myGeoObjects.getBounds();
  const tellReady = () => post(events.ON_POLYGONS_READY);
  moveToCenter().then(tellReady, tellReady);

  const zones = ymaps.geoQuery(myMap.geoObjects);
  zones.then(() => {
    setZones(zones);
    myMap.events.add('click', (event) => {
      const point = event.get('coords');
      // A tap beside the zones says nothing about the address on the map.
      const isBeside = deliveryPlacemark && !zoneAt(point);
      selectPolygonByCoords(isBeside ? deliveryPlacemark.geometry.getCoordinates() : point);
    });
  });
}

function moveToCenter() {
  return myMap.setBounds(mapBounds, { checkZoomRange: true });
}

/** Of zones that overlap, the first one. */
function selectPolygonByCoords(point) {
  const zone = zoneAt(point);
  if (!zone) {
    deliveryZones.setOptions('fillOpacity', 0.4);
    if (!deliveryPlacemark) moveCamera(getCenter(mapBounds));
    else if (!deliveryPlacemark.properties.get('isLocation')) {
      moveCamera(deliveryPlacemark.geometry.getCoordinates());
    }
  }
  post(events.ON_POLYGON_SELECTED, zone ? recordOf(zone) : null);
}

function highlightResult(districtId) {
  whenDrawn('highlight', () => {
    let zone;
    deliveryZones.each((one) => {
      if (!zone && recordOf(one).districtId === districtId) zone = one;
    });
    if (!zone) {
      deliveryZones.setOptions('fillOpacity', 0.4);
      moveToCenter();
      return;
    }
    if (deliveryPlacemark && !zone.geometry.contains(deliveryPlacemark.geometry.getCoordinates())) removeTarget();
    const [others, own] = recordOf(zone).isActiveNow ? [0.25, 0.7] : [0.2, 0.5];
    deliveryZones.setOptions('fillOpacity', others);
    zone.options.set('fillOpacity', own);
    if (!deliveryPlacemark) moveCamera(getCenter(zone.geometry.getBounds()));
  });
}

function addDeliveryTargetByUserLocation(point) {
  whenDrawn('location', () =>
    whenAnswered(
      ymaps.geocode(point, { results: 1, json: true }),
      ({ GeoObjectCollection: { featureMember } }) =>
        post(events.ON_LOCATION_SUGGEST_LOADED, featureMember.length === 1 ? featureMember[0].GeoObject : null),
      () => post(events.GEOCODER_ERROR, true),
    ),
  );
}`;

/**
 * The steps of `init` depend on each other: the file's objects must be on the map before they are
 * queried, and `setZones` runs the waiting calls before `ON_LOAD` is posted. A failure in this
 * chain is caught here and told as `KML_LOAD_ERROR`, so it doesn't reach the common script's
 * handler. `selectPolygonByCoords` relies on a placemark being there; its callers in
 * `addDeliveryTargetByCoords` have set one. It posts nothing, but shows the result on the
 * placemark: a caption outside the zones, or a balloon with the escaped address above the zone's
 * terms. A tap on a zone removes the address.
 */
const twoStageScript = `
const init = () =>
  ymaps.geoXml
    .load(settings.kmlLink)
    .then(({ geoObjects }) => {
      myMap.geoObjects.add(geoObjects);
      return myMap.setBounds(geoObjects.getBounds());
    })
    .then(() => {
      const zones = ymaps.geoQuery(myMap.geoObjects);
      zones.addEvents('click', removeTarget);
      setZones(zones);
      post(events.ON_LOAD);
    })
    .then(undefined, (error) => post(events.KML_LOAD_ERROR, messageOf(error)));

function selectPolygonByCoords(point) {
  const zone = zoneAt(point);
  if (!zone) {
    deliveryPlacemark.properties.set('iconCaption', plain(settings.outOfDeliveryZone));
    return;
  }
  // The restaurant's file words the terms as markup, which the map also shows for a tap on the zone.
  const terms = zone.properties.get('description') || '';
  deliveryPlacemark.properties.set('balloonContent', plain(deliveryPlacemark.properties.get('address')) + '<br>' + terms);
  deliveryPlacemark.balloon.open();
}`;
