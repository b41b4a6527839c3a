import { createSelector } from 'reselect';
import type { Address } from '../addresses/Address';
import { addressListSelector } from '../addresses/selectors';
import { authSelector } from '../cabinet/selectors';
import { clientStateSelector, orderTypeSelector } from '../cart/clientState/selectors';
import { GUID_EMPTY } from '../core/globals';
import { Injector } from '../core/Injector';
import { forOrderType, orderTypes } from '../store/enums';
import {
  citiesInfoSelector,
  restaurantSettingsSelector,
  selfServiceTerminalsSelector,
} from '../store/selectors';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { type DistrictTerminal, getDistrictTerminal } from './delivery/districtTerminal';
import { getDistrictByAddress } from './districts';
import type { DeliveryDistrict, Terminal } from './types';
import { ViewSettingsService } from './viewSettings';

/**
 * Where the order goes, and which point cooks for it. The server records the choice; only the point of a delivery
 * follows from the address. Questions with `v2` in their names know all three order types; for the others a hall is
 * a pick-up point.
 */

export const isDeliverySelector = (state: RootState): boolean =>
  orderTypeSelector(state) === orderTypes.delivery;

/** By order type, whether the restaurant offers it; undefined until that is known. */
export const enabledOrderTypesSelector = createSelector(
  [(state: RootState) => state.restaurants.deliveryAndPay],
  (terms) => [terms?.EnableDeliveryCourier, terms?.EnableSelfService, terms?.EnableInHall] as const,
);

// The delivery address

/** The saved address that the order goes to. */
export const deliveryAddressSelector = createSelector(
  [addressListSelector, (state: RootState) => state.address.deliveryAddress],
  (addresses, chosenId): Address | null =>
    (chosenId && addresses.find((address) => address.getAppId() === chosenId)) || null,
);

/** The district of that address, while it is served. */
export const deliveryDistrictSelector = createSelector(
  [citiesInfoSelector, deliveryAddressSelector],
  (cities, address): DeliveryDistrict | null =>
    cities && address ? getDistrictByAddress(cities, address) : null,
);

/** The server is being told of another address. */
export const isDeliveryAddressChangeInProgressSelector = (state: RootState): boolean =>
  state.address.changeAddressInProgress;

/** The restaurant wants to know whether it delivers to a flat, a house or an office, and the address doesn't say. */
export function deliveryAddressTypeErrorSelector(state: RootState): boolean {
  const address = isDeliverySelector(state) && deliveryAddressSelector(state);
  if (!address || address.getOrderDeliveryType()) return false;
  return Injector.get(ViewSettingsService).orderDeliveryTypeEnable ?? false;
}

// The point of each order type

const known = (id: string | undefined) => (id && id !== GUID_EMPTY ? id : undefined);

const terminalById = (terminals: readonly Terminal[] | undefined, id: string | null | undefined) =>
  id ? terminals?.find(({ ID }) => ID === id) : null;

export const v2deliveryTerminalSelector = createSelector(
  [deliveryDistrictSelector],
  (district): DistrictTerminal | null => district && getDistrictTerminal(district),
);

export const v2deliveryTerminalIdSelector = (state: RootState): string | null =>
  v2deliveryTerminalSelector(state)?.TerminalID ?? null;

/** As the server has it; the empty GUID while there is none. */
const clientStateSelfServiceTerminalIdSelector = (state: RootState): string | undefined =>
  clientStateSelector(state).SelectedSelfserviceTerminalID;

export const v2selfServiceTerminalIdSelector = (state: RootState): string | undefined =>
  known(clientStateSelfServiceTerminalIdSelector(state));

export const v2selfServiceTerminalSelector = (state: RootState): Terminal | null | undefined =>
  terminalById(selfServiceTerminalsSelector(state), v2selfServiceTerminalIdSelector(state));

export const selfServiceTerminalSelector = (state: RootState): Terminal | null =>
  v2selfServiceTerminalSelector(state) ?? null;

