import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** Its content lies over open modals too. Only Android keeps those above everything. */
export const TopLayer = ({ children }: { children: ReactNode }): ReactNode =>
  Platform.OS === 'ios' ? <FullWindowOverlay>{children}</FullWindowOverlay> : children;
