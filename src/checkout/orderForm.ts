import { AppConfigService } from '../core/AppConfigService';
import { Injector } from '../core/Injector';
import { ViewSettingsService } from '../restaurants/viewSettings';
import { Theme } from '../theme/Theme';
import { getEmailInput, getPhoneInput } from '../ui/forms/contactFields';
import type { Form } from '../ui/forms/FormField';

/** What the restaurant is told about the guest. The phone lacks its country code. */
export interface OrderForm {
  phone: string;
  name: string;
  /** Missing where the restaurant doesn't ask for it. */
  email?: string;
  comment: string;
}

/**
 * Whom the restaurant cooks for.
 * @param focusIndex the place of the field that the guest begins with, from 0
 * @param phoneLocked the guest has signed in with the number and can't order under another
 */
export function getOrderForm(
  orderForm: Partial<OrderForm> | undefined,
  focusIndex: number | undefined,
  phoneLocked: boolean,
  comment: { label: string; placeholder: string },
): Form {
  const { input } = Theme.dictionary;
  const { personalInfoEmailFieldHidden, personalInfoEmailFieldRequired } = Injector.get(ViewSettingsService);
  const isEmailHidden = personalInfoEmailFieldHidden || AppConfigService.getInstance().hideEmail;
  const commentIndex = isEmailHidden ? 2 : 3;
  return {
    phone: getPhoneInput({
      index: 0,
      value: orderForm?.phone,
      readOnly: phoneLocked,
      buttonDisabled: phoneLocked,
      autoFocus: focusIndex === 0,
    }),
    name: {
      name: 'name',
      index: 1,
      label: input.name,
      placeholder: input.enterYourName,
      required: true,
      value: orderForm?.name,
      keyboardType: 'default',
      returnKeyType: 'next',
      nextInput: isEmailHidden ? 'comment' : 'email',
      autoFocus: phoneLocked || focusIndex === 1,
    },
    ...(!isEmailHidden && {
      email: getEmailInput({
        index: 2,
        value: orderForm?.email,
        required: personalInfoEmailFieldRequired,
        returnKeyType: 'next',
        nextInput: 'comment',
        autoFocus: focusIndex === 2,
      }),
    }),
    comment: {
      name: 'comment',
      index: commentIndex,
      label: comment.label,
      placeholder: comment.placeholder,
      value: orderForm?.comment,
      keyboardType: 'default',
      multiline: true,
      numberOfLines: 3,
      maxLength: 200,
      autoFocus: focusIndex === commentIndex,
    },
  };
}
