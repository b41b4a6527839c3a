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
    if (lastCurrent?.getAppId() !== current.getAppId() && !lastCurrent?.isSame(current)) choose(current);
  }

  // Another load of the list gives its addresses other ids.
  const chosen =
    ticked &&
    (addresses.find((address) => address.getAppId() === ticked.getAppId()) ??
      addresses.find((address) => ticked.isSame(address)));

  const confirm = () => {
    if (!chosen || chosen.isSame(current)) return;
    dispatch(setDeliveryAddressWithTerminalSelect(chosen));
    showStoriesOf(chosen.getTerminalId() ?? null);
  };
  return { chosen: chosen ?? undefined, choose, confirm };
}
