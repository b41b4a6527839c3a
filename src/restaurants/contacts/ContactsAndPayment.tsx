/*
 * Picks one of three pages: the one laid out in the configuration, the restaurant's custom one, or
 * the built-in one, in that order of precedence. The built-in page takes contacts and payment
 * terms from the store, and `PaymentTypes` turns the terms into rows of icon and text. The
 * settings come from a shared instance during render, with no subscription to them here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { useAppSelector } from '../../store/hooks';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { SectionTitle } from '../../ui/widgets/SectionTitle';
import type { DeliveryAndPay } from '../types';
import { Contacts } from './Contacts';
import { CustomDeliveryAndPay } from './CustomDeliveryAndPay';
import { DeliveryContactsConstructor } from './constructor/DeliveryContactsConstructor';
import { IconView } from './IconView';

/** How to reach the restaurant and how to pay. A restaurant may put a page of its own in its place. */
export function ContactsAndPayment() {
  // Both selectors are hooks, so they must run before the early returns below; otherwise their
  // number would change between renders when a setting changes.
  const contacts = useAppSelector((state) => state.restaurants.contacts);
  const terms = useAppSelector((state) => state.restaurants.deliveryAndPay);
  const { deliveryScreenConstructor, showCustomDelivery } = AppConfigService.getInstance();

  // The test is for truthiness, so an empty list also selects this page and shows it without
  // elements.
  if (deliveryScreenConstructor) return <DeliveryContactsConstructor settings={deliveryScreenConstructor} />;
  if (showCustomDelivery) return <CustomDeliveryAndPay />;
  // The two halves are independent: without contacts their section is left out, while without
  // terms a text says so. Contacts are a record, and the entry's own key serves as the React key
  // when a contact has an empty `ID`.
  return (
    <View>
      {contacts && (
        <>
          <SectionTitle title={Theme.dictionary.contacts.label} icon="phone" iconType="community" />
          {Object.entries(contacts).map(([key, contact]) => (
            <Contacts key={contact.ID || key} data={contact} />
          ))}
        </>
      )}
      {terms ? (
        <PaymentTypes terms={terms} />
      ) : (
        <Text style={styles.noData}>{Theme.dictionary.payments.noData}</Text>
      )}
    </View>
  );
}

/**
 * Expects terms that exist; the caller handles their absence. With no flag set, the titles still
 * show, with no rows under them.
 */
function PaymentTypes({ terms }: { terms: DeliveryAndPay }) {
  const { payments } = Theme.dictionary;
  const { delivery } = LegacyTheme.icons;
  // The QR setting swaps the content of the card row and adds no row itself. It still takes
  // `EnablePayCardCourier` for the row to appear.
  const card = AppConfigService.getInstance().enablePaymentTypeQR
    ? {
        source: Theme.images.payments.light.qr,
        title: payments.qr,
        description: payments.qrDescription,
      }
    : { source: delivery.card, title: payments.card, description: payments.cardDescription };
  // The order here is the order on screen. A flag that is off leaves a falsy entry, which the
  // `map` below skips: with only `EnablePayCardCourier` on, the list is `[undefined, card,
  // undefined]` and one row shows.
  const ways = [
    terms.EnableCashCourier && {
      source: delivery.cash,
      title: payments.cash,
      description: payments.cashDescription,
    },
    terms.EnablePayCardCourier && card,
    terms.EnablePayCardOnline && {
      source: delivery.online,
      title: payments.onlineTitle,
      description: payments.onlineDescription,
    },
  ];
  return (
    <>
      <SectionTitle title={payments.payment} icon="credit-card" iconType="community" />
      <CardView rootStyle={styles.card} contentStyle={styles.cardContent}>
        <Text style={styles.heading}>{payments.types}</Text>
        {ways.map((way) => way && <IconView key={way.title} {...way} iconSize={styles.icon} iconCenter />)}
      </CardView>
    </>
  );
}

const { fonts, sizes } = Theme;

/**
 * The card content has no bottom padding, because each `IconView` row brings its own and the last
 * one would double it.
 */
const styles = StyleSheet.create({
  noData: { ...fonts.title, margin: sizes.padding },
  card: { marginHorizontal: sizes.padding, marginBottom: sizes.padding },
  cardContent: { padding: sizes.padding, paddingBottom: 0 },
  heading: { ...fonts.title, fontWeight: 'bold', marginBottom: sizes.padding },
  icon: { width: 30, height: 30 },
});
