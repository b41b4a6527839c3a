/*
 * Checks how `terminalPaymentTypesSelector` turns the server's payment types into labelled
 * choices, with ids taken from the shared `globals` and wording that depends on order type and
 * configuration.
 */
import { storeWith } from '../../app/storeWith';
import type { ClientState } from '../../cart/types';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { terminalPaymentTypesSelector } from './paymentTypes';

const { paymentTypes } = globals;
beforeEach(() => {
  // Made-up ids, unlike any `Type` below, so that a value in the result can only have come from
  // `globals`.
  globals.paymentTypes = { Cash: 10, BankCard: 20, Online: 30, QR: 40 };
});
// Both objects outlive a test, so the ids and the configuration are put back.
afterEach(() => {
  globals.paymentTypes = paymentTypes;
  AppConfigService.getInstance().updateConfig({});
});

const choices = (OrderType: number, AvailablePaymentTypes: unknown) => {
  const clientState = { OrderType, AvailablePaymentTypes } as ClientState;
  return terminalPaymentTypesSelector(storeWith({ clientState }).getState());
};
const described = (...args: Parameters<typeof choices>) =>
  choices(...args)?.map(({ label, value }) => `${label} ${value}`);

/**
 * Five entries give four choices, and one `Type` comes as a string.
 */
const available = [
  { Type: 3, SortWeight: 2 },
  { Type: 0, SortWeight: 0 },
  { Type: '1', SortWeight: 2 },
  { Type: 2, SortWeight: 1 },
  { Type: 4, SortWeight: 9 },
];

test('the ways to pay are worded for the order and stand in the order of the restaurant', () => {
  expect(described(0, available)).toEqual([
    'Картой онлайн 30',
    'Картой курьеру 20',
    'Наличными курьеру 10',
    'Система быстрых платежей 40',
  ]);
  // Only the two labels that name the courier change for pick-up.
  expect(described(1, available)?.slice(1, 3)).toEqual(['Банковской картой 20', 'Наличными 10']);
  // The setting rewords the choice; its value stays 20.
  AppConfigService.getInstance().updateConfig({ enablePaymentTypeQR: true });
  expect(described(1, available)?.[1]).toBe('По QR коду 20');
});

// Null, not an empty list, marks types not yet known.
test('until they are known there are none', () => {
  expect(choices(0, undefined)).toBeNull();
});
