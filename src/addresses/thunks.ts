import type { AppThunk } from '../store/types';
import type { Address } from './Address';

/** Brings together the addresses saved on the device and on the server. */
export const fetchAddresses =
  (_isAuth: boolean): AppThunk =>
  async () => {};

/** Chooses the address for the order, and with it the point that cooks for it. */
export const setDeliveryAddressWithTerminalSelect =
  (_address: Address): AppThunk =>
  async () => {};
