import { StackActions } from '@react-navigation/native';
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from 'react-redux';
import { priceForDeliveryRulesSelector } from '../../../cart/selectors';
import { LONGEST_WAIT } from '../../../core/server/answerInTime';
import { freeFromChoice } from '../../../navigation/backRules';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import type { RootState } from '../../../store/types';
import { Theme } from '../../../theme/Theme';
import { getTimingAnimation } from '../../../ui/animations';
import { ErrorScreen } from '../../../ui/widgets/ErrorScreen';
import { Loader } from '../../../ui/widgets/Loader';
import type { MapPoint } from '../../types';
import { changeAddress, resetMapAddress, resetMapsApiKeyError, setSearchBoundingBox } from '../actions';
import { GeolocationService } from '../GeolocationService';
import { MapView, type MapViewHandle } from '../page/MapView';
import { changeMapDistrict, getValidApiKey, resetMaps } from '../thunks';
import type { MapPickedAddress } from '../types';
import { MapControls } from './MapControls';

/** The guest picks his address on a map, or moves the point of a saved one. */
export function MapsScreen({ navigation, route }: ScreenProps<'Maps'>) {
  const dispatch = useAppDispatch();
  const { apiKey, apiKeyError } = useAppSelector(({ maps }) => maps);
  /** A map that didn't come is made anew. */
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    dispatch(getValidApiKey());
    return () => dispatch(resetMaps());
  }, [dispatch]);

  if (apiKey) {
    return <AddressMap key={attempt} {...{ navigation, route }} onRetry={() => setAttempt(attempt + 1)} />;
  }
  if (!apiKeyError) return <Loader />;
  const checkAgain = () => {
    dispatch(resetMapsApiKeyError());
    dispatch(getValidApiKey());
  };
  return (
    <NoMap message={apiKeyError} buttonText={Theme.dictionary.basic.onceMore} onButtonPress={checkAgain} />
  );
}

interface AddressMapProps extends ScreenProps<'Maps'> {
  onRetry: () => void;
}

function AddressMap({ navigation, route, onRetry }: AddressMapProps) {
  const dispatch = useAppDispatch();
  const totalPrice = useAppSelector(priceForDeliveryRulesSelector);
  const { bottom } = useSafeAreaInsets();
  const { saveForm, addressEdit, defaultCoords } = route.params;
  const [stage, setStage] = useState<'loading' | 'missing' | 'ready' | 'closed'>('loading');
  useEffect(() => {
    if (stage !== 'loading') return;
    const patience = setTimeout(() => setStage('missing'), LONGEST_WAIT);
    return () => clearTimeout(patience);
  }, [stage]);

  const map = useRef<MapViewHandle>(null);
  const panTo = (point: MapPoint) => map.current?.panTo(point);
  const store = useStore<RootState>();
  const placeBefore = useRef<MapPickedAddress>(null);
  /** One for all presses of its button: a position serves for a while. */
  const [geolocation] = useState(() => {
    const goThere = (position: MapPoint) => {
      // By then the guest may have picked a place himself.
      if (store.getState().maps.address === placeBefore.current) panTo(position);
    };
    return new GeolocationService(goThere, () => {});
  });
  const locate = (explain: boolean) => {
    placeBefore.current = store.getState().maps.address;
    geolocation.getLocation(explain);
  };

  const begin = () => {
    setStage('ready');
    if (defaultCoords) panTo(defaultCoords);
    else locate(false);
  };
  // The form of the address may still lie above.
  const close = () => navigation.dispatch({ ...StackActions.pop(), target: navigation.getState().key });

  const { basic, warnings, yandexMaps } = Theme.dictionary;
  if (stage === 'closed') {
    return (
      <NoMap message={warnings.currentlyClosed} buttonText={basic.goBack} onButtonPress={navigation.goBack} />
    );
  }
  return (
    <View style={[styles.screen, { marginBottom: bottom }]}>
      <MapView
        ref={map}
        totalPrice={totalPrice}
        onMapReady={begin}
        onEmptyPolygons={() => setStage('closed')}
        onBoundingBoxReady={(box) => dispatch(setSearchBoundingBox(box))}
        onDistrictChange={(district) => dispatch(changeMapDistrict(district))}
        onAddressChange={(address) => dispatch(changeAddress(address))}
        resetAddress={(point) => dispatch(resetMapAddress(point))}
      />
      {stage === 'ready' && (
        <MapControls
          navigation={navigation}
          saveForm={saveForm}
          addressEdit={addressEdit}
          onClose={close}
          onLocationPress={() => locate(true)}
          onSuggestAddressPress={panTo}
        />
      )}
      <Cover isLifted={stage === 'ready'}>
        {stage === 'missing' ? (
          <NoMap message={yandexMaps.error} buttonText={basic.onceMore} onButtonPress={onRetry} />
        ) : (
          <Loader />
        )}
      </Cover>
    </View>
  );
}

/** Lies over the map until it can be used. */
function Cover({ isLifted, children }: { isLifted: boolean; children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [isGone, setIsGone] = useState(false);
  useEffect(() => {
    if (!isLifted) return;
    const lifting = getTimingAnimation(opacity, 0, true, { duration: 200 });
    lifting.start(() => setIsGone(true));
    return () => lifting.stop();
  }, [opacity, isLifted]);
  return isGone ? null : <Animated.View style={[styles.cover, { opacity }]}>{children}</Animated.View>;
}

/** Says why there is no map. For this the guest isn't kept from the menu, even when he must choose first. */
function NoMap(error: ComponentProps<typeof ErrorScreen>) {
  useEffect(freeFromChoice, []);
  return <ErrorScreen {...error} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Theme.uiColors.card },
});
