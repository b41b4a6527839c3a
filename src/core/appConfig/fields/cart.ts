import type { UnknownRecord } from '../../outsideData';
import { flag, number, text } from './values';

/** The cart, its offers and gifts. */
export const cartFields = (sent: UnknownRecord) => ({
  showCartOffers: flag(sent.showCartOffers),
  cartMessageTextColor: text(sent.cartMessageTextColor) || (false as const),
  /** A tap on a message hides it instead of opening the link in it. */
  disableCartMessageRedirect: sent.disableCartMessageRedirect ?? false,
  emptyCartDescription: text(sent.emptyCartDescription),
  hideCartGuestMessage: flag(sent.hideCartGuestMessage) || false,
  forceShowSelfServiceSelector: flag(sent.forceShowSelfServiceSelector),
  /** The guest chooses in the cart, not on the order screen, whether to be called back. */
  callMeBackSliderInCart: flag(sent.callMeBackSliderInCart),
  additionalProductsStyle: number(sent.additionalProductsStyle) ?? 1,
  showScaleGiftCartMessage: flag(sent.showScaleGiftCartMessage) || false,
  /** A press on a step not reached yet tells what is missing instead of opening the gifts. */
  hideScalePresentsButtons: flag(sent.hideScalePresentsButtons) || false,
  scalePresentsHeight: number(sent.scalePresentsHeight) || (false as const),
  checkGiftsRangeOnCartStateChange: flag(sent.checkGiftsRangeOnCartStateChange) || false,
  showGiftsDescriptionInCartScreen: flag(sent.showGiftsDescriptionInCartScreen),
  noBigInGiftsDescription: flag(sent.noBigInGiftsDescription),
  customBirthdayPresentPlaceholder: flag(sent.customBirthdayPresentPlaceholder),
  removeBirthdayPresentDescription: flag(sent.removeBirthdayPresentDescription),
});
