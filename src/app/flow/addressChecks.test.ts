import { Address } from '../../addresses/Address';
import { MapService } from '../../addresses/maps/MapService';
import { TerminalService } from '../../addresses/maps/TerminalService';
import type { MapDistrict } from '../../addresses/maps/types';
import { addressInactiveCodes, type StoredAddress } from '../../addresses/types';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { Failing, type FakeAnswers, fakeServer } from '../../core/server/fakeServer';
import type { CityInfo, RestaurantsState } from '../../restaurants/types';
import { beginLoad } from '../../store/restaurantWork';
import { flashMessages } from '../../theme/flashMessages';
import { storeWith } from '../storeWith';

const mockSelected = jest.fn();
jest.mock('../../addresses/thunks', () => ({
  setDeliveryAddressWithTerminalSelect: (address: Address) => async () => mockSelected(address.getAppId()),
}));

const city = {
  id: 'C1',
  department: 'DEP',
  restaurant: 'R1',
  districts: [
    {
      ID: 'D1',
      Title: 'Центральный',
      Active: true,
      Departments: [
        { ID: 'DEP', Active: true, Terminals: [{ ID: 'T1', DepartmentID: 'DEP', Active: true }] },
      ],
    },
  ],
} as unknown as CityInfo;

const streetList = [{ value: 'Садовая', data: 'S1' }];

const typed = (fields: Partial<StoredAddress>) =>
  new Address({ cityId: 'C1', districtId: 'D1', street: 'Садовая', house: '5', ...fields });

const picked = (fields: Partial<StoredAddress> = {}) =>
  new Address({
    coords: [55.7, 37.6],
    addressComponents: [{ kind: 'street', name: 'Садовая' }],
    isActive: true,
    districtId: 'OLD',
    ...fields,
  });

const storeAt = (restaurants: Partial<RestaurantsState> = {}) =>
  storeWith({
    restaurants: { citiesInfo: { C1: city }, settings: { LoadStreets: true }, ...restaurants },
    clientState: {
      SelectedDeliveryAddress: { CityID: 'C1', DistrictID: 'D1', Street: 'Садовая', House: '7' },
    },
  });

afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

async function load(addresses: readonly Address[], answers: FakeAnswers = {}, store = storeAt()) {
  const requests = fakeServer({ '/ajax/streetList': streetList, ...answers });
  await store.dispatch({ type: 'FETCH_ADDRESS_SUCCESS', payload: addresses });
  return { requests, list: store.getState().address.addressList, store };
}

test('typed addresses get their district and street; the city is asked for its streets once', async () => {
  const { requests, list, store } = await load([
    typed({ app_id: 'A' }),
    typed({ app_id: 'B', house: '7' }),
    typed({ app_id: 'C', street: 'Новая' }),
    typed({ app_id: 'D', building: '2' }),
    typed({ app_id: 'E', cityId: 'GONE' }),
  ]);
  const { STREET_ID_NOT_FOUND } = addressInactiveCodes;
  expect(list).toMatchObject([
    { app_id: 'A', isActive: true, districtTitle: 'Центральный', streetId: 'S1' },
    { app_id: 'B', isActive: true, streetId: 'S1' },
    { app_id: 'C', isActive: false, inactiveCode: STREET_ID_NOT_FOUND },
    { app_id: 'E', isActive: false, inactiveCode: STREET_ID_NOT_FOUND },
  ]);
  expect(requests.map(({ pathname }) => pathname)).toEqual(['/ajax/streetList']);
  expect(store.getState().restaurants.streets).toEqual({ C1: streetList });
  expect(mockSelected.mock.calls).toEqual([['B']]);
});

test('a district that another kitchen has taken over is served, and the order still goes there', async () => {
  const store = storeAt();
  const SelectedDeliveryAddress = { DistrictID: 'D1', House: '7', DepartmentID: 'OLD', TerminalID: 'OLD' };
  store.dispatch({ type: 'FETCH_CLIENT_STATE_SUCCESS', payload: { SelectedDeliveryAddress } });
  const old = { departmentId: 'OLD', terminalId: 'OLD', house: '7' };
  const { list } = await load([typed({ app_id: 'A', ...old })], {}, store);
  expect(list).toMatchObject([{ isActive: true, departmentId: 'DEP', terminalId: 'T1' }]);
  expect(mockSelected.mock.calls).toEqual([['A']]);
});

test("the order doesn't go to another restaurant's address", async () => {
  await load([typed({ app_id: 'A', house: '7', restaurantId: 'OTHER' })]);
  expect(mockSelected).not.toHaveBeenCalled();
});

