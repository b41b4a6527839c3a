import {
  Animated,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';

interface StaticImageProps {
  source?: ImageSourcePropType;
  style?: Animated.WithAnimatedValue<StyleProp<ImageStyle>>;
  /** Draws the whole picture in this colour. */
  color?: string;
  resizeMode?: ImageProps['resizeMode'];
  blurRadius?: number;
  /** Another value makes it another view. */
  keyprop?: string;
}

/** A packaged picture. */
export function StaticImage({
  source,
  style,
  color,
  resizeMode = 'contain',
  blurRadius,
  keyprop,
}: StaticImageProps) {
  if (!source) return null;
  return (
    <Animated.Image
      // Safari goes on drawing a picture in its first colour.
      key={keyprop ?? color}
      source={source}
      resizeMode={resizeMode}
      blurRadius={blurRadius}
      style={[style, color ? { tintColor: color } : null]}
    />
  );
}
