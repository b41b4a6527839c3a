import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Image } from '../../ui/widgets/Image';
import { StaticImage } from '../../ui/widgets/StaticImage';

interface MultiImageProps {
  /** The lowest first. Each keeps its id while its picture changes. */
  images?: readonly { readonly id: string; readonly image: string }[];
  /** Lays the board under the dish. */
  showBG: boolean;
  height: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A dish as a pile of pictures, one for each of its parts. */
export function MultiImage({ images = [], showBG, height, width, style, children }: MultiImageProps) {
  return (
    <View style={[styles.box, { height, width }, style]}>
      {showBG && (
        <StaticImage
          source={LegacyTheme.images.constructorImage}
          style={{ height, width: width ?? '100%' }}
        />
      )}
      {images.map(({ id, image }) => (
        <Image
          key={id}
          noPlaceholder
          source={{ uri: image }}
          resizeMode="contain"
          index={0}
          style={styles.layer}
        />
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { top: 12, alignSelf: 'center' },
  layer: StyleSheet.absoluteFill,
});
