import { useIsFocused } from '@react-navigation/native';
import { Fragment, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { orderTypeSelector } from '../../cart/clientState/selectors';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { RouteNames } from '../../navigation/routeNames';
import { orderForbiddenToChangePhoneNumberSelector } from '../../restaurants/selectors';
import { forOrderType } from '../../store/enums';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Divider } from '../../ui/forms/Divider';
import { FormItem } from '../../ui/forms/FormItem';
import { CardView } from '../../ui/widgets/CardView';
import { SectionTitle } from '../../ui/widgets/SectionTitle';
import { commentLabelSelector, commentPlaceholderSelector } from '../commentSettings';
import { onOrderFormChange, toOrderForm } from '../orderData/actions';
import { clientStateOrderFormSelector } from '../orderData/selectors';
import { getOrderForm, type OrderForm as OrderFormValues } from '../orderForm';
import { unsentFormSelector } from '../selectors';
import { DIMMED_OPACITY } from './rowStyles';
import { isOrderFormActiveSelector } from './selectors';

interface OrderFormProps {
  navigationService: Pick<ApplicationNavigationService, 'navigate'>;
  style?: StyleProp<ViewStyle>;
}

/** Who gets the order. Each row opens the form on its field. */
export function OrderForm({ navigationService, style }: OrderFormProps) {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(isOrderFormActiveSelector);
  const held = useAppSelector(clientStateOrderFormSelector);
  const unsent = useAppSelector(unsentFormSelector);
  const orderType = useAppSelector(orderTypeSelector);
  // A phone that isn't there can only come from the guest.
  const isPhoneLocked = useAppSelector(orderForbiddenToChangePhoneNumberSelector) && held.phone !== '';
  const label = useAppSelector(commentLabelSelector);
  const placeholder = useAppSelector(commentPlaceholderSelector);

  const lastRow = useRef(0);
  /** What the guest has saved last, until the restaurant's answer has been read. */
  const saved = useRef<OrderFormValues>(undefined);
  const open = (row: number) => {
    lastRow.current = row;
    navigationService.navigate(RouteNames.FORM_SCREEN, {
      form: getOrderForm({ ...held, ...unsent, ...saved.current }, row, isPhoneLocked, {
        label,
        placeholder,
      }),
      saveForm: async (values) => {
        const typed = toOrderForm(values);
        saved.current = typed;
        await dispatch(onOrderFormChange(values));
        if (saved.current === typed) saved.current = undefined;
      },
    });
  };
  const isFocused = useIsFocused();
  const openUnsent = useEffectEvent(() => {
    open(lastRow.current);
    // From here on it is in the form: whoever closes that has thought better of it.
    dispatch({ type: 'KEEP_UNSENT_ORDER_FORM' });
  });
  useEffect(() => {
    if (unsent && isFocused) openUnsent();
  }, [unsent, isFocused]);

  const { toWhom, whoTakes, forWhom } = Theme.dictionary.order;
  const title = forOrderType(orderType, { delivery: toWhom, pickup: whoTakes, hall: forWhom }) ?? '';
  const rows = Object.values(getOrderForm(held, undefined, isPhoneLocked, { label, placeholder }));
  return (
    <View style={[!isActive && styles.dimmed, style]}>
      <SectionTitle icon="person-outline" iconType="material" title={title} />
      <CardView rootStyle={styles.card}>
        {rows.map((field, row) => (
          <Fragment key={field.name}>
            {row > 0 && <Divider />}
            <FormItem item={field} onPress={() => open(row)} disabled={!isActive} animationIndex={row + 1} />
          </Fragment>
        ))}
      </CardView>
    </View>
  );
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  card: { marginHorizontal: sizes.padding },
  dimmed: { opacity: DIMMED_OPACITY, pointerEvents: 'none' },
});
