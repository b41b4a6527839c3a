import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { browserInput } from '../../ui/text/browserInput';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { useLoginSizes } from '../login/LoginLayout';
import { LONGEST_PASSWORD } from '../passwordLength';

interface PasswordFieldProps {
  ref?: Ref<TextFieldHandle>;
  value: string;
  onChange: (password: string) => void;
  onSubmit: () => void;
}

/** The password that a guest signs in with. */
export function PasswordField({ ref, value, onChange, onSubmit }: PasswordFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  const [isFocused, setIsFocused] = useState(false);
  const { fontSize } = useLoginSizes();
  const { enterPassword } = Theme.dictionary.auth;
  return (
    <TextInput
      ref={input}
      value={value}
      onChangeText={onChange}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onSubmitEditing={onSubmit}
      submitBehavior="submit"
      secureTextEntry
      maxLength={LONGEST_PASSWORD}
      accessibilityLabel={enterPassword}
      placeholder={enterPassword}
      placeholderTextColor={getHexOpacity(colors.onBackground, 20)}
      returnKeyType="go"
      autoCapitalize="none"
      autoComplete="current-password"
      autoCorrect={false}
      keyboardAppearance={lightTheme ? 'light' : 'dark'}
      selectionColor={uiColors.button}
      cursorColor={uiColors.button}
      style={[styles.field, isFocused && styles.active, { fontSize }]}
    />
  );
}

const { colors, fonts, lightTheme, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  field: {
    ...fonts.title,
    padding: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
    color: uiColors.onCard,
    textAlign: 'center',
    ...browserInput,
  },
  active: { borderColor: getHexOpacity(colors.onBackground, 35) },
});
