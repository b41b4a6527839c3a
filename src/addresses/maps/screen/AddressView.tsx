import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useNativeDriver } from '../../../platform/animation';
import { useAppSelector } from '../../../store/hooks';
import { Theme } from '../../../theme/Theme';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextButton } from '../../../ui/buttons/TextButton';
import { addressText } from './pickedAddress';

/** In ms. */
const DELAY = 200;

/** The address under the marker. Pressed, it lets the guest look for another one. */
export function AddressView({ onPress }: { onPress: () => void }) {
  const text = useAppSelector(({ maps }) => addressText(maps.address, maps.mapDistrict));
  const { top } = useSafeAreaInsets();
  const [shift] = useState(() => new Animated.Value(-300));
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const entrance = Animated.parallel([
      Animated.spring(shift, { toValue: 0, speed: 7, bounciness: 13, delay: DELAY, useNativeDriver }),
      Animated.timing(opacity, { toValue: 1, duration: 250, delay: DELAY, useNativeDriver }),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [shift, opacity]);

  return (
    <Animated.View
      style={[styles.plate, { marginTop: top + sizes.padding, opacity, transform: [{ translateY: shift }] }]}
    >
      <PressSurface onPress={onPress} hitSlop={0} withControls tabIndex={-1} style={styles.card}>
        <Text aria-live="polite" style={styles.text}>
          {text}
        </Text>
        <TextButton label={Theme.dictionary.basic.alter} onPress={onPress} textStyle={styles.alter} />
      </PressSurface>
    </Animated.View>
  );
}

const { fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  plate: {
    // Beside the button that closes the map.
    marginLeft: 30 + 2 * sizes.padding,
    marginRight: sizes.padding,
    borderRadius: radius.card,
    // Under the card's own colour: the names on the map would mix with the address.
    backgroundColor: 'rgba(255,255,255,0.9)',
    ...shadow,
  },
  card: {
    alignItems: 'center',
    gap: sizes.smallPadding,
    padding: sizes.halfPadding,
    borderRadius: radius.card,
    backgroundColor: uiColors.mapsCardBackground,
  },
  text: { ...fonts.title, fontSize: 20, textAlign: 'center', color: uiColors.mapsCardTitle },
  alter: { color: uiColors.mapsCardDescription },
});
