import { type KeyboardTypeOptions, Platform } from 'react-native';
import { Theme } from '../../theme/Theme';
import type { FormField } from './FormField';
import { emailValidator, phoneValidator } from './fieldValidators';
import { PhoneInput } from './PhoneInput';

/** On Android this kind is the one without suggestions, which would be typed over the mask. */
const numericKeyboard = Platform.select<KeyboardTypeOptions>({
  ios: 'numbers-and-punctuation',
  android: 'visible-password',
  default: 'numeric',
});

interface PhoneOptions
  extends Pick<FormField, 'index' | 'value' | 'autoFocus' | 'buttonText' | 'buttonDisabled'> {
  readOnly?: boolean;
  /** The row has a button of its own. */
  withButton?: boolean;
}

export function getPhoneInput({
  readOnly = false,
  withButton,
  autoFocus,
  ...field
}: PhoneOptions): FormField {
  const { phone, phonePlaceholder } = Theme.dictionary.input;
  return {
    ...field,
    name: 'phone',
    label: phone,
    placeholder: phonePlaceholder,
    required: true,
    keyboardType: numericKeyboard,
    returnKeyType: 'next',
    nextInput: 'name',
    isPhone: true,
    component: PhoneInput,
    validator: phoneValidator,
    editable: !readOnly,
    autoFocus: !readOnly && autoFocus,
    button: withButton,
  };
}

type EmailOptions = Pick<
  FormField,
  'index' | 'value' | 'autoFocus' | 'nextInput' | 'returnKeyType' | 'required'
>;

export function getEmailInput(options: EmailOptions): FormField {
  const { email, emailAddress } = Theme.dictionary.input;
  return {
    ...options,
    name: 'email',
    label: email,
    placeholder: emailAddress,
    keyboardType: 'email-address',
    validator: emailValidator,
  };
}
