import { StyleSheet } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Image } from '../../ui/widgets/Image';
import type { Sticker } from './Sticker';

/** In points. */
const DEFAULT_SIZE = 24;

/** A badge that tells its meaning when it is pressed. */
export function StickerItem({ sticker }: { sticker: Sticker }) {
  const size = AppConfigService.getInstance().stickerSize || DEFAULT_SIZE;
  const title = sticker.getTitle();
  return (
    <PressSurface
      hitSlop={2}
      style={styles.circle}
      accessibilityLabel={title}
      onPress={title ? () => showSuccessMessage(title, 1500) : undefined}
    >
      <Image
        source={{ uri: sticker.getImage() }}
        style={{ width: size, height: size }}
        borderRadius={DEFAULT_SIZE / 2}
      />
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  circle: { borderRadius: 24, borderWidth: 2, borderColor: Theme.colors.background, overflow: 'hidden' },
});
