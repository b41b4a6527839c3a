import { AppConfigService } from '../core/AppConfigService';
import { CacheService } from '../core/CacheService';
import { onError, serverLog } from '../core/logging';
import { isRecord, messageOf } from '../core/outsideData';
import { answerInTime } from '../core/server/answerInTime';
import { beginWork, type RestaurantWork } from '../store/restaurantWork';
import { restaurantIdSelector } from '../store/selectors';
import type { AppThunk } from '../store/types';
import { Address } from './Address';
import { AddressRefused, addToAccount, forgetDeviceCopy, readAccountAddresses } from './accountAddresses';
import type { StoredAddress } from './types';

/**
 * Reads the guest's addresses anew. When those of his account can't be had, the list stays as it was.
 * @param onLateAnswer the server has been silent for too long, and answers again
 */
export const loadAddresses =
  (isAuth: boolean, onLateAnswer: () => void): AppThunk =>
  async (dispatch, getState) => {
    const work = beginWork(dispatch, getState);
    const replaces = getState().address.addressList;
    const isOnMap = AppConfigService.getInstance().isUseMaps();
    const hasAccount = isAuth && !isOnMap;
    dispatch({ type: 'FETCH_ADDRESS_START' });
    if (isOnMap) reportOldStreets();
    try {
      const inAccount = hasAccount
        ? withKnownIds(await work.wait(answerInTime(readAccountAddresses(), onLateAnswer)), replaces)
        : [];
      const onDevice = await work.wait(addressesOnDevice(isOnMap));
      const payload = hasAccount
        ? await joinAccount(onDevice, inAccount, restaurantIdSelector(getState()), work)
        : onDevice;
      await dispatch({ type: 'FETCH_ADDRESS_SUCCESS', payload, replaces });
    } catch (error) {
      if (work.isOvertaken()) return;
      onError('fetchAddresses exception', messageOf(error));
      dispatch({ type: 'FETCH_ADDRESS_ERROR' });
    }
  };

/** Typed addresses wait there while the map is in use, and the other way round. */
export async function addressesOnDevice(isOnMap: boolean): Promise<readonly Address[]> {
  const records = (await CacheService.getInstance().getAddresses()) ?? [];
  return records
    .filter(isRecord)
    .map((record) => new Address(record))
    .filter((address) => address.isMapsAddress() === isOnMap);
}

/** The server doesn't know our ids, by which a choice or an open form knows its address. */
const withKnownIds = (addresses: readonly Address[], before: readonly StoredAddress[]) =>
  addresses.map((address) => {
    const known = before.find(({ server_id }) => server_id && server_id === address.getServerId());
    return known ? address.setAppId(known.app_id) : address;
  });

/** What the guest typed before he signed in goes to the server, one after the other. All his addresses come back. */
async function joinAccount(
  onDevice: readonly Address[],
  inAccount: readonly Address[],
  restaurantId: string,
  work: RestaurantWork,
): Promise<readonly Address[]> {
  const kept: Address[] = [];
  const held = [...inAccount];
  let isServerSilent = false;

  for (const address of onDevice) {
    const id = address.getServerId();
    const place = held.findIndex((other) =>
      id ? other.getServerId() === id : address.isEqualWithoutServerId(other),
    );
    const twin = held[place];
    // Another restaurant's address waits until its own server is asked.
    const isForeign = address.getRestaurantId() && address.getRestaurantId() !== restaurantId;
    if (twin) {
      // The store knows the order's address by the id that it had on the device.
      const joined = twin.setAppId(address.getAppId());
      held[place] = joined;
      await work.wait(forgetDeviceCopy(joined));
    } else if (id || isForeign || isServerSilent) {
      kept.push(address);
    } else {
      try {
        const saved = await work.wait(answerInTime(addToAccount(address)));
        await forgetDeviceCopy(saved);
        kept.push(saved);
      } catch (error) {
        if (work.isOvertaken()) throw error;
        if (!(error instanceof AddressRefused)) {
          isServerSilent = true;
          kept.push(address);
        } else if (error.isDuplicate) {
          await forgetDeviceCopy(address);
        } else {
          onError('error on save cached address after login', error.message, address.toApi());
        }
      }
    }
  }
  return [...kept, ...held];
}

/** An earlier version kept streets of its own. They aren't shown any more. */
async function reportOldStreets(): Promise<void> {
  const streets = await CacheService.getInstance()
    .getCachedMapsStreets()
    .catch(() => []);
  if (streets.length > 0) serverLog('The device has old addresses', streets.length);
}
