import type { Address } from '../addresses/Address';
import { GUID_EMPTY } from '../core/globals';
import type { CityInfo, DeliveryDistrict, Department } from './types';

type Place = Pick<Address, 'getCityId' | 'getDistrictId' | 'getDepartmentId' | 'getTerminalId'>;

export function getDistrictById(
  cities: Readonly<Record<string, CityInfo>> | undefined,
  districtId: string | undefined,
  cityId: string | undefined,
): DeliveryDistrict | null {
  const city = cities && cityId && Object.hasOwn(cities, cityId) ? cities[cityId] : undefined;
  return city?.districts.find(({ ID }) => ID === districtId) ?? null;
}

/** The district that serves the address, while the district and its point are in service. */
export function getDistrictByAddress(
  cities: Readonly<Record<string, CityInfo>>,
  address: Place,
): DeliveryDistrict | null {
  const cityId = address.getCityId();
  const districtId = address.getDistrictId();
  if (!cityId || !districtId || !Object.hasOwn(cities, cityId)) return null;

  const districts = cities[cityId]?.districts ?? [];
  // The empty id can mean a district only where there is no other.
  if (districtId === GUID_EMPTY && districts.length !== 1) return null;

  for (const district of districts.filter(({ ID }) => ID === districtId)) {
    if (district.Active === false) return null;
    const isServed = isAddressServed(district.Departments, address);
    if (isServed !== undefined) return isServed ? district : null;
  }
  return null;
}

/** Undefined when the departments don't tell which point cooks for the address. */
function isAddressServed(departments: readonly Department[], address: Place): boolean | undefined {
  const departmentId = address.getDepartmentId();
  const terminalId = address.getTerminalId();

  if (!departmentId) {
    const [department] = departments;
    const [terminal] = department?.Terminals ?? [];
    const isOnlyPoint = departments.length === 1 && department?.Terminals.length === 1;
    return isOnlyPoint ? department.Active !== false && terminal?.Active !== false : undefined;
  }

  for (const { Active, Terminals } of departments.filter(({ ID }) => ID === departmentId)) {
    if (terminalId) {
      const terminal = Terminals.find(({ ID }) => ID === terminalId);
      if (terminal) return Active !== false && terminal.Active !== false;
    } else if (Terminals.length === 1) {
      return Terminals[0]?.Active !== false;
    }
  }
  return undefined;
}
