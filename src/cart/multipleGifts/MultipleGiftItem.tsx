import { StyleSheet, Text, View } from 'react-native';
import type { StoredProduct } from '../../menu/types';
import { getProductComponent } from '../../product/cards/getProductComponent';
import { Theme } from '../../theme/Theme';
import { RaisedButton } from '../../ui/buttons/RaisedButton';
import { Icon } from '../../ui/widgets/Icon';

interface MultipleGiftItemProps {
  product: StoredProduct;
  /** The gift that is in the cart already. */
  selectedGiftId?: string;
  index: number;
  addToCart: (product: StoredProduct) => void;
}

/** One of the gifts from which the guest takes one. */
export function MultipleGiftItem({ product, selectedGiftId, index, addToCart }: MultipleGiftItemProps) {
  const Card = getProductComponent();
  const { cart, menu } = Theme.dictionary;
  const label = selectedGiftId ? menu.changeGift : menu.selectGiftButton;
  return (
    <View style={styles.item}>
      <Card
        product={product}
        index={index}
        disabled
        onBuyPress={addToCart}
        bottomComponent={
          selectedGiftId === product.ID ? (
            <View style={styles.mark}>
              <Icon name="md-checkmark-circle-outline" size={20} color="white" />
              <Text style={styles.markLabel}>{cart.alreadyIn}</Text>
            </View>
          ) : (
            <RaisedButton
              lowerCase
              label={label}
              accessibilityLabel={`${label}: ${product.Name}`}
              backgroundColor={selectedGiftId ? tint : undefined}
              textColor={selectedGiftId ? uiColors.onCard : undefined}
              onPress={() => addToCart(product)}
              style={styles.button}
            />
          )
        }
      />
    </View>
  );
}

const { fonts, lightTheme, radius, sizes, uiColors, colors } = Theme;

/** Of the buttons that replace the gift: the guest has one already. */
const tint = lightTheme ? 'rgba(0,0,0,0.05)' : 'rgba(255,255,255,0.04)';

const styles = StyleSheet.create({
  item: { marginBottom: sizes.padding },
  button: { marginTop: sizes.halfPadding },
  mark: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: sizes.smallPadding,
    marginTop: sizes.halfPadding,
    paddingHorizontal: sizes.halfPadding,
    paddingVertical: sizes.smallPadding,
    borderRadius: radius.card,
    backgroundColor: colors.success,
  },
  markLabel: { ...fonts.description, flexShrink: 1, color: 'white' },
});
