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

/** Where the order goes, or the question where it shall go. */
export function DestinationRow({ loading, showFullAddress }: DestinationRowProps) {
  const orderType = useAppSelector(orderTypeSelector);
  const isKnown = useAppSelector(v2isTerminalSelectedSelector);
  const { title, placeholder } = useAppSelector(v2orderDestinationStringSelector);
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
        <Text
          numberOfLines={showFullAddress ? undefined : 1}
          style={[styles.place, !isKnown && styles.question]}
        >
          {title || placeholder}
        </Text>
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
  place: { ...fonts.title, fontSize: 15 },
  question: { color: fonts.caption.color },
});
