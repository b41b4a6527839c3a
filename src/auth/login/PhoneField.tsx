import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { keepCaret } from '../../platform/caret';
import { getPhoneCountryCode } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { maskPhone } from '../../ui/forms/phoneMask';
import { LoginField, type LoginFieldProps } from './LoginField';

/** The guest's phone number. Its value is what he sees behind the country code. */
export function PhoneField({ onChange, ...field }: LoginFieldProps) {
  const input = useRef<TextInput>(null);
  const { phone, phonePlaceholder } = Theme.dictionary.input;
  return (
    <LoginField
      {...field}
      inputRef={input}
      prefix={getPhoneCountryCode()}
      onChangeText={(typed) => {
        keepCaret(input, typed, field.value);
        onChange(maskPhone(typed, field.value));
      }}
      accessibilityLabel={phone}
      placeholder={phonePlaceholder}
      keyboardType="number-pad"
      returnKeyType="send"
      autoComplete="tel"
    />
  );
}
