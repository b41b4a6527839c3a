/** Not every browser has a share sheet, and none has it on a page that came without encryption. */
export const canShareText = 'share' in navigator;

export async function shareText(message: string): Promise<void> {
  if (!navigator.share) throw new Error('This browser has no share sheet');
  try {
    await navigator.share({ text: message });
  } catch (error) {
    const isClosedByGuest = error instanceof DOMException && error.name === 'AbortError';
    if (!isClosedByGuest) throw error;
  }
}
