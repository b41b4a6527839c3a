/*
 * Shows the zones as a web page in a WebView with two buttons on it, a cover for loading and
 * failure, and the information bar on top. useZonesPage holds the link to the page: it gives the
 * source, hears the page's messages and offers search and moveToCenter. Whether the map is ready
 * or shown is read from the store. A fresh start is made by changing the key, not by resetting
 * state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { logError } from '../../core/logging';
import { WebView, type WebViewHandle } from '../../platform/webView';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import {
  isLandscapeSelector,
  isOneStageCartSelector,
  mapSettingsSelector,
  restaurantInfoSelector,
} from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { Loader } from '../../ui/widgets/Loader';
import { changeSearchState } from './actions';
import { DeliveryInfo } from './DeliveryInfo';
import { GeolocationButton } from './GeolocationButton';
import { MapCenterButton } from './MapCenterButton';
import { isMapEmptySelector, mapDeliveryIsMapReadySelector, showDeliveryMapSelector } from './selectors';
import { useZonesPage } from './useZonesPage';

/** What the information bar takes at least, in points. */
const BAR_HEIGHT = 60;

/** The delivery zones on a map, on which the guest may look for an address. */
export function DeliveryMapView() {
  /** A map that didn't come is made anew. */
  const [attempt, setAttempt] = useState(1);
  // The guest may change the restaurant in another tab.
  const { ID } = useAppSelector(restaurantInfoSelector);
  const { mapKey } = useAppSelector(mapSettingsSelector);
  const isOneStage = useAppSelector(isOneStageCartSelector);
  // A new key makes React drop ZonesMap with its state and mount another. A retry turns
  // "7,k,true,1" into "7,k,true,2"; another restaurant, map key or cart mode has the same effect.
  const key = [ID, mapKey, isOneStage, attempt].join();
  // Two calls from the same render set the same number, so they cost one new map and not two.
  return <ZonesMap key={key} onRetry={() => setAttempt(attempt + 1)} />;
}

function ZonesMap({ onRetry }: { onRetry: () => void }) {
  const dispatch = useAppDispatch();
  const isEmpty = useAppSelector(isMapEmptySelector);
  const isMapReady = useAppSelector(mapDeliveryIsMapReadySelector);
  const isShown = useAppSelector(showDeliveryMapSelector);
  const isLandscape = useAppSelector(isLandscapeSelector);
  // The bar reports its real height once it is laid out with the search closed; until then the
  // minimum holds.
  const [barHeight, setBarHeight] = useState(BAR_HEIGHT);
  const view = useRef<WebViewHandle>(null);
  const page = useZonesPage(view);
  const closeSearch = () => dispatch(changeSearchState(false));
  const showAllZones = () => {
    closeSearch();
    page.moveToCenter();
  };

  // This has to come after the hooks, which React needs in the same order at each render.
  if (isEmpty) return null;
  // Later children lie over earlier ones. Upright, the map's margin stays at 60 and a taller bar
  // covers some of the map; on its side, a bar of 90 gives a margin of 90. The failure text is
  // part of the cover, so it appears only while isShown is false.
  return (
    <View style={styles.area}>
      {/* A phone on its side has no room for a map behind the bar. */}
      <View style={[styles.map, { marginTop: isLandscape ? barHeight : BAR_HEIGHT }]}>
        {page.source && (
          <WebView
            ref={view}
            source={page.source}
            // Links on the map open outside: nothing would lead back to it.
            originWhitelist={[]}
            nestedScrollEnabled
            onMessage={({ data }) => page.hear(data)}
            onTouchStart={closeSearch}
            onEnded={onRetry}
            onError={(event) => logError('WebView onError', event)}
            onHttpError={(event) => logError('WebView onHttpError', event)}
          />
        )}
        <GeolocationButton style={styles.left} />
        <MapCenterButton style={styles.right} moveToCenter={showAllZones} />
      </View>
      {!isShown && (
        <View style={styles.cover}>{page.hasFailed ? <MissingMap onRetry={onRetry} /> : <Loader />}</View>
      )}
      {isMapReady && !page.hasFailed && (
        <DeliveryInfo
          onSearchTextChange={page.search}
          hasSearchFailed={page.hasSearchFailed}
          onHeightChange={setBarHeight}
        />
      )}
    </View>
  );
}

function MissingMap({ onRetry }: { onRetry: () => void }) {
  const { address, basic } = Theme.dictionary;
  return (
    <View role="alert" style={styles.missing}>
      <Text style={styles.words}>{address.kmlLoadError}</Text>
      <DefaultButton outline label={basic.onceMore} onPress={onRetry} />
    </View>
  );
}

const { colors, fonts, sizes } = Theme;

/** Above the map's terms of use. */
const button = { position: 'absolute', bottom: 2 * sizes.padding } as const;

const styles = StyleSheet.create({
  area: { flex: 1 },
  map: { flex: 1 },
  left: { ...button, left: sizes.padding },
  right: { ...button, right: sizes.padding },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
  missing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.padding,
    padding: sizes.padding,
  },
  words: { ...fonts.description, textAlign: 'center' },
});
