import { useState } from 'react';
import { Platform, StyleSheet, Text, TextInput, View } from 'react-native';
import { authSelector } from '../../cabinet/selectors';
import { partialPayPointsSelector } from '../../cart/selectors';
import { globals } from '../../core/globals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { TextButton } from '../../ui/buttons/TextButton';
import type { SheetContentProps } from '../../ui/sheets/SimpleSelectBottomSheet';
import { browserInput } from '../../ui/text/browserInput';
import { KeyboardSpacer } from '../../ui/text/KeyboardSpacer';
import { NumberSlider } from '../../ui/widgets/NumberSlider';
import { setPartialPayUsedPoints } from './thunks';

/** Lets the guest say how many of his points pay for the order. Nothing is sent before he applies it. */
export function PartialPay({ onComplete, onLayout }: SheetContentProps) {
  const dispatch = useAppDispatch();
  const { enabled, maxBoundary, totalPoints, description } = useAppSelector((state) => state.partialPay);
  const isSignedIn = useAppSelector(authSelector);
  const [chosen, setChosen] = useState(useAppSelector(partialPayPointsSelector));
  if (!enabled) return null;

  const amount = (points: number) => `${points} ${globals.currency.points.sign}`;
  const read = (typed: string) =>
    setChosen(Math.max(0, Math.min(Number.parseInt(typed, 10) || 0, maxBoundary)));
  const apply = () => {
    dispatch(setPartialPayUsedPoints(chosen));
    onComplete();
  };
  const { basic, points, warnings } = Theme.dictionary;
  return (
    <View onLayout={onLayout} style={[styles.sheet, !isSignedIn && styles.dimmed]}>
      <View style={[styles.row, styles.heading]}>
        <Text style={[styles.title, !isSignedIn && styles.error]}>
          {isSignedIn ? `${points.yourBalance}: ${amount(totalPoints)}` : warnings.loginRequired}
        </Text>
        <TextButton
          label={basic.reset}
          disabled={!isSignedIn}
          onPress={() => setChosen(0)}
          animatedStyle={styles.reset}
        />
      </View>
      {description && <Text style={fonts.caption}>{description}</Text>}
      <Text style={fonts.description}>{`${points.availableToWriteOff}: ${amount(maxBoundary)}`}</Text>
      <View style={styles.row}>
        <Text style={styles.use}>{`${basic.use}: `}</Text>
        <TextInput
          value={String(chosen)}
          onChangeText={read}
          editable={isSignedIn}
          tabIndex={isSignedIn ? undefined : -1}
          maxLength={String(maxBoundary).length}
          keyboardType="numeric"
          selectTextOnFocus
          accessibilityLabel={points.toWriteOff}
          style={styles.input}
        />
        <Text style={fonts.title}>{globals.currency.points.sign}</Text>
      </View>
      <View style={styles.row}>
        <Text style={fonts.caption}>0</Text>
        <NumberSlider
          name={points.toWriteOff}
          value={chosen}
          max={maxBoundary}
          disabled={!isSignedIn}
          onChange={setChosen}
          style={styles.slider}
        />
        <Text style={fonts.caption}>{maxBoundary}</Text>
      </View>
      <DefaultButton label={basic.apply} disabled={!isSignedIn} onPress={apply} style={styles.apply} />
      {Platform.OS !== 'android' && <KeyboardSpacer />}
    </View>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  // The sheet's cross stands above the first row.
  sheet: { gap: sizes.halfPadding, padding: sizes.padding, paddingTop: 1.2 * sizes.padding },
  dimmed: { opacity: 0.5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  /** Phones take no press beyond the row: its button needs room for a finger. */
  heading: { minHeight: 44 },
  title: { ...fonts.title, flex: 1 },
  error: { color: colors.error },
  // Room for a finger.
  reset: { paddingVertical: 12 },
  use: { ...fonts.title, fontWeight: '700' },
  input: {
    ...fonts.title,
    width: 90,
    padding: sizes.halfPadding,
    textAlign: 'center',
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    ...browserInput,
  },
  slider: { flex: 1 },
  apply: { marginTop: 20 },
});
