import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import type { ComboLink, StoredProduct } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { CardView } from '../../ui/widgets/CardView';
import { Image } from '../../ui/widgets/Image';

interface PartOfComboProps {
  comboInfo: readonly ComboLink[];
  openProduct: (id: string, options: { product: StoredProduct }) => void;
  style?: StyleProp<ViewStyle>;
}

/** The combos in which the guest gets the same product for less. */
export function PartOfCombo({ comboInfo, openProduct, style }: PartOfComboProps) {
  const { cardWidth, imageStyle, imageWidth, resizeMode } =
    AppConfigService.getInstance().partOfComboSettings;
  const { basic, product: texts } = Theme.dictionary;
  return (
    <View style={style}>
      <Text role="heading" style={styles.heading}>
        {texts.profitableInCombo}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {comboInfo.map(({ id, image, name, price, product }) => (
          <CardView key={id} contentStyle={[styles.card, { width: cardWidth }]}>
            <Image
              source={{ uri: image }}
              resizeMode={resizeMode}
              style={[styles.picture, { width: imageWidth }, imageStyle]}
            />
            <Text style={styles.name}>{name}</Text>
            {price > 0 && <Text style={styles.price}>{money(price)}</Text>}
            <DefaultButton
              small
              label={basic.choose}
              onPress={() => openProduct(id, { product })}
              style={styles.button}
            />
          </CardView>
        ))}
      </ScrollView>
    </View>
  );
}

const { fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  heading: { ...fonts.title, marginBottom: sizes.halfPadding },
  // The shadows need their room.
  strip: { gap: 12, paddingBottom: sizes.halfPadding },
  card: { alignItems: 'center', flexGrow: 1, gap: sizes.smallPadding, paddingBottom: sizes.halfPadding },
  picture: { height: 90, borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  name: {
    ...fonts.title,
    fontSize: 14,
    flexGrow: 1,
    paddingHorizontal: sizes.halfPadding,
    textAlign: 'center',
  },
  price: fonts.price,
  button: { width: 125, maxWidth: '100%' },
});
