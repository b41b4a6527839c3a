import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { IngredientRow, IngredientsDetails } from '../../menu/ingredients';
import { stickersSelector } from '../../menu/selectors';
import { StickerService } from '../../menu/stickers/StickerService';
import type { StoredProduct } from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Image } from '../../ui/widgets/Image';
import { IngredientRowView } from './IngredientRowView';

interface ComboProductIngredientsProps {
  ingredientsInfo?: IngredientsDetails | null;
  openIngredientProduct: (product: StoredProduct) => void;
  style?: StyleProp<ViewStyle>;
}

/** The products that a combo is made of. */
export function ComboProductIngredients({
  ingredientsInfo,
  openIngredientProduct,
  style,
}: ComboProductIngredientsProps) {
  if (!ingredientsInfo) return null;
  return (
    <View style={[styles.list, style]}>
      <Text role="heading" style={fonts.title}>
        {Theme.dictionary.menu.comboComposition}
      </Text>
      {ingredientsInfo.items.map((row) => (
        <PressSurface
          key={row.id}
          hitSlop={0}
          withControls
          accessibilityLabel={row.detailsName}
          onPress={row.canBeOpened ? () => openIngredientProduct(row.product) : undefined}
        >
          <IngredientRowView
            row={row}
            picture={<Picture row={row} />}
            link={<Text style={styles.link}>{Theme.dictionary.basic.detailed}</Text>}
          />
        </PressSurface>
      ))}
    </View>
  );
}

function Picture({ row: { image, stickerTags } }: { row: IngredientRow }) {
  const stickers = useAppSelector(stickersSelector);
  return (
    <View>
      <Image source={{ uri: image }} borderRadius={12} style={styles.picture} />
      {new StickerService(stickers).getStickersRowByTags(stickerTags, styles.stickers)}
    </View>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  list: { gap: sizes.padding },
  link: { ...fonts.description, color: uiColors.button },
  picture: { width: 100, height: 90 },
  stickers: { position: 'absolute', top: 0, left: 0, right: 0 },
});
