/** What the cart lacks for its next gift. */
export const GiftCartMessage = () => null;
