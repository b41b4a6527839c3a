import { createSelector } from 'reselect';
import { citiesInfoSelector } from '../../store/selectors';
import type { DeliveryDistrict } from '../types';

interface CityEntry {
  key: string;
  value: string;
  /** Entries with less of it come first. */
  sort: number;
}

export interface DistrictEntry extends CityEntry {
  /** What an address in the district is sent with. */
  additional: { city: string; restaurant: string; department?: string; terminal?: string };
}

const districtEntry = (district: DeliveryDistrict): DistrictEntry => {
  const [department] = district.Departments;
  return {
    key: district.ID,
    value: district.Title,
    sort: district.Weight,
    additional: {
      city: district.CityID,
      restaurant: district.RestaurantID,
      department: department?.ID,
      terminal: department?.Terminals[0]?.ID,
    },
  };
};

/** The cities and, by city, the districts that a delivery address can lie in. */
export const addressFormCitiesInfoSelector = createSelector([citiesInfoSelector], (citiesInfo) => {
  const cities = Object.values(citiesInfo ?? {});
  return {
    cities: cities.map(({ id, title, weight }): CityEntry => ({ key: id, value: title, sort: weight })),
    districts: Object.fromEntries(
      cities.map(({ id, districts }) => [id, districts.filter(({ Active }) => Active).map(districtEntry)]),
    ),
  };
});
