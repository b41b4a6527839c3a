import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import {
  cartForbiddenSelector,
  cartInvalidSelector,
  cartMessagesSelector,
  cartProductsSelector,
} from '../../cart/selectors';
import type { CartProduct } from '../../cart/types';
import { money } from '../../core/money';
import { cleanTags } from '../../core/text';
import {
  deliveryAddressSelector,
  v2inHallTerminalSelector,
  v2selfServiceTerminalSelector,
} from '../../restaurants/selectors';
import type { Terminal } from '../../restaurants/types';
import { forOrderType, orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { BaseInfoComponent } from '../../ui/widgets/BaseInfoComponent';
import {
  clientStateIsDeliveryMinSumAvailableSelector,
  clientStateMinOrderSumSelector,
} from '../orderData/selectors';

/** What stands in the way of the order, if the cart or the point does. */
export function OrderScreenMessage({ style }: { style?: StyleProp<ViewStyle> }): ReactNode {
  const hasAddress = useAppSelector(deliveryAddressSelector) !== null;
  const isInvalid = useAppSelector(cartInvalidSelector);
  const isForbidden = useAppSelector(cartForbiddenSelector);
  const messages = useAppSelector(cartMessagesSelector);
  const forbiddenLine = useAppSelector(forbiddenLineText);
  const missingSum = useAppSelector(minimumSumText);
  const refusal = useAppSelector(refusalText);

  let texts: readonly (string | undefined)[] = [isForbidden ? forbiddenLine : missingSum];
  if (isInvalid) texts = messages.length > 0 ? messages.map(cleanMarkup) : [Theme.dictionary.cart.invalid];
  if (!hasAddress) texts = [];
  const shown = [...new Set([refusal, ...texts])].filter((text) => text);
  if (shown.length === 0) return null;
  return (
    <View role="alert" style={[{ gap: Theme.sizes.halfPadding }, style]}>
      {shown.map((text) => (
        <BaseInfoComponent key={text} error text={text ?? ''} />
      ))}
    </View>
  );
}

/** Of a point that is chosen and takes no orders. One with tables is offered all the same. */
function refusalText(state: RootState): string | undefined {
  const { unavailableOrderingPickup, unavailableOrderingInHall } = Theme.dictionary.warnings;
  const refusal = (point: Terminal | null | undefined, text: string) =>
    point && !point.CanOrderSelfService ? text : undefined;
  return forOrderType(orderTypeSelector(state), {
    delivery: undefined,
    pickup: refusal(v2selfServiceTerminalSelector(state), unavailableOrderingPickup),
    hall: refusal(v2inHallTerminalSelector(state), unavailableOrderingInHall),
  });
}

const cleanMarkup = (text: string) => cleanTags(text);

function minimumSumText(state: RootState): string | undefined {
  const minimum = clientStateMinOrderSumSelector(state) ?? 0;
  const isDelivery = orderTypeSelector(state) === orderTypes.delivery;
  if (!isDelivery || minimum <= 0 || clientStateIsDeliveryMinSumAvailableSelector(state)) return undefined;
  const { order } = Theme.dictionary;
  return `${order.minimumAmount} ${money(minimum)}`;
}

/** Names a line that the order's type doesn't allow: the first one, in the hall the last. */
function forbiddenLineText(state: RootState): string {
  const { basic, warnings } = Theme.dictionary;
  const named = (warning: string, line: CartProduct | undefined) =>
    line ? `${warning}: ${line.Product.Name}` : basic.unknownError;
  const notAllowed = (rule: 'AllowCourier' | 'AllowPickup' | 'AllowInHall') =>
    cartProductsSelector(state).filter((line) => !line[rule]);
  const text = forOrderType(orderTypeSelector(state), {
    delivery: named(warnings.forbiddenDelivery, notAllowed('AllowCourier')[0]),
    pickup: named(warnings.forbiddenPickup, notAllowed('AllowPickup')[0]),
    hall: named(warnings.forbiddenInHall, notAllowed('AllowInHall').at(-1)),
  });
  return text ?? basic.unknownError;
}
