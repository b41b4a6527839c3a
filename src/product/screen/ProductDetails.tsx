/*
 * Sets out the written part of a dish's page from the dish and the option active at the moment.
 * The values come in as props, apart from the ingredients' details, which are read from the store.
 * The ref passes through to the list of removable ingredients, so the page's owner can ask it at
 * purchase what was struck out; with another kind of description the ref stays empty.
 */
import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getProductIngredientsDetails } from '../../menu/selectors';
import {
  ProductDescriptionType,
  ShowProductInfo,
  type StoredOption,
  type StoredProduct,
} from '../../menu/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { RemovableIngredients, type RemovableIngredientsHandle } from '../description/RemovableIngredients';
import { ComboProductIngredients } from '../ingredients/ComboProductIngredients';
import { PersonalProductMessage } from '../PersonalProductMessage';
import { ProductMacros } from '../ProductMacros';
import { QuantityRow } from '../QuantityRow';

interface ProductDetailsProps {
  product: StoredProduct;
  activeOption?: StoredOption;
  /** The composition keeps to itself what the guest has struck out until he wants the dish. */
  ingredientsRef: Ref<RemovableIngredientsHandle>;
  openProduct: (product: StoredProduct) => void;
}

/** What there is to know about a dish: its name, nutrition, weight and what is in it. */
export function ProductDetails({ product, activeOption, ingredientsRef, openProduct }: ProductDetailsProps) {
  // With a setting other than Default the macros are those of the active option's product, and the
  // dish's own stand in while there is no such option.
  const isOwnInfo = product.ShowProductInfo === ShowProductInfo.Default;
  return (
    <View style={styles.block}>
      <Text role="heading" aria-level={1} style={styles.name}>
        {product.Name}
      </Text>
      <ProductMacros product={isOwnInfo ? product : (activeOption?.Product ?? product)} />
      <QuantityRow product={product} activeOption={activeOption} />
      <Description
        product={product}
        activeOption={activeOption}
        ingredientsRef={ingredientsRef}
        openProduct={openProduct}
      />
      <PersonalProductMessage message={product.PersonalProductMessage} />
    </View>
  );
}

function Description({ product, activeOption, ingredientsRef, openProduct }: ProductDetailsProps) {
  // Only the Ingredients case uses this, but a hook has to run on every render, so it stands
  // before the switch.
  const ingredientsInfo = useAppSelector((state) => getProductIngredientsDetails(state, product.ID));
  switch (product.DescriptionType) {
    case ProductDescriptionType.Ingredients:
      return (
        <ComboProductIngredients ingredientsInfo={ingredientsInfo} openIngredientProduct={openProduct} />
      );
    case ProductDescriptionType.RemovableIngredients:
      return <RemovableIngredients ref={ingredientsRef} ingredients={product.RemovableIngredients} />;
    default: {
      const { Description: own, HasOptions, Options, isConstructor } = product;
      // What the guest puts together himself is described by the option that he has chosen.
      const [first] = (HasOptions && Options) || [];
      // An empty own text counts as none. Take options described as "thin" and "thick" with the
      // second one active: a constructor shows "thick", any other dish "thin", whatever is active.
      // Without HasOptions the list is taken for empty, and with no text at all nothing is drawn.
      const text = own || (isConstructor ? activeOption : first)?.Product.Description;
      return text ? <Text style={fonts.description}>{text}</Text> : null;
    }
  }
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  block: { padding: sizes.padding, gap: sizes.halfPadding },
  name: { ...fonts.title, fontSize: 20, lineHeight: 26, fontWeight: '700' },
});
