import { type ComponentType, memo } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextProps, type TextStyle, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { currentGlyphName } from './glyphNames';
import { type IconSetName, useIconSet } from './iconSets';

/** The sets by the names that screens and the server's configuration use. Any other name means Ionicons. */
const sets = new Map<string, IconSetName>([
  ['material', 'MaterialIcons'],
  ['MaterialIcons', 'MaterialIcons'],
  ['community', 'MaterialCommunityIcons'],
  ['MaterialCommunityIcons', 'MaterialCommunityIcons'],
  ['awesome', 'FontAwesome'],
  ['FontAwesome', 'FontAwesome'],
  ['awesome5', 'FontAwesome5'],
  ['FontAwesome5', 'FontAwesome5'],
  ['feather', 'Feather'],
  ['Feather', 'Feather'],
  ['octicons', 'Octicons'],
  ['Octicons', 'Octicons'],
  ['fontisto', 'Fontisto'],
  ['Fontisto', 'Fontisto'],
  ['AntD', 'AntDesign'],
  ['Entypo', 'Entypo'],
  ['EvilIcons', 'EvilIcons'],
  ['Foundation', 'Foundation'],
  ['SimpleLineIcons', 'SimpleLineIcons'],
  ['Zocial', 'Zocial'],
]);

/** The sets' own types differ, and each allows only its own names; here names come as texts. */
type Face = ComponentType<TextProps & { name: string; size: number; color: string }>;

export interface IconProps {
  name: string;
  /** The icon family. Any unknown name means the default one. */
  type?: string;
  /** In points, or "small", or "large". */
  size?: number | string;
  color?: string;
  style?: StyleProp<TextStyle>;
}

function points(size: IconProps['size']): number {
  if (size === 'small') return 18;
  if (size === 'large') return 26;
  return (typeof size === 'number' && size) || 24;
}

export const Icon = memo(function Icon({ name, type = '', size, color, style }: IconProps) {
  const side = points(size);
  const set = useIconSet(sets.get(type) ?? 'Ionicons');
  const glyph = sets.has(type) ? name : currentGlyphName(name);
  // An unknown name leaves its place empty; the font would show a question mark.
  if (!set || !Object.hasOwn(set.getRawGlyphMap(), glyph)) {
    return <View style={{ width: side, height: side }} />;
  }
  const Face = set as unknown as Face;
  return (
    <Face
      name={glyph}
      size={side}
      color={color ?? Theme.colors.accent}
      style={[styles.glyph, isWeb && { lineHeight: side }, style]}
      aria-hidden
    />
  );
});

/** Browsers give each family's glyphs another height, and icons beside each other would stand at different ones. */
const isWeb = Platform.OS === 'web';

const styles = StyleSheet.create({
  // iOS sets the glyphs of these fonts a little too high.
  glyph: { top: Platform.OS === 'ios' ? 1 : 0 },
});
