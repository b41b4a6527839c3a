import type { FormValues } from '../../ui/forms/FormField';
import type { UserProfile } from '../types';

/** The profile with what the guest has filled in. */
export function withValues(profile: UserProfile, values: FormValues): UserProfile {
  const typed = (name: string) => (typeof values[name] === 'string' ? values[name] : '');
  const { gender } = values;
  const chosen = typeof gender === 'object' && gender?.id != null ? Number(gender.id) : undefined;
  return {
    ...profile,
    name: typed('name'),
    surname: typed('surname'),
    // Where the form has no such field, the address stays.
    email: 'email' in values ? typed('email') : profile.email,
    gender: chosen === 0 || chosen === 1 ? chosen : profile.gender,
    birthday: typed('birthday') || profile.birthday,
  };
}

const editable = ['name', 'surname', 'email', 'gender', 'receive_email', 'receive_sms'] as const;

/** There is something to save. A birthday that the server doesn't hold yet always is. */
export const isEdited = (stored: UserProfile, edited: UserProfile): boolean =>
  editable.some((field) => edited[field] !== stored[field]) ||
  (!stored.bdayFromServer && Boolean(edited.birthday));
