import type { StyleProp, ViewStyle } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { orderTypes, paymentTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { clientStatePaymentTypeSelector } from '../orderData/selectors';
import { CommentModifier } from './CommentModifier';

/** The courier keeps his distance, for guests who needn't pay him. */
export function SafeDelivery({ style }: { style?: StyleProp<ViewStyle> }) {
  const orderType = useAppSelector(orderTypeSelector);
  const paymentType = useAppSelector(clientStatePaymentTypeSelector);
  if (!AppConfigService.getInstance().useSafeDelivery || orderType === orderTypes.pickup) return null;

  const { ApplePay, GooglePay } = globals.paymentTypes;
  const isPaidOnline =
    paymentType !== undefined && [paymentTypes.cardOnline, ApplePay, GooglePay].includes(Number(paymentType));
  const { description, safeDelivery, title, warning } = Theme.dictionary.safeDelivery;
  return (
    <CommentModifier
      modifierName="safeDelivery"
      modifierValue={safeDelivery}
      title={safeDelivery}
      descriptionTitle={title}
      descriptionMessage={description}
      disabled={!isPaidOnline}
      warning={isPaidOnline ? undefined : warning}
      style={style}
    />
  );
}
