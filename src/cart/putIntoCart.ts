import { asRecord, asText } from '../core/outsideData';
import { ServerFailure } from '../core/server/answer';
import { getClientState } from '../core/server/calls/cart';
import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';
import { readCartChange } from './cartChange';
import { clientStateSelector } from './clientState/selectors';
import { fetchClientState } from './clientState/thunks';
import type { CartChangeAnswer, ClientState } from './types';

/** In ms, before each reading of the cart. A phone that has lost its connection often has it back in a moment. */
const READING_PAUSES = [0, 1000, 2000];

/** In ms. A server that doesn't answer at all isn't asked three times. */
const LONGEST_READING = 20_000;

/** The server has understood, but the dish isn't in the cart: it may have been sold out since the menu was read. */
export class CartUnchanged extends Error {
  override readonly name = 'CartUnchanged';

  /** @param message the server's own words, often none */
  constructor(
    readonly change: CartChangeAnswer,
    message = '',
  ) {
    super(message);
  }
}

/**
 * How every add ends, whatever kind of dish is sent: this resolves when the dish is in the cart, and rejects when it
 * isn't. Who is told of an error hears it from the failure callback, never from the other one.
 *
 * Rejects with `ServerFailure` after a refusal, with `CartUnchanged` when nothing has changed, an offer's question
 * included, and with any other error when no answer came and the cart doesn't hold the dish.
 */
export const putIntoCart =
  (productId: string, send: () => Promise<ServerResult>): AppThunk<Promise<CartChangeAnswer>> =>
  async (dispatch, getState) => {
    const units = () => unitsOf(clientStateSelector(getState()), productId);
    const before = units();
    let response: ServerResult;
    let change: CartChangeAnswer;
    try {
      response = await send();
      change = readCartChange(response);
    } catch (error) {
      if (error instanceof ServerFailure) throw error;
      // The request may have arrived all the same. A guest who reads of a failure would order the dish twice.
      await dispatch(readCartAgain());
      if (units() <= before) throw error;
      return changeIn(clientStateSelector(getState()));
    }
    if (!change.CartChanged || change.OfferCheckReport?.MustBeConfirmed) {
      throw new CartUnchanged(change, asText(asRecord(asRecord(response.data).error).message));
    }
    return change;
  };

/** Asks until the server answers, but not for long: the guest is waiting. */
const readCartAgain = (): AppThunk => async (dispatch) => {
  const end = Date.now() + LONGEST_READING;
  for (const pause of READING_PAUSES) {
    if (Date.now() > end) return;
    await new Promise((resolve) => setTimeout(resolve, pause));
    const response = await getClientState().catch(() => undefined);
    if (response) return dispatch(fetchClientState(response));
  }
};

/** Of the product in all its variants. */
const unitsOf = ({ Cart }: ClientState, productId: string): number =>
  (Cart?.Content ?? []).reduce(
    (sum, { ProductID, Count, Removed }) => (ProductID === productId && !Removed ? sum + Count : sum),
    0,
  );

/** What the server would have answered. */
const changeIn = ({ Cart }: ClientState): CartChangeAnswer => ({
  CartChanged: true,
  AllItemsCount: (Cart?.Content ?? []).reduce((sum, { Count }) => sum + Count, 0),
  TotalAmount: Cart?.ToPayWithMoneyActive?.WithDiscount ?? 0,
});
