import { AppConfigService } from '../../core/AppConfigService';
import { logError, serverLog } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import type { AppThunk } from '../../store/types';
import { readAccountAddresses, removeFromAccount } from '../accountAddresses';

/** No form takes a longer number. */
const LONGEST_HOUSE = 10;

/** Tidies up the addresses that the server keeps for a guest's account: no courier finds those without a good house. */
export const getAddressList = (): AppThunk => async () => {
  if (AppConfigService.getInstance().isUseMaps()) return;
  try {
    for (const address of await readAccountAddresses()) {
      const { length } = address.getHouse();
      if (length > 0 && length <= LONGEST_HOUSE) continue;
      await removeFromAccount(address.getServerId()).catch((error) =>
        serverLog('delete address error', messageOf(error)),
      );
    }
  } catch (error) {
    logError('get address list error', messageOf(error));
  }
};
