import { BackHandler } from 'react-native';

/** Closes the application. iOS leaves that to the guest. */
export function exitApp(): void {
  BackHandler.exitApp();
}
