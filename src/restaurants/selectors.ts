import { createSelector } from 'reselect';
import type { Address } from '../addresses/Address';
import { clientStateSelector, orderTypeSelector } from '../cart/clientState/selectors';
import { GUID_EMPTY } from '../core/globals';
import { orderTypes } from '../store/enums';
import { addressListSelector, citiesInfoSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import { getDistrictByAddress } from './districts';

/** The saved address that the order goes to. */
export const deliveryAddressSelector = createSelector(
  [addressListSelector, (state: RootState) => state.address.deliveryAddress],
  (addresses, chosenId): Address | null =>
    (chosenId && addresses.find((address) => address.getAppId() === chosenId)) || null,
);

const known = (id: string | undefined) => (id && id !== GUID_EMPTY ? id : undefined);

/** The point that cooks for the order; nothing while it isn't known. */
export function v2orderTerminalIdSelector(state: RootState): string | undefined {
  const { SelectedSelfserviceTerminalID, SelectedInHall } = clientStateSelector(state);
  switch (orderTypeSelector(state)) {
    case orderTypes.delivery: {
      const address = deliveryAddressSelector(state);
      const district = address && getDistrictByAddress(citiesInfoSelector(state) ?? {}, address);
      return district?.Departments[0]?.Terminals[0]?.ID;
    }
    case orderTypes.pickup:
      return known(SelectedSelfserviceTerminalID);
    case orderTypes.hall:
      return known(SelectedInHall?.TerminalID);
    default:
      return undefined;
  }
}

/** What the delivery of the current order costs. */
export const v2deliveryPriceSelector = (state: RootState): number =>
  clientStateSelector(state).DeliveryPaymentInfo?.ModifiedDeliveryCost ?? 0;
