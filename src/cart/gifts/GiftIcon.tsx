import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { GIFT_COLOR } from './giftColor';

interface GiftIconProps {
  /** Where it stands on its parent. */
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

/** Marks what is a gift. */
export const GiftIcon = ({ style, disabled }: GiftIconProps) => (
  <View style={[styles.badge, style]}>
    <Icon name="gift" size={18} color={colors.onPrimary} />
    {disabled && <View style={styles.veil} />}
  </View>
);

const { colors } = Theme;

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 17,
    backgroundColor: GIFT_COLOR,
    pointerEvents: 'none',
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: getHexOpacity(colors.background, 70) },
});
