import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, Text, TextInput, View } from 'react-native';
import { Pressable } from '../../platform/Pressable';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import type { TextFieldHandle } from '../../ui/text/TextField';

interface CodeFieldProps {
  ref?: Ref<TextFieldHandle>;
  value: string;
  /** How many digits the code has. */
  length: number;
  editable: boolean;
  onChange: (code: string) => void;
}

/** Phones' screen readers pass over what can't be seen, so there the boxes stand for the field. */
const speaksForField = Platform.OS !== 'web';

/** A box for each digit. What is typed goes into one invisible field that lies over them. */
export function CodeField({ ref, value, length, editable, onChange }: CodeFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  const [isFocused, setIsFocused] = useState(false);
  const label = Theme.dictionary.auth.codeField.replace('<COUNT>', String(length));
  const places = Array.from({ length }, (_, place) => place);
  return (
    <Pressable
      accessible={speaksForField}
      {...(speaksForField && {
        accessibilityLabel: label,
        accessibilityValue: { text: [...value].join(' ') },
      })}
      tabIndex={-1}
      disabled={!editable}
      onPress={() => input.current?.focus()}
      style={styles.row}
    >
      {places.map((place) => (
        <View key={place} aria-hidden style={styles.box}>
          {value[place] ? (
            <Text style={styles.digit}>{value[place]}</Text>
          ) : (
            <View style={[styles.dot, isFocused && place === value.length && styles.nextDot]} />
          )}
        </View>
      ))}
      <TextInput
        ref={input}
        value={value}
        onChangeText={onChange}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        submitBehavior="submit"
        accessibilityLabel={label}
        editable={editable}
        maxLength={length}
        keyboardType="number-pad"
        keyboardAppearance={lightTheme ? 'light' : 'dark'}
        selectionColor={uiColors.button}
        style={styles.field}
      />
    </Pressable>
  );
}

const { colors, fonts, lightTheme, uiColors } = Theme;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center' },
  box: { width: 30, height: 35, margin: 1, alignItems: 'center', justifyContent: 'center' },
  digit: { ...fonts.bigTitle, fontSize: 30, lineHeight: 35 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: getHexOpacity(colors.onBackground, 30) },
  nextDot: { backgroundColor: uiColors.button },
  // Safari enlarges the page for smaller letters, and leaves it so.
  field: { ...StyleSheet.absoluteFill, fontSize: 16, opacity: 0 },
});
