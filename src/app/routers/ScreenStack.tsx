import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { headerOptions } from '../../navigation/headerOptions';
import type { RouteParams } from '../../navigation/routeParams';
import { screenLayout } from '../../navigation/screenLayout';
import { useSettings } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import type { ScreenEntry, ScreenTable } from '../screens';
import { headerBack } from './headerBack';

const Stack = createNativeStackNavigator<RouteParams>();

export const StackScreen = Stack.Screen;

interface ScreenStackProps {
  screens: ScreenTable;
  /** The first of the table by default. */
  initialRouteName?: keyof RouteParams;
  /** What holds for all screens that don't say otherwise. */
  screenOptions?: NativeStackNavigationOptions;
  /** Whose screens they are: with another one they begin anew. */
  owner?: string;
  /** Screens that are navigators themselves. */
  children?: ReactNode;
}

/** A navigator with the screens of one part of the table. */
export function ScreenStack({ screens, initialRouteName, screenOptions, owner, children }: ScreenStackProps) {
  useSettings();
  return (
    <Stack.Navigator
      screenLayout={screenLayout}
      initialRouteName={initialRouteName}
      screenOptions={{
        ...headerOptions,
        ...headerBack,
        headerBackTitle: Theme.dictionary.basic.goBack,
        ...screenOptions,
      }}
    >
      {Object.entries(screens).map(([name, screen]) => (
        <Stack.Screen
          key={name}
          navigationKey={owner}
          name={name as keyof RouteParams}
          {...(screen as ScreenEntry)}
        />
      ))}
      {children}
    </Stack.Navigator>
  );
}
