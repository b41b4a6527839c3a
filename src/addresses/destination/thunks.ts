import { authSelector } from '../../cabinet/selectors';
import { logError } from '../../core/logging';
import { citiesInfoSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { Address } from '../Address';
import type { AddressForm } from '../types';

/** What the guest has typed, as an address. Throws when the restaurant doesn't deliver there. */
export const readForm =
  (form: AddressForm): AppThunk<Address> =>
  (_dispatch, getState) => {
    try {
      return Address.fromInputForm(form, citiesInfoSelector(getState()) ?? {});
    } catch (error) {
      logError('error on create address', error);
      throw error;
    }
  };

/** Saves or deletes an address and answers whether the list shows it. If not, the guest has been told why by then. */
export const saved =
  (address: Address, save: (isAuth: boolean) => AppThunk): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const record = () => getState().address.addressList.find(({ app_id }) => app_id === address.getAppId());
    const before = record();
    await dispatch(save(authSelector(getState())));
    return record() !== before;
  };
