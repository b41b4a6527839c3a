import { useEffect } from 'react';
import { Platform } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { ModernLoader } from '../checkout/web/ModernLoader';
import { AlertHost } from '../platform/alert';
import { onBackPress } from '../platform/backButton';
import { KeyboardResize } from '../platform/keyboardResize';
import { whenIdle } from '../platform/whenIdle';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { showBlockScreenLoaderSelector, showHomeScreenSelector } from '../store/selectors';
import { SafeAreaFlashMessage } from '../theme/SafeAreaFlashMessage';
import { Theme } from '../theme/Theme';
import { fetchLaterParts } from '../ui/later';
import { DrawingGuard } from './DrawingGuard';
import { refreshInView } from './flow/background';
import { ApplicationRouter } from './routers/ApplicationRouter';
import { InitialRouter } from './routers/InitialRouter';
import { StoreProvider } from './StoreProvider';

/** Whatever stands later is drawn over what stands before it. */
export function App() {
  return (
    <KeyboardResize>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <StoreProvider>
          <DrawingGuard>{Gallery ? <Gallery /> : <ZelvoApplication />}</DrawingGuard>
          <SafeAreaFlashMessage position="top" floating />
          <BlockScreenLoader />
          <AlertHost dark={!Theme.lightTheme} />
        </StoreProvider>
      </SafeAreaProvider>
    </KeyboardResize>
  );
}

/**
 * The address `?gallery` shows the interface kit in all its states. Only while developing: builds for guests leave
 * out whatever stands behind `__DEV__`.
 */
const Gallery =
  __DEV__ && globalThis.location?.search === '?gallery'
    ? (require('../ui/gallery/Gallery') as typeof import('../ui/gallery/Gallery')).Gallery
    : undefined;

/** `?buysheets` shows, in place of the tabs, the sheets in which a dish is put together. */
const BuySheetsPage =
  __DEV__ && globalThis.location?.search === '?buysheets'
    ? (require('../product/sheets/BuySheetsPage') as typeof import('../product/sheets/BuySheetsPage'))
        .BuySheetsPage
    : undefined;

const EnteredApplication = BuySheetsPage ?? ApplicationRouter;

const HOUR = 3_600_000;

/** Entering replaces the screens of the start for good. */
function ZelvoApplication() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const timer = setInterval(() => dispatch(refreshInView()), HOUR);
    return () => clearInterval(timer);
  }, [dispatch]);
  // Not before that: the restaurant's own data would wait for them.
  const isLoaded = useAppSelector((state) => state.application.dataLoaded);
  useEffect(() => {
    if (isLoaded) whenIdle(fetchLaterParts);
  }, [isLoaded]);
  return useAppSelector(showHomeScreenSelector) ? <EnteredApplication /> : <InitialRouter />;
}

/** Keeps the guest from touching anything while the whole application changes. */
function BlockScreenLoader() {
  return useAppSelector(showBlockScreenLoaderSelector) ? <BlockingLayer /> : null;
}

function BlockingLayer() {
  useEffect(() => onBackPress(() => true), []);
  const layer = <ModernLoader show />;
  // On iOS a modal screen covers the application's other layers.
  return Platform.OS === 'ios' ? <FullWindowOverlay>{layer}</FullWindowOverlay> : layer;
}
