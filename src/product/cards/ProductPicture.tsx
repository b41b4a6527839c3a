import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { Image } from '../../ui/widgets/Image';

interface ProductPictureProps {
  /** An address; empty when there is no picture. */
  uri: string;
  /** The place in the list: the first pictures are loaded first. */
  index?: number;
  nativeID?: string;
  style?: StyleProp<ImageStyle>;
}

/** A card's picture. A dish without one leaves no hole in its list. */
export function ProductPicture({ uri, index, nativeID, style }: ProductPictureProps) {
  const box = [styles.box, style];
  if (uri) return <Image source={{ uri }} index={index} nativeID={nativeID} style={box} />;
  return (
    <View style={box}>
      <Icon name="restaurant-outline" color={Theme.colors.onBackground10} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Theme.uiColors.imagePlaceholder,
  },
});
