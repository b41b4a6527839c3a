import { AppConfigService } from '../../core/AppConfigService';
import { restaurantSettingsSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';

/** Of the chat in this application. The restaurant's server can demand a newer one. */
const WEBIM_VERSION = 1;

/** The restaurant offers a chat that this version can show. */
export function isWebimEnabled(state: RootState): boolean {
  const settings = restaurantSettingsSelector(state);
  const { minVersion } = AppConfigService.getInstance().webimConfig;
  return !!settings?.WebimEnabled && !!settings.WebimAccountName && WEBIM_VERSION >= minVersion;
}

/** 0 while the guest is looking at the chat. */
export const webimUnreadMessagesCountSelector = ({ webim }: RootState): number =>
  webim.isChatFocused ? 0 : (webim.unreadCount ?? 0);
