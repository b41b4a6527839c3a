import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { logError } from '../../core/logging';
import { ownField } from '../../core/outsideData';
import { LONGEST_WAIT } from '../../core/server/answerInTime';
import { getCurrentRestaurantDomain } from '../../core/server/request';
import { alert } from '../../platform/alert';
import { addressPart, scriptValue } from '../../platform/pageText';
import type { WebViewHandle } from '../../platform/webView';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import {
  isOneStageCartSelector,
  mapSettingsSelector,
  organizationIdSelector,
  restaurantAliasSelector,
} from '../../store/selectors';
import type { RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { readGeoObjects } from '../geocoder/readGeoObjects';
import { readMapMessage } from '../maps/page/messages';
import {
  changeSuggests,
  removeSelectedSuggest,
  selectPolygon,
  selectUserLocation,
  setMapIsReady,
  setPolygonsIsReady,
} from './actions';
import { events } from './page/events';
import { zonesPage } from './page/zonesPage';
import {
  mapDeliveryIsMapReadySelector,
  mapDeliveryPolygonsSelector,
  mapDeliverySearchStringSelector,
  mapDeliverySelectedPolygonSelector,
  mapDeliverySelectedSuggestSelector,
  mapDeliveryUserLocationSelector,
  showDeliveryMapSelector,
} from './selectors';
import { fetchPolygons, mapDeliveryReset } from './thunks';

/** In ms. The screen has come to rest by then. */
const PAGE_DELAY = 250;

/** In ms. */
const CALL_DELAY = { zones: 900, usual: 200, centre: 100, search: 50 };

/** Keeps the page of the map and the store in step: what changes in one is told to the other. */
export function useZonesPage(page: RefObject<WebViewHandle | null>) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const [source, setSource] = useState<{ html: string }>();
  const [hasFailed, setHasFailed] = useState(false);
  const searchString = useAppSelector(mapDeliverySearchStringSelector);
  const searched = useRef('');
  /** The text for which the geocoder has no answer. */
  const [failedSearch, setFailedSearch] = useState('');

  useEffect(() => {
    const building = setTimeout(() => setSource({ html: pageFor(store.getState()) }), PAGE_DELAY);
    dispatch(fetchPolygons()).then((isThere) => isThere || setHasFailed(true));
    return () => {
      clearTimeout(building);
      dispatch(mapDeliveryReset());
    };
  }, [dispatch, store]);

  const isShown = useAppSelector(showDeliveryMapSelector);
  useEffect(() => {
    if (isShown) return;
    const patience = setTimeout(() => setHasFailed(true), LONGEST_WAIT);
    return () => clearTimeout(patience);
  }, [isShown]);

  /** A call for a page that isn't there yet, or not any more, is dropped. */
  const call = (name: string, values: readonly unknown[] = [], delay = CALL_DELAY.usual) => {
    if (!page.current) return;
    const script = `try { ${name}(${values.map(scriptValue).join(', ')}) } catch (error) { alert(error) } true;`;
    setTimeout(() => page.current?.injectJavaScript(script), delay);
  };

  const polygons = useAppSelector(mapDeliveryPolygonsSelector);
  const draw = useEffectEvent(() => {
    const state = store.getState();
    if (!polygons?.length || !isOneStageCartSelector(state)) return;
    // Where zones overlap, the first one counts: a closed one mustn't hide one that is served.
    const openFirst = [...polygons].sort((one, other) => Number(other.isActiveNow) - Number(one.isActiveNow));
    call('addPolygons', [openFirst], CALL_DELAY.zones);
  });
  const isMapReady = useAppSelector(mapDeliveryIsMapReadySelector);
  useEffect(() => {
    if (isMapReady) draw();
  }, [isMapReady]);

  // The same zone, address or position is told again when it was chosen again: the guest may have moved the map.

  const polygon = useAppSelector(mapDeliverySelectedPolygonSelector);
  const highlight = useEffectEvent((districtId: string) => call('highlightResult', [districtId]));
  useEffect(() => {
    if (polygon) highlight(polygon.districtId);
  }, [polygon]);

  const suggest = useAppSelector(mapDeliverySelectedSuggestSelector);
  const showSuggest = useEffectEvent(() => {
    if (!suggest) return;
    const words = [suggest.getTitle(), suggest.getFullTitle()];
    call('addDeliveryTargetByCoords', [suggest.getCoords(), ...words, suggest.isLocation()]);
  });
  useEffect(() => {
    if (suggest) showSuggest();
  }, [suggest]);

  const location = useAppSelector(mapDeliveryUserLocationSelector);
  /** What was on the map when the guest's position was asked for. */
  const suggestBefore = useRef(suggest);
  const findLocation = useEffectEvent(() => {
    suggestBefore.current = suggest;
    call('addDeliveryTargetByUserLocation', [location]);
  });
  useEffect(() => {
    if (location) findLocation();
  }, [location]);

  const hear = (sent: string) => {
    const message = readMapMessage(sent);
    if (!message) return;
    const { mapEvent, data } = message;
    const { searchState, searchString: text } = store.getState().mapDelivery;
    switch (mapEvent) {
      case undefined:
        alert(sent);
        break;
      case events.ON_LOAD:
        dispatch(setMapIsReady());
        break;
      case events.ON_POLYGONS_READY:
        dispatch(setPolygonsIsReady());
        break;
      case events.ON_POLYGON_SELECTED: {
        const zone = polygons?.find(({ districtId }) => districtId === ownField(data, 'districtId'));
        dispatch(selectPolygon(zone ? { ...zone } : null));
        break;
      }
      case events.SUGGESTS_LOADED:
        setFailedSearch('');
        // The guest may have picked a street from the list before this one.
        if (searchState && text === searched.current) {
          dispatch(changeSuggests(data ? readGeoObjects(data) : null));
        }
        break;
      case events.REMOVE_SELECTED_SUGGEST:
        dispatch(removeSelectedSuggest());
        break;
      case events.ON_LOCATION_SUGGEST_LOADED: {
        const [place] = readGeoObjects([data]);
        // Who has begun to look for another place since then has no need of his own.
        if (place && !searchState && suggest === suggestBefore.current) dispatch(selectUserLocation(place));
        break;
      }
      case events.INJECT_SCRIPT_ERROR:
        logError('inject delivery map script error', data);
        setHasFailed(true);
        break;
      case events.KML_LOAD_ERROR:
        setHasFailed(true);
        break;
      case events.GEOCODER_ERROR:
        if (data) showErrorMessage(Theme.dictionary.warnings.networkRequestError);
        else setFailedSearch(searched.current);
        break;
    }
  };

  const search = (text: string) => {
    if (!text) return;
    searched.current = text;
    call('search', [text], CALL_DELAY.search);
  };

  return {
    source,
    /** The map doesn't come. It still shows when it comes later. */
    hasFailed: hasFailed && !isShown,
    hasSearchFailed: failedSearch !== '' && failedSearch === searchString,
    hear,
    search,
    moveToCenter: () => call('moveToCenter', [], CALL_DELAY.centre),
  };
}

function pageFor(state: RootState): string {
  const { mapKey } = mapSettingsSelector(state);
  if (isOneStageCartSelector(state)) return zonesPage(mapKey);
  const organization = addressPart(organizationIdSelector(state) ?? '');
  const alias = addressPart(restaurantAliasSelector(state) ?? '');
  const file = `/upload/${organization}/file_manager/${alias}/kml/map.kml`;
  return zonesPage(mapKey, getCurrentRestaurantDomain() + file);
}
