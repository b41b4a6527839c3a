import { Linking } from 'react-native';

/** Reports the links by which the system calls up the running application. */
export function onIncomingLink(listener: (event: { url: string }) => void): () => void {
  const subscription = Linking.addEventListener('url', listener);
  return () => subscription.remove();
}
