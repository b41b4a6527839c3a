import type { ServerResult } from '../../core/server/types';
import type { DeliveryAndPay } from '../../restaurants/types';
import type { AppThunk } from '../../store/types';
import type { ClientState } from '../types';

/** Reads the cart and the order as the server holds them, and all that depends on them. */
export const fetchClientState =
  (
    _response?: ServerResult<ClientState>,
    _onFetched?: (state: ClientState) => void,
    _terms?: DeliveryAndPay,
  ): AppThunk =>
  async () => {};
