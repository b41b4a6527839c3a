import type { MapPickedAddress, MapsState } from '../types';
import { addressText, isComplete } from './pickedAddress';

const coords = [55.41, 40.22] as const;
const town = { coords, localities: ['Край', 'Тихоречье'] };
const street = { kind: 'street', name: 'Липовая улица' };

test.each<[string, MapPickedAddress | null, string | null, string, boolean]>([
  ['nothing picked', null, null, 'Улица не найдена', false],
  ['outside all districts', { coords }, null, 'Вне зоны доставки', false],
  ['a house', { ...town, street: 'Липовая, Центр', house: '5' }, 'D1', 'Липовая, Центр, 5', true],
  ['a street', { ...town, street: 'Липовая', house: '', premiseNumber: '5' }, 'D1', 'Липовая', true],
  ['a number', { ...town, street: null, premiseNumber: '5к2' }, 'D1', 'Край, Тихоречье, 5к2', true],
  ['no town', { coords, house: '5', thoroughfare: 'Липовая' }, 'D1', 'Липовая', true],
  ['one street', { coords, addressComponents: [street] }, 'D1', 'Улица не найдена', true],
  ['a crossing', { coords, addressComponents: [street, street] }, 'D1', 'Улица не найдена', false],
])('what is known of a place: %s', (_case, address, mapDistrict, text, isEnough) => {
  const maps = { address, mapDistrict, isAddressPending: false } as MapsState;
  expect([addressText(address, mapDistrict), isComplete(maps)]).toEqual([text, isEnough]);
  expect(isComplete({ ...maps, isAddressPending: true })).toBe(false);
});
