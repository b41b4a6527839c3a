import { type ComponentType, useEffect, useEffectEvent } from 'react';
import { userProfileSelector } from '../../../cabinet/selectors';
import { useAppSelector } from '../../../store/hooks';
import type { FieldProps } from '../../../ui/forms/FormField';
import { FormInput } from '../../../ui/forms/FormInput';
import { PhoneInput } from '../../../ui/forms/PhoneInput';

/** A field that begins with what the guest's profile says. What he then makes of it stays, be it empty. */
const guestInput = (Input: ComponentType<FieldProps>, known: 'name' | 'phone' | 'email') =>
  function GuestInput(field: FieldProps) {
    const text = useAppSelector(userProfileSelector)[known];
    const fillIn = useEffectEvent(() => {
      if (text && !field.value) field.onValueChange(field.name, text);
    });
    useEffect(() => fillIn(), []);
    return <Input {...field} value={field.value ?? text} />;
  };

export const ReviewNameInput = guestInput(FormInput, 'name');
export const ReviewPhoneInput = guestInput(PhoneInput, 'phone');
export const ReviewEmailInput = guestInput(FormInput, 'email');
