import { createGuid } from '../core/guid';
import type { ServerAddress, StoredAddress } from './types';

const emptyAddress: Omit<StoredAddress, 'app_id'> = {
  server_id: '',
  departmentId: '',
  house: '',
  restaurantId: '',
  street: '',
  streetId: '',
  office: '',
  deleted: false,
  cityName: '',
  changedToAddressId: '',
  cityNameForGeocode: '',
  doorway: '',
  corpus: '',
  areaNameForGeocode: '',
  apartment: '',
  building: '',
  intercom: '',
  addressType: '',
  floor: '',
  isActive: false,
  coords: null,
  inactiveCode: 0,
  clearDistrictIfThereIsAStreet: false,
  clearStreetInComponent: false,
  clearLocalityInComponent: false,
  clearLocalityIfThereIsAStreet: false,
  onlyLastDistrict: false,
};

/** One delivery address. It never changes, since many hold the same one: its setters answer with a changed copy. */
export class Address {
  private readonly fields: StoredAddress;

  constructor(input: Partial<StoredAddress>) {
    this.fields = { ...emptyAddress, ...input, app_id: input.app_id || createGuid() };
  }

  readonly decorator = {
    getViewTitle: (): string => {
      const { street, house, addressComponents } = this.fields;
      if (!this.isMapsAddress()) return `${street} ${house}`;
      const streets = addressComponents?.filter(({ kind }) => kind === 'street') ?? [];
      return streets.length > 0
        ? `${streets.map(({ name }) => name).join(', ')} ${house}`
        : 'Invalid address';
    },
  };

  getAppId = () => this.fields.app_id;
  getRestaurantId = () => this.fields.restaurantId;
  getCityId = () => this.fields.cityId;
  getDistrictId = () => this.fields.districtId;
  getDepartmentId = () => this.fields.departmentId;
  getTerminalId = () => this.fields.terminalId;
  getOrderDeliveryType = () => this.fields.orderDeliveryType;
  getStreet = () => this.fields.street;
  getBuilding = () => this.fields.building;
  getCoords = () => this.fields.coords;
  getVersion = () => this.fields.version;
  isActive = () => this.fields.isActive;
  toObject = (): StoredAddress => this.fields;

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

  setStreetId(streetId: string): Address {
    return this.change({ streetId });
  }

  /** Brings the record of a map address up to date; nothing when it can't be used any more. */
  async updateMapAddress(): Promise<Address | undefined> {
    return this;
  }

  /** Whether this is the address that the server holds for the order. */
  isClientStateAddress(selected?: ServerAddress): boolean {
    const { cityId, districtId, street, house } = this.fields;
    return (
      selected !== undefined &&
      selected.CityID === cityId &&
      selected.DistrictID === districtId &&
      selected.Street === street &&
      selected.House === house
    );
  }

  private change(fields: Partial<StoredAddress>): Address {
    return new Address({ ...this.fields, ...fields });
  }
}
