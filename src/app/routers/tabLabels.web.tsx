import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useTheme } from '@react-navigation/native';
import { FittingText } from '../../platform/fittingText';

export const tabLabels: BottomTabNavigationOptions = {
  tabBarLabel: ({ color, children }) => <TabLabel color={color} text={children} />,
};

function TabLabel({ color, text }: { color: string; text: string }) {
  const { fonts } = useTheme();
  return <FittingText style={[fonts.medium, { fontSize: 12, color }]}>{text}</FittingText>;
}
