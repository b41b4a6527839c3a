import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../store/hooks';
import { getHexOpacity } from '../theme/opacity';
import { Theme } from '../theme/Theme';
import { DefaultButton } from '../ui/buttons/DefaultButton';
import { PressSurface } from '../ui/buttons/PressSurface';
import { Icon } from '../ui/widgets/Icon';
import { clearCartContent } from './lines/thunks';
import { cartHasUnavailableItemsSelector } from './selectors';

/** Asks whether everything may go, or only what can't be had any more; the content of a sheet. */
export function ClearCartDialog({ close }: { close: () => void }) {
  const dispatch = useAppDispatch();
  // The question stays as it was asked while the cart changes behind it.
  const [hasUnavailable] = useState(useAppSelector(cartHasUnavailableItemsSelector));
  const [isClearing, setIsClearing] = useState(false);
  const [onlyUnavailable, setOnlyUnavailable] = useState(true);
  /** What the guest puts into the cart before it is cleared would go too. */
  const clear = async () => {
    setIsClearing(true);
    await dispatch(clearCartContent(hasUnavailable && onlyUnavailable));
    close();
  };

  const { clearing } = Theme.dictionary.cart;
  return (
    <View style={styles.dialog}>
      <Text role="heading" style={styles.title}>
        {clearing.label}
      </Text>
      <Text style={styles.text}>{hasUnavailable ? clearing.unavailable : clearing.all}</Text>
      {hasUnavailable && (
        <View role="radiogroup">
          <ClearDialogRadioRow
            label={clearing.onlyUnavailableChoice}
            isChosen={onlyUnavailable}
            onPress={() => setOnlyUnavailable(true)}
          />
          <ClearDialogRadioRow
            label={clearing.allChoice}
            isChosen={!onlyUnavailable}
            onPress={() => setOnlyUnavailable(false)}
          />
        </View>
      )}
      <View style={styles.buttons}>
        <DefaultButton
          outline
          label={clearing.cancel}
          disabled={isClearing}
          onPress={close}
          style={styles.button}
        />
        <DefaultButton label={clearing.proceed} loading={isClearing} onPress={clear} style={styles.button} />
      </View>
    </View>
  );
}

interface ClearDialogRadioRowProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

const ClearDialogRadioRow = ({ label, isChosen, onPress }: ClearDialogRadioRowProps) => (
  <PressSurface role="radio" checked={isChosen} onPress={onPress} hitSlop={6} style={styles.choice}>
    <Icon
      type="community"
      name={isChosen ? 'radiobox-marked' : 'radiobox-blank'}
      color={isChosen ? uiColors.button : getHexOpacity(uiColors.onCard, 15)}
    />
    <Text style={styles.choiceLabel}>{label}</Text>
  </PressSurface>
);

const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  dialog: { gap: sizes.padding, paddingHorizontal: sizes.padding },
  title: { ...fonts.bigTitle, color: uiColors.onCard },
  text: fonts.description,
  choice: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding, paddingVertical: 6 },
  choiceLabel: { ...fonts.title, color: uiColors.onCard },
  buttons: { flexDirection: 'row', gap: sizes.padding },
  button: { flex: 1 },
});
