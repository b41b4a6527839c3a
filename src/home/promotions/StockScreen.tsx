import { FlatList, StyleSheet } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { allActionsSelector } from '../../menu/selectors';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import type { ScreenProps } from '../../navigation/routeParams';
import type { PromoAction } from '../../restaurants/promotions/types';
import { useAppSelector } from '../../store/hooks';
import { isPadSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { ListItem } from '../../ui/widgets/ListItem';
import { getSmallStockImageWidth, SmallStockView } from './SmallStockView';
import { getLargeStockImageWidth, StockView } from './StockView';

/** The restaurant's promotions. */
export function StockScreen({ navigation, route }: ScreenProps<'Actions'> | ScreenProps<'ActionsAboveTabs'>) {
  const stocks = useAppSelector(allActionsSelector);
  const screenWidth = useAppSelector(({ deviceInfo }) => deviceInfo.screen.width);
  const isPad = useAppSelector(isPadSelector);

  const config = AppConfigService.getInstance();
  const isSmall = config.isSmallActionImage();
  const width = (isSmall ? getSmallStockImageWidth : getLargeStockImageWidth)(screenWidth, isPad);
  const imageSize = { width, height: config.getImageHeightByType(imageTypes.ACTION, width) };
  const View = isSmall ? SmallStockView : StockView;

  const service = new ApplicationNavigationService(navigation);
  const open = ({ ID: id, Title: headerTitle }: PromoAction) =>
    route.name === 'Actions'
      ? service.navigate(RouteNames.ACTION_DETAIL_CARD_SCREEN, { id, headerTitle })
      : service.navigate(RouteNames.ACTION_DETAIL_SCREEN, { id });

  const columns = isPad ? 2 : 1;
  return (
    <FlatList
      // A list can't change its columns.
      key={columns}
      numColumns={columns}
      data={stocks}
      keyExtractor={({ ID }) => ID}
      renderItem={({ item, index }) => (
        <ListItem index={index} noBottomMargin={!isSmall}>
          <View stock={item} imageSize={imageSize} index={index} onPress={() => open(item)} />
        </ListItem>
      )}
      style={styles.screen}
      contentContainerStyle={styles.list}
    />
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { paddingVertical: sizes.padding, gap: sizes.padding },
});
