import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { keepCaret } from '../../platform/caret';
import { getHexOpacity } from '../../theme/opacity';
import { getPhoneCountryCode } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { maskPhone } from '../../ui/forms/phoneMask';
import { browserInput } from '../../ui/text/browserInput';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { useLoginSizes } from './LoginLayout';

interface PhoneFieldProps {
  ref?: Ref<TextFieldHandle>;
  /** As it is shown, without the country code. */
  value: string;
  onChange: (phone: string) => void;
  onSubmit: () => void;
}

/** The guest's phone number, in large figures. */
export function PhoneField({ ref, value, onChange, onSubmit }: PhoneFieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  const [isFocused, setIsFocused] = useState(false);
  const { fontSize } = useLoginSizes();
  const { phone, phonePlaceholder } = Theme.dictionary.input;
  return (
    <View style={[styles.frame, isFocused && styles.active]}>
      <Text style={[styles.text, { fontSize }]}>{getPhoneCountryCode()}</Text>
      <TextInput
        ref={input}
        value={value}
        onChangeText={(typed) => {
          keepCaret(input, typed, value);
          onChange(maskPhone(typed, value));
        }}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onSubmitEditing={onSubmit}
        submitBehavior="submit"
        accessibilityLabel={phone}
        placeholder={phonePlaceholder}
        placeholderTextColor={getHexOpacity(colors.onBackground, 20)}
        keyboardType="number-pad"
        returnKeyType="send"
        autoComplete="tel"
        keyboardAppearance={lightTheme ? 'light' : 'dark'}
        selectionColor={uiColors.button}
        cursorColor={uiColors.button}
        style={[styles.text, styles.input, { fontSize }]}
      />
    </View>
  );
}

const { colors, fonts, lightTheme, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  active: { borderColor: getHexOpacity(colors.onBackground, 35) },
  text: { ...fonts.title, color: uiColors.onCard },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 0, paddingVertical: sizes.padding, ...browserInput },
});
