import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { FunctionComponent } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Injector } from '../../core/Injector';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { ViewSettingsService, ZelvosettingsService } from '../../restaurants/viewSettings';
import { Address } from '../Address';
import { addressInactiveCodes, DeliveryAddressType } from '../types';
import { ClarifyAddressScreen } from './ClarifyAddressScreen';
import { DeliveryAddressFormScreen } from './DeliveryAddressFormScreen';
import { DeliveryMapAddressFormScreen } from './DeliveryMapAddressFormScreen';

const { Flat, House, Org, Unset } = DeliveryAddressType;

const asksForType = {
  OrderDeliveryTypeEnable: true,
  OrderDeliveryTypeShowFlat: true,
  OrderDeliveryTypeShowHouse: true,
  OrderDeliveryTypeShowOrg: true,
};
const viewSettings = new ZelvosettingsService();
beforeAll(async () => {
  await viewSettings.setSettings(asksForType);
  Injector.getInstance().inject(ViewSettingsService, viewSettings);
});
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const district = (ID: string, CityID: string) => ({
  ID,
  Title: `Район ${ID}`,
  CityID,
  Active: true,
  Departments: [],
});
const city = (id: string, ...districts: string[]) => ({
  id,
  title: `Город ${id}`,
  districts: districts.map((one) => district(one, id)),
});
const citiesInfo = { C1: city('C1', 'D1', 'D2'), C2: city('C2', 'D3', 'D4'), C3: city('C3') };

function show(Screen: unknown, params: object, settings = {}) {
  const navigation = { goBack: jest.fn() };
  const Form = Screen as FunctionComponent<Record<string, unknown>>;
  render(
    <Provider store={storeWith({ restaurants: { citiesInfo, settings } as never })}>
      <Form navigation={navigation} route={{ params }} />
    </Provider>,
  );
  return navigation;
}
const press = (name: string | RegExp) => fireEvent.press(screen.getByText(name));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const canSave = () => !screen.getByRole('button', { name: 'Сохранить' }).props.accessibilityState?.disabled;
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const details = { apartment: '12', doorway: '3', floor: '4', intercom: '12К' };
const none = { apartment: '', doorway: '', floor: '', intercom: '' };
const home = (fields = {}) =>
  new Address({
    cityId: 'C1',
    districtId: 'D1',
    street: 'Липовая',
    house: '5',
    ...details,
    ...fields,
  }).toObject();

const typed = { screen: DeliveryAddressFormScreen, answer: 'saveForm', address: home };
const onMap = {
  screen: DeliveryMapAddressFormScreen,
  answer: 'saveForm',
  address: (fields = {}) => ({
    street: 'Липовая',
    house: '5',
    corpus: '',
    office: '',
    ...details,
    ...fields,
  }),
};

