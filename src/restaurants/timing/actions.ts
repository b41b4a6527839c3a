import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

export type TimingAction =
  | {
      type: 'CHECK_SELECTED_TIME_STILL_AVAILABLE';
      payload: { readonly successCallback?: () => void; readonly errorCallback?: () => void };
    }
  /** With the navigation service of the screen that sends the order. */
  | { type: 'SEND_ORDER'; payload: ApplicationNavigationService };

declare module '../../store/types' {
  interface FeatureActions {
    timing: TimingAction;
  }
}
