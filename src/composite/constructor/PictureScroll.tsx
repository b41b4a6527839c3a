import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { useNativeDriver } from '../../platform/animation';
import { useWindowSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';

/** In points. On wide screens a picture over the whole width would leave no room for the rest. */
const WIDEST = 640;

/** Of the window's height, for the same reason. */
const MOST_HEIGHT = 0.5;

/** How far the card lies over the picture's lower edge, in points. */
const OVERLAP = 15;

export interface PictureSize {
  width: number;
  height: number;
}

interface PictureScrollProps {
  renderPicture: (size: PictureSize) => ReactNode;
  /** Lies over the picture's lower edge, and can be pressed. */
  onPicture?: ReactNode;
  children: ReactNode;
}

/** A picture with a card that scrolls over it. */
export function PictureScroll({ renderPicture, onPicture, children }: PictureScrollProps) {
  const size = usePictureSize();
  const { height } = size;
  const [offset] = useState(() => new Animated.Value(0));
  const scale = offset.interpolate({
    inputRange: [-2 * height, 0, height],
    outputRange: [5, 1.01, 1.2],
    extrapolate: 'clamp',
  });
  const veil = offset.interpolate({
    inputRange: [0, height, height + 1],
    outputRange: [0, 0.5, 0],
    extrapolate: 'clamp',
  });
  return (
    <View style={styles.screen}>
      {!AppConfigService.getInstance().backgroundColor && (
        <LinearGradient colors={[colors.background, uiColors.card]} style={StyleSheet.absoluteFill} />
      )}
      <View style={styles.behind}>
        <Animated.View style={[size, { transform: [{ scale }] }]}>
          {renderPicture(size)}
          <Animated.View style={[styles.veil, { opacity: veil }]} />
        </Animated.View>
      </View>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver })}
        contentContainerStyle={styles.content}
      >
        <View style={[styles.column, { height: height - OVERLAP }]}>{onPicture}</View>
        <View style={[styles.column, styles.card]}>{children}</View>
      </Animated.ScrollView>
    </View>
  );
}

function usePictureSize(): PictureSize {
  const window = useWindowSize();
  const config = AppConfigService.getInstance();
  const width = Math.min(window.width, WIDEST);
  const height =
    (config.getImageHeightByType(imageTypes.PRODUCT, width) ?? width) + config.constructorImageAddHeight;
  return { width, height: Math.min(height, MOST_HEIGHT * window.height) };
}

const { colors, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { alignSelf: 'center', width: '100%', maxWidth: WIDEST },
  behind: { ...StyleSheet.absoluteFill, alignItems: 'center', overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  content: { flexGrow: 1 },
  card: {
    flexGrow: 1,
    paddingBottom: 2 * sizes.padding,
    borderTopLeftRadius: OVERLAP,
    borderTopRightRadius: OVERLAP,
    backgroundColor: uiColors.card,
    overflow: 'hidden',
  },
});
