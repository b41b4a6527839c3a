import { asText, type UnknownRecord } from '../core/outsideData';
import { getStringFromMilliseconds, getTimestampFromString } from '../theme/dateText';
import { getPhoneCountryCode, getPhoneString } from '../theme/phone';
import type { UserProfile } from './types';

/** Reads the guest's record as the server sends it. */
export function convertProfile(sent: UnknownRecord): UserProfile {
  const birthdayMills = 1000 * Number(sent.Birthday);
  const bdayChanged = sent.BirthDayHasBeenChanged === true;
  const bdayFromServer = bdayChanged && Boolean(birthdayMills);
  return {
    userId: sent.UserID ? String(sent.UserID) : undefined,
    name: asText(sent.Name) ?? '',
    surname: asText(sent.Surname) ?? '',
    patronymic: asText(sent.Patronymic) ?? '',
    email: asText(sent.Email) ?? '',
    // A number that is shorter than usual comes with its code.
    phone: getPhoneString(asText(sent.Phone)?.replace(getPhoneCountryCode(), '')),
    gender: sent.Male_is_null ? null : sent.Male ? 0 : 1,
    birthday: bdayFromServer ? getStringFromMilliseconds(birthdayMills) : null,
    birthdayMills,
    bdayChanged,
    bdayFromServer,
    receive_email: sent.RecieveNewsEmail === true,
    receive_sms: sent.RecieveNewsSms === true,
  };
}

/** The record as the server takes it, spelled its way. A birthday that it holds already isn't sent. */
export function profileChanges(profile: UserProfile) {
  const { bdayFromServer, birthday, email, gender, name, receive_email, receive_sms, surname } = profile;
  return {
    recive_email: receive_email,
    recive_sms: receive_sms,
    male: gender === 0,
    male_is_null: gender === null ? 1 : 0,
    name,
    surname,
    email,
    ...(!bdayFromServer && birthday && { bday: getTimestampFromString(birthday) }),
  };
}
