import type { StyleProp, ViewStyle } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { serviceFeeEnabledSelector, serviceFeePriceSelector } from '../../store/selectors';
import { clientStateServiceFeeActiveSelector } from '../orderData/selectors';
import { toggleServiceFeeActive } from '../orderData/thunks';
import { PaidService } from './PaidService';

/** What the guest may add to his order for the restaurant's service. */
export function ServiceFee({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(serviceFeeEnabledSelector);
  const price = useAppSelector(serviceFeePriceSelector) ?? 0;
  const isActive = useAppSelector(clientStateServiceFeeActiveSelector);
  if (!isOffered) return null;
  return (
    <PaidService
      name={AppConfigService.getInstance().serviceFeeName}
      price={price}
      isActive={isActive}
      onPress={() => dispatch(toggleServiceFeeActive(isActive))}
      style={style}
    />
  );
}
