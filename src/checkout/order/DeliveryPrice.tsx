import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { cartForbiddenSelector, cartInvalidSelector } from '../../cart/selectors';
import type { ClientState } from '../../cart/types';
import { money } from '../../core/money';
import { priceRulesForSelectedDistrictSelector } from '../../restaurants/delivery/selectors';
import { deliveryAddressSelector, isDeliverySelector } from '../../restaurants/selectors';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { Divider } from '../../ui/forms/Divider';
import { Icon } from '../../ui/widgets/Icon';
import {
  clientStateDeliveryPaymentInfoSelector,
  clientStateIsDeliveryMinSumAvailableSelector,
} from '../orderData/selectors';
import { DeliveryRulesSheet } from './DeliveryRulesSheet';
import { rowStyles } from './rowStyles';

/** What the delivery of this order costs, and the way to the district's terms. */
export function DeliveryPrice() {
  const isDelivery = useAppSelector(isDeliverySelector);
  const hasAddress = useAppSelector(deliveryAddressSelector) !== null;
  const isSumReached = useAppSelector(clientStateIsDeliveryMinSumAvailableSelector);
  const info = useAppSelector(clientStateDeliveryPaymentInfoSelector);
  const isInvalid = useAppSelector(cartInvalidSelector) ?? false;
  const isForbidden = useAppSelector(cartForbiddenSelector) ?? false;
  const rules = useAppSelector(priceRulesForSelectedDistrictSelector);
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const price = info && priceText(info, isInvalid, isForbidden);
  if (!isDelivery || !hasAddress || !isSumReached || !price) return null;
  const title = Theme.dictionary.delivery.terms[0];
  return (
    <>
      <Divider />
      <View style={rowStyles.row}>
        <Icon type="community" name="truck-fast" size={18} />
        <Text style={[rowStyles.text, styles.price]}>{price}</Text>
        {rules && (
          <IconButton
            iconType="community"
            iconName="information-outline"
            iconSize={20}
            iconColor={fonts.placeholder.color}
            scale={1}
            onPress={() => setIsSheetOpen(true)}
            accessibilityLabel={title}
          />
        )}
      </View>
      {rules && (
        <DeliveryRulesSheet
          title={title}
          rules={rules}
          isVisible={isSheetOpen}
          close={() => setIsSheetOpen(false)}
        />
      )}
    </>
  );
}

/** Nothing while the server hasn't said what an order with this cart would pay. */
function priceText(
  { DeliveryCost, ModifiedDeliveryCost, ModifiedMinSum }: NonNullable<ClientState['DeliveryPaymentInfo']>,
  isInvalid: boolean,
  isForbidden: boolean,
): ReactNode {
  const { basic, order } = Theme.dictionary;
  if (ModifiedDeliveryCost) return `${order.deliveryCost}: ${money(ModifiedDeliveryCost)}`;
  if (isInvalid) return ModifiedMinSum ? `${order.minimumAmount}: ${money(ModifiedMinSum)}` : null;
  if (isForbidden || ModifiedDeliveryCost === undefined) return null;
  if (!DeliveryCost) return `${basic.delivery}: ${basic.free}`;
  return (
    <Text>
      {`${basic.delivery}: `}
      <Text style={styles.usualPrice}>{money(DeliveryCost)}</Text>{' '}
      <Text style={styles.freePrice}>{money(ModifiedDeliveryCost)}</Text>
    </Text>
  );
}

const { colors, fonts } = Theme;

const styles = StyleSheet.create({
  price: { color: fonts.price.color },
  usualPrice: { ...fonts.description, fontWeight: '600', textDecorationLine: 'line-through', opacity: 0.37 },
  freePrice: { ...fonts.title, fontWeight: '600', color: colors.success },
});
