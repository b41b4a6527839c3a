import { Fragment, useEffect, useEffectEvent, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { serverNow } from '../../core/zoneTime';
import { Theme } from '../../theme/Theme';
import { Loader } from '../../ui/widgets/Loader';

const SECOND = 1000;

interface DiscountAggregatorTimerProps {
  /** In seconds since the epoch, by the server's clock. */
  discountEnd: number;
  /** How far the server's clock is ahead, in ms; null while that is unknown. */
  diff: number | null;
  /** Called once for each end. */
  onTimerEnd: () => void;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** Behind the digits. */
  cardColor?: string;
  cardTextColor?: string;
}

/** Counts down in the upper left corner of its parent. */
export function DiscountAggregatorTimer({
  discountEnd,
  diff,
  onTimerEnd,
  style,
  backgroundColor = colors.background,
  cardColor = colors.accent,
  cardTextColor = colors.onAccent,
}: DiscountAggregatorTimerProps) {
  const [secondsLeft, setSecondsLeft] = useState(0);

  /** Answers whether there is time left. */
  const update = useEffectEvent((): boolean => {
    const left = discountEnd * SECOND - serverNow(diff);
    setSecondsLeft(Math.max(0, Math.floor(left / SECOND)));
    if (left < 0) onTimerEnd();
    return left >= 0;
  });
  useEffect(() => {
    if (!update()) return;
    const tick = setInterval(() => {
      if (!update()) clearInterval(tick);
    }, SECOND);
    return () => clearInterval(tick);
  }, [discountEnd]);

  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const digits = [twoDigits(Math.floor(secondsLeft / 60)), twoDigits(secondsLeft % 60)];
  const box = [styles.box, { backgroundColor: cardColor }];
  return (
    <View role="timer" style={[styles.corner, { backgroundColor }, style]}>
      {secondsLeft === 0 ? (
        <View style={[box, styles.wideBox]}>
          <Loader size="small" color={cardTextColor} />
        </View>
      ) : (
        digits.map((pair, index) => (
          <Fragment key={index === 0 ? 'minutes' : 'seconds'}>
            {index > 0 && <Text style={[styles.digit, { color: cardColor }]}>:</Text>}
            {[...pair].map((digit, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a box keeps its place
              <View key={place} style={box}>
                <Text style={[styles.digit, { color: cardTextColor }]}>{digit}</Text>
              </View>
            ))}
          </Fragment>
        ))
      )}
    </View>
  );
}

const { colors, fonts, radius } = Theme;

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    padding: 4,
    borderTopLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
  },
  box: { width: 16, height: 22, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
  wideBox: { width: 72 },
  digit: { ...fonts.price, lineHeight: 22 },
});
