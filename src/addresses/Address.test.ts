import { CacheService } from '../core/CacheService';
import { Failing, fakeServer } from '../core/server/fakeServer';
import type { CityInfo } from '../restaurants/types';
import { Address } from './Address';
import { type AddressForm, addressInactiveCodes, DeliveryAddressType, type StoredAddress } from './types';

const EMPTY_GUID = '00000000-0000-0000-0000-000000000000';
const { Flat, House, Org } = DeliveryAddressType;

const typed = (fields: object = {}) => new Address({ street: 'Липовая', house: '5', ...fields });

const named = (text: string) =>
  text.split(', ').map((part) => {
    const [kind = '', ...name] = part.split(' ');
    return { kind, name: name.join(' ') };
  });

/** An address from the map, of components such as "street Липовая улица, house 5". */
const picked = (components: string, fields: object = {}) =>
  new Address({ coords: [55.4, 39.9], addressComponents: named(components), ...fields });

test.each<[string, object, Partial<StoredAddress>]>([
  ['the city in capitals goes first', { CityID: 'A', cityId: 'B' }, { cityId: 'A' }],
  [
    'the district in capitals goes last',
    { AreaID: 'C', DistrictID: 'B', districtId: 'A' },
    { districtId: 'A' },
  ],
  [
    '0 and "" give way, the text "0" does not',
    { House: '', house: '0', Floor: 0, floor: '2' },
    { house: '0', floor: '2' },
  ],
  ['blanks of the keyboard go', { street: 'Лесная ', house: '  ' }, { street: 'Лесная', house: '' }],
  ['a number counts as text', { House: 5 }, { house: '5' }],
  ['the server spells the intercom its own way', { Intercome: '7K' }, { intercom: '7K' }],
  ['and the kind', { OrderDeliveryType: 2 }, { orderDeliveryType: 2 }],
  ['a kind of 0 is one', { orderDeliveryType: 0, OrderDeliveryType: 2 }, { orderDeliveryType: 0 }],
  [
    'a street from an earlier version',
    { cacheId: 'ID', Point: ['55.4', '39.9'] },
    { app_id: 'ID', coords: [55.4, 39.9] },
  ],
  [
    'nonsense is as good as nothing',
    { House: {}, coords: 'here', addressComponents: 7 },
    { house: '', coords: null, addressComponents: undefined },
  ],
])('%s', (_, input, expected) => {
  expect(new Address(input).toObject()).toMatchObject(expected);
});

test('a record keeps what belongs to it, and nothing else', () => {
  const record = typed({ title: 'Центр', weight: 2 }).toObject();
  expect(record).not.toHaveProperty('title');
  expect(new Address(record).toObject()).toEqual(record);
});

test('an office travels as an office to the account, and as a flat to the order', () => {
  const office = typed({ office: '5' });
  expect(office.toApi()).toMatchObject({ Id: null, Apartment: '', Office: '5', intercom: '' });
  expect(Object.keys(JSON.parse(JSON.stringify(office.toApi())))).not.toContain('CityID');
  expect(office.toAddressChange().apartment).toBe('5');
  expect(office.toObject()).toMatchObject({ apartment: '5', office: '5' });
});

test('the order is told what the guest sees, and nothing that is empty', () => {
  const ids = { cityId: 'C', districtId: 'D', departmentId: 'DEP', terminalId: 'T' };
  const query = (address: Address) => Object.entries(address.toAddressChange()).flat().join(' ');
  expect(query(typed({ ...ids, floor: '3' }))).toBe(
    'isDelivery true cityID C districtID D departmentID DEP terminalID T street Липовая house 5 floor 3 ' +
      'addressString Липовая 5 orderDeliveryType 0',
  );
  expect(
    query(picked('locality Реченск, street улица Липовая, house 5', { house: '5', orderDeliveryType: Flat })),
  ).toBe(
    'isDelivery true street улица Липовая, Реченск house 5 latitude 55.4 longitude 39.9 ' +
      'addressString Реченск, улица Липовая, 5 orderDeliveryType 1',
  );
  expect(() => new Address({ coords: [55.4, 39.9] }).toAddressChange()).toThrow();
  expect(new Address({ coords: [55.4, 0] }).isMapsAddress()).toBe(false);
});

