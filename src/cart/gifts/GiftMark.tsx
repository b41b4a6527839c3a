import { memo, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { money } from '../../core/money';
import { productsSelector } from '../../menu/selectors';
import { alert } from '../../platform/alert';
import { triggerLight } from '../../platform/haptics';
import { useAppDispatch, useAppSelector, useSettings } from '../../store/hooks';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { getSpringAnimation } from '../../ui/animations';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { showRangeGiftsSelect } from './actions';
import { describeGift } from './giftProduct';
import { getMarkColor } from './scale';
import { rangedGiftsTotalPriceSelector } from './selectors';
import type { GiftRange } from './types';

/** In points across. */
export const GIFT_MARK = 25;

/** In ms: the cart's mark comes first. */
const DELAY = 300;

const SMALL = 0.8;

interface GiftMarkProps {
  range: GiftRange;
  /** Of the scale's end. */
  lastSum: number;
  /** From the scale's beginning, in points. */
  offset: number;
}

/** A sum that brings gifts. It lights up when the cart has reached it. */
export const GiftMark = memo(function GiftMark({ range, lastSum, offset }: GiftMarkProps) {
  useSettings();
  const dispatch = useAppDispatch();
  const isReached = useAppSelector((state) => rangedGiftsTotalPriceSelector(state) >= range.sum);
  const { scale, tilt } = useJump(isReached);
  const onlyTellsSum = AppConfigService.getInstance().hideScalePresentsButtons;

  const openGifts = () => {
    triggerLight();
    dispatch(showRangeGiftsSelect());
  };
  const tell = isReached ? undefined : () => dispatch(tellMissingSum(range));

  const { menu } = Theme.dictionary;
  const [reached, notReached] = menu.giftMarkStates;
  const label = menu.giftAvailableFromAmount
    .replace(/\s+/g, ' ')
    .replace('<PRICE> <CURRENCY>', () => money(range.sum));
  const rotate = tilt.interpolate({ inputRange: [0, 0.5, 1], outputRange: ['0deg', '20deg', '0deg'] });
  return (
    <Animated.View style={[styles.place, { left: offset, transform: [{ rotate }, { scale }] }]}>
      <PressSurface
        onPress={onlyTellsSum ? tell : openGifts}
        hitSlop={8}
        accessibilityLabel={`${label}: ${isReached ? reached : notReached}`}
        style={[styles.mark, isReached && { backgroundColor: getMarkColor(range.sum, lastSum) }]}
      >
        <Icon name="gift" size={16} color={isReached ? '#ffffff' : '#777777'} />
      </PressSurface>
    </Animated.View>
  );
});

/** Tilts and grows when the sum is reached, shrinks when it isn't any more, and stands still otherwise. */
function useJump(isReached: boolean) {
  const [tilt] = useState(() => new Animated.Value(isReached ? 1 : 0));
  const [scale] = useState(() => new Animated.Value(isReached ? 1 : SMALL));
  const wasReached = useRef(isReached);
  useEffect(() => {
    if (wasReached.current === isReached) return;
    wasReached.current = isReached;
    if (!isReached) tilt.setValue(0);
    const jump = isReached
      ? Animated.parallel(
          [tilt, scale].map((value) =>
            getSpringAnimation(value, 1, true, { bounciness: 30, speed: 13, delay: DELAY }),
          ),
        )
      : getSpringAnimation(scale, SMALL, true);
    jump.start();
    return () => jump.stop();
  }, [isReached, scale, tilt]);
  return { scale, tilt };
}

const tellMissingSum =
  ({ gifts: [first], sum }: GiftRange): AppThunk<void> =>
  (_dispatch, getState) => {
    const gift = first && describeGift(productsSelector(getState()), first);
    if (!gift) return;
    const { menu, order } = Theme.dictionary;
    const missing = money(sum - rangedGiftsTotalPriceSelector(getState()));
    const wish = order.giftLackingAmount.replace('<PRICE> <CURRENCY>', () => missing);
    alert(menu.getGift, `${wish} ${gift.name}`);
  };

const { lightTheme, shadow } = Theme;

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0 },
  mark: {
    ...shadow,
    width: GIFT_MARK,
    height: GIFT_MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: GIFT_MARK / 2,
    backgroundColor: lightTheme ? '#cccccc' : '#666666',
  },
});
