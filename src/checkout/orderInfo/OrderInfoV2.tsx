import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Injector } from '../../core/Injector';
import { messageOf } from '../../core/outsideData';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { orderTypes } from '../../store/enums';
import { useAppSelector } from '../../store/hooks';
import { selfServiceTerminalsSelector } from '../../store/selectors';
import { getPhoneString } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { BaseInfoComponent } from '../../ui/widgets/BaseInfoComponent';
import { CardView } from '../../ui/widgets/CardView';
import { InfoRow } from '../../ui/widgets/InfoRow';
import { Loader } from '../../ui/widgets/Loader';
import { getOrderTypeAddressString } from '../orderLabels';
import { getOrderInfo } from './getOrderInfo';
import { OrderInfoProducts } from './OrderInfoProducts';
import { OrderInfoTotal } from './OrderInfoTotal';
import { OrderTimeRow } from './OrderTimeRow';
import { type OrderInformation, orderAddressText } from './orderInformation';
import { useOrderQuestions } from './useOrderQuestions';

/** In ms. */
const REFRESH_INTERVAL = 5000;

interface OrderInfoV2Props {
  orderId: string;
  /** The status is shown too, and everything stays up to date. */
  showStatus?: boolean;
  /** For an order that gets its number after it was read. */
  orderNumber?: string;
}

/** All that the restaurant knows of a placed order. */
export function OrderInfoV2({ orderId, showStatus = false, orderNumber }: OrderInfoV2Props) {
  const [order, setOrder] = useState<OrderInformation>();
  const [error, setError] = useState<string>();
  const [isFirst, setIsFirst] = useState(true);
  useOrderQuestions(orderId, showStatus ? REFRESH_INTERVAL : undefined, {
    ask: getOrderInfo,
    onAnswer: (answer) => {
      setIsFirst(false);
      if (answer.deliveryTime) setOrder(answer);
      // A later answer may bring what this one lacks.
      else if (!showStatus) setError(Theme.dictionary.order.infoUnknownError);
      return true;
    },
    onFailure: (failure) => {
      if (isFirst) setError(messageOf(failure));
      return !isFirst;
    },
  });

  const texts = Theme.dictionary.order;
  if (error) return <BaseInfoComponent error text={`${texts.infoError}\n${error}`} />;
  if (!order?.deliveryTime) return <Loader size="small" style={styles.loader} />;
  const shownNumber = [order.orderNumber, orderNumber].find((value) => value && value !== '0');
  return (
    <View style={styles.parts}>
      <Text role="heading" style={styles.title}>
        {texts.info}
      </Text>
      <CardView contentStyle={styles.card}>
        {shownNumber && <InfoRow title={texts.number} value={shownNumber} />}
        {showStatus && order.statusTitle !== '' && (
          <View aria-live="polite">
            <InfoRow title={texts.status} value={order.statusTitle} />
          </View>
        )}
        <GuestRows order={order} />
        <OrderTimeRow {...order} deliveryTime={order.deliveryTime} />
        <AddressRow order={order} />
        {order.comment !== '' && <InfoRow title={texts.commentLabel} value={order.comment} />}
      </CardView>
      <OrderInfoProducts products={order.items} />
      <OrderInfoTotal order={order} />
    </View>
  );
}

function GuestRows({ order }: { order: OrderInformation }) {
  const { clientEmail, clientName, clientPhone, personsCount } = order;
  const { input, order: texts, phone } = Theme.dictionary;
  const { personalInfoPersonCountHidden, personalInfoShowNoCutleryOption } =
    Injector.get(ViewSettingsService);
  const isWithoutCutlery = personalInfoShowNoCutleryOption && personsCount === 0;
  return (
    <>
      {clientName !== '' && <InfoRow title={input.name} value={clientName} />}
      {clientPhone !== '' && (
        <InfoRow title={input.phone} value={`${phone.code} ${getPhoneString(clientPhone)}`} />
      )}
      {clientEmail !== '' && <InfoRow title={input.email} value={clientEmail} />}
      {!personalInfoPersonCountHidden && personsCount !== undefined && (
        <InfoRow
          title={texts.orderInfoPersonCount}
          value={isWithoutCutlery ? texts.withoutСutlery : personsCount}
        />
      )}
    </>
  );
}

/** Where the order goes, or where the guest gets it. */
function AddressRow({ order }: { order: OrderInformation }) {
  const { address, orderType, terminalId } = order;
  const terminals = useAppSelector(selfServiceTerminalsSelector);
  const place =
    orderType === orderTypes.delivery
      ? address && orderAddressText(address)
      : terminals?.find(({ ID }) => ID === terminalId)?.Address;
  return place ? <InfoRow title={getOrderTypeAddressString(orderType)} value={place} /> : null;
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  loader: { flex: 0, padding: 2 * sizes.padding },
  parts: { gap: sizes.padding },
  title: fonts.sectionTitle,
  card: { padding: sizes.padding },
});
