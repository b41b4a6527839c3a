import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { Image } from '../../ui/widgets/Image';
import { splitAtMatches } from './rows';
import type { MenuSearchItem } from './types';

interface SearchProductItemProps {
  product: MenuSearchItem;
  searchText: string;
  /** Lies behind what was searched for. */
  searchTextColor?: string;
}

/** A dish that the search has found. */
export function SearchProductItem({ product, ...search }: SearchProductItemProps) {
  const { category, description, image, minOptionPrice, name, price } = product;
  return (
    <View style={styles.row}>
      <Image source={{ uri: image }} borderRadius={8} style={styles.picture} />
      <View style={styles.texts}>
        <Found {...search} text={name} style={fonts.title} />
        <Found {...search} text={category ?? ''} style={fonts.caption} />
        {description !== '' && <Found {...search} text={description} style={styles.description} />}
      </View>
      <View style={styles.prices}>
        {price && <Text style={fonts.price}>{price}</Text>}
        {minOptionPrice && <Text style={fonts.price}>{minOptionPrice}</Text>}
      </View>
    </View>
  );
}

interface FoundProps extends Omit<SearchProductItemProps, 'product'> {
  text: string;
  style: StyleProp<TextStyle>;
}

/** A text in which what was searched for stands out. */
const Found = ({ text, searchText, searchTextColor, style }: FoundProps) => (
  <Text style={[style, styles.between]}>
    {splitAtMatches(text, searchText).map((part, index) =>
      index % 2 === 1 ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the parts have nothing but their places
        <Text key={index} style={[styles.match, { backgroundColor: searchTextColor }]}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: sizes.halfPadding, paddingVertical: sizes.halfPadding },
  picture: { width: 50, height: 50 },
  texts: { flex: 1, gap: 2 },
  between: { fontWeight: '300' },
  match: { fontWeight: '700', color: fonts.title.color },
  description: { ...fonts.description, color: getHexOpacity(colors.onBackground, 70) },
  prices: { alignItems: 'flex-end' },
});
