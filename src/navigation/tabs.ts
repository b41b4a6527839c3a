/** The tabs at the bottom of the screen. */
export enum AppTab {
  home,
  menu,
  cart,
  cabinet,
  webim,
  debug,
}

/**
 * The tabs to show, from the left.
 * @param chatPosition counted from 1; without it, or at 0, there is no chat tab
 */
export function getTabs(
  isChatEnabled: boolean,
  chatPosition: number | undefined,
  isDebugMode: boolean,
): AppTab[] {
  const tabs = [AppTab.home, AppTab.menu, AppTab.cart, AppTab.cabinet];
  if (isChatEnabled && chatPosition && chatPosition > 0) tabs.splice(chatPosition - 1, 0, AppTab.webim);
  if (isDebugMode) tabs.push(AppTab.debug);
  return tabs;
}
