import { Linking } from 'react-native';
import { safeLink } from './linkGuard';

/** Hands a link to the system: browser, dialler, another application. Fails when it may not or can't be opened. */
export async function openLink(link: string): Promise<void> {
  const safe = safeLink(link);
  if (!safe) throw new Error('This kind of link is not opened');
  await Linking.openURL(safe);
}

/** Whether something on this device would open the link. */
export async function canOpenLink(link: string): Promise<boolean> {
  const safe = safeLink(link);
  return safe !== undefined && Linking.canOpenURL(safe);
}
