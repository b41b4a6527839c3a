import { AppConfigService } from '../../core/AppConfigService';
import { Theme } from '../../theme/Theme';
import { BirthdayInput } from '../../ui/forms/BirthdayInput';
import { getEmailInput, getPhoneInput } from '../../ui/forms/contactFields';
import type { Form } from '../../ui/forms/FormField';
import { nameValidator, surnameValidator } from '../../ui/forms/fieldValidators';
import type { UserProfile } from '../types';

type ShownProfile = Pick<
  UserProfile,
  'name' | 'surname' | 'email' | 'gender' | 'birthday' | 'bdayFromServer' | 'bdayChanged' | 'phone'
>;

/**
 * What a guest tells of himself.
 * @param focusIndex the place of the field that the guest begins with, from 0
 */
export function getCabinetProfileForm(profile: ShownProfile, focusIndex?: number): Form {
  const { basic, birthDay, cabinet, input } = Theme.dictionary;
  const { hideEmail } = AppConfigService.getInstance();
  // The server takes it once, and may have taken one that it doesn't tell.
  const isBirthdayLocked = Boolean(profile.bdayFromServer || profile.bdayChanged);
  const genders = { 0: cabinet.genderMale, 1: cabinet.genderFemale };
  return {
    name: {
      name: 'name',
      index: 0,
      label: input.name,
      placeholder: input.namePlaceholder,
      required: true,
      value: profile.name,
      keyboardType: 'default',
      returnKeyType: 'next',
      nextInput: 'surname',
      autoFocus: focusIndex === 0,
      validator: nameValidator,
    },
    surname: {
      name: 'surname',
      index: 1,
      label: input.surname,
      placeholder: input.surnamePlaceholder,
      value: profile.surname,
      keyboardType: 'default',
      returnKeyType: hideEmail ? 'done' : 'next',
      nextInput: hideEmail ? null : 'email',
      autoFocus: focusIndex === 1,
      validator: surnameValidator,
    },
    ...(!hideEmail && {
      email: getEmailInput({ index: 2, value: profile.email, required: true, autoFocus: focusIndex === 2 }),
    }),
    gender: {
      name: 'gender',
      index: 3,
      label: input.gender,
      required: true,
      select: true,
      hideSearch: true,
      id: profile.gender,
      values: genders,
      value: profile.gender === null ? null : genders[profile.gender],
      unselectedValue: cabinet.genderNotChosen,
      autoFocus: focusIndex === 3,
    },
    birthday: {
      name: 'birthday',
      index: 4,
      label: birthDay.label,
      placeholder: birthDay.enter,
      required: !isBirthdayLocked || Boolean(profile.birthday),
      value: profile.birthday,
      editable: !isBirthdayLocked,
      buttonDisabled: profile.bdayFromServer,
      autoFocus: focusIndex === 4,
      component: BirthdayInput,
    },
    phone: {
      ...getPhoneInput({
        index: 5,
        value: profile.phone,
        readOnly: true,
        withButton: true,
        buttonText: basic.alter,
        buttonDisabled: true,
      }),
      // The guest can't put right what is locked.
      required: Boolean(profile.phone),
      validator: undefined,
    },
  };
}
