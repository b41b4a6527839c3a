import { storeWith } from '../app/storeWith';
import type { ClientState } from '../cart/types';
import { GUID_EMPTY } from '../core/globals';
import { Injector } from '../core/Injector';
import { places } from './placesForTest';
import {
  deliveryAddressTypeErrorSelector,
  isAddressSelectedSelector,
  serverSelectedTerminalErrorSelector,
  storiesSelectedTerminalSelector,
  v2isTerminalSelectedSelector,
  v2orderDestinationStringSelector,
  v2orderTerminalIdSelector,
  v2orderTerminalSelector,
} from './selectors';
import { ViewSettingsService, ZelvosettingsService } from './viewSettings';

const pickup = (SelectedSelfserviceTerminalID: string) => ({ OrderType: 1, SelectedSelfserviceTerminalID });
const hall = (TerminalID: string, SelectedSelfserviceTerminalID?: string) => ({
  OrderType: 2,
  SelectedInHall: { TerminalID, TableNumber: 3 },
  SelectedSelfserviceTerminalID,
});

/** Columns: what is shown; the point's id; whether a place is chosen; whose stories are shown. */
test.each<[string, ClientState, string, string | null | undefined, boolean, string | null]>([
  ['delivery', { OrderType: 0 }, 'Садовая 5', 'T1', true, 'T1'],
  ['pick-up', pickup('T2'), 'Речная, 5', 'T2', true, 'T2'],
  ['pick-up nowhere yet', pickup(GUID_EMPTY), 'Откуда заберете?', undefined, false, null],
  ['pick-up at a point that is not listed', pickup('T9'), 'Откуда заберете?', 'T9', false, null],
  ['a hall', hall('T2'), 'Речная, 5', 'T2', false, null],
  ['a hall, with a pick-up point chosen earlier', hall('T2', 'T1'), 'Речная, 5', 'T2', true, 'T1'],
  ['no hall yet', hall(GUID_EMPTY), 'Где готовить?', null, false, null],
  ['no order type yet', {}, '', undefined, false, null],
])('%s', (_, clientState, text, terminalId, isChosen, stories) => {
  const state = storeWith({ ...places(), clientState }).getState();
  const { title, placeholder } = v2orderDestinationStringSelector(state);
  expect(title || placeholder).toBe(text);
  expect(v2orderTerminalIdSelector(state)).toBe(terminalId);
  expect(v2isTerminalSelectedSelector(state)).toBe(Boolean(terminalId));
  expect(isAddressSelectedSelector(state)).toBe(isChosen);
  expect(storiesSelectedTerminalSelector(state)).toBe(stories);
});

test('an address whose district is closed has no point, and the guest reads why', () => {
  const { address, restaurants } = places();
  const [district] = restaurants.citiesInfo.C1.districts;
  const closed = { C1: { ...restaurants.citiesInfo.C1, districts: [{ ...district, Active: false }] } };
  const state = storeWith({
    address,
    restaurants: { citiesInfo: closed as typeof restaurants.citiesInfo },
    clientState: { OrderType: 0 },
  }).getState();
  expect(v2orderTerminalSelector(state)).toBeNull();
  expect(v2isTerminalSelectedSelector(state)).toBe(false);
  expect(serverSelectedTerminalErrorSelector(state)).toMatch(/доставка в этот район временно/);
  expect(isAddressSelectedSelector(state)).toBe(true);
});

test('answers stay the same objects while nothing about them changes', () => {
  const store = storeWith({ ...places(), clientState: { OrderType: 0 } });
  const answers = () =>
    [v2orderTerminalSelector, v2orderDestinationStringSelector].map((ask) => ask(store.getState()));
  const [terminal, destination] = answers();
  store.dispatch({ type: 'DATA_LOAD_SUCCESS' });
  expect(answers()[0]).toBe(terminal);
  expect(answers()[1]).toBe(destination);
});

test('an address must say what kind it is only where the restaurant asks for it', async () => {
  const settings = new ZelvosettingsService();
  Injector.getInstance().inject(ViewSettingsService, settings);
  const lacksKind = (OrderType: number, orderDeliveryType?: number) => {
    const { address, restaurants } = places();
    const addressList = address.addressList.map((saved) => ({ ...saved, orderDeliveryType }));
    const state = { restaurants, address: { ...address, addressList }, clientState: { OrderType } };
    return deliveryAddressTypeErrorSelector(storeWith(state).getState());
  };
  expect(lacksKind(0)).toBe(false);
  await settings.setSettings({ OrderDeliveryTypeEnable: true, OrderDeliveryTypeShowFlat: true });
  expect([lacksKind(0), lacksKind(0, 0), lacksKind(0, 1), lacksKind(1)]).toEqual([true, true, false, false]);
});
