import * as Haptics from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

const { AndroidHaptics, ImpactFeedbackStyle, NotificationFeedbackType } = Haptics;

/** A light tap under the finger, for a choice that was taken. */
export function triggerLight(): void {
  play(AndroidHaptics.Virtual_Key, () => Haptics.impactAsync(ImpactFeedbackStyle.Light));
}

export function triggerError(): void {
  play(AndroidHaptics.Reject, () => Haptics.notificationAsync(NotificationFeedbackType.Error));
}

/** The system's plain vibration, once. */
export function vibrate(): void {
  Vibration.vibrate();
}

/** Android's own effects follow the guest's haptic setting, and vibrate where there is no haptic engine. */
function play(androidEffect: Haptics.AndroidHaptics, playOnIOS: () => Promise<void>): void {
  const played =
    Platform.OS === 'android'
      ? Haptics.performAndroidHapticsAsync(androidEffect).catch(() =>
          // Android 10 and older don't know every effect.
          Haptics.performAndroidHapticsAsync(AndroidHaptics.Long_Press),
        )
      : playOnIOS();
  played.catch(() => undefined);
}
