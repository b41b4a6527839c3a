import { StyleSheet, Text, View } from 'react-native';
import { isOrderToPaySelector } from '../../checkout/placing/selectors';
import { AppConfigService } from '../../core/AppConfigService';
import { navigate } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { TextButton } from '../../ui/buttons/TextButton';

/** Stands in place of the lines that the cart doesn't have. */
export function EmptyCart({ openMenu }: { openMenu: () => void }) {
  const { basic, cart, order } = Theme.dictionary;
  const isOrderToPay = useAppSelector(isOrderToPaySelector);
  const description = AppConfigService.getInstance().emptyCartDescription || cart.emptyDescription;
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{cart.empty}</Text>
      <Text style={styles.description}>{isOrderToPay ? order.awaitingPayment : description}</Text>
      {isOrderToPay && <TextButton label={basic.pay} onPress={() => navigate(RouteNames.PAYMENT_SCREEN)} />}
      <TextButton label={cart.toMenuButton} onPress={openMenu} />
    </View>
  );
}

const { fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  box: {
    minHeight: 150,
    alignItems: 'center',
    justifyContent: 'center',
    gap: sizes.halfPadding,
    padding: sizes.padding,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: fonts.caption.color,
    borderRadius: radius.card,
  },
  title: fonts.title,
  description: { ...fonts.caption, textAlign: 'center', marginBottom: sizes.halfPadding },
});
