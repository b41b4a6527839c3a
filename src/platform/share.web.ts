export async function shareText(message: string): Promise<void> {
  if (!navigator.share) throw new Error('This browser has no share sheet');
  try {
    await navigator.share({ text: message });
  } catch (error) {
    const isClosedByGuest = error instanceof DOMException && error.name === 'AbortError';
    if (!isClosedByGuest) throw error;
  }
}
