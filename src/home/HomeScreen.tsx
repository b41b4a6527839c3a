import { ScrollView, StyleSheet } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { Theme } from '../theme/Theme';
import { MenuItem } from '../ui/widgets/MenuItem';
import { StaticImage } from '../ui/widgets/StaticImage';

/** The start page of a guest who has entered the restaurant. */
export function HomeScreen({ navigation }: ScreenProps<'home'>) {
  const { deliveryButtonTitle, deliveryButtonDescription } = AppConfigService.getInstance();
  const [title, description] = Theme.dictionary.otherTabScreen.delivery;
  return (
    <ScrollView style={styles.screen}>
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
  icon: { width: 24, height: 24 },
});
