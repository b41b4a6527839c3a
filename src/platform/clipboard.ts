import * as Clipboard from 'expo-clipboard';

/** Tells whether the text is on the clipboard now. */
export async function copyText(text: string): Promise<boolean> {
  return Clipboard.setStringAsync(text).catch(() => false);
}

/** Empty when there is no text, or when it may not be read. */
export async function readCopiedText(): Promise<string> {
  return Clipboard.getStringAsync().catch(() => '');
}
