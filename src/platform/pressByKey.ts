import { type GestureResponderEvent, Platform } from 'react-native';

/**
 * For the keys that the browser toolkit leaves out: Enter on what isn't a real link, the space bar on all but
 * buttons. Spread over the pressed component; phones need nothing of it.
 */
export const pressByKey = (key: string, onPress?: (event: GestureResponderEvent) => void): object =>
  Platform.OS === 'web'
    ? {
        onKeyDown: (event: KeyboardEvent & GestureResponderEvent) => {
          if (event.key !== key || event.target !== event.currentTarget) return;
          // The space bar would scroll the page.
          event.preventDefault();
          // Held down, it goes on telling.
          if (!event.repeat) onPress?.(event);
        },
      }
    : {};
