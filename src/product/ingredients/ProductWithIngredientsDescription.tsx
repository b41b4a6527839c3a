import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import type { IngredientRow, IngredientsDetails } from '../../menu/ingredients';
import { getProductIngredientsDetails } from '../../menu/selectors';
import type { StoredProduct } from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { ModalBottomSheet } from '../../ui/sheets/ModalBottomSheet';
import { Image } from '../../ui/widgets/Image';
import { InfoRow } from '../../ui/widgets/InfoRow';
import { IngredientRowView } from './IngredientRowView';

/** In ms. The sheet has left when the product opens, or when the cart answers. */
const OPEN_DELAY = 180;
const ADD_DELAY = 200;

/** The sheet's largest share of the screen's height. */
const MAX_HEIGHT = 0.85;

interface ProductWithIngredientsDescriptionProps {
  /** The combo's. */
  productId: string;
  openIngredientProduct: (product: StoredProduct) => void;
  /** Without it the combo can only be looked at. */
  onAddToCartPress?: () => void;
}

/** Names what a combo is made of. A press tells more. */
export function ProductWithIngredientsDescription({
  productId,
  openIngredientProduct,
  onAddToCartPress,
}: ProductWithIngredientsDescriptionProps) {
  const details = useAppSelector((state) => getProductIngredientsDetails(state, productId));
  const [isSheetShown, setIsSheetShown] = useState(false);
  if (!details) return null;

  const leaveAnd = (then: () => void, delay: number) => {
    setIsSheetShown(false);
    setTimeout(then, delay);
  };
  return (
    <View style={styles.names}>
      {details.items.map(({ id, name }, index) => (
        <PressSurface key={id} hitSlop={4} onPress={() => setIsSheetShown(true)} style={styles.ingredient}>
          <Text style={styles.name}>
            <Text style={styles.underlined}>{name}</Text>
            {index < details.items.length - 1 && ', '}
          </Text>
        </PressSurface>
      ))}
      <ModalBottomSheet isVisible={isSheetShown} closeModal={() => setIsSheetShown(false)} noPaddingBottom>
        <IngredientsSheet
          details={details}
          onOpen={({ product }) => leaveAnd(() => openIngredientProduct(product), OPEN_DELAY)}
          onAdd={onAddToCartPress && (() => leaveAnd(onAddToCartPress, ADD_DELAY))}
          onClose={() => setIsSheetShown(false)}
        />
      </ModalBottomSheet>
    </View>
  );
}

interface IngredientsSheetProps {
  details: IngredientsDetails;
  onOpen: (ingredient: IngredientRow) => void;
  onAdd?: () => void;
  onClose: () => void;
}

function IngredientsSheet({ details, onOpen, onAdd, onClose }: IngredientsSheetProps) {
  const { economy, items, productPrice, totalSum } = details;
  const { hideIngredientsDescriptionPriceInfo, ingredientsDescriptionScrollableLimit } =
    AppConfigService.getInstance();
  const screenHeight = useAppSelector(({ deviceInfo }) => deviceInfo.screen.height);
  const { basic, menu, product } = Theme.dictionary;
  return (
    <View style={{ maxHeight: MAX_HEIGHT * screenHeight }}>
      <ScrollView
        // A short list scrolls only where it doesn't fit.
        alwaysBounceVertical={items.length > ingredientsDescriptionScrollableLimit}
        contentContainerStyle={styles.list}
      >
        {items.map((row, index) => (
          <Fragment key={row.id}>
            {index > 0 && <View style={styles.divider} />}
            <IngredientRowView
              row={row}
              picture={<Image source={{ uri: row.image }} borderRadius={8} style={styles.picture} />}
              link={
                <PressSurface hitSlop={6} onPress={() => onOpen(row)}>
                  <Text style={styles.link}>{basic.detailed}</Text>
                </PressSurface>
              }
            />
          </Fragment>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        {!hideIngredientsDescriptionPriceInfo && !!totalSum && !!economy && (
          <View>
            <InfoRow title={menu.sumWithoutCombo} value={money(totalSum)} />
            <InfoRow title={basic.economy} value={money(economy)} valueStyle={styles.economy} />
          </View>
        )}
        <View style={styles.buttons}>
          {onAdd && (
            <DefaultButton
              label={product.addToCartFor.replace('<PRICE>', () => money(productPrice))}
              onPress={onAdd}
              style={styles.add}
            />
          )}
          <DefaultButton bordered label={basic.close} onPress={onClose} style={!onAdd && styles.add} />
        </View>
      </View>
    </View>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', marginTop: sizes.smallPadding },
  ingredient: { maxWidth: '100%' },
  name: { ...fonts.description, fontSize: 13, lineHeight: 18 },
  underlined: { textDecorationLine: 'underline' },
  list: { paddingHorizontal: sizes.padding, gap: 12 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: uiColors.divider },
  picture: { width: 70, height: 60, borderWidth: 1, borderColor: uiColors.divider },
  link: { ...fonts.description, color: uiColors.button },
  footer: {
    marginTop: 12,
    paddingTop: 12,
    paddingHorizontal: sizes.padding,
    gap: sizes.padding,
    borderTopWidth: 1,
    borderTopColor: uiColors.divider,
  },
  economy: { color: colors.success, fontWeight: 'bold' },
  buttons: { flexDirection: 'row', gap: sizes.halfPadding },
  add: { flex: 1 },
});
