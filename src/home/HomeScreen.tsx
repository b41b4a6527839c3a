import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { Theme } from '../theme/Theme';
import { later } from '../ui/later';
import { MenuItem } from '../ui/widgets/MenuItem';
import { StaticImage } from '../ui/widgets/StaticImage';

const IncompleteOrders = later(() => import('../checkout/tracking/IncompleteOrders'), 'IncompleteOrders', {
  isExtra: true,
});
const LastOrderStatus = later(() => import('../checkout/tracking/LastOrderStatus'), 'LastOrderStatus', {
  isExtra: true,
});

/** The start page of a guest who has entered the restaurant. */
export function HomeScreen({ navigation, route }: ScreenProps<'home'>) {
  const [navigationService] = useState(() => new ApplicationNavigationService(navigation, route));
  const isVisible = useIsFocused();
  const { deliveryButtonTitle, deliveryButtonDescription } = AppConfigService.getInstance();
  const [title, description] = Theme.dictionary.otherTabScreen.delivery;
  return (
    <ScrollView style={styles.screen}>
      <IncompleteOrders isVisible={isVisible} navigationService={navigationService} style={styles.order} />
      <LastOrderStatus navigationService={navigationService} style={styles.order} />
      <MenuItem
        label={deliveryButtonTitle ?? title}
        description={deliveryButtonDescription ?? description}
        leftIcon={
          <StaticImage
            source={Theme.icons.main.delivery}
            color={Theme.fonts.caption.color}
            style={styles.icon}
          />
        }
        onPress={() => navigation.navigate(RouteNames.DELIVERY_MAP_SCREEN)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Theme.uiColors.card },
  order: { marginHorizontal: Theme.sizes.padding, marginVertical: Theme.sizes.halfPadding },
  icon: { width: 24, height: 24 },
});
