import { createSelector } from 'reselect';
import type { BirthdayPresent, BirthdayPresentsSettings } from '../../cabinet/birthday/types';
import { authSelector } from '../../cabinet/selectors';
import type { RootState } from '../../store/types';
import { isGiven } from '../gifts/giftLine';
import { cartProductsSelector } from '../selectors';
import type { CartProduct } from '../types';

/** A present in the cart, with the id of its line. */
export interface ChosenPresent extends BirthdayPresent {
  cartProductId: string;
}

/** The restaurant gives presents, and knows the guest. */
export const bdayPresentsEnabledSelector = (state: RootState): boolean =>
  authSelector(state) && state.bdayPresents.enabled;

export const bdayPresentsSettingsSelector = (state: RootState): BirthdayPresentsSettings | null =>
  state.bdayPresents.settings;

export const bdayPresentsListSelector = (state: RootState): readonly BirthdayPresent[] | undefined =>
  state.bdayPresents.settings?.Presents;

/** A present is on its way into the cart. */
export const sendSelectedPresentStatusSelector = (state: RootState): boolean =>
  state.bdayPresents.setPresentInProccess;

/** The guest may choose a present now. What the server leaves unsaid is neither true nor false. */
export const showCartBdayPresentsSelector = createSelector([bdayPresentsSettingsSelector], (settings) => {
  if (!settings?.BirthdayGiftIsEnabled) return false;
  const { AnnualLimitReached, ClientDataFilled, DailyLimitReached, InBirthdayPeriod } = settings;
  if (ClientDataFilled === false) return false;
  if (DailyLimitReached === true && AnnualLimitReached === false) return false;
  if (AnnualLimitReached === true) return false;
  return InBirthdayPeriod !== false || ClientDataFilled !== true;
});

/** One that stands in the way of the order has to be seen among the lines. */
const canBePresent = (line: CartProduct): boolean =>
  isGiven(line) && !line.Invalid && !line.Forbidden && line.Active !== false;

/** The present that lies in the cart. */
export const bdayPresentsSelectedPresentSelector = createSelector(
  [bdayPresentsEnabledSelector, bdayPresentsListSelector, cartProductsSelector],
  (isEnabled, presents = [], lines): ChosenPresent | undefined => {
    if (!isEnabled) return undefined;
    for (const line of lines.filter(canBePresent)) {
      const [present, another] = presents.filter(({ ProductID }) => ProductID === line.Product.ID);
      if (present && !another) return { ...present, cartProductId: line.ID };
    }
    return undefined;
  },
);
