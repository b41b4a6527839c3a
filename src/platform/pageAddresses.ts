import { openLink } from './links';

export interface AddressRules {
  /**
   * Origins that may load, "*" standing for any run of characters; at first all web pages. An address of
   * another origin goes to the system, which may know an application for it.
   */
  originWhitelist?: readonly string[];
  /** Asked about every address that the list lets through. False keeps the view where it is. */
  onShouldStartLoadWithRequest?: (request: { url: string }) => boolean;
}

const webPages = ['https://*', 'http://*'];

/**
 * Decides about an address that a page or its caller wants to go to.
 * @param isTopFrame false for a frame within the page. Such frames are parts of it, as all of a captcha is, and may
 * hold any web page.
 */
export function mayLoad(url: string, rules: AddressRules, isTopFrame = true): boolean {
  const isPart = !isTopFrame && isListed(url, webPages);
  if (!isPart && !isListed(url, rules.originWhitelist ?? webPages)) {
    openLink(url).catch((error) => console.warn('A web page wanted to open another application:', error));
    return false;
  }
  return rules.onShouldStartLoadWithRequest?.({ url }) ?? true;
}

function isListed(url: string, patterns: readonly string[]): boolean {
  const origin = originOf(url);
  return origin === 'about:' || patterns.some((pattern) => startsLike(origin, pattern));
}

/** Scheme and, where the address has one, host: "https://example.com", "tel:". */
export function originOf(url: string): string {
  return /^[a-z][a-z0-9+.-]*:(\/\/[^/?#]*)?/i.exec(url)?.[0].toLowerCase() ?? '';
}

function startsLike(text: string, pattern: string): boolean {
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}`, 'i').test(text);
}
