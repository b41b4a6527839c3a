import { openLink } from './links';
import { mayLoad } from './pageAddresses';

jest.mock('./links', () => ({ openLink: jest.fn(async () => {}) }));

const bankPages = ['https://*', 'bank*', 'intent://*', 'sberpay'];

test.each([
  // address, list, what happens to it
  ['https://example.com/a', undefined, 'asked'],
  ['HTTP://example.com', undefined, 'asked'],
  ['about:blank', undefined, 'asked'],
  ['tel:+79990000000', undefined, 'system'],
  ['http://example.com', bankPages, 'system'],
  ['bank100000000004://pay?x=https://a', bankPages, 'asked'],
  ['sberpay://invoice', bankPages, 'asked'],
  ['data:text/html,https://example.com', bankPages, 'system'],
  ['https://shop.example.com/a', ['https://*.example.com'], 'asked'],
  ['https://shopXexample.com/a', ['https://*.example.com'], 'system'],
  ['https://evil.com/?.example.com', ['https://*.example.com'], 'system'],
  ['anything:at-all', ['*'], 'asked'],
])('%s with %j: %s', (url, originWhitelist, expected) => {
  const onShouldStartLoadWithRequest = jest.fn(() => true);
  expect(mayLoad(url, { originWhitelist, onShouldStartLoadWithRequest })).toBe(expected === 'asked');
  expect(onShouldStartLoadWithRequest).toHaveBeenCalledTimes(expected === 'asked' ? 1 : 0);
  expect(openLink).toHaveBeenCalledTimes(expected === 'system' ? 1 : 0);
});

test('a frame within the page may hold any web page, and opens other applications as the page does', () => {
  const rules = { originWhitelist: [] };
  const addresses = ['https://example.com/a', 'tel:+79990000000'];
  expect(addresses.map((url) => mayLoad(url, rules, false))).toEqual([true, false]);
  expect(jest.mocked(openLink).mock.calls).toEqual([['tel:+79990000000']]);
});

beforeEach(() => jest.mocked(openLink).mockClear());
