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

const BLANK = 0x20;

/** Payment pages hand the guest over to a bank's application under a name of the bank's own: bank100000000004, sberpay, sbolpay. */
const bankScheme = /bank|pay/;

/**
 * The link as it may be opened, or nothing when it may not. Links come from servers and web pages:
 * what could run a script or read the device's files must not pass, however it is spelled.
 */
export function safeLink(link: string): string | undefined {
  // Browsers drop these characters before they read a link, so "java\nscript:" is a script to them.
  const cleaned = withoutEdges(link.replace(/[\t\n\r]/g, ''));
  const scheme = /^([a-z][a-z0-9+.-]*):/i.exec(cleaned)?.[1]?.toLowerCase();
  if (!scheme) return undefined;
  const isKnown = isBrowserScheme(scheme) || applicationSchemes.has(scheme) || bankScheme.test(scheme);
  return isKnown ? cleaned : undefined;
}

/** Without blanks and control characters at both ends. A pattern would begin anew at each blank of a long text. */
function withoutEdges(text: string): string {
  let start = 0;
  let end = text.length;
  while (start < end && text.charCodeAt(start) <= BLANK) start += 1;
  while (end > start && text.charCodeAt(end - 1) <= BLANK) end -= 1;
  return text.slice(start, end);
}

/** What a browser can open by itself. Whether an application answers to another scheme, it can't know. */
export function isBrowserLink(link: string): boolean {
  return isBrowserScheme(link.slice(0, link.indexOf(':')).toLowerCase());
}

function isBrowserScheme(scheme: string): boolean {
  return scheme === 'https' || scheme === 'http' || scheme === 'tel' || scheme === 'mailto';
}
