import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { NavigationObject } from '../../navigation/routeParams';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { ToolbarButton } from '../../ui/buttons/ToolbarButton';
import { notificationsCountSelector } from './selectors';

/** The bell in a header. It tells how many notifications are new. */
export function NotificationTopBarButton({ navigation }: { navigation: NavigationObject }) {
  const count = useAppSelector(notificationsCountSelector);
  return (
    <ToolbarButton
      name={count > 0 ? 'notifications' : 'notifications-outline'}
      label={Theme.dictionary.otherTabScreen.notifications}
      count={count}
      onPress={() => new ApplicationNavigationService(navigation).navigate(RouteNames.NOTIFICATIONS_SCREEN)}
    />
  );
}
