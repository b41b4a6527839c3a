import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { cleanEmail, validateEmail } from '../../ui/forms/AppValidator';
import { clientStateOrderDataSelector } from '../orderData/selectors';
import { ChequeInput } from './ChequeInput';

interface ChequeEmailInputProps {
  value: string;
  /** Hears an address, or nothing while the text is none. */
  onChange: (recipient: string) => void;
}

/** The address that gets the receipt: the guest's own, until he gives another. */
export function ChequeEmailInput({ value, onChange }: ChequeEmailInputProps) {
  const { Email = '' } = useAppSelector(clientStateOrderDataSelector);
  const begin = useEffectEvent(() => {
    if (!value && validateEmail(Email)) onChange(Email);
  });
  useEffect(() => begin(), []);

  const { input, order } = Theme.dictionary;
  return (
    <ChequeInput
      value={value}
      label={order.chequeEmailInputLabel}
      placeholder={input.enterEmail}
      keyboardType="email-address"
      validator={validateEmail}
      mapToMask={cleanEmail}
      onChange={onChange}
    />
  );
}
