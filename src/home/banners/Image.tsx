import { Image as CachedImage, type ImageContentFit } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { Theme } from '../../theme/Theme';
import { Loader } from '../../ui/widgets/Loader';

const AnimatedImage = Animated.createAnimatedComponent(CachedImage);

/** In ms. */
const FADE_IN = 180;

interface BannerImageProps {
  source: { uri?: string };
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'cover' | 'contain' | 'center' | 'stretch';
  /** 0 is loaded before 1, and that before all others. */
  priority?: number;
  borderRadius?: number;
  borderBottomLeftRadius?: number;
  borderBottomRightRadius?: number;
  /** Shows nothing in the picture's place while it loads. */
  noPlaceholder?: boolean;
  onLoadEnd?: () => void;
}

const SCALE = /scale\/\d{2,3}\/\d{2,3}/;

/** The address of the same picture, five pixels wide. Some have none, and are their own. */
const getImagePreloader = (uri = ''): string => uri.replace(SCALE, 'scale/5/5');

const getPriority = (priority?: number) => (priority === 0 ? 'high' : priority === 1 ? 'normal' : 'low');

const contentFits: Record<NonNullable<BannerImageProps['resizeMode']>, ImageContentFit> = {
  cover: 'cover',
  contain: 'contain',
  center: Platform.OS === 'ios' ? 'none' : 'cover',
  stretch: 'fill',
};

/**
 * The picture of a banner: a loader, then a hint of the picture, then the picture itself. The other pictures of the
 * application are drawn by `ui/widgets/Image`.
 */
export function Image({
  source: { uri },
  style,
  resizeMode = 'cover',
  priority,
  borderRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
  noPlaceholder = false,
  onLoadEnd,
}: BannerImageProps) {
  const [loaded, setLoaded] = useState(false);
  const [imageOpacity] = useState(() => new Animated.Value(0.5));
  const isEnded = useRef(false);
  const end = () => {
    if (isEnded.current) return;
    isEnded.current = true;
    setLoaded(true);
    Animated.timing(imageOpacity, { toValue: 1, duration: FADE_IN, useNativeDriver }).start();
    onLoadEnd?.();
  };

  const endAtOnce = useRef(noPlaceholder || !uri ? end : undefined);
  useEffect(() => endAtOnce.current?.(), []);

  // An empty address would load the application's own page.
  if (!uri) return <View style={[style, { borderRadius }]} />;
  const preview = getImagePreloader(uri);
  const contentFit = contentFits[resizeMode];
  const corners = { borderBottomLeftRadius, borderBottomRightRadius };
  return (
    <View style={[!loaded && styles.whole, style]}>
      {!loaded && (
        <View style={[styles.layer, styles.placeholder, { borderRadius }]}>
          <Loader color={Theme.colors.accent} />
        </View>
      )}
      {!noPlaceholder && preview !== uri && (
        <AnimatedImage
          source={{ uri: preview }}
          accessibilityLabel=""
          contentFit={contentFit}
          onLoadEnd={end}
          style={[styles.layer, { borderRadius, opacity: Animated.subtract(1, imageOpacity) }]}
        />
      )}
      <AnimatedImage
        source={{ uri: `${uri}?webp` }}
        accessibilityLabel=""
        priority={getPriority(priority)}
        contentFit={contentFit}
        onLoad={end}
        onLoadEnd={end}
        onError={end}
        style={[styles.layer, corners, { opacity: imageOpacity }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  placeholder: { backgroundColor: Theme.uiColors.imagePlaceholder },
});
