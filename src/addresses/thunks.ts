import { followGuest } from '../cabinet/followGuest';
import { setDeliveryTerminal } from '../checkout/destination/thunks';
import { CacheService } from '../core/CacheService';
import { logError, onError } from '../core/logging';
import { messageOf } from '../core/outsideData';
import { answerInTime } from '../core/server/answerInTime';
import { getDistrictByAddress } from '../restaurants/districts';
import { selectOrderTerminal } from '../restaurants/terminals/actions';
import { beginWork } from '../store/restaurantWork';
import { citiesInfoSelector } from '../store/selectors';
import type { AppThunk } from '../store/types';
import { showErrorMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import type { Address } from './Address';
import {
  AddressRefused,
  addToAccount,
  changeInAccount,
  forgetDeviceCopy,
  isGoneFromAccount,
  removeFromAccount,
} from './accountAddresses';
import { showChosenAddress } from './heldAddress';
import { wishPlace } from './lastWish';
import { loadAddresses } from './loadAddresses';
import { addressListSelector } from './selectors';

/**
 * The guest's saved addresses. Those from the map stay on the device, and so do typed ones until he signs in: from
 * then on the server keeps them. The store holds the list that he sees.
 */

/** Two loads at once would both send the server what the device has kept. */
let currentLoad: { isOvertaken: () => boolean; next?: { isAuth: boolean } } | undefined;

/**
 * Brings together the addresses saved on the device and on the server. Nobody waits for them: a restaurant opens
 * without. A load that is asked for during another one follows it.
 */
export const fetchAddresses =
  (isAuth: boolean): AppThunk =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    if (currentLoad && !currentLoad.isOvertaken()) {
      currentLoad.next = { isAuth };
      return;
    }
    const load: typeof currentLoad = { isOvertaken };
    currentLoad = load;
    const loadAgain = () => dispatch(fetchAddresses(isAuth));
    dispatch(loadAddresses(isAuth, loadAgain)).then(() => {
      if (currentLoad !== load) return;
      currentLoad = undefined;
      // After a silent server the guest would wait as long again; its late answer loads the list anyway.
      const hasFailed = getState().address.addressListLoad === 'failed';
      if (load.next && !(hasFailed && load.next.isAuth === isAuth)) {
        dispatch(fetchAddresses(load.next.isAuth));
      }
    });
  };

/** Saves a new address. With `select` the order goes there, unless the guest chooses another place meanwhile. */
export const createNewAddress =
  (address: Address, isAuth: boolean, select: boolean): AppThunk =>
  async (dispatch, getState) => {
    const isStillWished = select ? wishPlace() : () => false;
    const isSameGuest = followGuest(getState);
    const isForAccount = isAuth && !address.isMapsAddress();
    let saved = address;
    try {
      const cities = citiesInfoSelector(getState()) ?? {};
      if (!address.isMapsAddress() && !getDistrictByAddress(cities, address)) throw savingError();
      if (isForAccount) {
        saved = await answerInTime(addToAccount(address), (late) => dispatch(onKeptByServer(late)));
      } else if (addressListSelector(getState()).some((other) => address.isSame(other))) {
        throw new AddressRefused(Theme.dictionary.addressErrors.streetDuplicate);
      } else {
        await keepOnDevice(address);
      }
    } catch (error) {
      report('createNewAddress exception', error);
      // Without an answer the device keeps what the guest has typed, and the next load sends it once more.
      const isLost = !isForAccount || !isSameGuest() || error instanceof AddressRefused;
      if (isLost || !(await CacheService.getInstance().addAddress(address))) return;
    }
    if (!isSameGuest()) return;
    dispatch({ type: 'ADD_NEW_ADDRESS', payload: saved });
    if (isStillWished()) dispatch(deliverTo(saved));
  };

/** The server's answer has come after the device has taken the address in. */
const onKeptByServer =
  (address: Address): AppThunk =>
  async (dispatch) => {
    dispatch({
      type: 'SET_SERVER_ADDRESS_ID_TO_LOCAL_ADDRESS',
      payload: { [address.getAppId()]: address.getServerId() },
    });
    await forgetDeviceCopy(address);
  };

