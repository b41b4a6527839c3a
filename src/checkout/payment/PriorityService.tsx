import type { StyleProp, ViewStyle } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import {
  clientStatePriorityServiceActiveSelector,
  clientStatePriorityServiceCostSelector,
} from '../orderData/selectors';
import { togglePriorityServiceActive } from '../orderData/thunks';
import { priorityServiceEnabledSelector, priorityServicePriceSelector } from '../selectors';
import { PaidService } from './PaidService';

/** The kitchen takes the order before others. */
export function PriorityService({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(priorityServiceEnabledSelector);
  const price = useAppSelector(priorityServicePriceSelector);
  const isActive = useAppSelector(clientStatePriorityServiceActiveSelector);
  const cost = useAppSelector(clientStatePriorityServiceCostSelector);
  // Chosen for another way to get the order, it is still paid for until the guest gives it up.
  if (!isOffered && !isActive) return null;
  const { order } = Theme.dictionary;
  return (
    <PaidService
      name={order.priorityService}
      description={order.priorityServiceDescription}
      price={isOffered ? price : cost}
      isActive={isActive}
      onPress={() => dispatch(togglePriorityServiceActive(isActive))}
      style={style}
    />
  );
}
