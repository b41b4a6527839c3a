import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { authSelector } from '../../cabinet/selectors';
import { partialPayPointsSelector } from '../../cart/selectors';
import { globals } from '../../core/globals';
import { LONGEST_WAIT } from '../../core/server/answerInTime';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import {
  getSumToFreeDeliveryWithPartialPayPointsSelector,
  getSumToMinOrderDeliveryWithPartialPayPointsSelector,
} from '../../restaurants/delivery/selectors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';
import { CardView } from '../../ui/widgets/CardView';
import { Loader } from '../../ui/widgets/Loader';
import { updateUserPartialPointsInfo } from './actions';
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
          <BalanceLoader label={isAllowed ? points.partialPayPointsLoading : points.payWithPoints} />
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

/** The restaurant is still finding out what the guest has. If it can't, he may have it asked again. */
function BalanceLoader({ label }: { label: string }) {
  const dispatch = useAppDispatch();
  const [isAwaited, setIsAwaited] = useState(true);
  useEffect(() => {
    if (!isAwaited) return undefined;
    const limit = setTimeout(() => setIsAwaited(false), LONGEST_WAIT);
    return () => clearTimeout(limit);
  }, [isAwaited]);
  if (isAwaited) {
    return (
      <>
        <Text style={styles.text}>{label}</Text>
        <Loader size="small" style={styles.loader} />
      </>
    );
  }
  const askAgain = () => {
    setIsAwaited(true);
    dispatch(updateUserPartialPointsInfo());
  };
  const { basic, points } = Theme.dictionary;
  return (
    <>
      <Text style={styles.text}>{points.fetchError}</Text>
      <TextButton label={basic.onceMore.toUpperCase()} onPress={askAgain} />
    </>
  );
}

/** What the guest has, or what of it this order takes. */
function PointsLine({ usedPoints }: { usedPoints: number }) {
  const balance = useAppSelector(partialPayTotalPointsSelector);
  const { willBeWriteOff, yourBalance } = Theme.dictionary.points;
  // On narrow phones the line breaks, and the sign would stand alone.
  const amount = (points: number) => (
    <Text style={fonts.title}>{`${points}\u00a0${globals.currency.points.sign}`}</Text>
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
