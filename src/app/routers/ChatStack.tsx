import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppConfigService } from '../../core/AppConfigService';
import { RouteNames } from '../../navigation/routeNames';
import type { RouteParams } from '../../navigation/routeParams';
import { PlainScreen } from '../../ui/screens/PlainScreen';

const Stack = createNativeStackNavigator<RouteParams>();

export function ChatStack() {
  return (
    <Stack.Navigator>
      <Stack.Screen
        name={RouteNames.WEBIM_CHAT_SCREEN}
        component={PlainScreen}
        options={{ title: AppConfigService.getInstance().webimConfig.chatTitle }}
      />
    </Stack.Navigator>
  );
}
