import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { FittingText } from '../../platform/fittingText';

export const tabLabels: BottomTabNavigationOptions = {
  tabBarLabel: ({ color, children }) => (
    <FittingText style={{ fontSize: 12, fontWeight: '500', color }}>{children}</FittingText>
  ),
};
