import type { ScreenProps } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';
import { authScreens } from '../screens';
import { ScreenStack } from './ScreenStack';

const { statusBar, onCard } = Theme.uiColors;

/** Signing in leads back to where it was asked for, which its first screen must know. */
export function AuthStack({ route }: ScreenProps<'Auth'>) {
  const { Login, ...others } = authScreens;
  return (
    <ScreenStack
      screens={{ Login: Login && { ...Login, initialParams: route.params }, ...others }}
      screenOptions={{
        headerShown: false,
        headerTintColor: onCard,
        gestureEnabled: false,
        statusBarStyle: statusBar.backgroundStatusBar,
      }}
    />
  );
}
