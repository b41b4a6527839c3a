import isInPolygon from 'point-in-polygon';
import { logError } from '../../core/logging';
import { type DeliveryPrice, PriceService } from '../../restaurants/delivery/PriceService';
import type { CityPriceRules, RestaurantInfo, Street } from '../../restaurants/types';
import { Theme } from '../../theme/Theme';
import { Address } from '../Address';
import { isKnownPoint } from '../geocoder/points';
import type { MapPoint } from '../types';
import { findStreetId } from './streetId';
import { TerminalService } from './TerminalService';
import {
  type AddressStatus,
  addressStatus,
  type MapDistrict,
  type MapPickedAddress,
  type MapPolygon,
  type PricedMapPolygon,
} from './types';

/** Prices all polygons, whichever screen has given the rules last. */
let prices: PriceService | undefined;

/** What the maps ask about the delivery districts. */
export class MapService {
  /** The polygons' prices come from these rules, by city, until others are given. */
  createPriceService(priceRules: Readonly<Record<string, CityPriceRules>> | undefined): void {
    prices = new PriceService(priceRules);
  }

  /** The districts as the map of all zones draws them, for a cart of this sum; nothing when they can't be had. */
  async getDeliveryMapPolygons(
    restaurant: Partial<RestaurantInfo>,
    sum: number,
  ): Promise<readonly MapPolygon[] | undefined> {
    try {
      const districts = await pricedDistricts(restaurant, sum);
      return districts.map(({ district, price }) => polygonOf(district, price));
    } catch (error) {
      logError('getDeliveryMapPolygons error', error);
    }
  }

  /** The same for the map on which guests pick their address: it also tells whether the cart will do there. */
  async getPolygonsV2(
    restaurant: Partial<RestaurantInfo>,
    sum: number,
  ): Promise<readonly PricedMapPolygon[] | undefined> {
    try {
      const districts = await pricedDistricts(restaurant, sum);
      return districts.map(({ district, price }) => ({
        ...polygonOf(district, price),
        deliveryPrice: price.deliveryPrice,
        deliverySum: price.deliverySum,
        freeDeliveryFrom: price.freeDeliveryFrom,
        isValidForOrder: price.isValidForOrder,
      }));
    } catch (error) {
      logError('getPolygonsV2 error', error);
    }
  }

  /** Of districts that overlap, the first one. */
  getDistrictByPoint(point: MapPoint | null, districts: readonly MapDistrict[]): MapDistrict | null {
    return districts.find((district) => this.isAddressInDistrict(point, district)) ?? null;
  }

  isAddressInDistrict(point: MapPoint | null, { polygonConfig }: MapDistrict): boolean {
    const [outline] = polygonConfig.coords;
    return Boolean(point && outline && isInPolygon(point, outline));
  }

  /** The address as it is served from this district. */
  getNewAddressWithDistrictInfo(address: Address, district: MapDistrict): Address {
    return new Address({ ...address.toObject(), ...district });
  }

  /** Whether the place that was picked will do for an address. */
  getAddressStatus(place: MapPickedAddress | null | undefined): AddressStatus {
    if (!isKnownPoint(place?.coords)) return addressStatus.INVALID;
    return place?.house || place?.premiseNumber ? addressStatus.VALID : addressStatus.WITHOUT_HOUSE;
  }

  /** The id of the street in the city's list; null when it isn't there. */
  getStreetId(name: string | undefined, streets: readonly Street[] | undefined): string | null {
    return name && streets ? findStreetId(name, streets) : null;
  }
}

async function pricedDistricts(restaurant: Partial<RestaurantInfo>, sum: number) {
  const priceService = prices;
  if (!priceService) throw new Error('No price rules for the map');
  const districts = await new TerminalService(restaurant).getActiveDistrictsForMaps();
  if (!districts) throw new Error('No districts for the map');
  return districts.map((district) => ({ district, price: priceService.getDeliveryPrice(district, sum) }));
}

const polygonOf = (district: MapDistrict, { deliveryPrice }: DeliveryPrice): MapPolygon => ({
  coordinates: district.polygonConfig.coords,
  districtId: district.districtId,
  terminalId: district.terminalId,
  cityId: district.cityId,
  isActiveNow: district.isActive,
  priceString: PriceService.getDeliveryPriceInfoArray(district, deliveryPrice, Theme.dictionary),
  polygonTitle: district.title,
  fillColor: district.polygonConfig.fillColor,
  strokeColor: district.polygonConfig.strokeColor,
  weight: district.weight,
});
