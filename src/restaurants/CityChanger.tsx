import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { Platform, StyleSheet, Text } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { globals } from '../core/globals';
import { Injector } from '../core/Injector';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import type { NavigationObject } from '../navigation/routeParams';
import { useWindowSize } from '../platform/screenSize';
import { ApplicationFlow } from '../store/application/ApplicationFlow';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import {
  isRestaurantMissingSelector,
  restaurantInfoSelector,
  restaurantsListSelector,
} from '../store/selectors';
import type { AppThunk } from '../store/types';
import { Theme } from '../theme/Theme';
import { PressSurface } from '../ui/buttons/PressSurface';
import { Icon } from '../ui/widgets/Icon';
import { showRestaurantSelect } from './restaurantSelect';

type HomeNavigation = NavigationObject & Pick<NavigationProp<ParamListBase>, 'getParent'>;

/** The restaurant's name in the header. Where there are several, guests change it here. */
export function CityChanger({ navigation }: { navigation: HomeNavigation }) {
  const dispatch = useAppDispatch();
  const { width } = useWindowSize();
  const restaurants = useAppSelector(restaurantsListSelector);
  const { Title } = useAppSelector(restaurantInfoSelector);
  const hasChoice = restaurants.length > 1;
  const ownName = hasChoice ? null : AppConfigService.getInstance().singleRestaurantCustomName;
  const name = ownName ?? Title;

  const choose = () =>
    showRestaurantSelect(
      new ApplicationNavigationService(navigation),
      restaurants,
      (domain, id, name) => {
        forgetOpenScreens(navigation);
        dispatch(changeRestaurant(domain, id, name));
      },
      true,
    );
  return (
    <PressSurface
      onPress={hasChoice ? choose : undefined}
      accessibilityLabel={name ? undefined : Theme.dictionary.auth.selectRestaurant}
      style={[styles.row, { maxWidth: Math.min(WIDEST, width - BESIDE) }]}
    >
      <Text numberOfLines={1} style={styles.title}>
        {name}
      </Text>
      {hasChoice && <Icon name="chevron-down-outline" size="small" color={uiColors.onHeader} />}
    </PressSurface>
  );
}

const PROMOTION_SCREENS: readonly string[] = [
  RouteNames.ACTION_DETAIL_SCREEN,
  RouteNames.ACTION_DETAIL_CARD_SCREEN,
];

/** The group or promotion that was open may not exist any more. All else shows what the next restaurant says. */
function forgetOpenScreens(navigation: HomeNavigation): void {
  const tabs = navigation.getParent();
  const state = tabs?.getState();
  if (!tabs || !state) return;
  const routes = state.routes.map((route) => {
    if (route.name === RouteNames.MENU_SCREEN) return { ...route, state: undefined };
    const open = route.state?.routes ?? [];
    const kept = open.findIndex(({ name }) => PROMOTION_SCREENS.includes(name));
    return kept < 1 ? route : { ...route, state: { index: kept - 1, routes: open.slice(0, kept) } };
  });
  tabs.reset({ ...state, routes } as typeof state);
}

const changeRestaurant =
  (domain: string, id: string, name: string): AppThunk<void> =>
  (dispatch, getState) => {
    if (globals.api.restaurant === id && !isRestaurantMissingSelector(getState())) return;
    const { session } = getState().application;
    dispatch(Injector.get(ApplicationFlow).onRestaurantChanged(domain, id, name, session));
  };

/** In points. Headers don't limit what stands at their side, and a long name would push the rest out. */
const WIDEST = 260;
/** Two buttons at the header's other side, and the margins. */
const BESIDE = 110;

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.smallPadding,
    marginLeft: Platform.OS === 'ios' ? 0 : sizes.padding,
  },
  title: { ...fonts.description, fontWeight: 'bold', color: uiColors.onHeader, flexShrink: 1 },
});
