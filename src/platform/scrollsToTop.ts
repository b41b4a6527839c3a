import { isIOS, isTablet, systemVersion } from './device';

/**
 * For pages whose header has buttons of ours. iPhones scroll a page to its top upon a press on the status bar; from iOS 27
 * on, and iPadOS 26, upon one on the header too, whatever is pressed there: the guest would lose his place in the menu.
 */
export const scrollsToTop = !isIOS || Number.parseInt(systemVersion, 10) < (isTablet ? 26 : 27);
