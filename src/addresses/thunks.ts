import type { AppThunk } from '../store/types';
import type { Address } from './Address';

/** Brings together the addresses saved on the device and on the server. */
export const fetchAddresses =
  (_isAuth: boolean): AppThunk =>
  async () => {};

/** Saves a new address. With `select` the order goes there. */
export const createNewAddress =
  (_address: Address, _isAuth: boolean, _select: boolean): AppThunk =>
  async () => {};

/** Saves a changed address. With `select` the order goes there, if it can. */
export const updateAddress =
  (_address: Address, _isAuth: boolean, _select = true): AppThunk =>
  async () => {};

export const deleteAddress =
  (_address: Address, _isAuth: boolean): AppThunk =>
  async () => {};

/** Chooses the address for the order, and with it the point that cooks for it. */
export const setDeliveryAddressWithTerminalSelect =
  (_address: Address): AppThunk =>
  async () => {};
