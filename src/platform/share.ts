import { Share } from 'react-native';

export const canShareText: boolean = true;

/** Opens the system's share sheet. Closing it without sharing is no failure. */
export async function shareText(message: string): Promise<void> {
  await Share.share({ message });
}
