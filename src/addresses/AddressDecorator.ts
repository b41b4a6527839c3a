import { Theme } from '../theme/Theme';
import type { Address } from './Address';
import { clearMapAddressStreet } from './mapStreet';
import { DeliveryAddressType } from './types';

/** Runs of blanks become one. */
const tidy = (text: string) => text.replace(/\s{2,}/g, ' ').trim();

const joined = (parts: readonly (string | undefined)[], separator = ', ') =>
  tidy(parts.filter(Boolean).join(separator));

/** An address in words: for its row in lists, for the order and for the server. */
export class AddressDecorator {
  constructor(private readonly address: Address) {}

  /** The first line of the address. */
  getViewTitle(): string {
    const { address } = this;
    const isHouse = address.getOrderDeliveryType() === DeliveryAddressType.House;
    // A street found on the map keeps the flat, whatever the guest says of the house.
    const hasFlat = !isHouse || (address.isMapsAddress() && this.streets().length > 0);
    return this.title(hasFlat ? address.getApartment() : '');
  }

  /** The first line without the flat. */
  getClarifyAddress(): string {
    return this.title('');
  }

  /** Where the street is, and the way from the door to the guest; null when nothing is known of the place. */
  getViewSubtitle(): string | null {
    const { address } = this;
    if (address.isMapsAddress() && !address.getAddressComponents()) return null;
    const { doorway, floor, intercom } = Theme.dictionary.address;
    const detail = (word: string, value: string) => value && `${word.toLowerCase()} ${value}`;
    const details =
      address.getOrderDeliveryType() === DeliveryAddressType.House
        ? []
        : [
            detail(doorway, address.getDoorway()),
            detail(floor, address.getFloor()),
            detail(intercom, address.getIntercom()),
          ];
    return joined([...this.surroundings(), ...details]);
  }

  getViewFullRow(): string {
    return joined([this.getViewTitle(), this.getViewSubtitle() ?? '']);
  }

  /** The street line of an address from the map, as the server takes it. */
  toApiStreet(): string {
    const { address } = this;
    return clearMapAddressStreet(
      {
        streets: this.streets(),
        districts: this.namesOf('district'),
        localities: this.namesOf('locality'),
      },
      {
        isClearLocalityInComponent: address.isClearLocalityInComponent(),
        isClearLocalityIfThereIsAStreet: address.isClearLocalityIfThereIsAStreet(),
        isClearDistrictIfThereIsAStreet: address.isClearDistrictIfThereIsAStreet(),
        isOnlyLastDistrict: address.isOnlyLastDistrict(),
        isClearStreetInComponent: address.isClearStreetInComponent(),
        streetPrefix: Theme.dictionary.address.mapStreetPrefix,
      },
    );
  }

  /** Everything that the map knows of the place, from the country down to the house. */
  toFullAddressString(): string {
    return joined((this.address.getAddressComponents() ?? []).map(({ name }) => name));
  }

  toFullAddressStringForOrderHistoryDetails(): string {
    const words = Theme.dictionary.address;
    const { cityName, street, house, corpus, apartment, doorway, floor, intercome } =
      this.address.getOrderHistoryDetails();
    const detail = (word: string, value: string) => value && `${word} ${value}`;
    return joined(
      [
        detail(words.cityShort, cityName),
        street,
        detail(words.houseShort, house),
        detail(words.corpusShort, corpus),
        detail(words.apartmentShort, apartment),
        detail(words.doorway, doorway),
        detail(words.floor, floor),
        detail(words.intercom, intercome),
      ],
      ',',
    );
  }

  private title(flat: string): string {
    const { address } = this;
    const place = this.place();
    if (place === undefined) return 'Invalid address';
    const line = [`${place} ${this.house()}`, flat].filter(Boolean).join(', ');
    const { mapStreetPrefix } = Theme.dictionary.address;
    return tidy(address.isClearStreetInComponent() ? line.replace(mapStreetPrefix, '') : line);
  }

  /** What stands in front of the house; undefined for a place that the map has no name for. */
  private place(): string | undefined {
    if (!this.address.isMapsAddress()) return this.address.getStreet();
    const streets = this.streets();
    return streets.length > 0
      ? streets.join(', ')
      : (this.namesOf('district').at(-1) ?? this.namesOf('locality').at(-1));
  }

  private house(): string {
    const [onMap, ...others] = this.address.isMapsAddress() ? this.namesOf('house') : [];
    if (onMap !== undefined && others.length === 0) return onMap;
    return [this.address.getHouse(), this.address.getCorpus()].filter(Boolean).join('/');
  }

  /** What the title leaves open about the place. */
  private surroundings(): readonly (string | undefined)[] {
    if (!this.address.isMapsAddress()) return [this.address.getDistrictTitle(), this.address.getCityName()];
    const districts = this.namesOf('district');
    const localities = this.namesOf('locality');
    if (this.streets().length > 0) return [...districts, ...localities];
    if (districts.length > 1) return [...districts.slice(0, -1), ...localities];
    return localities.slice(0, -2);
  }

  private streets(): readonly string[] {
    return this.namesOf('street', 'airport');
  }

  private namesOf(...kinds: readonly string[]): readonly string[] {
    const components = this.address.getAddressComponents() ?? [];
    return components.filter(({ kind }) => kinds.includes(kind)).map(({ name }) => name);
  }
}
