/*
 * Chooses a card's descriptive text and draws nothing when it is empty. `DescriptionType` decides
 * between the list of removable ingredients and the ordinary description; only the latter is held
 * to the shared line limit.
 */
import { StyleSheet, Text } from 'react-native';
import { ProductDescriptionType, type StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { lineLimits } from './cardSizes';

/** What a card says about its product. */
export function ProductDescription({ product }: { product: StoredProduct }) {
  const isComposition = product.DescriptionType === ProductDescriptionType.RemovableIngredients;
  const text = isComposition ? composition(product) : description(product);
  if (!text) return null;
  return (
    // Guests must be able to see what they may not eat: a composition is never cut.
    <Text numberOfLines={isComposition ? undefined : lineLimits.description} style={styles.text}>
      {text}
    </Text>
  );
}

/**
 * Each title gets its own delimiter and a space, and `trim` removes the last space. A product
 * without ingredients gives an empty string.
 */
const composition = ({ RemovableIngredients = [] }: StoredProduct): string =>
  RemovableIngredients.map(({ Title, Delimiter }) => `${Title}${Delimiter} `)
    .join('')
    .trim();

/**
 * An empty description also falls through to the first option's. Missing or empty `Options` give
 * undefined.
 */
const description = ({ Description, HasOptions, Options }: StoredProduct): string | undefined =>
  Description || (HasOptions ? Options?.[0]?.Product.Description : undefined);

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  text: { ...fonts.description, fontSize: 13, lineHeight: 18, marginTop: sizes.smallPadding },
});
