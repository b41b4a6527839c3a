import { AppConfigService } from '../../core/AppConfigService';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { Theme } from '../../theme/Theme';
import { MenuItem } from '../../ui/widgets/MenuItem';

/** Pages that the restaurant adds to the home screen. */
export const CustomLinks = ({ navigationService }: { navigationService: ApplicationNavigationService }) =>
  AppConfigService.getInstance().mainScreenExternalLinks?.map((link) => (
    <MenuItem
      key={`${link.title} ${link.url}`}
      label={link.title}
      description={link.description}
      iconName={link.iconName}
      iconType={link.iconType}
      iconSize={link.iconSize}
      iconColor={Theme.fonts.caption.color}
      withLeftPadding={!link.iconName}
      onPress={() =>
        navigationService.navigate(RouteNames.SIMPLE_WEB_VIEW, { url: link.url, headerTitle: link.title })
      }
    />
  ));
