/*
 * Chooses the lines for the bar from the zone, address and flags in the store. A closed zone comes
 * first, then a two-stage restaurant, which gets just the address or the question; otherwise
 * heading, address and terms follow one another.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppSelector } from '../../store/hooks';
import { isOneStageCartSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { DeliveryRules } from '../maps/DeliveryRules';
import {
  mapDeliveryIsOutOfPolygonSelector,
  mapDeliveryIsPolygonInactive,
  mapDeliverySelectedPolygonSelector,
  mapDeliverySelectedSuggestSelector,
} from './selectors';

/** Where the guest's address lies, and what delivery there costs. */
export function ZoneInformation() {
  const zone = useAppSelector(mapDeliverySelectedPolygonSelector);
  const isClosed = useAppSelector(mapDeliveryIsPolygonInactive);
  const isOutside = useAppSelector(mapDeliveryIsOutOfPolygonSelector);
  const suggest = useAppSelector(mapDeliverySelectedSuggestSelector);
  const isOneStage = useAppSelector(isOneStageCartSelector);
  const { deliveryInactivePolygonError, hideDistrictName } = AppConfigService.getInstance();
  const { address, addressErrors } = Theme.dictionary;

  // Without a suggestion there is no element, so React draws nothing here and ?? falls through to
  // the question.
  const place = suggest && <Text style={styles.name}>{suggest.getTitle()}</Text>;
  const question = <Text style={fonts.caption}>{address.findZoneDescription}</Text>;

  const content = () => {
    if (isClosed) {
      return (
        <>
          {place}
          <Text style={fonts.error}>{deliveryInactivePolygonError || addressErrors.areaInactive}</Text>
        </>
      );
    }
    // The map itself tells the terms there.
    if (!isOneStage) return place ?? question;

    // Being outside wins over the zone's name, and an empty name falls back to the general
    // heading. hideDistrictName takes away the first two but not the general heading, so an
    // address outside then stands by itself.
    const title = isOutside ? address.outOfDeliveryZone : zone?.polygonTitle || address.deliveryZones;
    const terms = zone ? <DeliveryRules priceRules={zone.priceString} /> : question;
    return (
      <>
        {(!hideDistrictName || title === address.deliveryZones) && <Text style={styles.name}>{title}</Text>}
        {place}
        {!isOutside && terms}
      </>
    );
  };
  // Screen readers announce new lines here without the guest having to move to them.
  return (
    <View role="status" aria-live="polite" style={styles.lines}>
      {content()}
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  lines: { flex: 1, gap: sizes.smallPadding, paddingVertical: sizes.halfPadding },
  name: { ...fonts.title, fontWeight: 'bold' },
});
