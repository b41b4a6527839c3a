import { type ReactElement, useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { dismissKeyboard } from '../platform/keyboard';
import { useWindowInsets, WindowInsets } from '../platform/windowInsets';

export interface ScreenLayoutProps {
  children: ReactElement;
  route: { key: string };
  navigation: { getState: () => { routes: readonly { key: string }[] } };
  options: { presentation?: string };
}

/**
 * What the stacks put around their screens; phones' own navigators move them. On Android each screen finds out for
 * itself what the system's bars cover of it: where there is a header or the tabs, they have made that room already.
 */
export const screenLayout: ((props: ScreenLayoutProps) => ReactElement) | undefined =
  Platform.OS === 'android' ? ({ children }) => <MeasuredScreen>{children}</MeasuredScreen> : undefined;

function MeasuredScreen({ children }: Pick<ScreenLayoutProps, 'children'>) {
  // The toolkit forgets a field that goes before it takes the focus from it: the keyboard would stay.
  useLayoutEffect(() => dismissKeyboard, []);
  return (
    <WindowInsets value={useWindowInsets()}>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </WindowInsets>
  );
}

/** The same for the tabs. */
export const tabLayout: ((props: Pick<ScreenLayoutProps, 'children'>) => ReactElement) | undefined =
  undefined;
