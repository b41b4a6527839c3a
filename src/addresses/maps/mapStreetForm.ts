import { Injector } from '../../core/Injector';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import { DeliveryAddressType } from '../types';

/** What is known of a place that the guest has picked on the map. */
interface PickedPlace {
  street?: string | null;
  thoroughfare?: string | null;
  localities?: readonly string[] | null;
  house?: string | null;
  premiseNumber?: string | null;
}

/** What the guest has said of the address before. */
interface KnownDetails {
  corpus?: string;
  /** Of an organisation: the office. */
  apartment?: string;
  doorway?: string;
  floor?: string;
  intercom?: string;
  /** A `DeliveryAddressType`. */
  orderDeliveryType?: number;
}

export interface MapStreetForm extends Required<Omit<KnownDetails, 'orderDeliveryType'>> {
  street: string;
  house?: string;
  office: string;
  orderDeliveryType?: number;
}

/** The form of an address that was picked on the map, filled in as far as it can be. */
export function getMapStreetForm(place: PickedPlace, known: KnownDetails = {}): MapStreetForm {
  const { corpusHidden } = Injector.get(ViewSettingsService);
  const { corpus = '', apartment = '', doorway = '', floor = '', intercom = '', orderDeliveryType } = known;
  const isOffice = orderDeliveryType === DeliveryAddressType.Org;
  return {
    street: place.street || place.thoroughfare || place.localities?.join(', ') || '',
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
