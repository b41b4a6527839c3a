import { Platform, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon, type IconProps } from '../widgets/Icon';
import { PressSurface } from './PressSurface';

interface ToolbarButtonProps extends Pick<IconProps, 'name' | 'type' | 'color'> {
  /** Says to screen readers what the icon shows. */
  label: string;
  /** Stands at the icon's corner; 0 leaves it out. */
  count?: number;
  onPress?: () => void;
}

/** The room around its icon belongs to the button. A press area beyond that would reach into its neighbours. */
export const ToolbarButton = ({
  label,
  count = 0,
  onPress,
  color = uiColors.favoritesButton,
  ...icon
}: ToolbarButtonProps) => (
  <PressSurface
    onPress={onPress}
    hitSlop={0}
    accessibilityLabel={count > 0 ? `${label}: ${count}` : label}
    style={styles.button}
  >
    <Icon {...icon} size={20} color={color} />
    {count > 0 && (
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    )}
  </PressSurface>
);

const { colors, fonts, sizes, uiColors } = Theme;

export const TOOLBAR_INSET = sizes.halfPadding;

/** Between the last icon of a header and the edge. Phones keep that distance by themselves. */
export const TOOLBAR_EDGE = Platform.OS === 'web' ? sizes.padding : 0;

const BADGE = 17;

const styles = StyleSheet.create({
  button: { padding: TOOLBAR_INSET },
  badge: {
    position: 'absolute',
    top: 1,
    left: TOOLBAR_INSET + 9,
    minWidth: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderWidth: 1,
    borderColor: uiColors.header,
    borderRadius: BADGE / 2,
    backgroundColor: colors.error,
    pointerEvents: 'none',
  },
  count: { ...fonts.caption, fontSize: 10, lineHeight: 13, fontWeight: 'bold', color: colors.onError },
});
