import { type Dispatch, type SetStateAction, useState } from 'react';
import { deliveryAddressSelector } from '../../restaurants/selectors';
import { showStoriesOf } from '../../restaurants/terminals/stories';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Address } from '../Address';
import { addressListSelector } from '../selectors';
import { setDeliveryAddressWithTerminalSelect } from '../thunks';

export interface AddressChoice {
  chosen?: Address;
  choose: Dispatch<SetStateAction<Address | null>>;
}

/** Two entrances of one house are two addresses to a courier. */
const isSame = (known: Address | null, other: Address | null) =>
  !!known?.isEqual(other) && other !== null && String(wayInside(known)) === String(wayInside(other));

const wayInside = (address: Address) => [address.getDoorway(), address.getFloor(), address.getIntercom()];

/** The address that is ticked. The order goes there once the guest confirms it. */
export function useAddressChoice() {
  const dispatch = useAppDispatch();
  const addresses = useAppSelector(addressListSelector);
  const current = useAppSelector(deliveryAddressSelector);
  const [ticked, choose] = useState(current);
  const [lastCurrent, setLastCurrent] = useState(current);
  if (current && current !== lastCurrent) {
    setLastCurrent(current);
    // Such as one that the guest has just added. A correction of the order's address leaves the tick where it is.
    if (lastCurrent?.getAppId() !== current.getAppId() && !isSame(lastCurrent, current)) choose(current);
  }

  // Another load of the list gives its addresses other ids.
  const chosen =
    ticked &&
    (addresses.find((address) => address.getAppId() === ticked.getAppId()) ??
      addresses.find((address) => isSame(ticked, address)));

  const confirm = () => {
    if (!chosen || isSame(chosen, current)) return;
    dispatch(setDeliveryAddressWithTerminalSelect(chosen));
    showStoriesOf(chosen.getTerminalId() ?? null);
  };
  return { chosen: chosen ?? undefined, choose, confirm };
}
