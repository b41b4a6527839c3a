import { Animated, StyleSheet, Text, View } from 'react-native';
import { usedPointsSelector } from '../../cart/selectors';
import { globals } from '../../core/globals';
import { toHundredths } from '../../core/money';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { userPointsSelector } from '../selectors';

interface PointsAvailableProps {
  headerTranslateY: Animated.Value;
  headerScale: Animated.Value;
}

/** The guest's points, and what the cart leaves of them. It floats over the list. */
export function PointsAvailable({ headerTranslateY, headerScale }: PointsAvailableProps) {
  const balance = useAppSelector(userPointsSelector);
  const used = useAppSelector(usedPointsSelector) ?? 0;
  const { points: words } = Theme.dictionary;
  const isKnown = balance >= 0;
  return (
    <View style={styles.place}>
      <Animated.View
        style={[styles.pill, { transform: [{ translateY: headerTranslateY }, { scale: headerScale }] }]}
      >
        {isKnown ? (
          <Amount label={words.youHave} points={balance} />
        ) : (
          <Text style={styles.label}>{words.fetchError}</Text>
        )}
        {used > 0 && balance > 0 && <Amount label={words.pointsAvailable} points={balance - used} />}
      </Animated.View>
    </View>
  );
}

const Amount = ({ label, points }: { label: string; points: number }) => (
  <Text style={styles.label}>
    {`${label} `}
    <Text style={styles.figure}>{`${toHundredths(points)} ${globals.currency.points.sign}`}</Text>
  </Text>
);

const { fonts, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: sizes.padding,
    left: sizes.padding,
    right: sizes.padding,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: {
    ...shadow,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: sizes.padding,
    paddingHorizontal: sizes.padding,
    paddingVertical: sizes.halfPadding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: 20,
    opacity: 0.93,
    backgroundColor: uiColors.card,
  },
  label: { ...fonts.description, color: uiColors.onCard },
  figure: { ...fonts.price, color: uiColors.onCard },
});
