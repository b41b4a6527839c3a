import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { money } from '../../../core/money';
import { number, ownField, text } from '../../../core/outsideData';
import { alert } from '../../../platform/alert';
import { WebView, type WebViewHandle } from '../../../platform/webView';
import { useAppSelector } from '../../../store/hooks';
import { priceRulesSelector, restaurantInfoSelector } from '../../../store/selectors';
import { Theme } from '../../../theme/Theme';
import { isKnownPoint } from '../../geocoder/points';
import type { BoundingBox, MapPoint } from '../../types';
import { MapDistrictPrice } from '../MapDistrictPrice';
import { MapService } from '../MapService';
import type { MapPickedAddress, MapPickedDistrict, PricedMapPolygon } from '../types';
import { addPolygons, addressMapPage, pickPoint } from './addressMapPage';
import { MapViewEvents, readBoundingBox, readMapMessage, readPickedAddress, readPoint } from './messages';

/** In ms. The page makes its map after it has said that it is ready. */
const MAP_CREATION = 1000;

/** In points. Left below the map for the button that confirms the address. */
export const CONFIRMATION_HEIGHT = 80;

export interface MapViewHandle {
  /** The map goes to the point, and the marker with it. */
  panTo(point: MapPoint): void;
}

interface MapViewProps {
  ref?: Ref<MapViewHandle>;
  /** The sum that delivery to the districts is priced for. */
  totalPrice: number;
  /** The districts are drawn. */
  onMapReady: () => void;
  onBoundingBoxReady: (box: BoundingBox) => void;
  /** There is no district to draw. */
  onEmptyPolygons: () => void;
  /** The guest has put the marker into this district; its address follows. */
  onDistrictChange: (district: MapPickedDistrict) => void;
  onAddressChange: (address: MapPickedAddress) => void;
  /** The guest has put the marker outside the districts that take orders. */
  resetAddress: (point: MapPoint) => void;
}

/** The map on which guests pick their address. */
export function MapView({ ref, totalPrice, ...props }: MapViewProps) {
  const apiKey = useAppSelector(({ maps }) => maps.apiKey);
  const restaurant = useAppSelector(restaurantInfoSelector);
  const priceRules = useAppSelector(priceRulesSelector);
  const page = useRef<WebViewHandle>(null);
  const [html, setHtml] = useState('');
  /** A page that loads anew needs its districts again. */
  const [readyPages, setReadyPages] = useState(0);
  const [polygons, setPolygons] = useState<readonly PricedMapPolygon[]>([]);
  const isMinSumTold = useRef(false);
  const unread = useRef(new Set<number>());

  const panTo = (point: MapPoint) => {
    if (isKnownPoint(point)) page.current?.injectJavaScript(pickPoint(point));
  };
  useImperativeHandle(ref, () => ({ panTo }));

  const readPolygons = useEffectEvent(() => {
    const service = new MapService();
    service.createPriceService(priceRules);
    return service.getPolygonsV2(restaurant, totalPrice);
  });
  const takePolygons = useEffectEvent((list: readonly PricedMapPolygon[] = []) => {
    setPolygons(list);
    if (list.length === 0) props.onEmptyPolygons();
  });
  useEffect(() => {
    let isLeft = false;
    readPolygons().then((list) => isLeft || takePolygons(list));
    return () => {
      isLeft = true;
    };
  }, []);

  useEffect(() => {
    if (readyPages === 0 || polygons.length === 0) return;
    const draw = () => page.current?.injectJavaScript(addPolygons(polygons));
    const timer = setTimeout(draw, MAP_CREATION);
    return () => clearTimeout(timer);
  }, [readyPages, polygons]);

  /** Of each kind one at a time: the page runs a script from outside, which could bury the guest in dialogs. */
  const tellGuest = (mapEvent: number, title: string, message: string) => {
    if (unread.current.has(mapEvent)) return;
    unread.current.add(mapEvent);
    alert(title, message, [{ text: 'OK', onPress: () => unread.current.delete(mapEvent) }]);
  };
  const hear = (message: string) => {
    const { mapEvent, data } = readMapMessage(message) ?? {};
    const { basic, addressErrors, order, yandexMaps } = Theme.dictionary;
    switch (mapEvent) {
      case MapViewEvents.MAP_INIT:
        return setReadyPages((count) => count + 1);
      case MapViewEvents.DISTRICTS_LOADED:
        return props.onMapReady();
      case MapViewEvents.BOUNDING_BOX_READY:
        return give(readBoundingBox(data), props.onBoundingBoxReady);
      case MapViewEvents.CHANGE_DISTRICT: {
        // What delivery costs is known here; the page only says which district it is.
        const id = ownField(data, 'districtId');
        return give(
          polygons.find(({ districtId }) => districtId === id),
          props.onDistrictChange,
        );
      }
      case MapViewEvents.GET_ADDRESS_BY_POINT:
        return give(readPickedAddress(data), props.onAddressChange);
      case MapViewEvents.POINT_OUT_OF_BOUNDS:
        return give(readPoint(data), props.resetAddress);
      case MapViewEvents.GEOCODER_ERROR:
        if (data) tellGuest(mapEvent, basic.error, `${yandexMaps.error}: ${text(data)}`);
        return;
      case MapViewEvents.ON_INACTIVE_POLYGON_SELECTED:
        return tellGuest(mapEvent, basic.alert, addressErrors.areaInactive);
      case MapViewEvents.ON_MIN_SUM_ERROR:
        if (isMinSumTold.current) return;
        isMinSumTold.current = true;
        alert(basic.alert, `${order.mapMinAmountDelivery} ${money(number(data) ?? '')}`);
    }
  };
  return (
    <View style={styles.view} onLayout={() => setHtml((known) => known || addressMapPage(apiKey ?? ''))}>
      {html !== '' && (
        <WebView
          ref={page}
          source={{ html }}
          // Links, such as that to the terms of use, open outside: nothing in the map would lead back.
          originWhitelist={[]}
          onMessage={({ data }) => hear(data)}
        />
      )}
      <MapDistrictPrice />
    </View>
  );
}

function give<T>(value: T | undefined, take: (value: T) => void): void {
  if (value !== undefined) take(value);
}

const styles = StyleSheet.create({
  view: { flex: 1, paddingBottom: CONFIRMATION_HEIGHT },
});
