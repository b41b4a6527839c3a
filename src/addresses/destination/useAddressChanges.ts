import { useRef, useState } from 'react';
import { AppConfigService } from '../../core/AppConfigService';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { freeFromChoice } from '../../navigation/backRules';
import { RouteNames } from '../../navigation/routeNames';
import { useAppDispatch } from '../../store/hooks';
import type { AppThunk } from '../../store/types';
import { Address } from '../Address';
import { createNewAddress, deleteAddress, updateAddress } from '../thunks';
import type { StoredAddress } from '../types';
import { readForm, saved } from './thunks';

type Navigation = Pick<ApplicationNavigationService, 'navigate'>;

/** Stands for the id of an address that doesn't exist yet. */
const NEW = '';

/**
 * Adding, changing and deleting saved addresses, on the map or in the form.
 * @param isForOrder the order goes to the address that was added or changed last
 */
export function useAddressChanges(navigationService: Navigation, isForOrder: boolean) {
  const dispatch = useAppDispatch();
  const [isSaving, setIsSaving] = useState(false);
  /** What the guest has typed and couldn't save, by the id of the address: the form begins with it again. */
  const unsaved = useRef(new Map<string, StoredAddress>());

  const save = async (id: string, address: Address, work: (isAuth: boolean) => AppThunk) => {
    setIsSaving(true);
    const isSaved = await dispatch(saved(address, work));
    setIsSaving(false);
    if (isSaved) {
      unsaved.current.delete(id);
      return;
    }
    unsaved.current.set(id, address.toObject());
    freeFromChoice();
  };

  const create = (address: Address) =>
    save(NEW, address, (isAuth) => createNewAddress(address, isAuth, isForOrder));
  const update = (before: Address, changed: Address, kept?: Partial<StoredAddress>) => {
    const { app_id, server_id, ...fields } = before.toObject();
    const address = new Address({ ...fields, ...changed.toObject(), ...kept, app_id, server_id });
    return save(app_id, address, (isAuth) => updateAddress(address, isAuth, isForOrder));
  };

  const add = () => {
    if (AppConfigService.getInstance().isUseMaps()) {
      navigationService.navigate(RouteNames.MAPS_SCREEN, { saveForm: create });
      return;
    }
    navigationService.navigate(RouteNames.ADDRESS_FORM_SCREEN, {
      address: unsaved.current.get(NEW),
      saveForm: (form) => {
        create(dispatch(readForm(form)));
      },
    });
  };

  const edit = (address: Address) => {
    if (AppConfigService.getInstance().isUseMaps()) {
      navigationService.navigate(RouteNames.MAPS_SCREEN, {
        defaultCoords: address.getCoords(),
        addressEdit: { address, method: update },
      });
      return;
    }
    const { coords, coordsLastUpdateTime } = address.toObject();
    navigationService.navigate(RouteNames.ADDRESS_FORM_SCREEN, {
      address: unsaved.current.get(address.getAppId()) ?? address.toObject(),
      saveForm: (form) => {
        update(address, dispatch(readForm(form)), { coords, coordsLastUpdateTime });
      },
    });
  };

  /** Answers whether the address is gone. */
  const remove = (address: Address) => dispatch(saved(address, (isAuth) => deleteAddress(address, isAuth)));
  return { isSaving, add, edit, remove };
}
