import { StyleSheet, View } from 'react-native';
import { alert } from '../platform/alert';
import { useAppDispatch } from '../store/hooks';
import { Theme } from '../theme/Theme';
import { TextButton } from '../ui/buttons/TextButton';
import { deleteAccount } from './thunks';

/** The way out of the restaurant's books. */
export function CabinetFooter() {
  const dispatch = useAppDispatch();
  const { basic, cabinet } = Theme.dictionary;
  const ask = () =>
    alert(cabinet.deleteButtonLabel, cabinet.deleteConfirm, [
      { text: basic.delete, style: 'destructive', onPress: () => dispatch(deleteAccount()) },
      { text: basic.cancel, style: 'cancel' },
    ]);
  return (
    <View style={styles.row}>
      <TextButton label={cabinet.deleteButtonLabel} onPress={ask} textStyle={styles.label} />
    </View>
  );
}

const { colors, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: sizes.padding,
    // The colour of errors needs the ground that it was made for.
    backgroundColor: uiColors.card,
  },
  label: { color: colors.error },
});
