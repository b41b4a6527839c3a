import { getDistrictTerminal } from '../../../restaurants/delivery/districtTerminal';
import { getDistrictById } from '../../../restaurants/districts';
import { citiesInfoSelector, cityStreetsSelector } from '../../../store/selectors';
import type { AppThunk } from '../../../store/types';
import { Address } from '../../Address';
import { GeocoderService } from '../../geocoder/GeocoderService';
import type { MapAddressForm, MapPoint } from '../../types';
import { MapService } from '../MapService';
import type { MapPickedAddress, MapsState } from '../types';
import { streetOf } from './pickedAddress';

/** What stands under the marker. */
export type PickedPlace = Pick<MapsState, 'mapCity' | 'mapDistrict'> & { address: MapPickedAddress };

/** Where the house stands that the guest has named by hand, if the geocoder knows it exactly. */
export const findHouse =
  ({ house, corpus }: MapAddressForm, place: MapPickedAddress): AppThunk<Promise<MapPoint | undefined>> =>
  async (_dispatch, getState) => {
    const geocoder = new GeocoderService(getState().maps.searchBoundingBox);
    const number = corpus ? `${house}к${corpus}` : house;
    const found = await geocoder.getAddressSuggests(`${streetOf(place)}, ${number}`);
    const exact = found?.find(({ metaDataProperty }) => {
      const { kind, precision } = metaDataProperty?.GeocoderMetaData ?? {};
      return kind === 'house' && precision === 'exact';
    });
    return exact && geocoder.convertGeocoderPoint(exact);
  };

/** The address of the place, with what the guest has said of it. Throws when the restaurant doesn't deliver there. */
export const makeAddress =
  (form: MapAddressForm, { address, mapCity, mapDistrict }: PickedPlace): AppThunk<Address> =>
  (_dispatch, getState) => {
    const state = getState();
    const cities = citiesInfoSelector(state) ?? {};
    const city = mapCity && Object.hasOwn(cities, mapCity) ? cities[mapCity] : undefined;
    if (!city) throw new Error('City not found');
    const district = getDistrictById(cities, mapDistrict ?? '', city.id);
    if (!district) throw new Error('District not found');
    const terminal = getDistrictTerminal(district);
    if (!terminal) throw new Error('Terminal not found');

    const streets = cityStreetsSelector(state)[city.id];
    return Address.fromMapForm(
      form,
      {
        cityName: city.title,
        cityId: city.id,
        restaurantId: city.restaurant,
        departmentId: terminal.DepartmentID ?? '',
        districtId: district.ID,
        terminalId: terminal.TerminalID,
        coords: address.coords,
        addressComponents: address.addressComponents ?? [],
        streetId: new MapService().getStreetId(streetOf(address), streets),
      },
      district,
    );
  };
