export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Lets the guest leave without pressing a button: beside the dialog, or with the back button. iOS never does. */
  cancelable?: boolean;
  /** Called when the guest left in that way. */
  onDismiss?: () => void;
}

/** Android's dialog has room for three buttons and drops the others without a word. */
const MOST_BUTTONS = 3;

/** The buttons that the dialog shows: those given, or one that only closes it. */
export function dialogButtons(buttons: readonly AlertButton[] = []): AlertButton[] {
  if (buttons.length > MOST_BUTTONS) {
    throw new Error(`An alert has at most ${MOST_BUTTONS} buttons; show a sheet for a longer choice`);
  }
  return buttons.length > 0 ? [...buttons] : [{ text: 'OK' }];
}
