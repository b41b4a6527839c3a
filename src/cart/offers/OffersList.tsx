import { ScrollView, StyleSheet, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { SectionTitle } from '../../ui/widgets/SectionTitle';
import { offersInUsedSelector } from '../selectors';
import { OfferGroup } from './OfferGroup';
import { showOffersGroupSelect } from './offersGroupSelect';

/** In points. Wider screens show more cards rather than larger ones. */
const WIDEST_PICTURE = 234;
/** Of the screen, so that the next card shows at the edge. */
const PICTURE_SHARE = 0.6;

interface OffersListProps {
  navigationService: ApplicationNavigationService;
}

/** The offers that apply to the cart, side by side. */
export function OffersList({ navigationService }: OffersListProps) {
  const groups = useAppSelector(offersInUsedSelector);
  const screenWidth = useAppSelector((state) => state.deviceInfo.screen.width);
  const config = AppConfigService.getInstance();
  const shown = groups.filter(({ OffersSpecifiers }) => OffersSpecifiers.length > 0);
  if (!config.showCartOffers || shown.length === 0) return null;

  const imageWidth = Math.min(PICTURE_SHARE * screenWidth, WIDEST_PICTURE);
  const imageHeight = config.getImageHeightByType(imageTypes.OFFER, imageWidth) ?? imageWidth;
  return (
    <View style={styles.block}>
      <SectionTitle icon="pricetags-outline" title={Theme.dictionary.otherTabScreen.actions[0]} />
      <ScrollView
        horizontal
        indicatorStyle={Theme.lightTheme ? 'black' : 'white'}
        contentContainerStyle={styles.strip}
      >
        {shown.map((group, index) => (
          <OfferGroup
            key={group.ID}
            group={group}
            index={index}
            imageWidth={imageWidth}
            imageHeight={imageHeight}
            onChoosePress={(follow) => showOffersGroupSelect(navigationService, group, false, follow)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  // The cards run to the edges of the screen.
  block: { marginHorizontal: -sizes.padding },
  strip: { gap: sizes.padding, paddingHorizontal: sizes.padding, paddingBottom: sizes.padding },
});
