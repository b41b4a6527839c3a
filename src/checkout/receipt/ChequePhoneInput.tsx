import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '../../store/hooks';
import { getPhoneCountryCode } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import { maskPhone } from '../../ui/forms/phoneMask';
import { clientStateOrderDataSelector } from '../orderData/selectors';
import { ChequeInput } from './ChequeInput';
import { isWholeNumber, recipientOf, toRecipient } from './receiptPhone';

interface ChequePhoneInputProps {
  value: string;
  /** Hears the digits with those of the country code, or nothing while the number isn't whole. */
  onPhoneChange: (recipient: string) => void;
}

/** The phone that gets the receipt: the guest's own, until he gives another. */
export function ChequePhoneInput({ value, onPhoneChange }: ChequePhoneInputProps) {
  const { Phone = '' } = useAppSelector(clientStateOrderDataSelector);
  const begin = useEffectEvent(() => {
    const own = recipientOf(Phone);
    if (!value && own) onPhoneChange(own);
  });
  useEffect(() => begin(), []);

  const { order } = Theme.dictionary;
  return (
    <ChequeInput
      value={value}
      label={order.chequeSmsInputLabel}
      placeholder={order.chequeSmsPlaceholder}
      prefix={getPhoneCountryCode()}
      keyboardType="phone-pad"
      validator={isWholeNumber}
      mapToMask={maskPhone}
      onChange={(text) => onPhoneChange(text && toRecipient(text))}
    />
  );
}
