import { createGuid } from '../core/guid';
import { list, number, records, textOf, type UnknownRecord } from '../core/outsideData';
import type { AddressComponent, MapPoint, StoredAddress } from './types';

/**
 * Reads an address, whichever way it is written: by the server, by the device, by an earlier version of the
 * application, or as the result of a form. Where several keys stand for a field, the first that holds anything wins.
 */
export function readAddress(input: object): StoredAddress {
  const source = input as UnknownRecord;
  const first = (...keys: readonly string[]) => keys.map((key) => source[key]).find(Boolean);
  // Keyboards add blanks, which the server may take away: it would hold another address than the guest's.
  const text = (...keys: readonly string[]) => textOf(first(...keys)).trim();
  const id = (...keys: readonly string[]) => text(...keys) || undefined;
  const flag = (key: string) => Boolean(source[key]);

  return {
    app_id: text('app_id', 'cacheId') || createGuid(),
    server_id: serverId(first('Id', 'server_id')),
    cityId: id('CityID', 'cityId'),
    districtId: id('districtId', 'DistrictID', 'AreaID'),
    departmentId: text('CloserDepartmentID', 'departmentId'),
    terminalId: id('CloserTerminalID', 'terminalId'),
    house: text('House', 'house'),
    restaurantId: text('RestaurantID', 'restaurantId'),
    street: text('Street', 'street'),
    streetId: text('StreetID', 'streetId'),
    office: text('Office', 'office'),
    deleted: Boolean(first('Deleted', 'deleted')),
    cityName: text('CityName', 'cityName'),
    changedToAddressId: serverId(first('ChangedToAddressID', 'changedToAddressId')),
    cityNameForGeocode: text('CityNameForGeocode', 'cityNameForGeocode'),
    doorway: text('Doorway', 'doorway'),
    corpus: text('Corpus', 'corpus'),
    areaNameForGeocode: text('AreaNameForGeocode', 'areaNameForGeocode'),
    apartment: text('Apartment', 'apartment'),
    building: text('Building', 'building'),
    intercom: text('Intercome', 'intercom', 'Intercom'),
    addressType: text('AddressType', 'addressType'),
    floor: text('Floor', 'floor'),
    isActive: flag('isActive'),
    coords: pointOf(first('Point', 'coords')),
    coordsLastUpdateTime: number(first('coordsLastUpdateTime', 'pointUpdated')),
    districtTitle: id('districtTitle'),
    inactiveCode: number(source.inactiveCode) ?? 0,
    addressComponents: list(source.addressComponents) && readComponents(source.addressComponents),
    clearDistrictIfThereIsAStreet: flag('clearDistrictIfThereIsAStreet'),
    clearStreetInComponent: flag('clearStreetInComponent'),
    clearLocalityInComponent: flag('clearLocalityInComponent'),
    clearLocalityIfThereIsAStreet: flag('clearLocalityIfThereIsAStreet'),
    onlyLastDistrict: flag('onlyLastDistrict'),
    version: number(source.version),
    // Here 0 is an answer too: the guest hasn't chosen.
    orderDeliveryType: number(source.orderDeliveryType ?? source.OrderDeliveryType),
  };
}

const serverId = (value: unknown): string | number =>
  typeof value === 'string' || typeof value === 'number' ? value : '';

function pointOf(value: unknown): MapPoint | null {
  const [latitude, longitude] = (list(value) ?? []).map(number);
  return latitude === undefined || longitude === undefined ? null : [latitude, longitude];
}

export const readComponents = (value: unknown): readonly AddressComponent[] =>
  records(value, ({ kind, name }) => ({ kind: textOf(kind), name: textOf(name) }));
