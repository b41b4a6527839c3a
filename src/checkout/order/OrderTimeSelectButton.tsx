import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { answerInTime, LONGEST_WAIT } from '../../core/server/answerInTime';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import {
  AverageDeliveryTimeV2,
  ScreensForAverageDelivery,
} from '../../restaurants/destination/AverageDeliveryTime';
import { v2isTerminalSelectedSelector } from '../../restaurants/selectors';
import { updateTerminalSchedule } from '../../restaurants/terminals/actions';
import {
  showRestaurantClosedWarningSelector,
  v2IsTimeSelectedSelector,
  v2isCanOrderNowSelector,
  v2terminalScheduleSelector,
} from '../../restaurants/timing/selectors';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';
import { isClientStateASAPSelector } from '../orderData/selectors';
import { deliveryTimeStringSelector } from '../orderData/timeSelectors';
import { ASAPError } from '../time/ASAPError';
import { ForwardIcon } from './ForwardIcon';
import { rowStyles } from './rowStyles';

interface OrderTimeSelectButtonProps {
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
}

/** When the order is wanted, and the way to another time. */
export function OrderTimeSelectButton({ navigationService }: OrderTimeSelectButtonProps) {
  const hasTerminal = useAppSelector(v2isTerminalSelectedSelector);
  const isScheduleKnown = useAppSelector(v2terminalScheduleSelector) !== null;
  const time = useAppSelector(deliveryTimeStringSelector);
  const isAsap = useAppSelector(isClientStateASAPSelector);
  const isClosed = useAppSelector(showRestaurantClosedWarningSelector);
  useOpening();
  if (hasTerminal && !isScheduleKnown) return <UnknownTime />;
  if (time === null) return <ASAPError hideIfTimeSelected style={styles.onlyError} />;

  return (
    <>
      <PressSurface
        onPress={() => navigationService.navigate(RouteNames.ORDER_TIME_SELECT_SCREEN)}
        disabled={!hasTerminal}
        hitSlop={0}
        style={[rowStyles.row, !hasTerminal && styles.dimmed]}
      >
        <Icon name="time" size={18} />
        <View style={styles.texts}>
          <Text style={styles.time}>{time ?? Theme.dictionary.order.atTheTime}</Text>
          {isAsap && <AverageDeliveryTimeV2 screen={ScreensForAverageDelivery.inOrderScreen} />}
        </View>
        <ForwardIcon />
      </PressSurface>
      {isClosed && <ASAPError hideIfTimeSelected />}
    </>
  );
}

const MINUTE = 60_000;

/** Whoever waits on the screen until the point opens can go on then. */
function useOpening(): void {
  const dispatch = useAppDispatch();
  const isInForeground = useAppSelector((state) => state.application.backgroundState === 'active');
  const isSeen = useIsFocused() && isInForeground;
  const isClosed = useAppSelector(
    (state) => !v2isCanOrderNowSelector(state) && !v2IsTimeSelectedSelector(state),
  );
  useEffect(() => {
    if (!isSeen || !isClosed) return;
    const timer = setInterval(() => dispatch(updateTerminalSchedule()), MINUTE);
    return () => clearInterval(timer);
  }, [dispatch, isSeen, isClosed]);
}

/** In ms. By then most answers are there; a second question tells a refusal from a slow one. */
const SECOND_TRY = 2000;

/** It isn't known when the point takes orders. When that lasts, the guest can ask again. */
function UnknownTime() {
  const dispatch = useAppDispatch();
  const [isAsking, setIsAsking] = useState(true);
  const ask = async () => {
    setIsAsking(true);
    await answerInTime(Promise.resolve(dispatch(updateTerminalSchedule(true)))).catch(() => undefined);
    setIsAsking(false);
  };
  const askOnceMore = useEffectEvent(ask);
  useEffect(() => {
    const timers = [
      setTimeout(() => askOnceMore(), SECOND_TRY),
      setTimeout(() => setIsAsking(false), LONGEST_WAIT),
    ];
    return () => timers.forEach(clearTimeout);
  }, []);
  const { basic, warnings } = Theme.dictionary;
  return (
    <PressSurface onPress={ask} disabled={isAsking} hitSlop={0} style={rowStyles.row}>
      <Icon name="time" size={18} />
      <Text role="status" style={[rowStyles.text, !isAsking && styles.failure]}>
        {isAsking ? '...' : warnings.networkRequestError}
      </Text>
      {!isAsking && <Text style={styles.again}>{basic.onceMore}</Text>}
    </PressSurface>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  dimmed: { opacity: 0.37 },
  onlyError: { fontSize: 13, marginVertical: sizes.padding },
  texts: { flex: 1 },
  time: { ...fonts.description, color: uiColors.onCard },
  failure: { color: colors.error },
  again: { ...fonts.caption, color: uiColors.button, fontWeight: '500' },
});
