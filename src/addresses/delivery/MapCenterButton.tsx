/*
 * Draws a map button that calls the parent's moveToCenter, and draws nothing until the store says
 * that the zones are ready. It neither moves the map nor closes the search itself: the callback
 * from ZonesMap does both.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { MapControlButton } from '../maps/screen/MapControlButton';
import { mapDeliveryIsPolygonsReadySelector } from './selectors';

interface MapCenterButtonProps {
  moveToCenter: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows all zones again. */
export function MapCenterButton({ moveToCenter, style }: MapCenterButtonProps) {
  if (!useAppSelector(mapDeliveryIsPolygonsReadySelector)) return null;
  return (
    <View style={style}>
      <MapControlButton
        index={1}
        iconName="contract"
        iconColor="#000"
        backgroundColor="#fff"
        accessibilityLabel={Theme.dictionary.address.allZones}
        onPress={moveToCenter}
      />
    </View>
  );
}
