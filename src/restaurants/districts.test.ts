import { Address } from '../addresses/Address';
import { GUID_EMPTY } from '../core/globals';
import { getDistrictTerminal } from './delivery/districtTerminal';
import { getDistrictByAddress } from './districts';
import type { CityInfo, DeliveryDistrict, Department, Terminal } from './types';

const point = (ID: string, rest: Partial<Terminal> = {}) => ({ ID, Active: true, ...rest }) as Terminal;
const department = (ID: string, Terminals: Terminal[], Active = true) =>
  ({ ID, Active, Terminals }) as unknown as Department;
const district = (ID: string, Departments: Department[], Active = true) =>
  ({ ID, Active, Departments }) as unknown as DeliveryDistrict;
const closed = { Active: false };

const one = district('ONE', [department('A', [point('T')])]);
const cities = {
  TOWN: {
    districts: [
      one,
      district('OFF', [department('A', [point('T')])], false),
      district('SHUT', [department('A', [point('T', closed)])]),
      district('MANY', [
        department('A', [point('T1'), point('T2', closed)]),
        department('B', [point('T3')]),
        department('OFF', [point('T4')], false),
        department('EMPTY', []),
      ]),
    ],
  } as unknown as CityInfo,
  VILLAGE: { districts: [{ ...one, ID: GUID_EMPTY }] } as unknown as CityInfo,
};

test.each<[cityId: string, districtId: string, departmentId: string, terminalId: string, isServed: boolean]>([
  ['TOWN', 'ONE', 'A', 'T', true],
  ['TOWN', 'ONE', '', '', true],
  ['TOWN', 'OFF', 'A', 'T', false],
  ['TOWN', 'SHUT', 'A', 'T', false],
  ['TOWN', 'SHUT', '', '', false],
  ['TOWN', 'MANY', 'A', 'T1', true],
  ['TOWN', 'MANY', 'A', 'T2', false],
  ['TOWN', 'MANY', 'A', 'T3', false],
  ['TOWN', 'MANY', 'A', '', false],
  ['TOWN', 'MANY', 'B', '', true],
  ['TOWN', 'MANY', 'OFF', 'T4', false],
  ['TOWN', 'MANY', '', '', false],
  ['TOWN', GUID_EMPTY, '', '', false],
  ['VILLAGE', GUID_EMPTY, '', '', true],
  ['constructor', 'ONE', '', '', false],
])('an address in %s, district "%s", department "%s", point "%s"', (cityId, districtId, ...rest) => {
  const [departmentId, terminalId, isServed] = rest;
  const address = new Address({ cityId, districtId, departmentId, terminalId });
  expect(getDistrictByAddress(cities, address)?.ID).toBe(isServed ? districtId : undefined);
});

test.each<[Partial<Terminal>, isActive: boolean]>([
  [{}, true],
  [{ IsTemporarilyNonActive: true }, false],
  [{ TemporarilyUnavailableForDelivery: true }, false],
  [{ NotWorkingOnScheduleNow: true }, false],
  [{ Active: false, IsTemporarilyNonActive: true }, true],
])('the point of a district that is %j takes orders: %s', (fields, isActive) => {
  const terminal = getDistrictTerminal(district('D', [department('A', [point('T', fields)])]));
  expect(terminal).toMatchObject({ TerminalID: 'T', Active: isActive });
});
