import { CacheService } from '../core/CacheService';
import { onError } from '../core/logging';
import { asRecord, text } from '../core/outsideData';
import { entries, expectSuccess } from '../core/server/answer';
import { answerInTime } from '../core/server/answerInTime';
import {
  deleteAddress,
  getUserAddressList,
  saveAddress,
  updateAddress,
} from '../core/server/calls/addresses';
import type { ServerResult } from '../core/server/types';
import { Theme } from '../theme/Theme';
import { Address } from './Address';
import { updateChosenAddress } from './heldAddress';

/** The addresses that the server keeps for a guest's account. */

/** The same address is there already. */
const DUPLICATE = 16;

/** The server has understood the call and doesn't take the address. The message is for the guest. */
export class AddressRefused extends Error {
  constructor(
    message: string,
    readonly isDuplicate = false,
  ) {
    super(message);
  }
}

/** Rejects when the list can't be had. */
export async function readAccountAddresses(): Promise<readonly Address[]> {
  return entries('saved addresses', expectSuccess(await getUserAddressList()), (sent) => new Address(sent));
}

/** Saves an address that the server doesn't hold yet. It comes back with the server's id. */
export const addToAccount = async (address: Address): Promise<Address> =>
  address.setServerId(savedId(await saveAddress(address.toApi())));

/** Saves a changed address, which may get another id. */
export const changeInAccount = async (address: Address): Promise<Address> =>
  address.setServerId(savedId(await updateAddress(address.toApi())));

/** Rejects when the address stays where it is. */
export async function removeFromAccount(id: string | number): Promise<void> {
  if (!expectSuccess(await deleteAddress(id))) throw new Error('The server has removed no address');
}

/** For an answer that may have got lost. */
export async function isGoneFromAccount(id: string | number): Promise<boolean> {
  try {
    return (await answerInTime(readAccountAddresses())).every((address) => address.getServerId() !== id);
  } catch {
    return false;
  }
}

/** The server keeps the address now. The order's address learns the server's id. */
export async function forgetDeviceCopy(address: Address): Promise<void> {
  await CacheService.getInstance().deleteAddressById(address.getAppId());
  await updateChosenAddress(address);
}

/** Throws words for the guest. */
function savedId({ data }: ServerResult): string | number {
  const { error, answer } = asRecord(data);
  const { code, message } = asRecord(error);
  const { address, addressErrors, warnings } = Theme.dictionary;
  if (code === DUPLICATE) throw new AddressRefused(addressErrors.streetDuplicate, true);
  if (typeof code === 'number' && code !== 0) {
    onError('The server refuses an address:', text(message));
    throw new AddressRefused(address.savingError);
  }
  const isId = typeof answer === 'string' || typeof answer === 'number';
  if (code !== 0 || !isId || !answer) throw new Error(warnings.networkRequestError);
  return answer;
}
