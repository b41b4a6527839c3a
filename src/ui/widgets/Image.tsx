import { Image as CachedImage } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Animated, type ImageStyle, type LayoutChangeEvent, type StyleProp, StyleSheet } from 'react-native';
import { Theme } from '../../theme/Theme';

const AnimatedImage = Animated.createAnimatedComponent(CachedImage);

export interface ImageProps {
  source: { uri?: string | null };
  style?: Animated.WithAnimatedValue<StyleProp<ImageStyle>>;
  borderRadius?: number;
  resizeMode?: 'cover' | 'contain' | 'center' | 'stretch';
  /** The picture's place in its list: the first ones are loaded before the others. */
  index?: number;
  /** Draws the picture without the box around it. */
  noPlaceholder?: boolean;
  blurRadius?: number;
  nativeID?: string;
  onLoadEnd?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** How urgent a picture is by its place in the list, whose first pictures the guest sees first. */
function loadPriority(index = -1): 'high' | 'normal' | 'low' {
  if (index < 0 || index > 9) return 'low';
  return index < 5 ? 'high' : 'normal';
}

/** In ms. A guest who loses the connection for a minute finds the pictures when it is back. */
const RETRIES = [5_000, 20_000, 60_000];

/** A picture that fails isn't asked for again by itself. */
function useRetries() {
  const [failures, setFailures] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const onError = () => {
    if (failures < RETRIES.length) {
      timer.current = setTimeout(() => setFailures(failures + 1), RETRIES[failures]);
    }
  };
  return { key: failures, onError };
}

const contentFits = { cover: 'cover', contain: 'contain', center: 'cover', stretch: 'fill' } as const;

/** A picture from the server. */
export function Image({
  source,
  style,
  borderRadius,
  resizeMode = 'cover',
  index,
  noPlaceholder,
  blurRadius,
  nativeID,
  onLoadEnd,
  onLayout,
}: ImageProps) {
  const { key, onError } = useRetries();
  const corners = [{ overflow: 'hidden' } as const, borderRadius !== undefined && { borderRadius }];
  if (!source.uri) {
    return (
      <Animated.View
        style={[style, corners, { backgroundColor: Theme.uiColors.card }]}
        onLayout={noPlaceholder ? undefined : onLayout}
      />
    );
  }

  const picture = (pictureStyle: ImageProps['style']) => (
    <AnimatedImage
      key={key}
      // The texts beside a picture say what it shows. Without this, screen readers may read out its address.
      accessibilityLabel=""
      // A browser would carry it off when a mouse drags the row or the sheet that it lies in.
      draggable={false}
      source={{ uri: `${source.uri}?webp` }}
      priority={loadPriority(index)}
      contentFit={contentFits[resizeMode]}
      style={pictureStyle}
      blurRadius={blurRadius}
      nativeID={nativeID}
      transition={150}
      onLoadEnd={onLoadEnd}
      onError={onError}
    />
  );
  if (noPlaceholder) return picture([style, corners]);
  return (
    <Animated.View style={[style, corners]} onLayout={onLayout}>
      {picture(StyleSheet.absoluteFill)}
    </Animated.View>
  );
}
