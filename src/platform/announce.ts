import { AccessibilityInfo, Platform } from 'react-native';

/** Has a screen reader say something. Other systems read by themselves what changes in a live part of the screen. */
export function announce(text: string): void {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}
