import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '../platform/animation';
import { useAppSelector } from '../store/hooks';
import { LegacyTheme } from '../theme/LegacyTheme';
import { StaticImage } from '../ui/widgets/StaticImage';
import { hasWays, leastLogoHeight, startLayout } from './startLayout';

/** How much larger the logo is in the middle of the screen than above the ways. */
const MIDDLE_SCALE = 1.1 / 0.9;
/** How far it falls into its place, in points. */
const ENTRANCE = 100;
/** In a lower window, in points, what the middle of the screen would hold lies over the loader. */
const LEAST_HEIGHT = 500;

/** Above the guest's ways; in the middle of the screen while there are none yet. */
export function AuthLogo() {
  const height = useAppSelector((state) => state.deviceInfo.window.height);
  const isChoosing = useAppSelector((state) => state.restaurants.showRestaurantList);
  // The list of the restaurants would cover it. It stays up then: the ways follow soon.
  const [hasChosen, setHasChosen] = useState(isChoosing);
  if (isChoosing && !hasChosen) setHasChosen(true);
  const isAboveWays = useAppSelector(hasWays) || hasChosen || height < LEAST_HEIGHT;
  const [entrance] = useState(() => new Animated.Value(0));
  const [descent] = useState(() => new Animated.Value(isAboveWays ? 0 : 1));

  useEffect(() => {
    Animated.spring(entrance, { toValue: 1, bounciness: 14, speed: 7, useNativeDriver }).start();
  }, [entrance]);
  useEffect(() => {
    Animated.spring(descent, { toValue: isAboveWays ? 0 : 1, useNativeDriver }).start();
  }, [descent, isAboveWays]);

  const range = (from: number, to: number) => ({ inputRange: [0, 1], outputRange: [from, to] });
  const translateY = Animated.add(
    entrance.interpolate(range(-ENTRANCE, 0)),
    descent.interpolate(range(0, height / 6)),
  );
  const scale = Animated.multiply(
    entrance.interpolate(range(1.1, 1)),
    descent.interpolate(range(1, MIDDLE_SCALE)),
  );
  return (
    <View style={[startLayout.logo, { minHeight: leastLogoHeight(height) }]}>
      <StaticImage
        source={LegacyTheme.images.logo}
        style={[styles.logo, { opacity: entrance, transform: [{ translateY }, { scale }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: '72%', height: '90%', maxWidth: 400, maxHeight: 400 },
});
