import type { OrderAnalyticsData } from '../core/reporting/types';
import type { AppAction } from '../store/types';

export type CheckoutAction =
  /** The second one for a guest who is busy with something else: nothing waits for it. */
  | { type: 'ORDER_POST_SUCCESS' | 'ORDER_TAKEN_MEANWHILE'; payload: string; restaurant: string }
  | { type: 'ORDER_POST_ERROR'; error?: string }
  | { type: 'ADD_LAST_ORDER_INFO'; payload: OrderAnalyticsData }
  | { type: 'CHANGE_AVERAGE_DELAY_MESSAGE'; payload?: string }
  | { type: 'CHANGE_CALLBACK_STATE_START' | 'CHANGE_CALLBACK_STATE_SUCCESS'; payload: boolean }
  | { type: 'CHANGE_CALLBACK_STATE_ERROR'; payload: string }
  | { type: 'SET_ORDER_POINTS_ACCRUAL'; payload: number }
  | { type: 'TOGGLE_COMMENT_MODIFIER'; payload: { modifierName: string; modifierValue: string | null } };

/** Orders what the server holds for this session. It goes on through `restaurants/timing/middleware.ts`. */
export const postOrder = (): AppAction => ({ type: 'SEND_ORDER' });

export const onOrderPostError = (error: string): AppAction => ({ type: 'ORDER_POST_ERROR', error });

export const onOrderCompleteShown = (): AppAction => ({ type: 'ON_ORDER_COMPLETE_SHOWN' });

/** The guest is through with the finished order: the next one is prepared. */
export const orderSuccessReset = (): AppAction => ({ type: 'ON_ORDER_SUCCESS' });

/** Asks whether the point still takes the order for the time that the guest has chosen. */
export const isSelectedTimeStillAvailable = (
  successCallback?: () => void,
  errorCallback?: () => void,
): AppAction => ({
  type: 'CHECK_SELECTED_TIME_STILL_AVAILABLE',
  payload: { successCallback, errorCallback },
});

/** The order screen shows the text once; without a text there is nothing to show any more. */
export const changeAverageDelayMessage = (payload?: string): AppAction => ({
  type: 'CHANGE_AVERAGE_DELAY_MESSAGE',
  payload,
});

/** A wish that goes into the order's comment. @param modifierValue null: the guest has thought better of it */
export const toggleCommentModifier = (modifierName: string, modifierValue: string | null): AppAction => ({
  type: 'TOGGLE_COMMENT_MODIFIER',
  payload: { modifierName, modifierValue },
});

declare module '../store/types' {
  interface FeatureActions {
    checkout: CheckoutAction;
  }
}
