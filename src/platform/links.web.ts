import { isBrowserLink, safeLink } from './linkGuard';

export async function openLink(link: string): Promise<void> {
  const safe = safeLink(link);
  if (!safe) throw new Error('This kind of link is not opened');
  if (!isBrowserLink(safe)) throw new Error('A browser opens no links of other applications');

  if (!/^https?:/i.test(safe)) {
    // The dialler or the mail program takes over; the page stays.
    window.location.assign(safe);
    return;
  }
  // Asking for "noopener" here would hide from us whether the browser has blocked the window.
  const opened = window.open(safe, '_blank');
  if (!opened) throw new Error('The browser has blocked the new window');
  opened.opener = null;
}

export async function canOpenLink(link: string): Promise<boolean> {
  const safe = safeLink(link);
  return safe !== undefined && isBrowserLink(safe);
}
