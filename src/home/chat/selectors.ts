import { AppConfigService } from '../../core/AppConfigService';
import { restaurantSettingsSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';

/** Of the chat in this application. The restaurant's server can demand a newer one. */
const WEBIM_VERSION = 1;

/** Whose operators answer; nothing where the restaurant offers no chat. */
export function webimAccountNameSelector(state: RootState): string | undefined {
  const settings = restaurantSettingsSelector(state);
  return (settings?.WebimEnabled && settings.WebimAccountName) || undefined;
}

/** The restaurant offers a chat that this version can show. */
export const isWebimEnabled = (state: RootState): boolean =>
  webimAccountNameSelector(state) !== undefined &&
  WEBIM_VERSION >= AppConfigService.getInstance().webimConfig.minVersion;

/** What the store holds comes from operators of the restaurant that the guest is at. */
export const isOwnChatSelector = (state: RootState): boolean =>
  state.webim.accountName !== undefined && state.webim.accountName === webimAccountNameSelector(state);

/** 0 while the guest is looking at the chat. */
export const webimUnreadMessagesCountSelector = (state: RootState): number =>
  state.webim.isChatFocused || !isOwnChatSelector(state) ? 0 : (state.webim.unreadCount ?? 0);
