export type TimingAction =
  | {
      type: 'CHECK_SELECTED_TIME_STILL_AVAILABLE';
      payload: { readonly successCallback?: () => void; readonly errorCallback?: () => void };
    }
  | { type: 'SEND_ORDER' };

declare module '../../store/types' {
  interface FeatureActions {
    timing: TimingAction;
  }
}
