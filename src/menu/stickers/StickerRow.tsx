import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { Sticker } from './Sticker';
import { StickerItem } from './StickerItem';

interface StickerRowProps {
  stickers?: readonly Sticker[] | null;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

export function StickerRow({ stickers, style, contentStyle }: StickerRowProps) {
  if (!stickers?.length) return null;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={style}
      contentContainerStyle={[styles.content, contentStyle]}
    >
      {stickers.map((sticker) => (
        <StickerItem key={sticker.getTagId()} sticker={sticker} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
