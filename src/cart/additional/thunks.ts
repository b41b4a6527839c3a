import { logWarn } from '../../core/logging';
import { asRecord, messageOf, number, text, type UnknownRecord } from '../../core/outsideData';
import { readImage } from '../../core/pictures';
import { expectSuccess, optionalEntries } from '../../core/server/answer';
import { getAdditionalProducts } from '../../core/server/calls/cart';
import { cleanString } from '../../core/text';
import type { AppThunk } from '../../store/types';
import type { AdditionalProduct } from './types';

/** Cutlery, sauces and the like that the restaurant offers with the cart. A failure leaves those that are known. */
export const fetchAdditionalProducts = (): AppThunk => async (dispatch) => {
  try {
    const answer = expectSuccess(await getAdditionalProducts());
    const payload = optionalEntries('additional products', answer, readAdditionalProduct);
    dispatch({ type: 'FETCH_ADDITIONAL_PRODUCTS_SUCCESS', payload });
  } catch (error) {
    const message = messageOf(error);
    logWarn('fetchAdditionalProducts error', message);
    dispatch({ type: 'FETCH_ADDITIONAL_PRODUCTS_ERROR', payload: message });
  }
};

function readAdditionalProduct(sent: UnknownRecord): AdditionalProduct | undefined {
  const { Description, Name, Price, SmallImageURL } = asRecord(sent.Product);
  const id = text(sent.AdditionalProductId);
  const price = number(Price);
  if (!id || price === undefined) return undefined;
  return {
    AdditionalProductId: id,
    Product: {
      Name: text(Name),
      Price: price,
      SmallImageURL: readImage(SmallImageURL),
      Description: cleanString(Description) ?? '',
    },
    DefaultCount: number(sent.DefaultCount) ?? 0,
    FreeCount: number(sent.FreeCount) ?? 0,
  };
}
