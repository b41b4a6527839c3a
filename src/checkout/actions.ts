import type { OrderAnalyticsData } from '../core/reporting/types';
import type { AppAction } from '../store/types';

export type CheckoutAction =
  | { type: 'ORDER_POST_SUCCESS'; payload: string }
  | { type: 'ORDER_POST_ERROR'; error?: string }
  | { type: 'ADD_LAST_ORDER_INFO'; payload: OrderAnalyticsData }
  | { type: 'CHANGE_AVERAGE_DELAY_MESSAGE'; payload?: string }
  | { type: 'CHANGE_CALLBACK_STATE_START' | 'CHANGE_CALLBACK_STATE_SUCCESS'; payload: boolean }
  | { type: 'CHANGE_CALLBACK_STATE_ERROR'; payload: string };

/** The order screen shows the text once; without a text there is nothing to show any more. */
export const changeAverageDelayMessage = (payload?: string): AppAction => ({
  type: 'CHANGE_AVERAGE_DELAY_MESSAGE',
  payload,
});

declare module '../store/types' {
  interface FeatureActions {
    checkout: CheckoutAction;
  }
}
