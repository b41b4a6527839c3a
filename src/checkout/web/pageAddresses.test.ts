/*
 * Pins down which addresses end a payment and how an intent becomes an application's own link.
 */
import { isCompletionPage, readIntent } from './pageAddresses';

// The last two rows hold the path only behind "?" or "#", which is cut off first.
test.each([
  ['https://cafe.example/order/complete/7', true],
  ['https://bank.example/shop/order/complete/7?paid=1', true],
  ['https://bank.example/pay?back=https://cafe.example/order/complete/7', false],
  ['https://bank.example/pay#/order/complete/7', false],
])('%s ends a payment: %s', (url, expected) => {
  expect(isCompletionPage(url)).toBe(expected);
});

// Two rows are rewritten; a second "#", an empty scheme, no intent part or another beginning
// returns the address unchanged.
test.each([
  ['intent://qr.example/A1?b=2#Intent;scheme=bankapp;package=a.b;end', 'bankapp://qr.example/A1?b=2'],
  ['intent://qr.example/A1#Intent;scheme=file;end', 'file://qr.example/A1'],
  ['intent://a#b#Intent;scheme=bankapp;end', 'intent://a#b#Intent;scheme=bankapp;end'],
  ['intent://a#Intent;scheme=;end', 'intent://a#Intent;scheme=;end'],
  ['intent://a', 'intent://a'],
  ['bank1://a#Intent;scheme=b;end', 'bank1://a#Intent;scheme=b;end'],
])('the intent %s means %s', (url, expected) => {
  expect(readIntent(url)).toBe(expected);
});
