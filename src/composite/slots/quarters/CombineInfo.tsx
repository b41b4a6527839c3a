import { useState } from 'react';
import { Animated, LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { money } from '../../../core/money';
import { Theme } from '../../../theme/Theme';
import { getTimingAnimation } from '../../../ui/animations';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { InfoRow } from '../../../ui/widgets/InfoRow';
import { getWhole } from '../composition';
import type { SlotsState } from '../types';

/** In ms. */
const times = { layout: 400, move: 250, shadow: 100 } as const;

const shadowRadius = { resting: 10, raised: 20 } as const;

const spring = { type: LayoutAnimation.Types.spring, springDamping: 0.7 };
const fade = { property: LayoutAnimation.Properties.opacity };
const unfolding = {
  duration: times.layout,
  create: { ...spring, ...fade },
  update: spring,
  delete: { type: LayoutAnimation.Types.easeInEaseOut, ...fade },
};

/** What the guest has chosen, slot by slot. A press shows what the dishes are made of. */
export function CombineInfo({ composition: { product, slots } }: { composition: SlotsState }) {
  const [layoutHeight, setLayoutHeight] = useState(0);
  const [showFullInfo, setShowFullInfo] = useState(false);
  const [hadChoice, setHadChoice] = useState(false);
  const [offset] = useState(() => new Animated.Value(0));
  const [shadow] = useState(() => new Animated.Value(shadowRadius.resting));
  if (!hadChoice && slots.some(Boolean)) setHadChoice(true);

  const toggleFullInfo = () => {
    const isOpening = !showFullInfo;
    LayoutAnimation.configureNext(unfolding);
    setShowFullInfo(isOpening);
    const { raised, resting } = shadowRadius;
    Animated.parallel([
      getTimingAnimation(offset, isOpening ? -layoutHeight / 4 : 0, false, { duration: times.move }),
      getTimingAnimation(shadow, isOpening ? raised : resting, false, { duration: times.shadow }),
    ]).start();
  };

  const { notChosen, required } = Theme.dictionary.basic;
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setLayoutHeight(layout.height)}
      style={[styles.card, { shadowRadius: shadow, transform: [{ translateY: offset }] }]}
    >
      <PressSurface
        hitSlop={0}
        onPress={toggleFullInfo}
        disabled={!hadChoice}
        iosOpacity={0.8}
        style={styles.rows}
      >
        {(product ? getWhole(product).slots : []).map(({ ID, IsRequired }, position) => {
          const dish = slots[position];
          if (!dish) {
            return (
              <InfoRow key={ID} title={notChosen} value={IsRequired ? required : ''} style={styles.missing} />
            );
          }
          return (
            <View key={ID}>
              <InfoRow title={dish.Name} value={money(dish.PriceToPay ?? 0)} />
              {showFullInfo && <Text style={styles.description}>{dish.Description}</Text>}
            </View>
          );
        })}
      </PressSurface>
    </Animated.View>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: {
    // Keeps to the button, below whatever room the pizza leaves.
    marginTop: 'auto',
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    elevation: 4,
  },
  rows: { padding: sizes.padding },
  missing: { opacity: 0.3 },
  description: { ...fonts.caption, marginBottom: sizes.halfPadding },
});
