import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { ImageService } from '../../core/ImageService';
import { money } from '../../core/money';
import { imageTypes } from '../../core/pictures';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { useAppSelector } from '../../store/hooks';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { windowAtStart } from '../../theme/windowSizes';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { cartProductsSelector } from '../selectors';
import { giftLineOf } from './giftLine';
import { SCALE_COLORS } from './scale';
import { rangedGiftsTotalPriceSelector } from './selectors';
import type { GiftRange } from './types';

interface GiftRangeCardProps {
  range: GiftRange;
  /** Leaves room for a glimpse of the next card. */
  isNarrow: boolean;
  onPress: () => void;
}

/** The gifts of one sum: what the guest has taken of them, or that he may choose, or not yet. */
export function GiftRangeCard({ range: { sum, gifts }, isNarrow, onPress }: GiftRangeCardProps) {
  const isReached = useAppSelector((state) => rangedGiftsTotalPriceSelector(state) >= sum);
  const lines = useAppSelector(cartProductsSelector);
  const [taken] = gifts.flatMap((gift) => giftLineOf(lines, gift) ?? []);

  const width = isNarrow ? Math.round(0.95 * WIDTH) : WIDTH;
  const pictureWidth = width - 2 * sizes.padding;
  const picture = [
    styles.picture,
    {
      width: pictureWidth,
      height: AppConfigService.getInstance().getImageHeightByType(imageTypes.PRODUCT, pictureWidth),
    },
  ];
  const { basic, menu } = Theme.dictionary;
  return (
    <PressSurface onPress={isReached ? onPress : undefined} hitSlop={0} style={[styles.card, { width }]}>
      <LinearGradient
        colors={isReached ? [SCALE_COLORS[3], SCALE_COLORS[1]] : ['#777777', '#bbbbbb']}
        style={StyleSheet.absoluteFill}
      />
      <StaticImage source={Theme.images.giftBackground} resizeMode="cover" style={styles.background} />
      {taken ? (
        <ProductPicture
          uri={ImageService.getInstance().getProductImage(taken.Product.NormalImageURL)}
          style={picture}
        />
      ) : (
        <View style={[picture, styles.empty, isReached && styles.emptyReached]}>
          <Icon name="gift" size={60} color={isReached ? '#ffffff' : '#cccccc'} />
        </View>
      )}
      <Text style={[styles.title, !isReached && styles.titleNotReached]}>
        {menu.giftAvailableFromAmount.replace('<PRICE> <CURRENCY>', () => money(sum))}
      </Text>
      <View style={[styles.button, isReached && styles.buttonReached]}>
        <Text style={[styles.label, isReached && styles.labelReached]}>
          {taken ? menu.changeGiftButton : basic.choose}
        </Text>
      </View>
    </PressSurface>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

/** In points, so that two cards fill a sheet on a wide screen. */
const WIDEST = 297;

const WIDTH = Math.min(WIDEST, (Math.min(windowAtStart.width, windowAtStart.height) - 3 * sizes.padding) / 2);

const styles = StyleSheet.create({
  card: { padding: sizes.padding, borderRadius: 2 * radius.card, overflow: 'hidden' },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  picture: { borderRadius: radius.card },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getHexOpacity(uiColors.card, 10),
  },
  emptyReached: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: uiColors.card,
    backgroundColor: getHexOpacity(uiColors.card, 30),
  },
  title: {
    ...fonts.title,
    flexGrow: 1,
    marginVertical: sizes.padding,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '#ffffff',
  },
  titleNotReached: { color: getHexOpacity('#ffffff', 60) },
  button: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: '#888888',
  },
  buttonReached: { backgroundColor: '#d63c3b' },
  label: { ...fonts.title, color: '#aaaaaa' },
  labelReached: { color: '#ffffff' },
});
