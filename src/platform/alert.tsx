import { Alert } from 'react-native';
import { type AlertButton, type AlertOptions, dialogButtons } from './alertButtons';

export interface AlertHostProps {
  /** Colour of the ordinary buttons. */
  accent?: string;
  dark?: boolean;
}

/** Shows the system's dialog. Without buttons it gets one that closes it. */
export function alert(
  title: string,
  message?: string,
  buttons?: readonly AlertButton[],
  options?: AlertOptions,
): void {
  Alert.alert(title, message, dialogButtons(buttons), options);
}

/** The place where a browser draws the dialogs; a phone draws them itself. */
export function AlertHost(_props: AlertHostProps): React.ReactNode {
  return null;
}
