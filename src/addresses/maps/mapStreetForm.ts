import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { type AddressEditForm, DeliveryAddressType } from '../types';
import { streetOf } from './screen/pickedAddress';
import type { MapPickedAddress } from './types';

export interface MapStreetForm extends Omit<AddressEditForm, 'house' | 'building'> {
  street: string;
  house?: string;
  office: string;
}

/**
 * The form of an address that was picked on the map, filled in as far as it can be.
 * @param known what the guest has said of the address before
 */
export function getMapStreetForm(
  place: Partial<MapPickedAddress>,
  known: Partial<AddressEditForm> = {},
): MapStreetForm {
  const { corpusHidden } = Injector.get(ViewSettingsService);
  const { corpus = '', apartment = '', doorway = '', floor = '', intercom = '', orderDeliveryType } = known;
  const isOffice = orderDeliveryType === DeliveryAddressType.Org;
  return {
    street: streetOf(place),
    house: place.house || place.premiseNumber || undefined,
    corpus: corpusHidden ? '' : corpus,
    apartment: isOffice ? '' : apartment,
    office: isOffice ? apartment : '',
    doorway,
    floor,
    intercom,
    orderDeliveryType,
  };
}
