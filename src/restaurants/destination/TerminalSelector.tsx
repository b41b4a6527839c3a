import { memo, useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { useAppSelector } from '../../store/hooks';
import {
  addressMustBeSelectedOnEntranceSelector,
  showBlockScreenLoaderSelector,
} from '../../store/selectors';
import { Theme } from '../../theme/Theme';
import type { AnimatedViewStyle } from '../../ui/animatedStyles';
import { DEFAULT_BOUNCINESS, getSpringAnimation } from '../../ui/animations';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Divider } from '../../ui/forms/Divider';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { isDeliveryAddressChangeInProgressSelector } from '../selectors';
import { DestinationRow } from './DestinationRow';
import { OrderTypeSelect } from './OrderTypeSelect';

interface TerminalSelectorProps {
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
  /** There the restaurant may insist on an answer. */
  onMainScreen?: boolean;
  showFullAddress?: boolean;
  style?: AnimatedViewStyle;
}

/** Asks how the guest wants to get the order, and where. */
export const TerminalSelector = memo(function TerminalSelector(props: TerminalSelectorProps) {
  // Not over a restaurant that is still being loaded.
  return useAppSelector(showBlockScreenLoaderSelector) ? null : <SelectorCard {...props} />;
});

/** In ms. The card draws the guest's eye once the screen has come to rest. */
const SWELL_DELAY = 600;

function SelectorCard({ navigationService, onMainScreen, showFullAddress, style }: TerminalSelectorProps) {
  const isChanging = useAppSelector(isDeliveryAddressChangeInProgressSelector);
  const isRequired = useAppSelector(addressMustBeSelectedOnEntranceSelector);
  const [swell] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const motion = getSpringAnimation(swell, 1, true, {
      bounciness: DEFAULT_BOUNCINESS + 8,
      delay: SWELL_DELAY,
    });
    motion.start();
    return () => motion.stop();
  }, [swell]);
  const scale = swell.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.05, 1] });

  const choosePlace = () => {
    if (isChanging) return;
    const mustBeSelected = isRequired && Boolean(onMainScreen);
    navigationService.navigate(RouteNames.ORDER_DESTINATION_SCREEN, { mustBeSelected });
  };
  return (
    <CardView style={[{ transform: [{ scale }] }, style]}>
      <OrderTypeSelect style={styles.types} />
      <Divider />
      <PressSurface onPress={choosePlace} hitSlop={0} style={styles.place}>
        <DestinationRow loading={isChanging} showFullAddress={showFullAddress} />
        <Icon
          name={Platform.OS === 'ios' ? 'chevron-forward-outline' : 'ios-arrow-forward'}
          size={20}
          color={Theme.fonts.caption.color}
          style={isChanging && styles.hidden}
        />
      </PressSurface>
    </CardView>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  types: { margin: sizes.halfPadding },
  place: { flexDirection: 'row', alignItems: 'center', padding: sizes.padding },
  hidden: { opacity: 0 },
});
