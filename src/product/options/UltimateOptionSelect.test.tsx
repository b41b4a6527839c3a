/*
 * Renders the option choice inside a store and checks which option IDs it reports as the guest
 * presses. Choice plays the parent screen: each reported option goes to the told mock and then
 * back in as the active one, so a press is tested through the whole loop. The tests cover the
 * plain form with one, two and five options, and the related form, where a name and a description
 * together make an option. Sold-out options must raise an alert and leave told alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import type { StoredOption, StoredProduct } from '../../menu/types';
import { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { alert } from '../../platform/alert';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { productForTest } from '../productForTest';
import { UltimateOptionSelect } from './UltimateOptionSelect';

const option = (ID: string, fields: Partial<StoredOption> & { InStopList?: boolean } = {}): StoredOption => {
  // InStopList is split off because it belongs on the nested Product; the other fields override
  // the option's own defaults.
  const { InStopList, ...others } = fields;
  const Product = { ID, Name: ID, Price: 100, InStopList };
  return { ID, Name: ID, Description: '', IsDefault: false, Product, ...others };
};

const dish = (...Options: StoredOption[]): StoredProduct => ({
  ...productForTest('dish', { Name: 'Дюш', HasOptions: true }),
  Options,
});

/**
 * Shared by the tests below, like navigation, so the calls are cleared before each test.
 */
const told = jest.fn();
const navigation = navigationForTest();

function Choice({ product }: { product: StoredProduct }) {
  const [active, setActive] = useState<StoredOption | null>(null);
  return (
    <UltimateOptionSelect
      navigationService={new ApplicationNavigationService(navigation)}
      product={product}
      activeOption={active}
      onOptionChanged={(chosen) => {
        // The ID is recorded before the state changes, and a null choice would be recorded as
        // undefined.
        told(chosen?.ID);
        setActive(chosen);
      }}
    />
  );
}

function open(product: StoredProduct) {
  const drawn = (current: StoredProduct) => (
    <Provider store={storeWith({})}>
      <Choice product={current} />
    </Provider>
  );
  const { rerender } = render(drawn(product));
  // Rerendering keeps Choice mounted, so its active option outlives the change of product. That is
  // how a test gets an option the new product no longer has.
  return (changed: StoredProduct) => rerender(drawn(changed));
}

const toldIds = () => told.mock.calls.map(([id]) => id);

beforeEach(() => jest.clearAllMocks());

test('two options: the sold-out one says so and is never chosen, not even as the usual one', () => {
  open(dish(option('small', { IsDefault: true, InStopList: true }), option('large')));
  expect(toldIds().at(-1)).toBe('large');
  // Forgets the report made on mounting, so that the last expectation speaks of the press alone.
  told.mockClear();
  fireEvent.press(screen.getByText('small'));
  expect(alert).toHaveBeenCalledWith('Внимание', 'Временно недоступно');
  expect(told).not.toHaveBeenCalled();
});

test('one option leaves nothing to press; of five the guest chooses in a sheet', () => {
  open(dish(option('only', { Name: 'Порция ', Description: '300 г' })));
  expect(toldIds()).toEqual(['only']);
  expect(screen.getByText('Порция 300 г')).toBeTruthy();
  expect(screen.queryByText('Все опции')).toBeNull();
  screen.unmount();

  told.mockClear();
  open(dish(...['a', 'b', 'c', 'd', 'e'].map((id) => option(id, { IsDefault: id === 'b' }))));
  fireEvent.press(screen.getByText('b'));
  // The sheet is opened through navigate: the route name is skipped, and the rows are taken from
  // its parameters.
  const [, { items }] = navigation.navigate.mock.calls[0] as [string, { items: { onPress: () => void }[] }];
  // The row is pressed outside fireEvent, so act is needed to flush the state change. Index 3 is
  // 'd', hence 'b' from the default and then 'd'.
  act(() => items[3]?.onPress());
  expect(toldIds()).toEqual(['b', 'd']);
  expect(screen.getByText('d')).toBeTruthy();
});

test('related options: another size comes with its first dough, and one that has gone gives way', () => {
  const size = (Name: string, Description: string, fields = {}) =>
    option(`${Name} ${Description}`, { Name, Description, ...fields });
  const pizza = dish(
    size('25 см', 'тонкое'),
    size('25 см', 'пышное'),
    size('35 см', 'тонкое'),
    size('35 см', 'пышное', { IsDefault: true }),
  );
  const readAgain = open(pizza);
  fireEvent.press(screen.getByText('35 см'));
  fireEvent.press(screen.getByText('25 см'));
  fireEvent.press(screen.getByText('пышное'));
  // Three presses, yet three reports including the first default: pressing 35 см, which is already
  // chosen, reports nothing.
  expect(toldIds()).toEqual(['35 см пышное', '25 см тонкое', '25 см пышное']);

  readAgain(dish(size('35 см', 'тонкое'), size('35 см', 'пышное', { IsDefault: true })));
  // The active 25 см пышное is not in the new list, so the default is reported in its place.
  expect(toldIds().at(-1)).toBe('35 см пышное');
  readAgain(dish());
  expect(screen.toJSON()).toBeNull();
});

test('related options: what is sold out is passed over, and says so', () => {
  const size = (Name: string, Description: string, InStopList = false) =>
    option(`${Name} ${Description}`, { Name, Description, InStopList });
  open(
    dish(
      size('25 см', 'тонкое', true),
      size('25 см', 'пышное', true),
      size('30 см', 'тонкое', true),
      size('30 см', 'пышное'),
      size('35 см', 'тонкое'),
      size('35 см', 'пышное', true),
    ),
  );
  // The first three are sold out, so the fourth becomes the choice although none is marked as
  // default.
  expect(toldIds().at(-1)).toBe('30 см пышное');
  fireEvent.press(screen.getByText('35 см'));
  // The dough chosen so far, пышное, is sold out in 35 см, so the size comes with тонкое.
  expect(toldIds().at(-1)).toBe('35 см тонкое');
  told.mockClear();
  // The first press fails on one sold-out pair, 35 см пышное; the second on a size with both
  // doughs sold out.
  for (const name of ['пышное', '25 см']) {
    fireEvent.press(screen.getByText(name));
    expect(alert).toHaveBeenLastCalledWith('Внимание', 'Временно недоступно');
  }
  expect(told).not.toHaveBeenCalled();
});
