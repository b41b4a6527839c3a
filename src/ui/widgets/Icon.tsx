import AntDesign from '@expo/vector-icons/AntDesign';
import Entypo from '@expo/vector-icons/Entypo';
import EvilIcons from '@expo/vector-icons/EvilIcons';
import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import Fontisto from '@expo/vector-icons/Fontisto';
import Foundation from '@expo/vector-icons/Foundation';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import Octicons from '@expo/vector-icons/Octicons';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import Zocial from '@expo/vector-icons/Zocial';
import { type ComponentType, memo } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextProps, type TextStyle, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { currentGlyphName } from './glyphNames';

interface Family {
  readonly Face: ComponentType<TextProps & { name: string; size: number; color: string }>;
  readonly hasGlyph: (name: string) => boolean;
}

/** The families' own types differ, and each allows only its own names; here names come as texts. */
const family = (set: { getRawGlyphMap: () => object }): Family => ({
  Face: set as unknown as Family['Face'],
  hasGlyph: (name) => Object.hasOwn(set.getRawGlyphMap(), name),
});

const defaultFamily = family(Ionicons);
const material = family(MaterialIcons);
const community = family(MaterialCommunityIcons);
const awesome = family(FontAwesome);
const awesome5 = family(FontAwesome5);
const feather = family(Feather);
const octicons = family(Octicons);
const fontisto = family(Fontisto);

/** The names reach us from the server's configuration too. */
const families = new Map([
  ['material', material],
  ['MaterialIcons', material],
  ['community', community],
  ['MaterialCommunityIcons', community],
  ['awesome', awesome],
  ['FontAwesome', awesome],
  ['awesome5', awesome5],
  ['FontAwesome5', awesome5],
  ['feather', feather],
  ['Feather', feather],
  ['octicons', octicons],
  ['Octicons', octicons],
  ['fontisto', fontisto],
  ['Fontisto', fontisto],
  ['AntD', family(AntDesign)],
  ['Entypo', family(Entypo)],
  ['EvilIcons', family(EvilIcons)],
  ['Foundation', family(Foundation)],
  ['SimpleLineIcons', family(SimpleLineIcons)],
  ['Zocial', family(Zocial)],
]);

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
  const { Face, hasGlyph } = families.get(type) ?? defaultFamily;
  const glyph = families.has(type) ? name : currentGlyphName(name);
  // An unknown name leaves its place empty; the font would show a question mark.
  if (!hasGlyph(glyph)) return <View style={{ width: side, height: side }} />;
  return (
    <Face
      name={glyph}
      size={side}
      color={color ?? Theme.colors.accent}
      style={[styles.glyph, style]}
      aria-hidden
    />
  );
});

/** Loads the fonts that nearly every screen draws from, so that its icons don't pop in one by one. */
export async function loadIconFonts(): Promise<void> {
  await Promise.all([Ionicons.loadFont(), MaterialCommunityIcons.loadFont(), MaterialIcons.loadFont()]);
}

const styles = StyleSheet.create({
  // iOS sets the glyphs of these fonts a little too high.
  glyph: { top: Platform.OS === 'ios' ? 1 : 0 },
});
