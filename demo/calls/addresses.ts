/*
 * Keeps the saved addresses of a signed-in guest and sets the place that the current order goes
 * to. These are two separate stores: the address book belongs to the account, the chosen place to
 * the session's draft for this restaurant. Choosing a place needs no account, while each call on
 * the address book goes through `signedIn` first.
 */
import { randomUUID } from 'node:crypto';
import type { ApiAddress, ServerAddress } from '../../src/addresses/types';
import { type Ask, type Calls, isTrue, Refusal, signedIn, text } from '../call';
import { restaurantInfoOf, streetsOf } from '../data/geography';
import { inLanguage } from '../data/languages';
import { terminalsOf } from '../data/terminals';
import type { SavedAddress } from '../guests';

const DUPLICATE = 16;

/** What of a sent address is kept. */
const kept = [
  'CityID',
  'AreaID',
  'CloserDepartmentID',
  'CloserTerminalID',
  'CityName',
  'House',
  'RestaurantID',
  'Street',
  'StreetID',
  'Office',
  'Corpus',
  'Doorway',
  'Apartment',
  'Floor',
  'OrderDeliveryType',
] as const satisfies readonly (keyof ApiAddress)[];

/** Two addresses that agree in these are the same. */
const distinguishing = ['CityID', 'AreaID', 'Street', 'House', 'Corpus', 'Apartment', 'Office'] as const;

/**
 * Without `replaced` the address gets a new id; with it the id stays and the entry moves to the
 * end of the list. The old entry is left out of the comparison, or saving an address unchanged
 * would count as a duplicate of itself. The list is assigned after the check, so a refusal leaves
 * it as it was.
 */
function save(ask: Ask, replaced?: string): string {
  const guest = signedIn(ask);
  const address: SavedAddress = {
    Id: replaced ?? randomUUID(),
    ...Object.fromEntries(kept.map((key) => [key, ask.body[key]])),
    Intercome: ask.body.intercom,
  };
  const others = guest.addresses.filter((other) => other.Id !== replaced);
  // A missing field equals an empty one: an address without `Corpus` and one with `Corpus: ''` are
  // duplicates if the rest agrees. `Floor` and `Doorway` aren't compared.
  if (others.some((other) => distinguishing.every((key) => (other[key] ?? '') === (address[key] ?? '')))) {
    throw new Refusal(
      DUPLICATE,
      inLanguage(ask.restaurant.language, ['Такой адрес уже существует', 'Така адреса вже існує']),
    );
  }
  guest.addresses = [...others, address];
  return address.Id;
}

/**
 * The text is tested, not the number, so '0' gives 0, while '' and 'abc' give undefined.
 */
const coordinate = (value: string | undefined): number | undefined =>
  value && Number.isFinite(Number(value)) ? Number(value) : undefined;

/**
 * The district decides who delivers: the first terminal of its first department. An unknown or
 * inactive district, or one without a terminal, gives undefined. Coordinates are added as a pair
 * or not at all.
 */
function deliveryAddress({ query, restaurant }: Ask): ServerAddress | undefined {
  const district = restaurantInfoOf(restaurant.ID)
    .DeliveryTargets.flatMap((city) => city.DistrictsPrices)
    .find(({ ID }) => ID === query.districtID);
  const terminal = district?.Departments[0]?.Terminals[0];
  if (!district?.Active || !terminal) return undefined;
  const Latitude = coordinate(query.latitude);
  const Longitude = coordinate(query.longitude);
  return {
    CityID: district.CityID,
    DistrictID: district.ID,
    DepartmentID: terminal.DepartmentID,
    TerminalID: terminal.ID,
    OrderDeliveryType: coordinate(query.orderDeliveryType),
    Street: query.street,
    House: query.house,
    Corpus: query.corpus,
    Doorway: query.doorway,
    Floor: query.floor,
    Apartment: query.apartment,
    Intercom: query.intercom,
    ...(Latitude !== undefined && Longitude !== undefined
      ? { AddressCoordinates: { Latitude, Longitude } }
      : undefined),
  };
}

/** Where the order goes: to an address, to a point for pick-up, or to a table. True when the place is served. */
function changeAddress(ask: Ask): boolean {
  const { query, restaurant, session } = ask;
  const draft = session.draft(restaurant.ID);
  if (isTrue(query.isDelivery)) {
    const address = deliveryAddress(ask);
    // An address that isn't served leaves the draft's previous one in place.
    if (address) draft.address = address;
    return address !== undefined;
  }
  const terminal = terminalsOf(restaurant.ID).find(({ ID }) => ID === query.terminalID);
  if (!terminal?.Active) return false;
  if (!isTrue(query.isInHall)) {
    if (!terminal.CanOrderSelfService) return false;
    draft.pickupTerminalId = terminal.ID;
    return true;
  }
  const TableNumber = Number(query.tableNumber);
  const tables = terminal.InHallSetting?.HallTablesNumber ?? 0;
  // Written as a negation so that NaN from a missing or odd number fails too. With 10 tables, 1
  // and 10 pass, 0 and 11 don't; a terminal without hall settings has 0 tables and takes none.
  if (!(TableNumber >= 1 && TableNumber <= tables)) return false;
  draft.hall = { TerminalID: terminal.ID, TableNumber };
  return true;
}

export const addressCalls: Calls = {
  'GET /cart/addressChange': changeAddress,
  'POST /ajax/streetList': ({ body, restaurant }) => {
    // Empty input matches each street, since every text includes the empty one.
    const typed = text(body.input).trim().toLowerCase();
    return streetsOf(restaurant.ID, text(body.city)).filter((street) =>
      street.value.toLowerCase().includes(typed),
    );
  },
  'GET /api/json/cabinetAddress': (ask) => signedIn(ask).addresses,
  'POST /api/json/cabinetAddress': (ask) => save(ask),
  'PATCH /api/json/cabinetAddress': (ask) => {
    const id = text(ask.body.Id);
    // `save` doesn't look whether the replaced id exists: without this check an unknown id would
    // add a new address.
    if (!signedIn(ask).addresses.some((address) => address.Id === id))
      throw new Refusal(1, 'No such address');
    return save(ask, id);
  },
  'DELETE /api/json/cabinetAddress': (ask) => {
    const guest = signedIn(ask);
    const left = guest.addresses.filter((address) => address.Id !== ask.query.id);
    // Equal lengths mean that the filter found nothing to drop.
    if (left.length === guest.addresses.length) throw new Refusal(1, 'No such address');
    guest.addresses = left;
    return true;
  },
};
