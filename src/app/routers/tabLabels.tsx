import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';

/** How the tabs write their names. As in the system's own tab bars, these don't grow with the guest's letters. */
export const tabLabels: BottomTabNavigationOptions = {
  tabBarLabelStyle: { fontSize: 12 },
  tabBarAllowFontScaling: false,
};
