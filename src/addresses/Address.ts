import { CacheService } from '../core/CacheService';
import { GUID_EMPTY } from '../core/globals';
import { logError, onError } from '../core/logging';
import { getDistrictTerminal } from '../restaurants/delivery/districtTerminal';
import type { CityInfo, DeliveryDistrict } from '../restaurants/types';
import { Theme } from '../theme/Theme';
import { AddressDecorator } from './AddressDecorator';
import { GeocoderService } from './geocoder/GeocoderService';
import { readAddress } from './readAddress';
import {
  type AddressChangeParams,
  type AddressComponent,
  type AddressEditForm,
  type AddressError,
  type AddressForm,
  type ApiAddress,
  addressInactiveCodes,
  DeliveryAddressType,
  inactiveAddressActions,
  type MapAddressForm,
  type MapAddressPlace,
  type MapPoint,
  type ServerAddress,
  type StoredAddress,
} from './types';

/** The version of the addresses that are made now. */
const addressVersion = 2;

/** In ms. What the map knows of a place counts as fresh for so long. */
const MAP_DATA_AGE = 30 * 86_400_000;

/**
 * One delivery address: typed in, or picked on the map, which is what its coordinates tell.
 * It never changes, since many hold the same one: its setters answer with a changed copy.
 */
export class Address {
  private readonly fields: StoredAddress;
  /** The address in words. */
  readonly decorator = new AddressDecorator(this);

  /** @param input the server's record, the device's, or a record and changes laid over it */
  constructor(input: object) {
    this.fields = readAddress(input);
  }

  /** An address that the guest has typed in. Throws when the restaurant doesn't deliver there. */
  static fromInputForm(form: AddressForm, citiesInfo: Readonly<Record<string, CityInfo>>): Address {
    const { city: chosenCity, district: chosenDistrict, street, ...details } = form;
    const city = Object.hasOwn(citiesInfo, chosenCity.id) ? citiesInfo[chosenCity.id] : undefined;
    if (!city) throw new Error('Form city not found');
    const district =
      city.districts.length === 1
        ? city.districts[0]
        : city.districts.find(({ ID }) => ID === chosenDistrict.id);
    if (!district) throw new Error('target district not found');
    const terminal = getDistrictTerminal(district);
    if (!terminal) throw new Error('district terminal not found');

    return new Address({
      ...details,
      ...(typeof street === 'string' ? { street } : { street: street.value, streetId: street.id }),
      cityId: chosenCity.id,
      cityName: city.title,
      restaurantId: city.restaurant,
      departmentId: terminal.DepartmentID,
      districtId: district.ID,
      districtTitle: district.Title,
      terminalId: terminal.TerminalID,
      version: addressVersion,
      isActive: true,
    });
  }

  /** An address that the guest has picked on the map. Its street is what the map calls it. */
  static fromMapForm(
    form: MapAddressForm,
    place: MapAddressPlace,
    district: Partial<DeliveryDistrict> = {},
  ): Address {
    return new Address({
      ...form,
      ...place,
      coordsLastUpdateTime: Date.now(),
      clearDistrictIfThereIsAStreet: district.ClearDistrictIfThereIsAStreet,
      clearStreetInComponent: district.ClearStreetInComponent,
      clearLocalityInComponent: district.ClearLocalityInComponent,
      clearLocalityIfThereIsAStreet: district.ClearLocalityIfThereIsAStreet,
      onlyLastDistrict: district.OnlyLastDistrict,
      version: addressVersion,
      isActive: true,
    });
  }

  getAppId = () => this.fields.app_id;
  getServerId = () => this.fields.server_id;
  getRestaurantId = () => this.fields.restaurantId;
  getCityId = () => this.fields.cityId;
  getCityName = () => this.fields.cityName;
  getDistrictId = () => this.fields.districtId;
  getDistrictTitle = () => this.fields.districtTitle;
  getDepartmentId = () => this.fields.departmentId;
  getTerminalId = () => this.fields.terminalId;
  getOrderDeliveryType = () => this.fields.orderDeliveryType;
  getStreet = () => this.fields.street;
  getStreetId = () => this.fields.streetId || null;
  getHouse = () => this.fields.house;
  getCorpus = () => this.fields.corpus;
  getBuilding = () => this.fields.building;
  getDoorway = () => this.fields.doorway;
  getFloor = () => this.fields.floor;
  getIntercom = () => this.fields.intercom;
  getOffice = () => this.fields.office;
  /** An office counts as one. */
  getApartment = () => this.fields.apartment || this.fields.office;
  getCoords = () => this.fields.coords;
  getAddressComponents = () => this.fields.addressComponents ?? null;
  getVersion = () => this.fields.version;
  isActive = () => this.fields.isActive;
  isClearDistrictIfThereIsAStreet = () => this.fields.clearDistrictIfThereIsAStreet;
  isClearStreetInComponent = () => this.fields.clearStreetInComponent;
  isClearLocalityInComponent = () => this.fields.clearLocalityInComponent;
  isClearLocalityIfThereIsAStreet = () => this.fields.clearLocalityIfThereIsAStreet;
  isOnlyLastDistrict = () => this.fields.onlyLastDistrict;

