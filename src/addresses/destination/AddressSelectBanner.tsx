import { AppConfigService } from '../../core/AppConfigService';
import { Theme } from '../../theme/Theme';
import { Image } from '../../ui/widgets/Image';

/** What the restaurant shows to guests who choose where their order goes. */
export function AddressSelectBanner() {
  const banner = AppConfigService.getInstance().addressSelectBanner;
  if (!banner) return null;
  const { url, width, height } = banner.data;
  return (
    <Image
      source={{ uri: url }}
      borderRadius={Theme.radius.card}
      style={{ width: '100%', aspectRatio: width / height }}
    />
  );
}
