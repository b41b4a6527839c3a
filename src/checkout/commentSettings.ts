import { orderTypeSelector } from '../cart/clientState/selectors';
import { AppConfigService } from '../core/AppConfigService';
import type { ByOrderType } from '../core/appConfig/fields/checkout';
import { forOrderType } from '../store/enums';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';

/** What a restaurant says in the comment field of its orders. It may differ by how an order reaches the guest. */
function entryFor<T>(settings: ByOrderType<T> | undefined, orderType: number | undefined): T | undefined {
  const { all, delivery = all, pickup = all, inHall: hall = all } = settings ?? {};
  return forOrderType(orderType, { delivery, pickup, hall });
}

const commentEntry = (state: RootState) =>
  entryFor(AppConfigService.getInstance().orderFormCustomComment, orderTypeSelector(state));

export const commentLabelSelector = (state: RootState): string =>
  commentEntry(state)?.label ?? Theme.dictionary.order.commentLabel;

export const commentPlaceholderSelector = (state: RootState): string =>
  commentEntry(state)?.placeholder ?? Theme.dictionary.order.commentPlaceholder;

/** A note beside the comment, with a number to call. */
export const orderCommentMessageSelector = (state: RootState) =>
  entryFor(AppConfigService.getInstance().orderCommentMessage, orderTypeSelector(state));
