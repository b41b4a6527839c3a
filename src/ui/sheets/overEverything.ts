import type { ModalProps } from 'react-native';

/**
 * For a `Modal` that lies over the whole screen, the system's bars included. It stays as the guest holds the phone: iOS
 * would turn the screen upright for it.
 */
export const overEverything = {
  transparent: true,
  statusBarTranslucent: true,
  navigationBarTranslucent: true,
  supportedOrientations: ['portrait', 'portrait-upside-down', 'landscape'],
} satisfies ModalProps;
