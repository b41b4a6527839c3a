import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Image } from '../../ui/widgets/Image';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import type { StockViewProps } from './StockView';

export const getSmallStockImageWidth = (screenWidth: number, isPad: boolean) =>
  isPad ? (screenWidth / 2) * 0.45 : screenWidth * 0.3;

/** A promotion beside its picture, for restaurants whose pictures are small. */
export const SmallStockView = ({ stock, imageSize, index, onPress }: StockViewProps) => (
  <PressSurface onPress={onPress} hitSlop={0} style={[styles.row, cardOnOwnGround()]}>
    <View style={[styles.picture, imageSize]}>
      {!!stock.ImageSmallEventCrop && (
        <Image source={{ uri: stock.ImageSmallEventCrop }} index={index} style={imageSize} />
      )}
    </View>
    <View style={styles.texts}>
      <Text style={fonts.title}>{stock.Title}</Text>
      <Text numberOfLines={2} style={fonts.caption}>
        {stock.Teaser}
      </Text>
    </View>
  </PressSurface>
);

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.padding },
  picture: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: uiColors.imagePlaceholder },
  texts: { flex: 1, gap: sizes.smallPadding },
});
