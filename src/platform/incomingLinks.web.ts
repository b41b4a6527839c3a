import { onPageEvent } from './pageEvents';

export function onIncomingLink(listener: (event: { url: string }) => void): () => void {
  return onPageEvent('incomingLink', listener);
}
