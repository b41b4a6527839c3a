import { readServerProfiles } from './PresetServerProfiles';

test('a build names other servers, and its mistakes cost no more than their entries', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const north = { domain: 'north.example', ssid: 'KEY', applicationId: 'APP' };
  const south = { ...north, ssid: '' };
  expect(readServerProfiles(JSON.stringify({ north, south, west: null }))).toEqual({
    north: { protocol: 'https', ...north },
  });
  expect([undefined, '', '{north}', '[]', 'null'].map(readServerProfiles)).toEqual([{}, {}, {}, {}, {}]);
});