test.each<[string, Address, Address, boolean]>([
  ['the way to the door', typed({ floor: '2' }), typed({ floor: '3', intercom: '7' }), true],
  ['the flat', typed({ apartment: '2' }), typed({ apartment: '3' }), false],
  ['the point on the map', picked('street A'), picked('street A', { coords: [55.5, 39.9] }), false],
  ['the id of an address that the server holds', typed({ server_id: 1 }), typed({ server_id: 2 }), false],
  ['an id that only the other has', typed(), typed({ server_id: 2 }), true],
])('two addresses differ in %s', (_, one, other, areEqual) => {
  expect(one.isEqual(other)).toBe(areEqual);
  expect(one.isEqual(null)).toBe(false);
});

describe('the address that the server holds for the order', () => {
  const home = typed({ cityId: 'C', districtId: 'D', apartment: '12', orderDeliveryType: Flat });
  const held = { CityID: 'C', DistrictID: 'D', Street: 'Липовая', House: '5', Apartment: '12' };

  test.each([
    ['as it is', {}, true],
    ['without its kind', { OrderDeliveryType: -1 }, true],
    ['with its kind', { OrderDeliveryType: Flat }, true],
    ['with another kind', { OrderDeliveryType: House }, false],
    ['of another district', { DistrictID: 'E' }, false],
    ['in another street', { Street: 'Речная' }, false],
    ['with a floor that the guest has not given', { Floor: '3' }, false],
  ])('%s', (_, change, isSame) => {
    expect(home.isClientStateAddress({ ...held, ...change })).toBe(isSame);
  });

  test('on the map is told by its point', () => {
    const onMap = picked('street Липовая, house 5', { house: '5' });
    const at = (Latitude: number) => ({
      Street: 'Липовая',
      AddressCoordinates: { Latitude, Longitude: 39.9 },
    });
    expect([onMap.isClientStateAddress(at(55.4)), onMap.isClientStateAddress(at(55.5))]).toEqual([
      true,
      false,
    ]);
    expect(onMap.isClientStateAddress(undefined)).toBe(false);
  });
});

test.each<[string, Address, string, string | null]>([
  [
    'typed',
    typed({ corpus: '2', apartment: '12', districtTitle: 'Центр', cityName: 'Реченск', floor: '3' }),
    'Липовая 5/2, 12',
    'Центр, Реченск, этаж 3',
  ],
  [
    'a private house',
    typed({ apartment: '12', floor: '3', cityName: 'Реченск', orderDeliveryType: House }),
    'Липовая 5',
    'Реченск',
  ],
  [
    'from the map',
    picked('locality Реченск, district Центр, street Липовая улица, house 5', {
      apartment: '12',
      orderDeliveryType: House,
    }),
    'Липовая улица 5, 12',
    'Центр, Реченск',
  ],
  [
    'without the word for a street',
    picked('street улица  Липовая улица, house 5', { clearStreetInComponent: true }),
    'Липовая улица 5',
    '',
  ],
  [
    'without a street',
    picked('district A, district B', { house: '7', corpus: '1', apartment: '3', orderDeliveryType: House }),
    'B 7/1',
    'A',
  ],
  ['in a village', picked('locality A, locality B, locality C', { house: '7' }), 'C 7', 'A'],
  ['with two houses on the map', picked('street A, house 5, house 6', { house: '7' }), 'A 7', ''],
  ['nowhere', new Address({ coords: [1, 1] }), 'Invalid address', null],
])('an address %s in words', (_, { decorator }, title, subtitle) => {
  expect(decorator.getViewTitle()).toBe(title);
  expect(decorator.getViewSubtitle()).toBe(subtitle);
  expect(decorator.getViewFullRow()).toBe(subtitle ? `${title}, ${subtitle}` : title);
});

test.each([
  ['all that is known', {}, 'улица A, B, C, D'],
  ['no street word', { clearStreetInComponent: true }, 'A, B, C, D'],
  ['a street alone', { clearDistrictIfThereIsAStreet: true, clearLocalityIfThereIsAStreet: true }, 'улица A'],
  ['one district', { onlyLastDistrict: true, clearLocalityInComponent: true }, 'улица A, C'],
])('the street line for the server: %s', (_, flags, line) => {
  const place = 'locality D, district B, district C';
  expect(picked(`${place}, street улица A`, flags).decorator.toApiStreet()).toBe(line);
  const long = picked(`street ${'Длинная улица '.repeat(6)}`, flags).decorator.toApiStreet();
  expect(long.length).toBeLessThanOrEqual(60);
});

test('an order of the past names its address in one line', () => {
  const line = typed({
    CityName: 'Реченск',
    office: '7',
  }).decorator.toFullAddressStringForOrderHistoryDetails();
  expect(line).toBe('г. Реченск,Липовая,д. 5,кв. 7');
});

