import { memo, useEffect, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { fetchDishPrices } from '../../menu/discounts/thunks';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { ProductPriceButton } from '../../product/ProductPriceButton';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { addProductToCartById } from '../actions';
import { cartHashSelector } from '../clientState/selectors';
import { addToCartInProgressSelector } from '../selectors';
import { type Recommendation, recommendationsSelector } from './selectors';

const CARD_WIDTH = 140;
const GAP = 15;

interface RecommendationsViewProps {
  /** The guest sees the cart. */
  isInFront: boolean;
  /** Of the block, while there is something in it. */
  style?: StyleProp<ViewStyle>;
}

/** Dishes that go well with what is in the cart. */
export function RecommendationsView({ isInFront, style }: RecommendationsViewProps) {
  const dispatch = useAppDispatch();
  const recommendations = useAppSelector(recommendationsSelector);
  const cartHash = useAppSelector(cartHashSelector);
  const ids = recommendations?.map(({ id }) => id).join(' ');
  // Each cart makes other prices.
  useEffect(() => {
    if (ids && isInFront) dispatch(fetchDishPrices(ids.split(' ')));
  }, [dispatch, ids, cartHash, isInFront]);
  if (!recommendations) return null;
  return (
    <View style={[styles.block, style]}>
      <Text role="heading" style={styles.heading}>
        {Theme.dictionary.cart.recommendations}
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={CARD_WIDTH + GAP}
        snapToAlignment="start"
        decelerationRate="fast"
        contentContainerStyle={styles.strip}
      >
        {recommendations.map((recommendation) => (
          <RecommendationCard key={recommendation.id} {...recommendation} />
        ))}
      </ScrollView>
    </View>
  );
}

const RecommendationCard = memo(function RecommendationCard({
  id,
  name,
  image,
  price,
  hasOptions,
}: Recommendation) {
  const dispatch = useAppDispatch();
  const [isWished, setIsWished] = useState(false);
  const isBeingAdded = useAppSelector((state) => addToCartInProgressSelector(state, id));
  const open = () => dispatch({ type: 'DL_OPEN_PRODUCT', payload: id });
  /** Ends with the next state of the cart, by which the dish is no longer recommended. */
  const add = async () => {
    setIsWished(true);
    await dispatch(addProductToCartById(id));
    setIsWished(false);
  };
  const { choose } = Theme.dictionary.basic;
  return (
    <PressSurface withControls accessibilityLabel={name} onPress={open} hitSlop={0} style={styles.card}>
      <ProductPicture uri={image} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.price}>{price}</Text>
        <ProductPriceButton
          label={choose}
          accessibilityLabel={`${choose}: ${name}`}
          loading={isWished || isBeingAdded}
          onPress={hasOptions ? open : add}
        />
      </View>
    </PressSurface>
  );
});

const { colors, fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  // The cards run to the edges of the screen.
  block: { marginHorizontal: -sizes.padding, backgroundColor: colors.background },
  heading: { ...fonts.title, marginHorizontal: sizes.padding },
  strip: { gap: GAP, padding: sizes.padding },
  card: { ...shadow, width: CARD_WIDTH, borderRadius: radius.card, backgroundColor: uiColors.card },
  picture: {
    width: CARD_WIDTH,
    height: CARD_WIDTH,
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  texts: { flexGrow: 1, gap: sizes.smallPadding, padding: sizes.halfPadding },
  name: { ...fonts.description, flexGrow: 1 },
  price: fonts.price,
});
