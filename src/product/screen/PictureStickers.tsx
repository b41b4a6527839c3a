import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Sticker } from '../../menu/stickers/Sticker';
import { StickerRow } from '../../menu/stickers/StickerRow';
import { Theme } from '../../theme/Theme';

interface PictureStickersProps {
  stickers?: readonly Sticker[] | null;
  style?: StyleProp<ViewStyle>;
}

/** The dish's badges, from the right end of its picture's lower edge on. */
export function PictureStickers({ stickers, style }: PictureStickersProps) {
  if (!stickers?.length) return null;
  return (
    <View style={[styles.strip, style]}>
      <StickerRow stickers={stickers} contentStyle={styles.content} />
    </View>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: sizes.padding, right: sizes.padding, bottom: sizes.padding },
  content: { flexDirection: 'row-reverse', paddingRight: 4, gap: 4 },
});