let changes = 0;
/** By the address's id, the last of its changes that the guest sees. The answer to an earlier one may come after it. */
const shownChanges = new Map<string, number>();

/**
 * Saves a changed address. The order hears of it when it goes there; with `select` it goes there from now on, if it can
 * and the guest doesn't choose another place meanwhile.
 */
export const updateAddress =
  (address: Address, isAuth: boolean, select = false): AppThunk =>
  async (dispatch, getState) => {
    const isStillWished = select ? wishPlace() : () => false;
    const isSameGuest = followGuest(getState);
    const id = address.getAppId();
    changes += 1;
    const change = changes;
    const show = (saved: Address, isForOrder = false) => {
      if (!isSameGuest() || (shownChanges.get(id) ?? 0) > change) return;
      shownChanges.set(id, change);
      dispatch({ type: 'ADDRESS_UPDATE', payload: saved.toObject() });
      dispatch({ type: 'CHECK_CACHED_ADDRESS_AFTER_UPDATE', payload: saved });
      const isOfOrder = getState().address.deliveryAddress === id;
      if ((isForOrder || isOfOrder) && saved.isActive()) dispatch(deliverTo(saved));
    };
    try {
      const saved =
        isAuth && !address.isMapsAddress() && address.getServerId()
          ? await answerInTime(changeInAccount(address), show)
          : await keepOnDevice(address);
      show(saved, isStillWished());
    } catch (error) {
      report('updateAddress exception', error);
    }
  };

export const deleteAddress =
  (address: Address, isAuth: boolean): AppThunk =>
  async (dispatch) => {
    const forget = async () => {
      await CacheService.getInstance().deleteAddressById(address.getAppId());
      dispatch({ type: 'REMOVE_ADDRESS', payload: address });
    };
    const id = isAuth ? address.getServerId() : undefined;
    try {
      if (id) await answerInTime(removeFromAccount(id), forget);
      await forget();
    } catch (error) {
      if (id && (await isGoneFromAccount(id))) await forget();
      else report('deleteAddress exception', error, Theme.dictionary.address.deleteError);
    }
  };

/** The order goes to this address from now on. It does so too when the guest signs out meanwhile. */
const setDeliveryAddress =
  (address: Address): AppThunk =>
  async (dispatch) => {
    dispatch(showChosenAddress(address));
    await dispatch(setDeliveryTerminal(address));
  };

/** Chooses the address for the order, and with it the point that cooks for it. */
export const setDeliveryAddressWithTerminalSelect =
  (address: Address): AppThunk =>
  async (dispatch) => {
    dispatch({ type: 'SELECT_DELIVERY_ADDRESS_START' });
    try {
      // Ends the change of the address, as soon as it is known what the point takes.
      const selectTerminal = () => dispatch(selectOrderTerminal());
      await answerInTime(dispatch(setDeliveryAddress(address)).then(selectTerminal));
    } catch (error) {
      // A place that isn't taken is told of by then. Here only the hours of its kitchen may be missing.
      dispatch({ type: 'SELECT_DELIVERY_ADDRESS_ERROR', payload: messageOf(error) });
      logError('error on set delivery address with terminal select', messageOf(error));
    }
  };

const deliverTo =
  (address: Address): AppThunk<void> =>
  (dispatch) => {
    dispatch(setDeliveryAddress(address));
    dispatch(selectOrderTerminal());
  };

const savingError = () => new AddressRefused(Theme.dictionary.address.savingError);

async function keepOnDevice(address: Address): Promise<Address> {
  if (!(await CacheService.getInstance().addAddress(address))) throw savingError();
  return address;
}

/** Tells the guest that his wish wasn't done, and the restaurant's log why. */
function report(tag: string, error: unknown, message = messageOf(error)): void {
  onError(tag, messageOf(error));
  showErrorMessage(message);
}
