import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DeliveryRules } from './DeliveryRules';

/** What delivery costs where the marker stands. Lies over the map, which is touched through it. */
export function MapDistrictPrice() {
  const { mapDistrict, priceRules } = useAppSelector(({ maps }) => maps);
  if (!mapDistrict || !priceRules?.length) return null;
  return (
    <View style={styles.card}>
      <DeliveryRules priceRules={priceRules} />
    </View>
  );
}

const { radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    // Above the button that confirms the address.
    bottom: 100,
    left: sizes.padding,
    // Beside the map's buttons.
    maxWidth: '70%',
    padding: sizes.halfPadding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
    pointerEvents: 'none',
  },
});