  /** Picked on the map, rather than typed in. */
  isMapsAddress(): boolean {
    return Boolean(this.fields.coords?.[0] && this.fields.coords[1]);
  }

  setIsActive(isActive = true, inactiveCode = 0): Address {
    return this.change({ isActive, ...(inactiveCode && { inactiveCode }) });
  }

  setDistrictTitle(districtTitle: string): Address {
    return this.change({ districtTitle });
  }

  setAppId(app_id: string): Address {
    return this.change({ app_id });
  }

  setServerId(server_id: string | number): Address {
    return this.change({ server_id });
  }

  setStreetId(streetId: string): Address {
    return this.change({ streetId });
  }

  isEqual(other: Address | null | undefined): boolean {
    const id = this.getServerId();
    return !!other && (!id || id === other.getServerId()) && this.isEqualWithoutServerId(other);
  }

  isEqualWithoutServerId(other: Address | null | undefined): boolean {
    if (!other) return false;
    // Addresses from the map have no street text that would tell them apart.
    const point = (address: Address) => (address.isMapsAddress() ? String(address.getCoords()) : '');
    return (
      point(this) === point(other) &&
      this.getStreet() === other.getStreet() &&
      this.getHouse() === other.getHouse() &&
      this.getCorpus() === other.getCorpus() &&
      this.getBuilding() === other.getBuilding() &&
      this.getApartment() === other.getApartment() &&
      this.getOffice() === other.getOffice() &&
      this.getCityId() === other.getCityId() &&
      this.getDistrictId() === other.getDistrictId() &&
      this.getDepartmentId() === other.getDepartmentId() &&
      this.getTerminalId() === other.getTerminalId()
    );
  }

  /** Two entrances of one house are equal, but not the same to a courier. */
  isSame(other: Address | null | undefined): boolean {
    const wayInside = ({ fields }: Address) => String([fields.doorway, fields.floor, fields.intercom]);
    return !!other && this.isEqual(other) && wayInside(this) === wayInside(other);
  }

  /**
   * Whether this is the address that the server holds for the order. Where the house stands it needn't say, nor which
   * kitchen cooks: by now that may be another one. The way from the door to the guest is compared as it is.
   */
  isClientStateAddress(selected?: ServerAddress | null): boolean {
    if (!selected) return false;
    const { cityId, districtId, house, corpus, doorway, floor, intercom } = this.fields;
    const { AddressCoordinates: point } = selected;
    const [latitude, longitude] = this.isMapsAddress() ? (this.fields.coords ?? []) : [];
    const fits = <T>(sent: T | undefined, own: T | undefined) => !sent || sent === own;
    const isSame = (sent: string | undefined, own: string) => (sent ?? '') === own;
    return (
      (latitude === undefined || (fits(point?.Latitude, latitude) && fits(point?.Longitude, longitude))) &&
      fits(selected.CityID, cityId) &&
      fits(selected.DistrictID, districtId) &&
      fits(chosenKind(selected.OrderDeliveryType), chosenKind(this.fields.orderDeliveryType)) &&
      fits(selected.Street, this.serverStreet()) &&
      fits(selected.House, house) &&
      isSame(selected.Corpus, corpus) &&
      isSame(selected.Doorway, doorway) &&
      isSame(selected.Floor, floor) &&
      isSame(selected.Apartment, this.getApartment()) &&
      isSame(selected.Intercom, intercom)
    );
  }

  /** The map may know more of the place by now. */
  isCoordsNeedToUpdate(): boolean {
    if (!this.isMapsAddress()) return false;
    const { coordsLastUpdateTime } = this.fields;
    if (!coordsLastUpdateTime) {
      onError('isCoordsNeedToUpdate error:', 'lastUpdateTime not found for map address with coords');
      return false;
    }
    return Date.now() - coordsLastUpdateTime > MAP_DATA_AGE;
  }

  /** Brings what the map knows of the place up to date. An address that can't be is inactive from then on. */
  async updateMapAddress(): Promise<Address> {
    const { coords, addressComponents: known, version } = this.fields;
    if (!coords || !this.isMapsAddress() || (known && !this.isCoordsNeedToUpdate())) return this;
    try {
      const addressComponents = known ?? (await this.findComponents(coords));
      const updated = this.change({
        addressComponents,
        coordsLastUpdateTime: Date.now(),
        version: known ? version : addressVersion,
      });
      const isKept = addressComponents && (await CacheService.getInstance().updateAddress(updated));
      return isKept ? updated : this.setIsActive(false, addressInactiveCodes.VERSION_ERROR);
    } catch (error) {
      logError('updateMapAddress error', error);
      return this;
    }
  }

