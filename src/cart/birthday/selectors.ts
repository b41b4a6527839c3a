import { createSelector } from 'reselect';
import { authSelector } from '../../cabinet/selectors';
import type { RootState } from '../../store/types';
import { cartProductsSelector } from '../selectors';
import type { CartProduct } from '../types';

/** Presents are given, and the guest is known. */
export const bdayPresentsEnabledSelector = (state: RootState): boolean =>
  authSelector(state) && state.bdayPresents.enabled === true;

export const bdayPresentsListSelector = (state: RootState) => state.bdayPresents.settings?.Presents;

/** A dish that the guest pays for is none, and one that can't be ordered has to be seen among the lines. */
const canBePresent = ({ Price, Invalid, Forbidden, Active }: CartProduct): boolean =>
  Price.WithDiscount <= 0 && !Invalid && !Forbidden && Active !== false;

/** The present that lies in the cart, with the id of its line. */
export const bdayPresentsSelectedPresentSelector = createSelector(
  [bdayPresentsEnabledSelector, bdayPresentsListSelector, cartProductsSelector],
  (isEnabled, presents = [], lines) => {
    if (!isEnabled) return undefined;
    for (const line of lines.filter(canBePresent)) {
      const [present, another] = presents.filter(({ ProductID }) => ProductID === line.Product.ID);
      if (present && !another) return { ...present, cartProductId: line.ID };
    }
    return undefined;
  },
);
