/**
 * The compiler sees only the phone's version of each service. This makes it check the browser's as well:
 * a page must find in `name.web.ts` everything that callers import from `name.ts`.
 */
type Same<Phone, _Browser extends Phone> = true;

export type BrowserVersions = [
  Same<typeof import('./alert'), typeof import('./alert.web')>,
  Same<typeof import('./analytics'), typeof import('./analytics.web')>,
  Same<typeof import('./animation'), typeof import('./animation.web')>,
  Same<typeof import('./appMetrica'), typeof import('./appMetrica.web')>,
  Same<typeof import('./backButton'), typeof import('./backButton.web')>,
  Same<typeof import('./caret'), typeof import('./caret.web')>,
  Same<typeof import('./clipboard'), typeof import('./clipboard.web')>,
  Same<typeof import('./crash'), typeof import('./crash.web')>,
  Same<typeof import('./device'), typeof import('./device.web')>,
  Same<typeof import('./exitApp'), typeof import('./exitApp.web')>,
  Same<typeof import('./fittingText'), typeof import('./fittingText.web')>,
  Same<typeof import('./focus'), typeof import('./focus.web')>,
  Same<typeof import('./haptics'), typeof import('./haptics.web')>,
  Same<typeof import('./incomingLinks'), typeof import('./incomingLinks.web')>,
  Same<typeof import('./keyboard'), typeof import('./keyboard.web')>,
  Same<typeof import('./links'), typeof import('./links.web')>,
  Same<typeof import('./location'), typeof import('./location.web')>,
  Same<typeof import('./mindbox'), typeof import('./mindbox.web')>,
  Same<typeof import('./mouseRelease'), typeof import('./mouseRelease.web')>,
  Same<typeof import('./pageLanguage'), typeof import('./pageLanguage.web')>,
  Same<typeof import('./pageRenewal'), typeof import('./pageRenewal.web')>,
  Same<typeof import('./pressArea'), typeof import('./pressArea.web')>,
  Same<typeof import('./push'), typeof import('./push.web')>,
  Same<typeof import('./refreshControl'), typeof import('./refreshControl.web')>,
  Same<typeof import('./requestText'), typeof import('./requestText.web')>,
  Same<typeof import('./screenSize'), typeof import('./screenSize.web')>,
  Same<typeof import('./scrollEvents'), typeof import('./scrollEvents.web')>,
  Same<typeof import('./share'), typeof import('./share.web')>,
  Same<typeof import('./storeVersion'), typeof import('./storeVersion.web')>,
  Same<typeof import('./swallowClick'), typeof import('./swallowClick.web')>,
  Same<typeof import('./toast'), typeof import('./toast.web')>,
  Same<typeof import('./topLayer'), typeof import('./topLayer.web')>,
  Same<typeof import('./webView'), typeof import('./webView.web')>,
];
