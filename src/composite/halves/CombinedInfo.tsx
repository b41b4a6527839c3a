import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { cleanString } from '../../core/text';
import type { StoredProduct } from '../../menu/types';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';
import { getTimingAnimation } from '../../ui/animations';
import { FixedBottomButton } from '../../ui/screens/FixedBottomButton';
import { WIDEST } from './columns';
import { buttonPrices, type HalfPrice } from './composition';
import { HalveDetailInfo } from './HalveDetailInfo';

/** In points, downwards: so long a swipe parts the halves. */
const SWIPE = 50;

/** In points below its place. */
const HIDDEN_BUTTON = 300;

/** Of the screen's height. Above it lies the joined picture. */
const CONTENT_TOP = 1 / 3;

/** In points: both boxes without their descriptions, with the room around them. Discounts take a line more. */
const boxesHeight = { usual: 155, discounted: 200 } as const;

/** In points, of a description. */
const LINE = 17;

interface CombinedInfoProps {
  isCombined: boolean;
  loading: boolean;
  screenHeight: number;
  leftSlot: StoredProduct | null;
  rightSlot: StoredProduct | null;
  priceOf: (half: StoredProduct) => HalfPrice;
  totalPrice: HalfPrice;
  onAddToCartPress: () => void;
  onSwipeDown: () => void;
}

/** Rises below the joined halves: what they are, and the button that orders them. */
export function CombinedInfo({
  isCombined,
  loading,
  screenHeight,
  leftSlot,
  rightSlot,
  priceOf,
  totalPrice,
  onAddToCartPress,
  onSwipeDown,
}: CombinedInfoProps) {
  const [shown] = useState(() => new Animated.Value(0));
  const [buttonShown] = useState(() => new Animated.Value(0));
  const [buttonHeight, setButtonHeight] = useState(0);
  const [titleHeight, setTitleHeight] = useState(0);
  useEffect(() => {
    Animated.spring(shown, { toValue: isCombined ? 1 : 0, friction: 7, useNativeDriver }).start();
    // It never goes back, so that it rises the first time only.
    if (isCombined) getTimingAnimation(buttonShown, 1, true, { delay: 300 }).start();
  }, [buttonShown, isCombined, shown]);

  const swipeStart = useRef<number>(undefined);
  const forgetSwipe = () => {
    swipeStart.current = undefined;
  };
  const followSwipe = ({ nativeEvent: { pageY } }: GestureResponderEvent) => {
    swipeStart.current ??= pageY;
    if (pageY - swipeStart.current <= SWIPE) return;
    forgetSwipe();
    onSwipeDown();
  };

  if (!isCombined || !leftSlot || !rightSlot) return null;
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [screenHeight, 0] });
  const buttonY = buttonShown.interpolate({ inputRange: [0, 1], outputRange: [HIDDEN_BUTTON, 0] });
  const boxes = boxesHeight[totalPrice.oldPrice ? 'discounted' : 'usual'];
  const room = (1 - CONTENT_TOP) * screenHeight - titleHeight - boxes - buttonHeight;
  // A phone that lies on its side has no room for one below the other.
  const areBeside = room < 2 * LINE;
  const descriptionLines = Math.max(1, Math.floor((areBeside ? room + boxes / 2 : room / 2) / LINE));
  return (
    <Animated.View style={[styles.view, { transform: [{ translateY }] }]}>
      <View
        onStartShouldSetResponder={() => true}
        onResponderMove={followSwipe}
        onResponderRelease={forgetSwipe}
        onResponderTerminate={forgetSwipe}
        style={[styles.touchArea, { bottom: buttonHeight, paddingTop: CONTENT_TOP * screenHeight }]}
      >
        <View style={styles.content}>
          <Text
            role="heading"
            onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}
            style={styles.title}
          >
            {`${cleanString(leftSlot.Name)} +\n${cleanString(rightSlot.Name)}`}
          </Text>
          <View style={[styles.boxes, areBeside && styles.beside]}>
            <HalveDetailInfo
              place={areBeside ? 'right' : 'upper'}
              slot={rightSlot}
              price={priceOf(rightSlot)}
              descriptionLines={descriptionLines}
            />
            <HalveDetailInfo
              place={areBeside ? 'left' : 'lower'}
              slot={leftSlot}
              price={priceOf(leftSlot)}
              descriptionLines={descriptionLines}
            />
          </View>
        </View>
      </View>
      <FixedBottomButton
        {...buttonPrices(totalPrice)}
        label={Theme.dictionary.product.addToCart}
        loading={loading}
        withBottomMargin
        getSize={setButtonHeight}
        onPress={onAddToCartPress}
        style={{ transform: [{ translateY: buttonY }] }}
      />
    </Animated.View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  view: StyleSheet.absoluteFill,
  touchArea: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    // A browser would take the swipe for scrolling or for selecting text.
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
  content: { alignSelf: 'center', width: '100%', maxWidth: WIDEST },
  title: { ...fonts.bigTitle, fontSize: 20, marginHorizontal: sizes.padding },
  boxes: { marginTop: sizes.padding, marginHorizontal: sizes.padding },
  beside: { flexDirection: 'row-reverse' },
});