test.each([
  [{ districtId: EMPTY_GUID }, /Не удалось определить район/, [1, 2, 3]],
  [{ districtId: 'D' }, /Не удалось определить район/, [1, 2, 3]],
  [{ coords: [1, 1] }, /временно не осуществляется/, [3]],
  [{ inactiveCode: addressInactiveCodes.STREET_ID_NOT_FOUND }, /Улица не найдена/, [1, 2, 3]],
  [{ inactiveCode: addressInactiveCodes.VERSION_ERROR }, /требует обновления/, [1, 2, 3]],
  [{ inactiveCode: addressInactiveCodes.DISTRICT_DISABLED }, /временно не осуществляется/, [3]],
])('why an address like %j can not be chosen', (fields, reason, actions) => {
  expect(typed(fields).getInactiveReason()).toEqual({ reason: expect.stringMatching(reason), actions });
});

describe('an address from the map is brought up to date', () => {
  const DAY = 86_400_000;
  const now = 1_800_000_000_000;
  const home = named('street Липовая, house 5');
  const answering = (...places: (typeof home)[]) => {
    const found = places.map((Components) => ({
      GeoObject: {
        Point: { pos: '39.9 55.4' },
        metaDataProperty: { GeocoderMetaData: { Address: { Components } } },
      },
    }));
    return () => Response.json({ response: { GeoObjectCollection: { featureMember: found } } });
  };
  const old = { street: 'Липовая', house: '5', coords: [55.4, 39.9], isActive: true, version: 1 };
  const { VERSION_ERROR } = addressInactiveCodes;
  const updated = { addressComponents: home, coordsLastUpdateTime: now, isActive: true };

  test.each<[string, object, unknown, object, boolean]>([
    [
      'not before 30 days have passed',
      { addressComponents: home, coordsLastUpdateTime: now - 30 * DAY },
      undefined,
      { coordsLastUpdateTime: now - 30 * DAY },
      false,
    ],
    ['after 31', { addressComponents: home, coordsLastUpdateTime: now - 31 * DAY }, undefined, updated, true],
    ['when only its text is known', {}, answering(named('house 7'), home), { ...updated, version: 2 }, true],
    [
      'or not, when its house is gone',
      {},
      answering(named('house 7')),
      { isActive: false, inactiveCode: VERSION_ERROR },
      false,
    ],
    ['or later, when nobody can say', {}, new Failing(500), { isActive: true, version: 1 }, false],
  ])('%s', async (_, fields, answer, expected, isKept) => {
    jest.spyOn(Date, 'now').mockReturnValue(now);
    fakeServer({ '/1.x/': answer });
    const keep = jest.spyOn(CacheService.prototype, 'updateAddress').mockResolvedValue(true);
    expect((await new Address({ ...old, ...fields }).updateMapAddress()).toObject()).toMatchObject(expected);
    expect(keep).toHaveBeenCalledTimes(isKept ? 1 : 0);
    jest.restoreAllMocks();
  });
});

describe('an address from its form', () => {
  const terminal = { ID: 'T', DepartmentID: 'DEP' };
  const district = (ID: string) => ({ ID, Title: `Район ${ID}`, Departments: [{ Terminals: [terminal] }] });
  const cityOf = (...districts: object[]) =>
    ({ C: { id: 'C', title: 'Реченск', restaurant: 'R', districts } }) as unknown as Record<string, CityInfo>;
  const form = {
    city: { id: 'C', value: 'Реченск' },
    district: { id: 'D2', value: '' },
    street: 'Липовая',
    house: '5',
    apartment: '7',
    orderDeliveryType: Org,
  } as AddressForm;

  test('belongs to the chosen district, or to the only one', () => {
    const made = Address.fromInputForm(form, cityOf(district('D1'), district('D2')));
    expect(made.toObject()).toMatchObject({
      ...{ cityId: 'C', cityName: 'Реченск', restaurantId: 'R', districtId: 'D2', districtTitle: 'Район D2' },
      ...{ departmentId: 'DEP', terminalId: 'T', apartment: '7', version: 2, isActive: true },
    });
    expect(Address.fromInputForm(form, cityOf(district('D1'))).getDistrictId()).toBe('D1');
  });

  test.each([
    ['Form city not found', {}],
    ['target district not found', cityOf(district('D1'), district('D3'))],
    ['district terminal not found', cityOf({ ID: 'D2', Departments: [] })],
  ])('fails: %s', (message, cities) => {
    expect(() => Address.fromInputForm(form, cities)).toThrow(message);
  });
});
