import { StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '../store/hooks';
import { bonusSystemAnsweringErrorSelector } from '../store/selectors';
import { Theme } from '../theme/Theme';
import { DefaultButton } from '../ui/buttons/DefaultButton';

/** The loyalty system behind the guest's account keeps silent. He may try again, or order without it. */
export function BonusSystemErrorAlert() {
  const error = useAppSelector(bonusSystemAnsweringErrorSelector);
  if (!error) return null;
  const { auth, basic } = Theme.dictionary;
  return (
    <View style={styles.layer}>
      <View style={styles.card} role="alertdialog" aria-modal aria-label={basic.error}>
        <Text style={styles.title}>{basic.error}</Text>
        <Text style={fonts.description}>{error.body}</Text>
        <View style={styles.buttons}>
          <DefaultButton bordered label={basic.onceMore} onPress={error.onRepeat} style={styles.button} />
          <DefaultButton label={auth.fastOrder} onPress={error.onFastBuy} style={styles.button} />
        </View>
      </View>
    </View>
  );
}

const { fonts, radius, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: sizes.padding,
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  card: {
    ...shadow,
    width: '100%',
    maxWidth: 400,
    gap: sizes.padding,
    padding: 1.5 * sizes.padding,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  title: fonts.bigTitle,
  buttons: { flexDirection: 'row', gap: sizes.padding },
  button: { flexGrow: 1, flexShrink: 1, paddingHorizontal: sizes.halfPadding },
});
