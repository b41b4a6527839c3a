/*
 * Draws a small close icon that hands its presses to `onPress`; as the icon has no text, the
 * dictionary's word for deleting names it to screen readers.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

interface DeleteCrossProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Takes a card out of its list. */
export const DeleteCross = ({ onPress, style }: DeleteCrossProps) => (
  <PressSurface onPress={onPress} accessibilityLabel={Theme.dictionary.basic.delete} style={style}>
    <Icon name="close" size="small" color={Theme.fonts.caption.color} />
  </PressSurface>
);
