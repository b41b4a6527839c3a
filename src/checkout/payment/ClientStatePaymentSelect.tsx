import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { answerInTime } from '../../core/server/answerInTime';
import { terminalPaymentTypesSelector } from '../../restaurants/terminals/paymentTypes';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Loader } from '../../ui/widgets/Loader';
import { MenuItem } from '../../ui/widgets/MenuItem';
import { SelectInput } from '../../ui/widgets/SelectInput';
import { onPaymentChange } from '../orderData/actions';
import { clientStatePaymentTypeSelector } from '../orderData/selectors';

/** How the guest pays. A way that isn't offered for his order gives way to the restaurant's first one. */
export function ClientStatePaymentSelect() {
  const dispatch = useAppDispatch();
  const ways = useAppSelector(terminalPaymentTypesSelector);
  const chosen = useAppSelector(clientStatePaymentTypeSelector);
  const choices = (ways ?? []).flatMap(({ value, ...way }) =>
    value === undefined ? [] : [{ ...way, value }],
  );
  const first = choices[0]?.value;

  const isOffered = choices.some(({ value }) => value === chosen);
  /** Stands for what has to be replaced: readings that change nothing of it don't ask the server again. */
  const lack = isOffered ? '' : [chosen, ...choices.map(({ value }) => value)].join();
  const [answeredLack, setAnsweredLack] = useState<string>();
  const [attempts, setAttempts] = useState(1);
  useEffect(() => {
    if (!lack || first === undefined) return undefined;
    let isAwaited = true;
    answerInTime(dispatch(onPaymentChange(first)))
      .catch(() => undefined)
      .then(() => isAwaited && setAnsweredLack(lack));
    return () => {
      isAwaited = false;
    };
  }, [dispatch, lack, first, attempts]);

  if (!ways) return null;
  const { basic, payments } = Theme.dictionary;
  if (first === undefined) return <Text style={styles.noWays}>{payments.noData}</Text>;
  if (lack && lack !== answeredLack) return <Loader size="small" style={styles.loader} />;

  const choose = (index: number) => {
    const value = choices[index]?.value;
    // Also the one that is shown: another may be on its way to the server.
    if (value !== undefined) dispatch(onPaymentChange(value));
  };
  if (lack && choices.length === 1) {
    const tryAgain = () => {
      setAnsweredLack(undefined);
      setAttempts(attempts + 1);
    };
    return (
      <MenuItem
        label={payments.choosePaymentTypePlaceholder}
        rightButtonText={basic.onceMore.toUpperCase()}
        onPress={tryAgain}
        withLeftPadding
        noDivider
      />
    );
  }
  return (
    <SelectInput
      data={choices}
      value={chosen === '' ? undefined : chosen}
      title={payments.type}
      placeholder={payments.choosePaymentTypePlaceholder}
      rightButtonText={basic.alter.toUpperCase()}
      hideRightButton={choices.length === 1}
      onSelect={choose}
      noDivider
      payments
    />
  );
}

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  loader: { flexGrow: 0, flexBasis: 'auto', height: 75 },
  noWays: { ...fonts.description, padding: sizes.padding, paddingBottom: 0 },
});
