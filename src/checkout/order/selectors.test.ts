import { storeWith } from '../../app/storeWith';
import type { ClientState } from '../../cart/types';
import { AppConfigService } from '../../core/AppConfigService';
import { Injector } from '../../core/Injector';
import { places } from '../../restaurants/placesForTest';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import type { RootState } from '../../store/types';
import { isOrderScreenButtonEnabled } from './selectors';

const settings = new ZelvosettingsService();
Injector.getInstance().inject(ViewSettingsService, settings);

type Fields = { readonly [Slice in keyof RootState]?: Partial<RootState[Slice]> };

const total = { Amount: 900, WithDiscount: 900, ToConsider: 900, ToConsiderWithDiscount: 900 };
const guest = { Name: 'Аня', Phone: '79161234567', DeliverRightNow: true };
const open = { canOrderNow: true, messages: [], deliveryToTimeEnabled: true };

function isEnabled(more: ClientState = {}, fields: Fields = {}) {
  const { address, restaurants } = places();
  const terminals = restaurants.terminals.map((terminal) => ({ ...terminal, CanOrderSelfService: true }));
  const clientState = {
    OrderType: 0,
    Cart: { Content: [], ToPayWithMoneyActive: total },
    StateOrderData: guest,
    ...more,
  };
  const state = storeWith({
    address,
    terminal: { terminalSchedule: open },
    ...fields,
    restaurants: { ...restaurants, terminals, ...fields.restaurants },
    clientState,
  }).getState();
  return isOrderScreenButtonEnabled(state);
}

const atTime = (DeliveryTime: number) => ({
  StateOrderData: { ...guest, DeliverRightNow: false, DeliveryTime },
});
const schedule = (change: Partial<typeof open>): Fields => ({
  terminal: { terminalSchedule: { ...open, ...change } },
});
const asked = { settings: { AllowDisableCallback: true } } as Partial<RootState['restaurants']>;
const atTable = (TableNumber: number, TerminalID = 'T2') => ({
  OrderType: 2,
  SelectedInHall: { TerminalID, TableNumber },
});

test.each<[string, boolean, ClientState, Fields?]>([
  ['a delivery as soon as possible', true, {}],
  [
    'an address that has been deleted',
    false,
    {},
    { address: { ...places().address, deliveryAddress: null } },
  ],
  ['to an unknown place', false, {}, { address: { deliveryAddress: null } }],
  ['from a closed point', false, {}, schedule({ canOrderNow: false })],
  ['from a closed point, for later', true, atTime(1), schedule({ canOrderNow: false })],
  ['for later, without a time', false, atTime(0)],
  ['for later, where that isn’t offered', false, atTime(1), schedule({ deliveryToTimeEnabled: false })],
  ['without a schedule', false, {}, { terminal: { terminalSchedule: null } }],
  ['for nobody', false, { StateOrderData: { ...guest, Name: '' } }],
  ['without a phone', false, { StateOrderData: { ...guest, Phone: '' } }],
  [
    'too small',
    false,
    { Cart: { Content: [], ToPayWithMoneyActive: { ...total, ToConsiderWithDiscount: 499 } } },
  ],
  ['pick-up', true, { OrderType: 1, SelectedSelfserviceTerminalID: 'T1' }],
  ['pick-up at an unlisted point', false, { OrderType: 1, SelectedSelfserviceTerminalID: 'T3' }],
  ['the last table', true, atTable(12)],
  ['a table that isn’t there', false, atTable(13)],
  ['no table', false, atTable(0)],
  ['a hall without tables', false, atTable(1, 'T1')],
  [
    'whoever hasn’t said whether he wants a call',
    false,
    {},
    { restaurants: asked, order: { callbackState: null } },
  ],
  ['whoever wants none', true, {}, { restaurants: asked, order: { callbackState: false } }],
])('%s can be ordered: %s', (_, expected, state, fields = {}) => {
  expect(isEnabled(state, fields)).toBe(expected);
});

test('what a restaurant wants to know, and where it asks', () => {
  const unanswered = { restaurants: asked, order: { callbackState: null } };
  AppConfigService.getInstance().callMeBackSliderInCart = true;
  expect(isEnabled({}, unanswered)).toBe(true);

  settings.orderDeliveryTypeEnable = true;
  expect(isEnabled()).toBe(false);
  settings.orderDeliveryTypeEnable = false;

  settings.personalInfoEmailFieldRequired = true;
  expect(isEnabled()).toBe(false);
  expect(isEnabled({ StateOrderData: { ...guest, Email: 'anya@example.com' } })).toBe(true);
});
