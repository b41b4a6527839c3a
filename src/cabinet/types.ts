/** The guest's own record. Texts are empty where nothing was given. */
export interface UserProfile {
  userId?: string;
  name: string;
  surname: string;
  patronymic: string;
  email: string;
  /** As forms show it, without the country's code. */
  phone: string;
  /** 0 man, 1 woman, null: not given. */
  gender: 0 | 1 | null;
  /** In the dictionary's date format. */
  birthday?: string | null;
  /** Device time in ms. */
  birthdayMills?: number;
  /** The birthday has been set, which is possible only once. */
  bdayChanged?: boolean;
  /** The server holds the birthday for good, and isn't sent it again. */
  bdayFromServer?: boolean;
  receive_email: boolean;
  receive_sms: boolean;
}

export interface CabinetState {
  /** The guest is signed in. */
  auth: boolean;
  /** Without texts before the guest has signed in. */
  profile: UserProfile;
}
