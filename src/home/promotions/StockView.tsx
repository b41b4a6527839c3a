import { StyleSheet, Text, View } from 'react-native';
import type { PromoAction } from '../../restaurants/promotions/types';
import { useAppSelector } from '../../store/hooks';
import { isPadSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { CardView } from '../../ui/widgets/CardView';
import { Image } from '../../ui/widgets/Image';

export interface StockViewProps {
  stock: PromoAction;
  imageSize: { width: number; height?: number };
  index: number;
  onPress: () => void;
}

export const getLargeStockImageWidth = (screenWidth: number, isPad: boolean) =>
  isPad ? screenWidth / 2 - 1.5 * sizes.padding : screenWidth - 2 * sizes.padding;

/** A promotion under its picture. */
export function StockView({ stock, imageSize, index, onPress }: StockViewProps) {
  const isPad = useAppSelector(isPadSelector);
  const picture = stock.ImageSmallEventCrop;
  return (
    <PressSurface onPress={onPress} hitSlop={0}>
      <CardView>
        {!!picture && <Image source={{ uri: picture }} index={index} style={imageSize} />}
        <View style={[styles.panel, !!picture && styles.overPicture]}>
          <Text style={fonts.title}>{stock.Title}</Text>
          <Text numberOfLines={isPad ? 1 : 3} style={styles.teaser}>
            {/* Browsers give an empty text no line. */}
            {stock.Teaser || ' '}
          </Text>
        </View>
      </CardView>
    </PressSurface>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  panel: {
    padding: sizes.padding,
    gap: sizes.smallPadding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  overPicture: { marginTop: -sizes.padding },
  teaser: { ...fonts.description, opacity: 0.7 },
});