test('a list checked for a restaurant that the guest has left is dropped', async () => {
  const store = storeAt();
  const leave = () => {
    beginLoad(store.dispatch, store.getState);
    return new Response(JSON.stringify({ error: { code: 0, message: '' }, answer: streetList }));
  };
  const { list } = await load([typed({})], { '/ajax/streetList': leave }, store);
  expect(list).toEqual([]);
  expect(store.getState().restaurants.streets).toEqual({});
});

test('a street list that can not be had takes no address from the guest', async () => {
  const { list } = await load([typed({})], { '/ajax/streetList': new Failing(500) });
  expect(list).toMatchObject([{ isActive: true, inactiveCode: 0 }]);
});

describe('addresses picked on the map', () => {
  const district = {
    cityId: 'C1',
    districtId: 'D1',
    departmentId: 'DEP',
    terminalId: 'T1',
    restaurantId: 'R1',
    isActive: true,
  } as MapDistrict;
  const { VERSION_ERROR, DISTRICT_DISABLED } = addressInactiveCodes;

  beforeEach(() => {
    AppConfigService.getInstance().minAddressVersion = 2;
  });

  test.each([
    ['belongs to the district around it', { version: 2 }, district, [{ districtId: 'D1', isActive: true }]],
    ['is too old', { version: 1 }, district, [{ isActive: false, inactiveCode: VERSION_ERROR }]],
    [
      'lies outside',
      { version: 2 },
      null,
      [{ districtId: undefined, departmentId: '', isActive: false, inactiveCode: DISTRICT_DISABLED }],
    ],
    ['has nothing to show', { version: 2, addressComponents: [] }, district, []],
  ])('one that %s', async (_, fields, around, expected) => {
    jest.spyOn(MapService.prototype, 'getDistrictByPoint').mockReturnValue(around);
    expect((await load([picked(fields)])).list).toMatchObject(expected);
  });

  test('one in two districts is served by the one that takes orders', async () => {
    const closed = { ...district, districtId: 'D2', isActive: false };
    jest.spyOn(TerminalService.prototype, 'getActiveDistrictsForMaps').mockResolvedValue([closed, district]);
    jest
      .spyOn(MapService.prototype, 'getDistrictByPoint')
      .mockImplementation((_, districts) => districts[0] ?? null);
    expect((await load([picked({ version: 2 })])).list).toMatchObject([{ districtId: 'D1', isActive: true }]);
  });

  test('one that fails to be checked takes no other with it', async () => {
    const broken = picked({ version: 2 });
    broken.updateMapAddress = () => Promise.reject(new Error('broken'));
    expect((await load([broken, typed({ app_id: 'A' })])).list).toMatchObject([{ app_id: 'A' }]);
  });

  test('without the districts the last list stays', async () => {
    const { store } = await load([typed({ app_id: 'A' })]);
    jest.spyOn(TerminalService.prototype, 'getActiveDistrictsForMaps').mockResolvedValue(null);
    expect((await load([picked()], {}, store)).list).toMatchObject([{ app_id: 'A' }]);
  });
});

test('a new address is in the list at once, or the guest learns why not', () => {
  fakeServer({});
  const store = storeAt();
  store.dispatch({ type: 'ADD_NEW_ADDRESS', payload: typed({ app_id: 'A' }) });
  store.dispatch({ type: 'ADD_NEW_ADDRESS', payload: typed({ app_id: 'B', districtId: 'GONE' }) });
  expect(store.getState().address.addressList).toMatchObject([{ app_id: 'A', districtTitle: 'Центральный' }]);
  expect(flashMessages.current().map(({ message }) => message)).toEqual([
    'Произошла ошибка при сохранении адреса',
  ]);
});

test('the chosen address that is kept on the device follows its changes, and no other', async () => {
  const cache = CacheService.getInstance();
  await cache.cacheSelectedDeliveryAddress(typed({ app_id: 'A' }));
  const store = storeAt();
  for (const payload of [typed({ app_id: 'A', house: '9' }), typed({ app_id: 'B', house: '11' })]) {
    await store.dispatch({ type: 'CHECK_CACHED_ADDRESS_AFTER_UPDATE', payload });
  }
  expect(await cache.getSelectedDeliveryAddress()).toMatchObject({ app_id: 'A', house: '9' });
});

test('the streets of a chosen city are read once, and only where they are needed', async () => {
  const requests = fakeServer({ '/ajax/streetList': streetList });
  const choose = async (settings: RestaurantsState['settings'], times: number) => {
    const store = storeAt({ settings });
    for (let time = 0; time < times; time += 1) {
      await store.dispatch({ type: 'FETCH_CITY_STREETS_START', payload: 'C1' });
    }
    return store.getState().restaurants.streets;
  };
  expect(await choose({ LoadStreets: false }, 1)).toEqual({});
  expect(await choose({ LoadStreets: true }, 2)).toEqual({ C1: streetList });
  expect(requests).toHaveLength(1);
});