export const v2inHallTerminalIdSelector = (state: RootState): string | null =>
  known(clientStateSelector(state).SelectedInHall?.TerminalID) ?? null;

export const v2inHallTerminalSelector = (state: RootState): Terminal | null | undefined =>
  terminalById(selfServiceTerminalsSelector(state), v2inHallTerminalIdSelector(state));

export const inHallTerminalTablesCountSelector = (state: RootState): number | undefined =>
  v2inHallTerminalSelector(state)?.InHallSetting?.HallTablesNumber;

export const inHallSelectedTableSelector = (state: RootState): number | undefined =>
  clientStateSelector(state).SelectedInHall?.TableNumber;

// The point of the order

/** The point that cooks for the order; nothing while it isn't known. */
export function v2orderTerminalIdSelector(state: RootState): string | null | undefined {
  return forOrderType(orderTypeSelector(state), {
    delivery: v2deliveryTerminalIdSelector(state),
    pickup: v2selfServiceTerminalIdSelector(state),
    hall: v2inHallTerminalIdSelector(state),
  });
}

/** Unlike its id, the record is there only for points that the restaurant lists. */
export function v2orderTerminalSelector(state: RootState): DistrictTerminal | Terminal | null | undefined {
  return forOrderType<DistrictTerminal | Terminal | null | undefined>(orderTypeSelector(state), {
    delivery: v2deliveryTerminalSelector(state),
    pickup: v2selfServiceTerminalSelector(state),
    hall: v2inHallTerminalSelector(state),
  });
}

export const v2isTerminalSelectedSelector = (state: RootState): boolean =>
  Boolean(v2orderTerminalIdSelector(state));

const isAddressOrSelfServiceTerminalSelector = (state: RootState): Address | Terminal | null =>
  isDeliverySelector(state) ? deliveryAddressSelector(state) : selfServiceTerminalSelector(state);

export const isAddressSelectedSelector = (state: RootState): boolean =>
  isAddressOrSelfServiceTerminalSelector(state) !== null;

/** The point whose stories the guest is shown. */
export const storiesSelectedTerminalSelector = (state: RootState): string | null =>
  (isDeliverySelector(state)
    ? deliveryAddressSelector(state)?.getTerminalId()
    : selfServiceTerminalSelector(state)?.ID) ?? null;

/** Why the order can't go to the place that was chosen last. */
export function serverSelectedTerminalErrorSelector(state: RootState): string | null {
  if (!isDeliverySelector(state)) return clientStateSelector(state).serverSelfServiceTerminalError ?? null;
  const { serverDeliveryTerminalError } = state.address;
  // The server takes such an address, but no point cooks for it.
  const isUnserved = deliveryAddressSelector(state) !== null && !v2deliveryTerminalSelector(state);
  return serverDeliveryTerminalError || (isUnserved ? Theme.dictionary.addressErrors.areaInactive : null);
}

/** The place in words, or a question while there is none. */
export const v2orderDestinationStringSelector = createSelector(
  [
    orderTypeSelector,
    deliveryAddressSelector,
    v2selfServiceTerminalSelector,
    v2inHallTerminalSelector,
    () => Theme.dictionary,
  ],
  (orderType, deliveryAddress, pickupPoint, hall, { order, address }) =>
    forOrderType(orderType, {
      delivery: destination(deliveryAddress?.decorator.getViewTitle(), order.whereDeliver),
      pickup: destination(pickupPoint?.Address, address.pickupAddress),
      hall: destination(hall?.Address, address.hallAddress),
    }) ?? destination('', ''),
);

const destination = (title: string | undefined, question: string) =>
  title === undefined ? { title: '', placeholder: question } : { title, placeholder: '' };

// Whether the order form's phone is fixed

/** The account's phone is the only one that the restaurant takes orders from. */
export const orderForbiddenToChangePhoneNumberSelector = (state: RootState): boolean =>
  authSelector(state) && Boolean(restaurantSettingsSelector(state)?.ForbiddenToChangePhoneNumber);
