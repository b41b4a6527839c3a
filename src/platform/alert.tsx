import { Alert, Platform } from 'react-native';
import { type AlertButton, type AlertOptions, dialogButtons } from './alertButtons';

export interface AlertHostProps {
  dark?: boolean;
}

/** Draws each of Android's dialogs that wait for an answer. The last one is on the screen. */
const unanswered: (() => void)[] = [];

/** Shows the system's dialog. Without buttons it gets one that closes it. */
export function alert(
  title: string,
  message?: string,
  buttons?: readonly AlertButton[],
  options?: AlertOptions,
): void {
  const shownButtons = dialogButtons(buttons);
  if (Platform.OS !== 'android') {
    Alert.alert(title, message, shownButtons, options);
    return;
  }

  // A dialog that no guest can leave without a button goes with its window, which Android makes anew for larger letters.
  const wayOut = options?.cancelable
    ? options.onDismiss
    : (
        shownButtons.find(({ style }) => style === 'cancel') ??
        (shownButtons.length === 1 ? shownButtons[0] : undefined)
      )?.onPress;

  // Android has room for one dialog: the next takes it from the screen, and it would stay unanswered for good.
  const show = () =>
    Alert.alert(
      title,
      message,
      shownButtons.map((button) => ({ ...button, onPress: () => close(button.onPress) })),
      { ...options, onDismiss: () => unanswered.at(-1) === show && close(wayOut) },
    );
  const close = (answer?: () => void) => {
    unanswered.splice(unanswered.indexOf(show), 1);
    unanswered.at(-1)?.();
    answer?.();
  };
  unanswered.push(show);
  show();
}

/** The place where a browser draws the dialogs; a phone draws them itself. */
export function AlertHost(_props: AlertHostProps): React.ReactNode {
  return null;
}
