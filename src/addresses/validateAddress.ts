import { ClientSettings } from '../../client/settings';
import { Theme } from '../theme/Theme';
import type { ApiAddress } from './types';

type TypedAddress = Partial<
  Pick<ApiAddress, 'Street' | 'StreetID' | 'House' | 'Doorway' | 'Floor' | 'Apartment'>
>;

/**
 * Whether a typed address has all that a courier needs, and if not, what it lacks first.
 * @param mustSelectStreet the street must be one of the server's list
 */
export function validateAddress(
  address: TypedAddress | null | undefined,
  mustSelectStreet: boolean,
): { valid: boolean; error: string } {
  const { address: names, input } = Theme.dictionary;
  const isRequired = (name: string) => input.requiredFieldsPostfix.replace('<EXAMPLE>', () => name);
  const least = ClientSettings.settings.validation?.address;
  const isShort = (text = '', length = 0) => text.length < length;

  let error = '';
  if (!address) error = names.notFound;
  else if (!address.Street) error = isRequired(names.street);
  else if (mustSelectStreet && !address.StreetID) error = names.streetMustBeSelected;
  else if (!address.House) error = isRequired(names.houseNumber);
  else if (isShort(address.Doorway, least?.doorway)) error = isRequired(names.doorwayNumber);
  else if (isShort(address.Floor, least?.floor)) error = isRequired(names.floor);
  else if (isShort(address.Apartment, least?.apartment)) error = isRequired(names.apartmentNumber);
  return { valid: !error, error };
}
