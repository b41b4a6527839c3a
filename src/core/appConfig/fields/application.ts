import { isRecord, type UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** The notice that takes the application's place; it may hold "<LINK>" and "<STORE>". */
export interface BlockOldApp {
  readonly title: string;
  readonly message: string;
  readonly button: string;
  readonly storeUrls?: { readonly appStore?: string; readonly googlePlay?: string };
}

/** Any value that isn't empty blocks, even one without texts. */
function blockOldApp(sent: unknown): BlockOldApp | undefined {
  if (!sent) return undefined;
  const { title, message, button, storeUrls } = isRecord(sent) ? sent : {};
  return {
    title: setting.text(title) ?? '',
    message: setting.text(message) ?? '',
    button: setting.text(button) ?? '',
    storeUrls: setting.record(storeUrls, ({ appStore, googlePlay }) => ({
      appStore: setting.text(appStore),
      googlePlay: setting.text(googlePlay),
    })),
  };
}

/** Updates, blocking, debug mode and signing in. */
export const applicationFields = (sent: UnknownRecord) => ({
  /** Ask the store for a newer version when the server names none. */
  checkStoreVersion: setting.flag(sent.checkStoreVersion),
  blockOldApp: blockOldApp(sent.blockOldApp),
  /** Entered as a promo code, in any case, it switches debug mode on. */
  debugModeKey: setting.text(sent.debugModeKey),

  /** The code comes with a call. */
  flashcall: setting.flag(sent.flashcall),
  authCodeTitle: setting.text(sent.authCodeTitle),
  authCodeDescription: setting.text(sent.authCodeDescription),
  authCodeResend: setting.text(sent.authCodeResend),
  /** The start screen's card; `theme` "dark" has light letters. */
  authDescription: setting.record(sent.authDescription, (card) => {
    const cardText = setting.text(card.text);
    return cardText ? { text: cardText, theme: setting.text(card.theme) || 'light' } : undefined;
  }),
  /** Shown when guests sign in through an outside loyalty system. */
  cardAuthMessage: setting.text(sent.cardAuthMessage) || (false as const),
  hideOpenSiteButton: sent.hideOpenSiteButton ?? false,
  /** A script for the web pages that the application shows. */
  privacyInjectScript: setting.text(sent.privacyInjectScript),
});
