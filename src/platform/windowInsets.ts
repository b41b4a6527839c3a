import { createContext, useContext } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

/** Set where a screen knows only what the system's bars cover of itself. */
export const WindowInsets = createContext<EdgeInsets | null>(null);

/** What they cover of the whole window, for whatever lies over header and tabs. Nothing is known without a provider. */
export function useWindowInsets(): EdgeInsets | null {
  const ofScreen = useContext(SafeAreaInsetsContext);
  return useContext(WindowInsets) ?? ofScreen;
}
