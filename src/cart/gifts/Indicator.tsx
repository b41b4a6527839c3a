import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { useWindowSize } from '../../platform/screenSize';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { GIFT_MARK, GiftMark } from './GiftMark';
import { SCALE_COLORS, shareOfScale } from './scale';
import { giftsRangeSelector, rangedGiftsTotalPriceSelector } from './selectors';

/** In points across. */
const CART_MARK = 20;

/** In ms. */
const TRAVEL = 300;

interface IndicatorProps {
  /** Stands on the header's colour. */
  tintBackground: boolean;
}

/** A scale over the top of a screen, with the cart on its way past the sums that bring gifts. */
export function Indicator({ tintBackground }: IndicatorProps) {
  const ranges = useAppSelector(giftsRangeSelector);
  const cartSum = useAppSelector(rangedGiftsTotalPriceSelector);
  const length = useWindowSize().width - 2 * sizes.padding - CART_MARK;
  const lastSum = ranges.at(-1)?.sum ?? 0;
  const cart = useTravel(length * shareOfScale(cartSum, lastSum));
  /** Follows the middle of the cart's mark, and leaves the screen at the end of the way. */
  const coverOffset = cart.interpolate({
    inputRange: [0, length - 0.01, length],
    outputRange: [0, length, length + 100],
  });
  return (
    <View style={[styles.scale, tintBackground && styles.tinted]}>
      <View style={styles.header} />
      <View style={styles.bar}>
        <LinearGradient
          colors={SCALE_COLORS}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
        <Animated.View style={[styles.cover, { transform: [{ translateX: coverOffset }] }]} />
      </View>
      <View style={styles.marks}>
        {ranges.map((range) => (
          <GiftMark
            key={range.sum}
            range={range}
            lastSum={lastSum}
            offset={length * shareOfScale(range.sum, lastSum)}
          />
        ))}
        <Animated.View style={[styles.cart, { transform: [{ translateX: cart }] }]}>
          <StaticImage source={Theme.icons.bottomBar.cart} color={CART_ICON_COLOR} style={styles.cartIcon} />
        </Animated.View>
      </View>
    </View>
  );
}

/** Goes to each new goal on its own, and begins at the first one. */
function useTravel(goal: number): Animated.Value {
  const [position] = useState(() => new Animated.Value(goal));
  const lastGoal = useRef(goal);
  useEffect(() => {
    if (lastGoal.current === goal) return;
    lastGoal.current = goal;
    const travel = Animated.timing(position, {
      toValue: goal,
      duration: TRAVEL,
      easing: Easing.quad,
      useNativeDriver,
    });
    travel.start();
    return () => travel.stop();
  }, [goal, position]);
  return position;
}

const { lightTheme, shadow, sizes, uiColors } = Theme;

const CART_ICON_COLOR = lightTheme ? uiColors.header : '#000000';

const styles = StyleSheet.create({
  // Between the marks it lets presses through to what it covers.
  scale: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: GIFT_MARK,
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  tinted: { backgroundColor: uiColors.header },
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 10,
    backgroundColor: uiColors.header,
    pointerEvents: 'none',
  },
  bar: {
    position: 'absolute',
    top: 10,
    left: 0,
    right: 0,
    height: 6,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  cover: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: sizes.padding + CART_MARK / 2,
    right: 0,
    backgroundColor: lightTheme ? '#cccccc' : '#666666',
  },
  marks: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: sizes.padding,
    right: sizes.padding,
    pointerEvents: 'box-none',
  },
  cart: {
    ...shadow,
    position: 'absolute',
    top: 3,
    width: CART_MARK,
    height: CART_MARK,
    borderRadius: CART_MARK / 2,
    backgroundColor: lightTheme ? uiColors.onHeader : '#ffffff',
    pointerEvents: 'none',
  },
  cartIcon: { width: CART_MARK, height: CART_MARK },
});
