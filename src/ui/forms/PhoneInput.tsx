import { getPhoneCountryCode } from '../../theme/phone';
import type { FieldProps } from './FormField';
import { FormInput } from './FormInput';
import { maskPhone } from './phoneMask';

/** Lays the digits out as phone numbers are read, behind the country code. */
export function PhoneInput({ value, onValueChange, ...field }: FieldProps) {
  return (
    <FormInput
      {...field}
      value={value}
      prefix={getPhoneCountryCode()}
      onValueChange={(name, text) => onValueChange(name, maskPhone(text, value ?? ''))}
    />
  );
}
