import { StyleSheet, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { Image } from '../../ui/widgets/Image';

const SIZE = 60;

/** @param image an address; empty when there is no picture */
export function ModifierImage({ image }: { image: string }) {
  if (image) return <Image source={{ uri: image }} borderRadius={SIZE / 2} style={styles.circle} />;
  return (
    <View style={[styles.circle, styles.placeholder]}>
      <Icon type="material" name="broken-image" size={40} color={uiColors.card} />
    </View>
  );
}

const { uiColors } = Theme;

const styles = StyleSheet.create({
  circle: { width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: uiColors.divider },
});
