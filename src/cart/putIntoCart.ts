import type { ServerResult } from '../core/server/types';
import type { AppThunk } from '../store/types';
import { readCartChange } from './cartChange';
import { changeCart } from './changeCart';
import { clientStateSelector } from './clientState/selectors';
import type { CartChangeAnswer, ClientState } from './types';

/** The server has understood, but the dish isn't in the cart: it may have been sold out since the menu was read. */
export class CartUnchanged extends Error {
  override readonly name = 'CartUnchanged';

  constructor(readonly change: CartChangeAnswer) {
    super(change.Message);
  }
}

/**
 * How every add ends, whatever kind of dish is sent: this resolves when the dish is in the cart, and rejects when it
 * isn't. Who is told of an error hears it from the failure callback, never from the other one.
 *
 * Rejects with `ServerFailure` after a refusal, with `CartUnchanged` when nothing has changed, an offer's question
 * included, and with any other error when no answer came and the cart doesn't hold the dish.
 * @param isAgreed the guest has answered the offer's question, which the server may repeat
 */
export const putIntoCart =
  (
    productId: string,
    send: () => Promise<ServerResult>,
    isAgreed = false,
  ): AppThunk<Promise<CartChangeAnswer>> =>
  async (dispatch, getState) => {
    const units = () => unitsOf(clientStateSelector(getState()), productId);
    const before = units();
    const find = () => (units() > before ? changeIn(clientStateSelector(getState())) : undefined);
    const change = await dispatch(changeCart(() => send().then(readCartChange), { find }));
    if (!change.CartChanged || (change.OfferCheckReport?.MustBeConfirmed && !isAgreed)) {
      throw new CartUnchanged(change);
    }
    return change;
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
