import type { QrAuthCode } from './qrCode';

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
  readonly auth: boolean;
  /** Without texts before the guest has signed in. */
  readonly profile: UserProfile;
  readonly profileSaving: boolean;
  /** The guest's past orders; null before they have been asked for. */
  readonly history: readonly unknown[] | null;
  /** By the server's kinds of points. */
  readonly points: Readonly<Record<number, number>>;
  /** The code that a waiter scans; absent until it has been asked for. */
  readonly qrCode?: QrAuthCode;
}

declare module '../store/types' {
  interface RootState {
    cabinet: CabinetState;
  }
}
