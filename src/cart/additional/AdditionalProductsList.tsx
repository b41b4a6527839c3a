import { StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppSelector } from '../../store/hooks';
import { minScreenSizeSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { HorizontalSlider } from '../../ui/lists/HorizontalSlider';
import { AdditionalProductListItem } from './AdditionalProductListItem';
import type { AdditionalProduct } from './types';

/** The `additionalProductsStyle` that puts the extras side by side. */
const CARDS = 1;

/** Of the screen's smaller side, so that the next card shows at the edge. */
const CARD_SHARE = 0.85;
/** In points. From here on two whole cards stand side by side: tablets and computers. */
const ROOM_FOR_TWO = 600;

const cardWidth = (screenSize: number): number =>
  screenSize < ROOM_FOR_TWO ? CARD_SHARE * screenSize : (screenSize - 3 * sizes.padding) / 2;

export function AdditionalProductsList({ products }: { products: readonly AdditionalProduct[] }) {
  const screenSize = useAppSelector(minScreenSizeSelector);
  if (AppConfigService.getInstance().additionalProductsStyle !== CARDS) {
    return (
      <View style={styles.rows}>
        {products.map((product) => (
          <AdditionalProductListItem key={product.AdditionalProductId} product={product} list />
        ))}
      </View>
    );
  }
  const itemWidth = cardWidth(screenSize);
  return (
    <HorizontalSlider
      data={products}
      renderItem={(product) => <AdditionalProductListItem product={product} />}
      keyExtractor={({ AdditionalProductId }) => AdditionalProductId}
      itemWidth={itemWidth}
      snapToInterval={itemWidth + sizes.padding}
      decelerationRate={0}
      style={styles.slider}
    />
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  rows: { gap: sizes.padding },
  // The cards run to the edges of the screen.
  slider: { marginHorizontal: -sizes.padding },
});
