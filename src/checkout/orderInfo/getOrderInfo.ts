import { log } from '../../core/logging';
import { asRecord, isRecord, messageOf, text } from '../../core/outsideData';
import { getOrderInfo as requestOrderInfo } from '../../core/server/calls/order';
import { Theme } from '../../theme/Theme';
import { type OrderInformation, readOrderInformation } from './orderInformation';

/** All that the restaurant knows of the order. Rejects with words for the guest. */
export async function getOrderInfo(orderId: string): Promise<OrderInformation> {
  const { infoNoId, infoRequestError, infoUnknownError } = Theme.dictionary.order;
  try {
    if (!orderId) throw new Error(infoNoId);
    const { data, status } = await requestOrderInfo(orderId);
    if (status !== 200) throw new Error(infoRequestError);
    const { answer, error } = asRecord(data);
    if (!isRecord(answer)) throw new Error(text(asRecord(error).message) || infoUnknownError);
    return readOrderInformation(answer);
  } catch (error) {
    log('getOrderInfo error', messageOf(error));
    throw error;
  }
}
