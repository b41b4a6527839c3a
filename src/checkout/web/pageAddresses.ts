/**
 * The shop's page at the end of a payment, on whichever host. Banks carry the way back in their own queries, so only
 * the path counts.
 */
export const isCompletionPage = (url: string): boolean =>
  url.split(/[?#]/, 1)[0]?.includes('/order/complete/') ?? false;

/** The name by which the system finds an application; the rest of a bank's link must reach no log. */
export const schemeOf = (url: string): string => url.slice(0, url.indexOf(':') + 1);

/**
 * Android's pages call applications by intents. The application's own link is in there: the scheme stands behind the
 * "#", everything else before it.
 */
export function readIntent(url: string): string {
  const [address, intent, ...rest] = url.split('#');
  const scheme = /Intent;scheme=([^;]*)/.exec(intent ?? '')?.[1];
  if (!address?.startsWith('intent://') || !scheme || rest.length > 0) return url;
  return address.replace('intent', () => scheme);
}
