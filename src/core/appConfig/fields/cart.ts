import type { UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** The cart, its offers and gifts. */
export const cartFields = (sent: UnknownRecord) => ({
  showCartOffers: setting.flag(sent.showCartOffers),
  cartMessageTextColor: setting.text(sent.cartMessageTextColor) || (false as const),
  /** A tap on a message hides it instead of opening the link in it. */
  disableCartMessageRedirect: sent.disableCartMessageRedirect ?? false,
  emptyCartDescription: setting.text(sent.emptyCartDescription),
  hideCartGuestMessage: setting.flag(sent.hideCartGuestMessage) || false,
  forceShowSelfServiceSelector: setting.flag(sent.forceShowSelfServiceSelector),
  /** The guest chooses in the cart, not on the order screen, whether to be called back. */
  callMeBackSliderInCart: setting.flag(sent.callMeBackSliderInCart),
  additionalProductsStyle: setting.number(sent.additionalProductsStyle) ?? 1,
  showScaleGiftCartMessage: setting.flag(sent.showScaleGiftCartMessage) || false,
  /** A press on a step not reached yet tells what is missing instead of opening the gifts. */
  hideScalePresentsButtons: setting.flag(sent.hideScalePresentsButtons) || false,
  showGiftsDescriptionInCartScreen: setting.flag(sent.showGiftsDescriptionInCartScreen),
  noBigInGiftsDescription: setting.flag(sent.noBigInGiftsDescription),
  customBirthdayPresentPlaceholder: setting.flag(sent.customBirthdayPresentPlaceholder),
  removeBirthdayPresentDescription: setting.flag(sent.removeBirthdayPresentDescription),
});
