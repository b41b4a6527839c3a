import { AppState } from 'react-native';

/** "inactive" is a passing state of iPhones: a call, the list of running applications. */
export type ApplicationState = 'active' | 'background' | 'inactive';

/** Reports every move between foreground and background; in a browser, the page being hidden and shown. */
export function onAppStateChange(listener: (state: ApplicationState) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active' || state === 'background' || state === 'inactive') listener(state);
  });
  return () => subscription.remove();
}
