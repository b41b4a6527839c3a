import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { fetchClientState } from '../../cart/clientState/thunks';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { restaurantGmtOffsetSelector } from '../../store/selectors';
import { showSuccessMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { onOrderEvent } from '../placing/keepOrder';
import { whoseOrdersSelector } from '../selectors';
import { askCancellableOrders, type CancellableOrder } from './cancellableOrders';
import { IncompleteOrder } from './IncompleteOrder';

interface IncompleteOrdersProps {
  /** The guest sees the screen. Whenever that changes the orders are read again. */
  isVisible: boolean;
  navigationService: ApplicationNavigationService;
  style?: StyleProp<ViewStyle>;
}

/** The guest's orders that wait for something, mostly for their payment. Each restaurant knows its own. */
export const IncompleteOrders = (props: IncompleteOrdersProps) => (
  <OrdersOfRestaurant key={useAppSelector(whoseOrdersSelector)} {...props} />
);

function OrdersOfRestaurant({ isVisible, navigationService, style }: IncompleteOrdersProps) {
  const dispatch = useAppDispatch();
  const gmtOffset = useAppSelector(restaurantGmtOffsetSelector);
  /** An order that couldn't be taken to the bank leaves the guest on this screen. */
  const placedHere = useAppSelector(({ orderInfo }) => isVisible && orderInfo.orderId);
  const [orders, setOrders] = useState<readonly CancellableOrder[]>([]);

  const question = useRef({ isOpen: false, isOld: false });
  /** One question at a time. What was asked before the last wish to know is asked once more. */
  const updateOrders = async () => {
    const { current } = question;
    current.isOld = current.isOpen;
    if (current.isOpen) return;
    current.isOpen = true;
    let answer: readonly CancellableOrder[] | undefined;
    do {
      current.isOld = false;
      answer = await askCancellableOrders().catch(() => []);
    } while (current.isOld);
    current.isOpen = false;
    if (answer) setOrders(answer);
  };
  const update = useEffectEvent(updateOrders);
  useEffect(() => {
    update();
  }, [isVisible, placedHere]);

  const onOrderDeleted = (id: string) => {
    setOrders((held) => held.filter((order) => order.ID !== id));
    updateOrders();
    showSuccessMessage(Theme.dictionary.orderCancelation.cancelSuccessMessage);
    const wasToBePaid = dispatch(onOrderEvent('over', id));
    // The order may have held a promo code or a gift that the cart can have back.
    dispatch(
      fetchClientState(undefined, ({ Cart }) => {
        // On the payment screen there is nothing left to pay.
        if (wasToBePaid && Cart?.Content.length === 0) navigationService.popToRoot();
      }),
    );
  };

  if (orders.length === 0) return null;
  return (
    <View style={[styles.list, style]}>
      {orders.map((order) => (
        <IncompleteOrder
          key={order.ID}
          order={order}
          gmtOffset={gmtOffset}
          updateOrders={updateOrders}
          onOrderDeleted={() => onOrderDeleted(order.ID)}
          showDetails={() =>
            navigationService.navigate(RouteNames.ORDER_DETAILS_SCREEN, { orderId: order.ID })
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: Theme.sizes.padding } });
