import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { readCopiedText } from '../platform/clipboard';
import { Theme } from '../theme/Theme';
import { IconButton } from '../ui/buttons/IconButton';

interface InputFieldProps extends Pick<TextInputProps, 'maxLength' | 'inputMode'> {
  label: string;
  value: string;
  onChange: (text: string) => void;
}

/** A field of one line that can also be filled from the clipboard. */
export function InputField({ label, value, onChange, maxLength = Infinity, inputMode }: InputFieldProps) {
  const paste = async () => {
    const text = (await readCopiedText()).trim();
    if (text && text.length <= maxLength) onChange(text);
  };
  return (
    <View style={styles.field}>
      <Text style={Theme.fonts.caption}>{label}</Text>
      <View style={styles.row}>
        <TextInput
          value={value}
          onChangeText={onChange}
          maxLength={maxLength === Infinity ? undefined : maxLength}
          inputMode={inputMode}
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          accessibilityLabel={label}
          selectionColor={Theme.uiColors.button}
          style={styles.input}
        />
        <IconButton
          iconName="content-paste"
          iconType="material"
          iconSize={20}
          onPress={paste}
          accessibilityLabel={`Вставить: ${label}`}
        />
      </View>
    </View>
  );
}

const { colors, fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  field: { gap: sizes.smallPadding },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.halfPadding },
  input: {
    // A whole GUID fits on a phone.
    ...fonts.description,
    color: fonts.title.color,
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: sizes.halfPadding,
    borderRadius: radius.card,
    borderWidth: 1,
    borderColor: colors.onBackground10,
    backgroundColor: uiColors.card,
    outlineColor: uiColors.button,
  },
});
