import * as Haptics from 'expo-haptics';
import { Vibration } from 'react-native';

const ignore = () => undefined;

/** A light tap under the finger, for a choice that was taken. */
export function triggerLight(): void {
  Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light).catch(ignore);
}

export function triggerError(): void {
  Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error).catch(ignore);
}

/** The system's plain vibration, once. */
export function vibrate(): void {
  Vibration.vibrate();
}
