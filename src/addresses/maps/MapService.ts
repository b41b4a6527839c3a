import type { CityPriceRules, RestaurantInfo } from '../../restaurants/types';
import { Address } from '../Address';
import type { MapDistrict } from './types';

export class MapService {
  getDistrictByPoint(
    _point: readonly [number, number] | null,
    _districts: readonly MapDistrict[],
  ): MapDistrict | null {
    return null;
  }

  /** The address as it is served from this district. */
  getNewAddressWithDistrictInfo(address: Address, district: MapDistrict): Address {
    return new Address({ ...address.toObject(), ...district });
  }

  /** The polygons' prices come from these rules, by city, until others are given. */
  createPriceService(_priceRules: Readonly<Record<string, CityPriceRules>> | undefined): void {}

  /** The delivery districts as the map draws them, priced for a cart of this sum; nothing when they can't be had. */
  async getPolygonsV2(
    _restaurant: Partial<RestaurantInfo>,
    _sum: number,
  ): Promise<readonly object[] | undefined> {
    return undefined;
  }
}
