/*
 * Checks the option lists built from one shared set of cities, districts and streets, and the two
 * lookups by name and by id. The fixtures are deliberately out of order, so a list that merely
 * kept or merely sorted its input would fail one of the checks.
 */
import { getDistrictById } from '../districts';
import type { CityInfo, DeliveryDistrict } from '../types';
import { getCitiesForInput, getDistrictsForInput, getStreetId, getStreetsForInput } from './inputOptions';

const district = (ID: string, Active?: boolean) => ({ ID, Title: `Title ${ID}`, Active }) as DeliveryDistrict;
/**
 * B stands before A and must stay so, since districts are filtered but not sorted.
 */
const districts = [district('B', true), district('OFF', false), district('A', true)];
const city = (id: string, weight: number): CityInfo => ({ id, title: `City ${id}`, weight, districts });
const cities = { C: city('C', 3), A: city('A', 1), B: city('B', 2) };
const streets = [
  { value: 'Садовая', data: 'S1' },
  { value: 'Липовая', data: 'S2' },
];

test('what a guest can pick stands in the order of the restaurant', () => {
  expect(Object.entries(getCitiesForInput(cities))).toEqual([
    ['A', 'City A'],
    ['B', 'City B'],
    ['C', 'City C'],
  ]);
  expect(Object.keys(getDistrictsForInput(districts))).toEqual(['B', 'A']);
  expect(getStreetsForInput(streets)).toEqual({ S1: 'Садовая', S2: 'Липовая' });
});

test('a street and a district by what is known of them', () => {
  expect([getStreetId('САДОВАЯ', streets), getStreetId('Сад', streets), getStreetId(null)]).toEqual([
    'S1',
    undefined,
    undefined,
  ]);
  expect(getDistrictById(cities, 'A', 'C')).toBe(districts[2]);
  // An inherited property name such as `constructor` must not count as a district.
  expect([getDistrictById(cities, 'A', 'constructor'), getDistrictById(cities, 'X', 'C')]).toEqual([
    null,
    null,
  ]);
});
