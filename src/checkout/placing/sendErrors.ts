import { ownField, text, type UnknownRecord } from '../../core/outsideData';
import type { Theme } from '../../theme/Theme';

/** Why the restaurant hasn't taken the order, in words for the guest. */
export function getSendOrderError({ order }: typeof Theme.dictionary, error?: UnknownRecord): string {
  const { orderSendErrors } = order;
  const known = error?.code === 0 ? undefined : ownField(orderSendErrors, String(error?.code));
  return text(known) || text(error?.message) || orderSendErrors.default;
}
