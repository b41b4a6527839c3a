import { onDelivery } from './delivery';

export function onIncomingLink(listener: (event: { url: string }) => void): () => void {
  return onDelivery('incomingLink', listener);
}
