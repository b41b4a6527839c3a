import type { GestureResponderEvent, PointerEvent } from 'react-native';
import { onAppStateChange } from './appState';

/** From an event to its being told, the shortest so far, by two clocks: phones count their events from their own start. */
let shortest = Number.POSITIVE_INFINITY;

// The clock of an iPhone's events stands still while it sleeps.
onAppStateChange(() => {
  shortest = Number.POSITIVE_INFINITY;
});

/** When the guest did this, by `performance.now()`. A slow machine tells of it later. */
export function eventTime({ nativeEvent, timeStamp }: GestureResponderEvent | PointerEvent): number {
  const time = 'timestamp' in nativeEvent ? nativeEvent.timestamp : timeStamp;
  shortest = Math.min(shortest, performance.now() - time);
  return time + shortest;
}
