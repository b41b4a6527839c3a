import { Platform } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon, type IconProps } from '../../ui/widgets/Icon';

interface ToolbarButtonProps extends Pick<IconProps, 'name' | 'type'> {
  /** Says to screen readers what the icon shows. */
  label: string;
  onPress?: () => void;
}

/** The room around its icon belongs to the button. A press area beyond that would reach into its neighbours. */
export const ToolbarButton = ({ label, onPress, ...icon }: ToolbarButtonProps) => (
  <PressSurface onPress={onPress} hitSlop={0} accessibilityLabel={label} style={{ padding: TOOLBAR_INSET }}>
    <Icon {...icon} size={20} color={Theme.uiColors.favoritesButton} />
  </PressSurface>
);

export const TOOLBAR_INSET = Theme.sizes.halfPadding;

/** Between the last icon of a header and the edge. Phones keep that distance by themselves. */
export const TOOLBAR_EDGE = Platform.OS === 'web' ? Theme.sizes.padding : 0;
