import { StyleSheet, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { Icon } from './Icon';

interface SelectedImageOverlayProps {
  selected: boolean;
  iconSize?: number;
}

/** Marks the picture below it as the chosen one. */
export function SelectedImageOverlay({ selected, iconSize = 35 }: SelectedImageOverlayProps) {
  if (!selected) return null;
  return (
    <View style={styles.overlay}>
      <Icon name="check" type="awesome" size={iconSize} color={colors.onSuccess} />
    </View>
  );
}

const { colors } = Theme;

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getHexOpacity(colors.success, 70),
  },
});
