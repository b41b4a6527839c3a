/*
 * Dispatches a request for the guest's location once the zones are ready, and again at each press
 * of the button. The button is drawn only when the zones are ready and the store says that the
 * location may be used.
 */
import { useEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { MapControlButton } from '../maps/screen/MapControlButton';
import { changeSearchState } from './actions';
import { mapDeliveryIsHasLocationPermissionsSelector, mapDeliveryIsPolygonsReadySelector } from './selectors';
import { requestUserLocation } from './thunks';

/** Shows the guest where he is. The first time it does so by itself, and stays away from those who refuse. */
export function GeolocationButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const isReady = useAppSelector(mapDeliveryIsPolygonsReadySelector);
  const isAllowed = useAppSelector(mapDeliveryIsHasLocationPermissionsSelector);
  // It runs when isReady turns true, or on mounting when it is true already. isAllowed isn't
  // looked at, so this request goes out even while the button is hidden.
  useEffect(() => {
    if (isReady) dispatch(requestUserLocation());
  }, [dispatch, isReady]);

  if (!isReady || !isAllowed) return null;
  const find = () => {
    dispatch(changeSearchState(false));
    dispatch(requestUserLocation());
  };
  return (
    <View style={style}>
      <MapControlButton
        index={1}
        iconName="location-searching"
        iconType="material"
        iconColor="#000"
        backgroundColor="#fff"
        accessibilityLabel={Theme.dictionary.address.myLocation}
        onPress={find}
      />
    </View>
  );
}
