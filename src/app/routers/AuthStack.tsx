import { Theme } from '../../theme/Theme';
import { authScreens } from '../screens';
import { ScreenStack } from './ScreenStack';

const { statusBar, onCard } = Theme.uiColors;

/** Signing in. What the guest came for, and where he goes afterwards, stands in the store. */
export const AuthStack = () => (
  <ScreenStack
    screens={authScreens}
    screenOptions={{
      headerShown: false,
      headerTintColor: onCard,
      gestureEnabled: false,
      statusBarStyle: statusBar.backgroundStatusBar,
    }}
  />
);
