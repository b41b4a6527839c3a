import Constants from 'expo-constants';

/** Stores, maps and messengers that restaurants link to, and this application itself. */
const applicationSchemes = new Set([
  'market',
  'itms',
  'itms-apps',
  'itms-appss',
  'yandexmaps',
  'geo',
  'sms',
  'tg',
  'viber',
  'whatsapp',
  ...[Constants.expoConfig?.scheme ?? []].flat(),
]);

/** Payment pages hand the guest over to a bank's application under a name of the bank's own: bank100000000004, sberpay, sbolpay. */
const bankScheme = /bank|pay/;

/**
 * The link as it may be opened, or nothing when it may not. Links come from servers and web pages:
 * what could run a script or read the device's files must not pass, however it is spelled.
 */
export function safeLink(link: string): string | undefined {
  // Browsers drop these characters before they read a link, so "java\nscript:" is a script to them.
  // biome-ignore lint/suspicious/noControlCharactersInRegex: control characters are what is looked for
  const cleaned = link.replace(/^[\u0000-\u0020]+|[\u0000-\u0020]+$|[\t\n\r]/g, '');
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(cleaned)?.[1]?.toLowerCase();
  if (!scheme) return undefined;
  const isKnown = isBrowserScheme(scheme) || applicationSchemes.has(scheme) || bankScheme.test(scheme);
  return isKnown ? cleaned : undefined;
}

/** What a browser can open by itself. Whether an application answers to another scheme, it can't know. */
export function isBrowserLink(link: string): boolean {
  return isBrowserScheme(link.slice(0, link.indexOf(':')).toLowerCase());
}

function isBrowserScheme(scheme: string): boolean {
  return scheme === 'https' || scheme === 'http' || scheme === 'tel' || scheme === 'mailto';
}
