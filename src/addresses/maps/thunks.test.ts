import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { Theme } from '../../theme/Theme';
import { resetMapAddress } from './actions';
import { changeMapDistrict, getValidApiKey, resetMaps } from './thunks';
import type { MapPickedDistrict } from './types';

const district: MapPickedDistrict = {
  districtId: 'D1',
  cityId: 'C1',
  isActiveNow: true,
  polygonTitle: 'Центр',
  priceString: [{ text: 'от 500', sumFrom: 500, selected: true }],
  deliveryPrice: 150,
  isValidForOrder: true,
  freeDeliveryFrom: 1500,
};

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('the address belongs to the marker only once it is known there', () => {
  const store = storeWith({});
  const maps = () => store.getState().maps;
  const home = { coords: [55, 37] as const, street: 'Липовая' };

  store.dispatch(changeMapDistrict(district));
  expect(maps()).toMatchObject({
    mapDistrict: 'D1',
    mapCity: 'C1',
    deliveryPrice: 150,
    isAddressPending: true,
  });
  store.dispatch({ type: 'MAPS_ADDRESS_CHANGE', payload: home });
  expect(maps()).toMatchObject({ address: home, isAddressPending: false });

  store.dispatch(changeMapDistrict({ ...district, districtId: 'D2' }));
  expect(maps()).toMatchObject({ mapDistrict: 'D2', address: home, isAddressPending: true });

  store.dispatch(resetMapAddress([50, 30]));
  expect(maps()).toMatchObject({
    address: { coords: [50, 30] },
    mapDistrict: null,
    isAddressPending: false,
    priceRules: district.priceString,
  });
  expect(maps()).not.toHaveProperty('deliveryPrice');

  store.dispatch(resetMaps());
  expect(maps()).toEqual(storeWith({}).getState().maps);
});

describe('the key for the maps', () => {
  const refused = expect.stringContaining('Сообщите о проблеме оператору');
  const keyAfter = (delay: number, key: string | null) =>
    jest.spyOn(AppConfigService.getInstance(), 'getValidMapsApiKey').mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, delay));
      return key;
    });

  test.each([
    ['comes', 100, 'KEY', [{ apiKey: 'KEY', apiKeyError: null }]],
    ['is refused', 100, null, [{ apiKey: null, apiKeyError: refused }]],
    [
      'comes late',
      20_000,
      'KEY',
      [
        { apiKey: null, apiKeyError: Theme.dictionary.yandexMaps.error },
        { apiKey: 'KEY', apiKeyError: null },
      ],
    ],
  ])('%s', async (_, delay, key, expected) => {
    keyAfter(delay, key);
    const store = storeWith({});
    store.dispatch(getValidApiKey());
    for (const state of expected) {
      await jest.advanceTimersByTimeAsync(15_000);
      expect(store.getState().maps).toMatchObject(state);
    }
  });

  test('opens no map that the guest has left', async () => {
    keyAfter(100, 'KEY');
    const store = storeWith({});
    store.dispatch(getValidApiKey());
    store.dispatch(resetMaps());
    await jest.advanceTimersByTimeAsync(20_000);
    expect(store.getState().maps).toMatchObject({ apiKey: null, apiKeyError: null });
  });
});
