import { ClientSettings } from '../../client/settings';
import { validateAddress } from './validateAddress';

const whole = { Street: 'Баумана', StreetID: 'S', House: '5', Floor: '2', Apartment: '12' };

test('an address is refused for the first thing that it lacks', () => {
  jest.replaceProperty(ClientSettings.settings, 'validation', {
    address: { doorway: 0, floor: 1, apartment: 2 },
  });
  const errorOf = (change: object) => validateAddress({ ...whole, ...change }, true).error;
  expect(validateAddress(whole, true)).toEqual({ valid: true, error: '' });
  expect(errorOf({ Street: '', House: '' })).toMatch(/^Улица .*обязательным/);
  expect(errorOf({ StreetID: '' })).toBeTruthy();
  expect(validateAddress({ ...whole, StreetID: '' }, false).valid).toBe(true);
  expect(errorOf({ House: '', Floor: '' })).toMatch(/дома/);
  expect(errorOf({ Floor: '', Apartment: '1' })).toMatch(/Этаж/);
  expect(errorOf({ Apartment: '1' })).toMatch(/вартир/);
  expect(validateAddress(null, true).valid).toBe(false);
});