test.each([
  ['a typed address forgets the flat', typed, Flat, 'Частный дом', none],
  ['an address on the map keeps it', onMap, Flat, 'Частный дом', details],
  ['a typed office stays', typed, Org, 'Организация', details],
  ['an office has a number of its own', typed, Flat, 'Организация', { ...details, apartment: '' }],
])('%s', (_case, form, orderDeliveryType, kind, expected) => {
  const saveForm = jest.fn();
  const navigation = show(form.screen, { saveForm, address: form.address({ orderDeliveryType }) });
  press(kind);
  press('Сохранить');
  expect(saveForm).toHaveBeenCalledWith(expect.objectContaining({ house: '5', ...expected }));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test.each([
  ['typed', typed],
  ['on the map', onMap],
])('an address %s obeys the restaurant in what it leaves out and insists on', async (_case, form) => {
  await viewSettings.setSettings({
    ...asksForType,
    ...{ ApartmentHidden: true, ApartmentRequired: true, FloorHidden: true },
    ...{ CorpusRequired: true, DoorwayRequired: true },
  });
  const saveForm = jest.fn();
  const address = form.address({ ...none, corpus: '', orderDeliveryType: Flat });
  show(form.screen, { saveForm, address });
  for (const label of [/^Квартира/, 'Этаж']) expect(screen.queryByLabelText(label)).toBeNull();
  const missing = ['Корпус', 'Подъезд'];
  for (const label of missing) {
    expect(canSave()).toBe(false);
    type(label, '2');
  }
  press('Сохранить');
  expect(saveForm).toHaveBeenCalledWith(expect.objectContaining({ corpus: '2', doorway: '2' }));
  await viewSettings.setSettings(asksForType);
});

test.each([
  ['typed', typed],
  ['on the map', onMap],
])('where the kind is not asked for, a private house %s keeps its flat', async (_case, form) => {
  await viewSettings.setSettings({});
  const saveForm = jest.fn();
  show(form.screen, { saveForm, address: form.address({ orderDeliveryType: House }) });
  press('Сохранить');
  expect(saveForm).toHaveBeenCalledWith(expect.objectContaining({ ...details, orderDeliveryType: Unset }));
  await viewSettings.setSettings(asksForType);
});

test('blanks are neither a street nor a house; a city without a served district says so', () => {
  show(DeliveryAddressFormScreen, { saveForm: jest.fn(), address: home({ orderDeliveryType: House }) });
  for (const [label, right] of [
    ['Улица', 'Липовая '],
    ['Дом', '5'],
  ] as const) {
    type(label, '    ');
    expect(canSave()).toBe(false);
    type(label, right);
    expect(canSave()).toBe(true);
  }
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.press(screen.getByLabelText('Выберите город: Город C1'));
  press('Город C3');
  expect(screen.getByRole('alert')).toHaveTextContent(/временно не осуществляется/);
});

test('the kind of an address is asked for alone; a private house needs no more', () => {
  const onSave = jest.fn();
  show(ClarifyAddressScreen, { address: 'Липовая 5', ...details, apartment: '', onSave });
  expect(canSave()).toBe(false);
  press('Квартирный дом');
  expect(canSave()).toBe(false);
  type('Квартира', '7');
  expect(canSave()).toBe(true);
  press('Частный дом');
  press('Сохранить');
  expect(onSave).toHaveBeenCalledWith({ orderDeliveryType: House });
});

test('what cannot be saved stays in the form', () => {
  fakeServer({});
  const saveForm = jest.fn(() => {
    throw new Error('no such district');
  });
  const navigation = show(DeliveryAddressFormScreen, {
    saveForm,
    address: home({ orderDeliveryType: House }),
  });
  press('Сохранить');
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Дом').props.value).toBe('5');
});

describe('a street of the server', () => {
  const STREETS = '/ajax/streetList';
  const LoadStreets = { LoadStreets: true };
  const street = (value: string) => [{ value, data: value }];
  const open = () => {
    show(
      DeliveryAddressFormScreen,
      { saveForm: jest.fn(), address: home({ orderDeliveryType: House }) },
      LoadStreets,
    );
    fireEvent(screen.getByLabelText('Улица'), 'focus');
  };

  test('is saved only as it was picked, and in its own city', async () => {
    const requests = fakeServer({ [STREETS]: [...street('Липовая'), null, { value: 5 }] });
    open();
    expect(canSave()).toBe(true);
    type('Улица', 'Ли');
    await pass(1000);
    expect(requests).toHaveLength(0);
    type('Улица', 'Лип');
    expect(canSave()).toBe(false);
    await pass(500);
    expect(requests).toHaveLength(1);
    press('Липовая');
    expect(canSave()).toBe(true);

    fireEvent.press(screen.getByLabelText('Выберите город: Город C1'));
    press('Город C2');
    expect(canSave()).toBe(false);
    expect(screen.queryByText('Район D1')).toBeNull();
    expect(screen.getByLabelText('Улица').props.value).toBe('Липовая');
  });

  test('that is no longer in the list is picked anew', () => {
    const inactiveCode = addressInactiveCodes.STREET_ID_NOT_FOUND;
    const address = { ...home({ orderDeliveryType: House }), inactiveCode };
    show(DeliveryAddressFormScreen, { saveForm: jest.fn(), address }, LoadStreets);
    expect(canSave()).toBe(false);
    expect(screen.getByText('Улица должна быть выбрана из списка')).toBeTruthy();
  });

  test('comes for the latest text, however late the others are', async () => {
    const answers: ((streets: unknown) => void)[] = [];
    const answer = () =>
      new Promise((resolve) => {
        answers.push((streets) => resolve(new Response(JSON.stringify({ answer: streets }))));
      });
    fakeServer({ [STREETS]: answer });
    open();
    for (const text of ['Липо', 'Лесн']) {
      type('Улица', text);
      await pass(500);
    }
    answers[1]?.(street('Лесная'));
    answers[0]?.(street('Липовая'));
    await pass(0);
    expect(screen.getByText('Лесная')).toBeTruthy();
    expect(screen.queryByText('Липовая')).toBeNull();
  });

  test.each([
    ['a failure', new Failing(500), 500],
    ['nonsense', 'streets', 500],
    ['no answer', () => new Promise(() => undefined), 15_500],
  ])('%s is told, and the next letter asks again', async (_case, answer, time) => {
    const answers: Record<string, unknown> = { [STREETS]: answer };
    fakeServer(answers);
    open();
    type('Улица', 'Лип');
    await pass(time);
    expect(screen.getByText('Не удалось получить ответ от сервера')).toBeTruthy();

    answers[STREETS] = street('Липовая');
    type('Улица', 'Липо');
    await pass(500);
    expect(screen.getByText('Липовая')).toBeTruthy();
    expect(screen.queryByText('Не удалось получить ответ от сервера')).toBeNull();
  });
});
