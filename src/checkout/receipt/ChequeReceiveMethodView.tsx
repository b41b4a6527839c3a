import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { changeChequeReceiveMethod, onReceiptRecipientChanged } from '../orderData/actions';
import { ChequeType } from '../orderData/types';
import { ChequeEmailInput } from './ChequeEmailInput';
import { ChequePhoneInput } from './ChequePhoneInput';
import {
  activeChequeReceiveMethodSelector,
  type ChequeMethod,
  chequeReceiveMethodsSelector,
} from './selectors';

/**
 * In ms. The guest's way to pay, which is chosen by itself too, is told first. Without a receipt he can't order, so for a
 * minute the choice is made again while the server hasn't taken one.
 */
const CHOICE_DELAYS = [50, 2_000, 10_000, 30_000, 60_000];

/** How the guest gets the receipt, and where. */
export function ChequeReceiveMethodView() {
  const dispatch = useAppDispatch();
  const methods = useAppSelector(chequeReceiveMethodsSelector);
  const active = useAppSelector(activeChequeReceiveMethodSelector);
  const sorted = [...methods].sort((a, b) => a.sort - b.sort);

  const { order } = Theme.dictionary;
  const labels: Readonly<Record<ChequeMethod['type'], string>> = {
    [ChequeType.email]: order.chequeEmail,
    [ChequeType.sms]: order.chequeSms,
    [ChequeType.paper]: order.chequePaper,
  };

  const chooseFirst = useEffectEvent(() => {
    const [first] = sorted;
    if (first && active.type === ChequeType.default) dispatch(changeChequeReceiveMethod(first.type, true));
  });
  useEffect(() => {
    const choices = CHOICE_DELAYS.map((delay) => setTimeout(() => chooseFirst(), delay));
    return () => choices.forEach(clearTimeout);
  }, []);

  if (sorted.length === 0) return null;
  return (
    <CardView contentStyle={styles.card}>
      <Text style={styles.title}>{order.chequeReceiveTitle}</Text>
      <View role="radiogroup" aria-label={order.chequeReceiveTitle}>
        {sorted.map(({ type }) => (
          <Select
            key={type}
            type={type}
            label={labels[type]}
            active={type === active.type}
            onPress={() => dispatch(changeChequeReceiveMethod(type))}
            value={active.receiptRecipient}
            onValueChange={(recipient) => dispatch(onReceiptRecipientChanged(recipient))}
          />
        ))}
      </View>
    </CardView>
  );
}

interface SelectProps extends Pick<ChequeMethod, 'type'> {
  label: string;
  active: boolean;
  onPress: () => void;
  value: string;
  onValueChange: (recipient: string) => void;
}

/** One way to get the receipt. */
function Select({ type, label, active, onPress, value, onValueChange }: SelectProps) {
  return (
    <>
      <PressSurface role="radio" checked={active} onPress={onPress} hitSlop={0} style={styles.row}>
        <Icon
          name={active ? 'radio-button-on' : 'radio-button-off'}
          size={22}
          color={active ? uiColors.button : fonts.caption.color}
        />
        <Text style={styles.label}>{label}</Text>
      </PressSurface>
      {active && type === ChequeType.sms && <ChequePhoneInput value={value} onPhoneChange={onValueChange} />}
      {active && type === ChequeType.email && <ChequeEmailInput value={value} onChange={onValueChange} />}
    </>
  );
}

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { padding: sizes.padding },
  title: { ...fonts.title, fontWeight: '700', marginBottom: sizes.smallPadding },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding, minHeight: 44 },
  label: { ...fonts.description, flexShrink: 1 },
});
