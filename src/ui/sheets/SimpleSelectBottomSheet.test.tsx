import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { screenSize } from '../../platform/screenSize';
import type { SelectRow } from './SelectItem';
import { SimpleSelectBottomSheet, type SimpleSelectBottomSheetProps } from './SimpleSelectBottomSheet';

jest.mock('../../platform/screenSize', () => ({ screenSize: jest.fn(() => ({ width: 390, height: 800 })) }));

let mockPressBack: (() => boolean) | undefined;
jest.mock('../../platform/backButton', () => ({
  onBackPress: (handler: () => boolean) => {
    mockPressBack = handler;
    return () => undefined;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

const rows = (count: number): SelectRow[] =>
  Array.from({ length: count }, (_, value) => ({ label: `Строка ${value}`, value }));

/** A sheet that writes down everything it tells its opener. */
function open(props: SimpleSelectBottomSheetProps = {}) {
  const told: string[] = [];
  const tell = (what: string) => () => {
    told.push(what);
  };
  const items = [
    { label: 'Казань', value: 7, onPress: tell('onPress') },
    { label: 'Уфа', value: 8, disabled: true, onPress: tell('disabled onPress') },
  ];
  render(
    <SimpleSelectBottomSheet
      title="Город"
      items={items}
      onSelect={(value) => told.push(`onSelect ${value}`)}
      doOnClose={tell('doOnClose')}
      errorCallback={tell('errorCallback')}
      navigation={{ goBack: tell('goBack') }}
      {...props}
    />,
  );
  return told;
}

const CLOSED = ['doOnClose', 'errorCallback', 'goBack'];

test.each<[string, SimpleSelectBottomSheetProps, number]>([
  ['rows with a title', { items: rows(5), title: 'Город' }, 426],
  ['options', { items: rows(5), title: 'Город', optionsOnly: true }, 471],
  ['more rows than the screen holds', { items: rows(20), title: 'Город' }, 744],
  ['nothing', {}, 400],
  ['a custom view', { CustomView: () => null }, 744],
])('height with %s', (_case, props, height) => {
  expect(screenSize().height).toBe(800);
  expect(new SimpleSelectBottomSheet(props).getRootHeight()).toBe(height);
});

test('a choice tells the row, then the opener, and leaves once', () => {
  const told = open();
  wait(301);
  fireEvent.press(screen.getByText('Уфа'));
  fireEvent.press(screen.getByText('Город'));
  expect(told).toEqual([]);
  fireEvent.press(screen.getByText('Казань'));
  fireEvent.press(screen.getByText('Казань'));
  wait(1000);
  expect(told.filter((what) => CLOSED.includes(what))).toEqual(CLOSED);
  expect(told.slice(0, 2)).toEqual(['onPress', 'onSelect 7']);
});

test.each<[SimpleSelectBottomSheetProps, string[]]>([
  [{}, CLOSED],
  [{ fixed: true }, []],
  [{ unclosable: true }, []],
])('the back button of the phone with %j', (props, expected) => {
  const told = open(props);
  wait(301);
  // The press never gets to the screen below.
  act(() => expect(mockPressBack?.()).toBe(true));
  wait(1000);
  expect(told).toEqual(expected);
});
