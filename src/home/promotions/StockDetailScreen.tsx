import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { stockDetailsSelector } from '../../menu/selectors';
import type { ScreenProps } from '../../navigation/routeParams';
import { useWindowSize } from '../../platform/screenSize';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Image } from '../../ui/widgets/Image';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { CustomStockDescription } from './CustomStockDescription';
import { HtmlDescription } from './HtmlDescription';

/** All about one promotion. */
export function StockDetailScreen({ route }: ScreenProps<'Action'> | ScreenProps<'ActionCard'>) {
  const stock = useAppSelector((state) => stockDetailsSelector(state, route.params.id));
  const { width } = useWindowSize();
  if (!stock) {
    return (
      <View style={[styles.screen, styles.empty]}>
        <Text style={fonts.description}>{Theme.dictionary.dataErrors.actionNotFound}</Text>
      </View>
    );
  }

  const config = AppConfigService.getInstance();
  const hasPicture = !config.isSmallActionImage() && !!stock.ImageSmallEventCrop;
  const height = config.getImageHeightByType(imageTypes.ACTION, width);
  // Over the modal stands a round button, which needs its room where no picture is.
  const isUnderButton = !hasPicture && route.name === 'Action';
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      contentContainerStyle={isUnderButton && styles.underButton}
    >
      {isUnderButton && <SafeAreaView edges={['top']} />}
      {hasPicture && (
        <Image source={{ uri: stock.ImageSmallEventCrop }} index={0} style={{ width, height }} />
      )}
      <View style={[styles.texts, cardOnOwnGround()]}>
        <Text role="heading" style={fonts.bigTitle}>
          {stock.Title}
        </Text>
        {!!stock.Teaser && <Text style={fonts.caption}>{stock.Teaser}</Text>}
        {stock.DescriptionMobile ? (
          <CustomStockDescription description={stock.DescriptionMobile} />
        ) : (
          <HtmlDescription html={stock.Description} />
        )}
      </View>
    </ScrollView>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  empty: { alignItems: 'center', justifyContent: 'center' },
  underButton: { paddingTop: 4 * sizes.padding },
  texts: { gap: sizes.padding, padding: sizes.padding },
});
