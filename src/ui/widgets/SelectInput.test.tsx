import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { fitsSheet } from '../sheets/Picker';
import { SelectInput } from './SelectInput';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const store = legacy_createStore(() => ({ deviceInfo: { screen: { width: 390, height: 800 } } }));
const halls = [
  { value: 0, label: 'Зал' },
  { value: 1, label: 'Веранда' },
];

type Props = Partial<ComponentProps<typeof SelectInput<number>>>;
const show = (props: Props) =>
  render(
    <Provider store={store}>
      <SelectInput data={halls} placeholder="Выберите" {...props} />
    </Provider>,
  );

test('shows the choice, 0 too, or the placeholder', () => {
  show({ value: 0 });
  screen.getByText('Зал');
  show({ value: 5 });
  screen.getByText('Выберите');
});

test('reports a pick at once and then puts the list away', () => {
  const onValueSelected = jest.fn();
  show({ value: 0, onValueSelected });
  fireEvent.press(screen.getByText('Зал'));
  fireEvent.press(screen.getByText('Веранда'));
  expect(onValueSelected.mock.calls).toEqual([[1, 'Веранда']]);
  act(() => jest.advanceTimersByTime(200));
  expect(screen.queryByText('Веранда')).toBeNull();
});

test('takes a single entry by itself, and has nothing to open', () => {
  const onValueSelected = jest.fn();
  show({ data: halls.slice(0, 1), value: 0, onValueSelected });
  expect(onValueSelected.mock.calls).toEqual([[0]]);
  fireEvent.press(screen.getByText('Зал'));
  expect(screen.getAllByText('Зал')).toHaveLength(1);
  show({ data: halls.slice(0, 1), hideIfSingle: true });
  expect(screen.queryByText('Выберите')).toBeNull();
});

test('a list is swiped away only when it needs no scrolling', () => {
  expect([9, 10].map((count) => fitsSheet(count, 800))).toEqual([true, false]);
});
