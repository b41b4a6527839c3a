import { logError } from '../../logging';
import { records, text } from '../../outsideData';
import { del, getPatiently, patchJson, post, postJson } from '../request';

/** A street by its name and its id. */
interface CityStreet {
  readonly value: string;
  readonly data: string;
}

const CABINET_ADDRESS = '/api/json/cabinetAddress';

export const getUserAddressList = () => getPatiently(CABINET_ADDRESS);

export const saveAddress = (address: object) => postJson(CABINET_ADDRESS, address);

export const updateAddress = (address: object) => patchJson(CABINET_ADDRESS, address);

export const deleteAddress = (id: string | number) => del(CABINET_ADDRESS, { id });

/** The city's streets, or those that match what the guest typed. A failure is logged and gives nothing. */
export async function getCityStreets(
  city: string,
  department?: string,
  restaurant?: string,
  input?: string,
): Promise<readonly CityStreet[] | undefined> {
  try {
    const { data } = await post('/ajax/streetList', {
      city,
      department,
      restaurant,
      input,
    });
    if (!Array.isArray(data.answer)) return undefined;
    const streets = records(data.answer, (street) => ({
      value: text(street.value).trim(),
      data: text(street.data),
    }));
    return streets.filter(({ value }) => value !== '');
  } catch (error) {
    logError(
      `getCityStreets failed for city: ${city}, department: ${department}, restaurant: ${restaurant}`,
      error,
    );
  }
}
