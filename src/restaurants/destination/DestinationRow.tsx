import { StyleSheet, Text, View } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import { Loader } from '../../ui/widgets/Loader';
import { v2isTerminalSelectedSelector, v2orderDestinationStringSelector } from '../selectors';
import { AverageDeliveryTimeV2, ScreensForAverageDelivery } from './AverageDeliveryTime';

interface DestinationRowProps {
  loading?: boolean;
  /** On as many lines as it takes. */
  showFullAddress?: boolean;
}

/** At the end of an address, with the flat. */
const HOUSE = / \d\S*(, \S+)?$/;

/** Where the order goes, or the question where it shall go. */
export function DestinationRow({ loading, showFullAddress }: DestinationRowProps) {
  const orderType = useAppSelector(orderTypeSelector);
  const isKnown = useAppSelector(v2isTerminalSelectedSelector);
  const { title, placeholder } = useAppSelector(v2orderDestinationStringSelector);
  const place = title || placeholder;
  const placeStyle = [styles.place, !isKnown && styles.question];
  // A long street makes room for the house, by which addresses differ.
  const [house = ''] = (!showFullAddress && place.match(HOUSE)) || [];
  return (
    <View style={styles.row}>
      {loading ? (
        <Loader size="small" style={styles.loader} />
      ) : (
        <Icon
          name={orderType === orderTypes.pickup ? 'location-outline' : 'home-outline'}
          size={20}
          color={fonts.caption.color}
        />
      )}
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={showFullAddress ? undefined : 1} style={[placeStyle, styles.street]}>
            {place.slice(0, place.length - house.length)}
          </Text>
          {house !== '' && <Text style={placeStyle}>{house.replaceAll(' ', '\u00a0')}</Text>}
        </View>
        <AverageDeliveryTimeV2 screen={ScreensForAverageDelivery.inMainScreen} />
      </View>
    </View>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  loader: { flex: 0, width: 20 },
  texts: { flex: 1, marginHorizontal: sizes.padding },
  line: { flexDirection: 'row' },
  street: { flexShrink: 1 },
  place: { ...fonts.title, fontSize: 15 },
  question: { color: fonts.caption.color },
});