  /** What the map says of this house, near its point. */
  private async findComponents(point: MapPoint): Promise<readonly AddressComponent[] | undefined> {
    const { street, house } = this.fields;
    const places = await new GeocoderService([point, point]).getAddressSuggests(`${street} ${house}`);
    return places
      ?.map(({ metaDataProperty }) => metaDataProperty?.GeocoderMetaData?.Address?.Components)
      .find((components) => components?.find(({ kind }) => kind === 'house')?.name === house);
  }

  /** Why the address can't be chosen, and what the guest can do about it. */
  getInactiveReason(): AddressError | null {
    const { districtNotFound, areaInactive, streetIdNotFound, streetVersionError } =
      Theme.dictionary.addressErrors;
    const { DELETE, EDIT, CANCEL } = inactiveAddressActions;
    const mendable = [DELETE, EDIT, CANCEL];
    switch (this.fields.inactiveCode) {
      case 0:
        return this.isMapsAddress() && this.fields.districtId !== GUID_EMPTY
          ? { reason: areaInactive, actions: [CANCEL] }
          : { reason: districtNotFound, actions: mendable };
      case addressInactiveCodes.STREET_ID_NOT_FOUND:
        return { reason: streetIdNotFound, actions: mendable };
      case addressInactiveCodes.VERSION_ERROR:
        return { reason: streetVersionError, actions: mendable };
      case addressInactiveCodes.DISTRICT_DISABLED:
        return { reason: areaInactive, actions: [CANCEL] };
      default:
        return null;
    }
  }

  /** For the guest's account. */
  toApi(): ApiAddress {
    const { fields } = this;
    return {
      Id: fields.server_id || null,
      CityID: fields.cityId,
      AreaID: fields.districtId,
      CloserDepartmentID: fields.departmentId || undefined,
      CloserTerminalID: fields.terminalId,
      CityName: fields.cityName || undefined,
      House: fields.house,
      RestaurantID: fields.restaurantId || undefined,
      Street: fields.street,
      StreetID: fields.streetId,
      Office: fields.office,
      Corpus: fields.corpus,
      Doorway: fields.doorway,
      Apartment: fields.apartment,
      intercom: fields.intercom,
      Floor: fields.floor,
      OrderDeliveryType: fields.orderDeliveryType,
    };
  }

  /** For the order. */
  toAddressChange(): AddressChangeParams {
    const { fields } = this;
    const isOnMap = this.isMapsAddress();
    if (isOnMap && !fields.addressComponents) throw new Error('The map address has no components');
    const [latitude, longitude] = fields.coords ?? [];
    const typed = fields.street && fields.house && `${fields.street} ${fields.house}`;
    return {
      isDelivery: true,
      ...filled({
        cityID: fields.cityId,
        districtID: fields.districtId,
        departmentID: fields.departmentId,
        terminalID: fields.terminalId,
      }),
      ...(isOnMap ? { street: this.serverStreet() } : filled({ street: fields.street })),
      ...filled({
        house: fields.house,
        corpus: fields.corpus,
        doorway: fields.doorway,
        floor: fields.floor,
        apartment: this.getApartment(),
        intercom: fields.intercom,
      }),
      ...(fields.coords && { latitude, longitude }),
      ...(isOnMap
        ? { addressString: this.decorator.toFullAddressString() }
        : filled({ addressString: typed })),
      orderDeliveryType: fields.orderDeliveryType ?? DeliveryAddressType.Unset,
    };
  }

  /** For the device and the store. */
  toObject(): StoredAddress {
    return { ...this.fields, apartment: this.getApartment() };
  }

  toEditForm(): AddressEditForm {
    const { house, corpus, building, doorway, floor, intercom, orderDeliveryType } = this.fields;
    const apartment = this.getApartment();
    return { house, apartment, corpus, building, doorway, floor, intercom, orderDeliveryType };
  }

  getOrderHistoryDetails() {
    const { cityName, street, house, corpus, doorway, floor, intercom } = this.fields;
    const apartment = this.getApartment();
    return { cityName, street, house, corpus, apartment, doorway, floor, intercome: intercom };
  }

  private serverStreet(): string {
    return this.isMapsAddress() ? this.decorator.toApiStreet() : this.fields.street;
  }

  private change(fields: Partial<StoredAddress>): Address {
    return new Address({ ...this.fields, ...fields });
  }
}

/** Undefined while the guest hasn't said what kind of address it is. */
const chosenKind = (kind: number | undefined) => (kind && kind > 0 ? kind : undefined);

/** Without what is empty. */
const filled = <T extends object>(fields: T): Partial<T> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value)) as Partial<T>;
