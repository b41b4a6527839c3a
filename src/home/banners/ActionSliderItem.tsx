import { Animated, Platform, StyleSheet, Text, View } from 'react-native';
import type { PromoAction } from '../../restaurants/promotions/types';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Image } from './Image';

/** Room for the two lines under a picture. */
const TEXT_HEIGHT = 60;

interface ActionSliderItemProps {
  slide: PromoAction;
  image: string;
  width: number;
  height: number;
  margin: number;
  /** How far the list scrolls from banner to banner. */
  interval: number;
  /** How far a banner stays behind the list. */
  translateX: number;
  scrollPosition: Animated.Value;
  index: number;
  onPress: () => void;
}

/** A banner. It stands out in the middle of the screen, and recedes on its way out. */
export function ActionSliderItem({
  slide,
  image,
  width,
  height,
  margin,
  interval,
  translateX,
  scrollPosition,
  index,
  onPress,
}: ActionSliderItemProps) {
  const center = interval * index;
  const follow = (before: number, now: number, after: number) =>
    scrollPosition.interpolate({
      inputRange: [center - 2 * interval, center, center + 2 * interval],
      outputRange: [before, now, after],
      extrapolate: 'clamp',
    });

  const { EnableShowActionOnlyAsBanner: isPictureOnly, Teaser, Title } = slide;
  return (
    <PressSurface onPress={isPictureOnly ? undefined : onPress} hitSlop={0}>
      <Animated.View
        {...(isPictureOnly && { role: 'img', 'aria-label': Title })}
        style={[
          styles.card,
          {
            width,
            height: isPictureOnly ? height : height + TEXT_HEIGHT,
            marginHorizontal: margin,
            opacity: follow(0.1, 1, 0.2),
            shadowOpacity: follow(0.05, 0.1, 0.05),
            shadowRadius: follow(2, 4, 2),
            elevation: Platform.OS === 'android' ? follow(2, 4, 2) : 2,
            transform: [
              { translateX: follow(-0.65 * translateX, 0, 0.65 * translateX) },
              { scale: follow(0.8, 1, 0.8) },
            ],
          },
        ]}
      >
        <View style={[styles.picture, { height }, isPictureOnly && styles.wholeCard]}>
          <Animated.View style={[styles.zoomed, { transform: [{ scale: follow(1.7, 1, 1.7) }] }]}>
            <Image key={image} source={{ uri: image }} resizeMode="cover" style={styles.zoomed} />
          </Animated.View>
        </View>
        {!isPictureOnly && (
          <Animated.View style={[styles.texts, { opacity: follow(0, 1, 0) }]}>
            <Text numberOfLines={1} style={fonts.description}>
              {Title}
            </Text>
            <Text numberOfLines={1} style={fonts.caption}>
              {Teaser}
            </Text>
          </Animated.View>
        )}
      </Animated.View>
    </PressSurface>
  );
}

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: {
    backgroundColor: uiColors.card,
    borderRadius: radius.card,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 3 },
  },
  picture: {
    overflow: 'hidden',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
  },
  wholeCard: { borderRadius: radius.card },
  zoomed: { flex: 1 },
  texts: { height: TEXT_HEIGHT, justifyContent: 'center', paddingHorizontal: sizes.padding, gap: 2 },
});
