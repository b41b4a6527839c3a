import type { ReportedProfile } from '../core/reporting/guest';
import type { OrderHistoryDetail, OrderHistoryItem } from './history/types';
import type { QrAuthCode } from './qr/qrCode';

/** The guest's own record. Texts are empty where nothing was given. */
export interface UserProfile extends ReportedProfile {
  patronymic: string;
  /** In the dictionary's date format. */
  birthday?: string | null;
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
  /** How often a guest has left, so that work for him can tell. */
  readonly departures: number;

  /** Past orders, the latest first; null before they have been asked for. */
  readonly history: readonly OrderHistoryItem[] | null;
  /** The first page is on its way. */
  readonly historyLoading: boolean;
  /** A first page has come. */
  readonly historyLoaded: boolean;
  /** Why the first page couldn't be had, for the guest. */
  readonly historyFetchError: string | null;
  /** The list is being read anew while it stays in sight. */
  readonly historyUpdating: boolean;
  readonly historyLoadMore: boolean;
  /** There may be older orders than those in the list. */
  readonly hasMoreHistory: boolean;
  /** The order that the guest has asked for last, which needn't be the one that a screen is about. */
  readonly detailOrder: OrderHistoryDetail | null;
  readonly getOrderDetailInProgress: boolean;
  readonly getOrderDetailError: boolean;

  /** By the server's kinds of points. -1 after a failure. */
  readonly points: Readonly<Record<number, number>>;
  readonly balanceLoaded: boolean;
  readonly pointsLoading: boolean;
  readonly pointsError: string | null;
  /** The restaurant gives no points. */
  readonly bonusSystemAbsent: boolean;
  /** The code that a waiter scans, or why there is none; absent while it is being asked for. */
  readonly qrCode?: QrAuthCode | QrCodeFailure;
}

export interface QrCodeFailure {
  readonly error: string;
}

declare module '../store/types' {
  interface RootState {
    cabinet: CabinetState;
  }
}
