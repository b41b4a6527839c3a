/*
 * Draws the delivery areas from the store as cards in two columns, and shows an area's cities and
 * price in an alert when its card is pressed. Without areas it draws nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { alert } from '../../platform/alert';
import type { DeliveryArea } from '../../restaurants/types';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { CardView } from '../../ui/widgets/CardView';
import { deliveryAreasSelector } from './selectors';

/** The parts of the town with what delivery there costs, in the restaurant's own words. */
export function DeliveryAreas() {
  const areas = useAppSelector(deliveryAreasSelector);
  if (areas.length === 0) return null;
  return (
    <View style={styles.grid}>
      {areas.map((area, index) => (
        <View key={area.ID || index} style={[styles.cell, index % 2 ? styles.second : styles.first]}>
          <AreaCard area={area} />
        </View>
      ))}
    </View>
  );
}

function AreaCard({ area: { Name, Color, CitiesInclude, MinDeliveryPrice } }: { area: DeliveryArea }) {
  // The colour may come with or without its hash: ff0000 and #ff0000 both give #ff0000. An empty
  // one stays empty, and the header then gets no background.
  const backgroundColor = Color && `#${Color.replace(/^#/, '')}`;
  return (
    <CardView>
      <PressSurface onPress={() => alert(Name, `${CitiesInclude}\n${MinDeliveryPrice}`)} hitSlop={0}>
        <View style={[styles.header, backgroundColor ? { backgroundColor } : null]}>
          <Text numberOfLines={1} style={styles.name}>
            {Name}
          </Text>
        </View>
        <Text style={styles.price}>{MinDeliveryPrice}</Text>
      </PressSurface>
    </CardView>
  );
}

const { fonts, sizes } = Theme;

/**
 * Two cells fill a row completely, so the gap between the columns has to come from padding inside
 * them: half on the right of even cells, half on the left of odd ones.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: sizes.padding, rowGap: sizes.padding },
  cell: { width: '50%' },
  first: { paddingRight: sizes.padding / 2 },
  second: { paddingLeft: sizes.padding / 2 },
  header: { padding: sizes.halfPadding },
  name: { ...fonts.title, color: '#fff' },
  price: { ...fonts.description, paddingHorizontal: sizes.halfPadding, paddingVertical: sizes.padding },
});
