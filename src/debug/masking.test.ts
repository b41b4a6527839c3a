import { maskField } from './masking';

const KEY = 'de300000-0000-4000-8000-000000009a7f';
const MASKED = '********************************9a7f';

test.each([
  ['ssid', KEY, MASKED],
  ['debugModeKey', 'open1', '*pen1'],
  ['debugModeKey', 'open', '****'],
  ['mapsApiKey', KEY, MASKED],
  ['spareMapsApiKeys', [KEY, 'abc', null], [MASKED, '***', null]],
  ['mapsApiKey', false, false],
  ['YandexMapKey', '', ''],
  ['YandexMapKey', undefined, undefined],
  ['apiKey', 123456, '**3456'],
  ['session', KEY, MASKED],
  ['ID', KEY, KEY],
  ['password', 'secret1', '***'],
])('%s: %j is shown as %j', (key, value, shown) => {
  expect(maskField(key, value)).toEqual(shown);
});
