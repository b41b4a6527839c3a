import { createSelector } from 'reselect';
import { restaurantIdSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import { Address } from './Address';

/** The saved addresses that belong to the selected restaurant or to none. */
export const addressListSelector = createSelector(
  [(state: RootState) => state.address.addressList, restaurantIdSelector],
  (addresses, restaurantId): Address[] =>
    addresses
      .filter((address) => !address.restaurantId || address.restaurantId === restaurantId)
      .map((address) => new Address(address)),
);
