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
}
