import type { Destination } from './documentFrame.web';

/** A page as its server sent it. */
export interface PageText {
  /** Where it came from at last. */
  url: string;
  statusCode: number;
  html: string;
}

/** The address of a web page; nothing for what isn't one, above all "javascript:" in any spelling. */
export function webAddress(url: string): URL | undefined {
  try {
    const address = new URL(url);
    return /^https?:$/.test(address.protocol) ? address : undefined;
  } catch {
    return undefined;
  }
}

export const isOwnAddress = (url: string): boolean => webAddress(url)?.origin === window.location.origin;

/**
 * Reads a page of the application's own address, without the guest's cookies. Gives nothing when the address leads
 * to another site: browsers don't say to which.
 */
export async function readOwnPage(
  { url, form }: Destination,
  signal: AbortSignal,
): Promise<PageText | undefined> {
  const address = new URL(url);
  const fields = new URLSearchParams(form?.fields);
  const isSent = form?.method.toLowerCase() === 'post';
  if (form && !isSent) address.search = fields.toString();

  const response = await fetch(address, {
    ...(isSent && { method: 'POST', body: fields }),
    // An answer from another site comes as a closed box instead of an error.
    mode: 'no-cors',
    credentials: 'omit',
    signal,
  });
  if (response.type === 'opaque') return undefined;

  const type = response.headers.get('content-type') ?? 'text/html';
  if (!/^(text\/|application\/xhtml)/i.test(type)) throw new Error(`Not a web page: ${type}`);
  const charset = /charset="?([^;"\s]+)/i.exec(type)?.[1];
  const html = new TextDecoder(charset).decode(await response.arrayBuffer());
  return { url: response.url, statusCode: response.status, html };
}
