import { Platform, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { isPadSelector } from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import { HorizontalSlider } from '../../ui/lists/HorizontalSlider';
import { cardOnOwnGround } from '../../ui/widgets/ownGround';
import { SectionTitle } from '../../ui/widgets/SectionTitle';
import { DiscountItem, type DiscountItemProps } from './DiscountItem';
import { getDiscountAggregatorInfo } from './thunks';
import type { DiscountAggregatorItem } from './types';

type DiscountAggregatorProps = Pick<
  DiscountItemProps,
  'navigationService' | 'checkShowAddressSelectBeforeProductAdded' | 'showTimer'
> & { style?: StyleProp<ViewStyle> };

/** What is cheaper for a short time. Nothing while there is no such thing. */
export function DiscountAggregator({ style, ...shared }: DiscountAggregatorProps) {
  const dispatch = useAppDispatch();
  const enabled = useAppSelector(({ discountAggregator }) => discountAggregator.enabled);
  const items = useAppSelector(({ discountAggregator }) => discountAggregator.items);
  const isPad = useAppSelector(isPadSelector);
  if (!enabled) return null;

  const hasSeveral = items.length > 1;
  const { discountAggregatorMessage: message } = AppConfigService.getInstance();
  const card = { ...shared, onTimerEnd: () => dispatch(getDiscountAggregatorInfo()) };
  return (
    <View style={style}>
      <SectionTitle
        title={Theme.dictionary.menu.discountTimeTitle}
        icon="timer-outline"
        style={cardOnOwnGround()}
      />
      {hasSeveral && !!message && <Text style={[styles.message, cardOnOwnGround()]}>{message}</Text>}
      {isPad && hasSeveral ? <Grid items={items} card={card} /> : <Pager items={items} card={card} />}
    </View>
  );
}

interface CardsProps {
  items: readonly DiscountAggregatorItem[];
  card: Omit<DiscountItemProps, 'item' | 'width'>;
}

const Grid = ({ items, card }: CardsProps) => (
  <View style={styles.grid}>
    {items.map((item) => (
      <View key={item.id} style={styles.cell}>
        <DiscountItem {...card} item={item} />
      </View>
    ))}
  </View>
);

function Pager({ items, card }: CardsProps) {
  const screenWidth = useAppSelector(({ deviceInfo }) => deviceInfo.screen.width);
  const width = screenWidth - 2 * sizes.padding;
  return (
    <HorizontalSlider
      data={items}
      keyExtractor={({ id }) => id}
      renderItem={(item) => <DiscountItem {...card} item={item} width={width} />}
      itemWidth={width}
      snapToInterval={screenWidth}
      disableIntervalMomentum
      decelerationRate={Platform.OS === 'ios' ? 0.4 : 0.7}
    />
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  message: { ...fonts.caption, marginHorizontal: sizes.padding, marginBottom: sizes.halfPadding },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: sizes.padding / 2 },
  cell: { width: '50%', padding: sizes.padding / 2 },
});
