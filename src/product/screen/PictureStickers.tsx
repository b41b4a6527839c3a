/*
 * Looks up the stickers that go with a dish's tags and lays them in a strip over whatever holds
 * the component, which here is the picture of the dish's screen. The lookup runs on each render
 * with the stickers then in the store, and without a result nothing is laid over the picture.
 */
import { StyleSheet, View } from 'react-native';
import { stickersSelector } from '../../menu/selectors';
import { StickerRow } from '../../menu/stickers/StickerRow';
import { StickerService } from '../../menu/stickers/StickerService';
import type { StoredProduct } from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';

/** The dish's badges, from the right end of its picture's lower edge on. */
export function PictureStickers({ product: { Tags } }: { product: Pick<StoredProduct, 'Tags'> }) {
  const stickers = new StickerService(useAppSelector(stickersSelector))._getStickersByTags(Tags);
  if (!stickers) return null;
  return (
    <View style={styles.strip}>
      <StickerRow stickers={stickers} contentStyle={styles.content} />
    </View>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: sizes.padding, right: sizes.padding, bottom: sizes.padding },
  content: { flexDirection: 'row-reverse', paddingRight: 4, gap: 4 },
});
