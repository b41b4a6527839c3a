import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { authSelector } from '../../cabinet/selectors';
import { partialPayPointsSelector } from '../../cart/selectors';
import { globals } from '../../core/globals';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import {
  getSumToFreeDeliveryWithPartialPayPointsSelector,
  getSumToMinOrderDeliveryWithPartialPayPointsSelector,
} from '../../restaurants/delivery/selectors';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';
import { CardView } from '../../ui/widgets/CardView';
import { Loader } from '../../ui/widgets/Loader';
import { PartialPay } from './PartialPay';
import { PartialPayRemover } from './PartialPayRemover';
import {
  isPartialPayInitializedSelector,
  partialPayAllowedMessageSelector,
  partialPayAllowedSelector,
  partialPayEnabledSelector,
  partialPayTotalPointsSelector,
} from './selectors';

interface PartialPayHeaderProps {
  navigationService: ApplicationNavigationService;
  style?: StyleProp<ViewStyle>;
}

/** The guest's points, those that pay a part of this order, and the way to change them. */
export function PartialPayHeader({ navigationService, style }: PartialPayHeaderProps) {
  const isOffered = useAppSelector(partialPayEnabledSelector);
  const isAllowed = useAppSelector(partialPayAllowedSelector);
  const isBalanceKnown = useAppSelector(isPartialPayInitializedSelector);
  const message = useAppSelector(partialPayAllowedMessageSelector);
  const usedPoints = useAppSelector(partialPayPointsSelector);
  const sumToFreeDelivery = useAppSelector(getSumToFreeDeliveryWithPartialPayPointsSelector);
  const sumToMinOrder = useAppSelector(getSumToMinOrderDeliveryWithPartialPayPointsSelector);
  const isSignedIn = useAppSelector(authSelector);
  if (!isOffered) return null;

  const { auth, basic, points } = Theme.dictionary;
  const openSheet = () => showComponentBottomSheet(navigationService, PartialPay, { useDefaultScroll: true });
  // The remover has a way there of its own.
  const button = (label: string) =>
    sumToFreeDelivery === undefined &&
    sumToMinOrder === undefined && <TextButton label={label.toUpperCase()} onPress={openSheet} />;

  const renderState = () => {
    if (!isSignedIn) {
      return (
        <>
          <View style={styles.row}>
            <Text style={styles.text}>{points.payWithPoints}</Text>
            {button(basic.expand)}
          </View>
          <Text style={fonts.error}>{auth.forAuthedOnly}</Text>
        </>
      );
    }
    if (!isBalanceKnown) {
      return (
        <View style={styles.row}>
          <Text style={styles.text}>{isAllowed ? points.partialPayPointsLoading : points.payWithPoints}</Text>
          <Loader size="small" style={styles.loader} />
        </View>
      );
    }
    if (!isAllowed) {
      return (
        <>
          <PointsLine usedPoints={usedPoints} />
          <Text style={fonts.caption}>{points.partialPayNotAllowed}</Text>
          {message !== '' && <Text style={fonts.caption}>{message}</Text>}
        </>
      );
    }
    return (
      <View style={styles.row}>
        <PointsLine usedPoints={usedPoints} />
        {button(usedPoints > 0 ? basic.alter : basic.use)}
      </View>
    );
  };
  return (
    <CardView rootStyle={style} contentStyle={styles.card}>
      {renderState()}
      <PartialPayRemover
        sumToFreeDelivery={sumToFreeDelivery}
        sumToMinOrder={sumToMinOrder}
        usedPoints={usedPoints}
        onChangeManuallyPressed={openSheet}
      />
    </CardView>
  );
}

/** What the guest has, or what of it this order takes. */
function PointsLine({ usedPoints }: { usedPoints: number }) {
  const balance = useAppSelector(partialPayTotalPointsSelector);
  const { willBeWriteOff, yourBalance } = Theme.dictionary.points;
  const amount = (points: number) => (
    <Text style={fonts.title}>{`${points} ${globals.currency.points.sign}`}</Text>
  );
  if (usedPoints <= 0) {
    return (
      <Text style={styles.text}>
        {`${yourBalance}: `}
        {amount(balance)}
      </Text>
    );
  }
  return (
    <Text style={styles.text}>
      {`${willBeWriteOff[0]}: `}
      {amount(usedPoints)}
      {` ${willBeWriteOff[1]} `}
      {amount(balance)}
    </Text>
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  card: { gap: sizes.smallPadding, padding: sizes.padding },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  text: { ...fonts.description, flex: 1 },
  loader: { flexGrow: 0, flexBasis: 'auto' },
});
