import { Address } from '../../addresses/Address';
import { MapService } from '../../addresses/maps/MapService';
import { TerminalService } from '../../addresses/maps/TerminalService';
import type { MapDistrict } from '../../addresses/maps/types';
import { addressInactiveCodes } from '../../addresses/types';
import { AppConfigService } from '../../core/AppConfigService';
import { logError, serverLog } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { answerInTime } from '../../core/server/answerInTime';
import { getCityStreets } from '../../core/server/calls/addresses';
import { getDistrictTerminal } from '../../restaurants/delivery/districtTerminal';
import { getDistrictByAddress, getDistrictById } from '../../restaurants/districts';
import type { CityInfo, Street } from '../../restaurants/types';
import {
  citiesInfoSelector,
  cityStreetsSelector,
  restaurantInfoSelector,
  shouldSelectStreetSelector,
} from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { Theme } from '../../theme/Theme';

type Cities = Readonly<Record<string, CityInfo>>;

const cityById = (cities: Cities, id: string) => (Object.hasOwn(cities, id) ? cities[id] : undefined);

/**
 * The saved addresses as the selected restaurant sees them: with their districts, and those that it doesn't
 * deliver to marked as inactive. Rejects when the restaurant's districts can't be had.
 */
export const checkAddresses =
  (addresses: readonly Address[]): AppThunk<Promise<Address[]>> =>
  async (dispatch, getState) => {
    const state = getState();
    const cities = citiesInfoSelector(state) ?? {};
    const mustHaveStreet = shouldSelectStreetSelector(state);
    const mapDistricts = addresses.some((address) => address.isMapsAddress())
      ? await new TerminalService(restaurantInfoSelector(state)).getActiveDistrictsForMaps()
      : [];
    if (!mapDistricts) throw new Error('The districts on the map could not be read');

    const streets = new Map<string, readonly Street[] | undefined>(
      Object.entries(cityStreetsSelector(state)),
    );
    const streetsOf = async (cityId = '') => {
      const city = cityById(cities, cityId);
      if (!city) return [];
      if (!streets.has(cityId)) streets.set(cityId, await dispatch(loadStreets(city)));
      return streets.get(cityId);
    };

    const checked: Address[] = [];
    for (const address of addresses) {
      // No form fills in a building any more: the address is too old to be delivered to.
      if (address.getBuilding()) continue;
      try {
        if (address.isMapsAddress()) {
          checked.push(...(await checkMapAddress(address, mapDistricts)));
        } else {
          const served = withPresentKitchen(address, cities);
          const district = getDistrictByAddress(cities, served);
          const found = district ? served.setIsActive(true).setDistrictTitle(district.Title) : served;
          checked.push(mustHaveStreet ? markStreet(found, await streetsOf(found.getCityId())) : found);
        }
      } catch (error) {
        logError('fetch address middleware error', error);
      }
    }
    return checked;
  };

/** Restaurants give districts to other kitchens. An address is saved with the one that cooked for it then. */
function withPresentKitchen(address: Address, cities: Cities): Address {
  const district = getDistrictById(cities, address.getDistrictId(), address.getCityId());
  const terminal = district && getDistrictTerminal(district);
  if (!terminal || getDistrictByAddress(cities, address)) return address;
  const { DepartmentID: departmentId, TerminalID: terminalId } = terminal;
  return new Address({ ...address.toObject(), departmentId, terminalId });
}

/** An address that can't be shown to the guest is left out. */
async function checkMapAddress(saved: Address, districts: readonly MapDistrict[]): Promise<Address[]> {
  const maps = new MapService();
  // Where districts overlap, one that takes orders serves the address.
  const byService = [...districts].sort((a, b) => Number(b.isActive) - Number(a.isActive));
  const district = maps.getDistrictByPoint(saved.getCoords(), byService);
  const address = await saved.updateMapAddress();
  if (address.decorator.getViewTitle() === 'Invalid address') return [];

  const { minAddressVersion } = AppConfigService.getInstance();
  if (minAddressVersion && (address.getVersion() ?? 0) < minAddressVersion) {
    return [address.setIsActive(false, addressInactiveCodes.VERSION_ERROR)];
  }
  if (!address.isActive()) return [address];
  if (district?.isActive) return [maps.getNewAddressWithDistrictInfo(address, district)];
  return [
    new Address({
      ...address.toObject(),
      terminalId: undefined,
      districtId: undefined,
      departmentId: '',
      isActive: false,
      inactiveCode: addressInactiveCodes.DISTRICT_DISABLED,
    }),
  ];
}

/** Without a list nothing can be said about the street, so the address stays usable. */
function markStreet(address: Address, streets: readonly Street[] | undefined): Address {
  if (!streets) return address;
  const street = streets.find(({ value }) => value === address.getStreet());
  return street
    ? address.setStreetId(street.data)
    : address.setIsActive(false, addressInactiveCodes.STREET_ID_NOT_FOUND);
}

/** A new address with the name of its district. One that was typed in must lie in a district that is served. */
export function withDistrict(address: Address, cities: Cities = {}): Address {
  if (address.isMapsAddress()) return address;
  const district = getDistrictByAddress(cities, address);
  if (!district) {
    throw new Error(`${Theme.dictionary.address.savingError}. Create address error. District not found`);
  }
  return address.setDistrictTitle(district.Title);
}

/** The street list of a city that the guest has just chosen, unless it has been read before. */
export const fetchCityStreets =
  (cityId: string): AppThunk =>
  async (dispatch, getState) => {
    if (Object.hasOwn(cityStreetsSelector(getState()), cityId)) return;
    try {
      const city = cityById(citiesInfoSelector(getState()) ?? {}, cityId);
      const streets = city && (await dispatch(loadStreets(city)));
      if (!streets) throw new Error('Error on load city streets');
    } catch (error) {
      serverLog('MAPS_ADDRESS_LOAD_SUCCESS middleware error', error);
      dispatch({ type: 'FETCH_CITY_STREETS_ERROR', error: messageOf(error) });
    }
  };

const loadStreets =
  ({ id, department, restaurant }: CityInfo): AppThunk<Promise<readonly Street[] | undefined>> =>
  async (dispatch) => {
    const keep = (streets: readonly Street[] | undefined) => {
      if (streets) dispatch({ type: 'FETCH_CITY_STREETS_SUCCESS', payload: { cityId: id, streets } });
      return streets;
    };
    const list = getCityStreets(id, department, restaurant);
    return keep(await answerInTime(list, keep).catch(() => undefined));
  };
