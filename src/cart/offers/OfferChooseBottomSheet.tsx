import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { imageTypes } from '../../core/pictures';
import { alert } from '../../platform/alert';
import { ProductPicture } from '../../product/cards/ProductPicture';
import { useAppDispatch } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { SelectedImageOverlay } from '../../ui/widgets/SelectedImageOverlay';
import type { OfferCategory, OfferSpecifier } from '../types';
import { getOfferPicture } from './chosenOffer';
import { selectOfferSpecifier } from './thunks';

const IMAGE_WIDTH = 110;

/** In ms. The sheet closes first. */
const DECLINING_DELAY = 500;

export interface OfferChooseBottomSheetProps extends SheetContentProps {
  title: string;
  category: OfferCategory;
  /** The guest has to decide. */
  fixed: boolean;
  follow?: (change: Promise<unknown>) => void;
}

/** The variants of an offer. The cart gets the chosen one. */
export function OfferChooseBottomSheet({
  category,
  fixed,
  follow = () => undefined,
  onComplete,
  onLayout,
}: OfferChooseBottomSheetProps) {
  const dispatch = useAppDispatch();
  const choose = ({ IsSelected, OfferID }: OfferSpecifier) => {
    if (!IsSelected) follow(dispatch(selectOfferSpecifier(category.ID, OfferID)));
    onComplete();
  };
  const decline = () => {
    const { cancelPressAlertDescription, cancelPressAlertTitle } = Theme.dictionary.offers;
    onComplete();
    setTimeout(() => alert(cancelPressAlertTitle, cancelPressAlertDescription), DECLINING_DELAY);
  };
  return (
    <View onLayout={onLayout} style={styles.content}>
      {category.OffersSpecifiers.map((offer) => (
        <OfferChooseBottomSheetItem key={offer.OfferID} offer={offer} onPress={() => choose(offer)} />
      ))}
      {fixed && (
        <PressSurface onPress={decline} hitSlop={0} style={styles.decline}>
          <Text style={styles.declineLabel}>{Theme.dictionary.offers.ignoreOfferSelectButton}</Text>
        </PressSurface>
      )}
    </View>
  );
}

function OfferChooseBottomSheetItem({ offer, onPress }: { offer: OfferSpecifier; onPress: () => void }) {
  const { IsSelected, SiteTitle } = offer;
  const height =
    AppConfigService.getInstance().getImageHeightByType(imageTypes.OFFER, IMAGE_WIDTH) ?? IMAGE_WIDTH;
  return (
    <PressSurface role="radio" checked={IsSelected} onPress={onPress} hitSlop={0} style={styles.row}>
      <View style={[styles.picture, { height }]}>
        <ProductPicture uri={getOfferPicture(offer, IMAGE_WIDTH, height)} style={StyleSheet.absoluteFill} />
        <SelectedImageOverlay selected={IsSelected} iconSize={26} />
      </View>
      <Text style={[styles.title, IsSelected && styles.chosenTitle]}>{SiteTitle}</Text>
    </PressSurface>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  content: { minHeight: 200, paddingBottom: sizes.padding },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    paddingHorizontal: sizes.padding,
    paddingVertical: sizes.halfPadding,
  },
  picture: { width: IMAGE_WIDTH, borderRadius: radius.card, overflow: 'hidden' },
  title: { ...fonts.title, flex: 1, color: uiColors.onCard },
  chosenTitle: { fontWeight: '700' },
  decline: { height: 60, alignItems: 'center', justifyContent: 'center' },
  declineLabel: { ...fonts.title, color: colors.accent },
});
