import { StyleSheet, View } from 'react-native';
import { Theme } from '../../../theme/Theme';
import { MapControlButton } from './MapControlButton';

interface MapControlRightButtonsProps {
  onLocationPress: () => void;
  onSearchPress: () => void;
}

/** The ways to an address without moving the map by hand. */
export function MapControlRightButtons({ onLocationPress, onSearchPress }: MapControlRightButtonsProps) {
  const { address, basic } = Theme.dictionary;
  return (
    <View style={styles.column}>
      <MapControlButton
        index={1}
        iconName="location-searching"
        iconType="material"
        iconColor="#000"
        backgroundColor="#fff"
        accessibilityLabel={address.myLocation}
        onPress={onLocationPress}
      />
      <MapControlButton
        index={2}
        iconName="map-search"
        iconType="community"
        iconColor={colors.onAccent}
        backgroundColor={colors.accent}
        accessibilityLabel={basic.search}
        onPress={onSearchPress}
      />
    </View>
  );
}

const { colors, sizes } = Theme;

const styles = StyleSheet.create({
  column: {
    alignItems: 'flex-end',
    gap: sizes.padding,
    marginRight: sizes.padding,
    // Leaves the map's terms of use free.
    marginBottom: 2 * sizes.padding,
    pointerEvents: 'box-none',
  },
});
