import { Alert, AppState, Platform } from 'react-native';
import { type AlertButton, type AlertOptions, dialogButtons } from './alertButtons';
import { onAppStateChange } from './appState';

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

  // A dialog goes with its window, which Android makes anew for larger letters. The answer is "no" then.
  const no = shownButtons.find(({ style }) => style === 'cancel' || shownButtons.length === 1);
  const wayOut = options?.cancelable ? options.onDismiss : no?.onPress;

  // Android has room for one dialog: the next takes it from the screen, and it would stay unanswered for good.
  const show = () => {
    // What it gets while the guest is elsewhere it never shows.
    if (AppState.currentState === 'background') {
      const stopWaiting = onAppStateChange(() => {
        stopWaiting();
        show();
      });
      return;
    }
    Alert.alert(
      title,
      message,
      shownButtons.map((button) => ({ ...button, onPress: () => close(button.onPress) })),
      { ...options, onDismiss: () => unanswered.at(-1) === show && close(wayOut) },
    );
  };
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
