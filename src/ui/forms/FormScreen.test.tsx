import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import type { ScreenProps } from '../../navigation/routeParams';
import { alert } from '../../platform/alert';
import { navigationForTest } from '../screens/navigationForTest';
import { BirthdayInput } from './BirthdayInput';
import { getEmailInput } from './contactFields';
import type { FieldProps, Form } from './FormField';
import { FormScreen } from './FormScreen';

let mockPressBack: (() => boolean) | undefined;
jest.mock('../../platform/backButton', () => ({
  onBackPress: (handler: () => boolean) => {
    mockPressBack = handler;
    return () => {};
  },
}));

const saveForm = jest.fn();
let navigation: ReturnType<typeof navigationForTest>;

async function open(form: Form) {
  navigation = navigationForTest();
  render(
    <Provider store={storeWith({})}>
      <FormScreen
        navigation={navigation as unknown as ScreenProps<'Form'>['navigation']}
        route={{ key: 'Form', name: 'Form', params: { form, saveForm } }}
      />
    </Provider>,
  );
  // The icons' fonts arrive.
  await act(async () => {});
}

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const save = () => fireEvent.press(screen.getByText('СОХРАНИТЬ'));
const lastAlert = () => jest.mocked(alert).mock.lastCall?.slice(0, 2);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

const city = {
  name: 'city',
  index: 1,
  label: 'Город',
  required: true,
  select: true,
  values: { 7: 'Казань', 3: 'Иннополис' },
};

test('a form is given back once everything in it is right', async () => {
  const name = { name: 'name', index: 0, label: 'Имя', required: true };
  await open({ name, city, email: getEmailInput({ index: 2 }) });
  fireEvent.changeText(screen.getByLabelText('Имя'), ' Яна');
  fireEvent.changeText(screen.getByLabelText('Email'), 'yana@example.com ');
  save();
  expect(lastAlert()).toEqual(['Внимание', 'Поле Город является обязательным']);
  expect(saveForm).not.toHaveBeenCalled();

  fireEvent.press(screen.getByLabelText('Город'));
  fireEvent.press(screen.getByText('Казань'));
  pass(399);
  expect(screen.getByText('Иннополис')).toBeTruthy();
  pass(1);
  expect(screen.queryByText('Иннополис')).toBeNull();

  save();
  const email = 'yana@example.com';
  expect(saveForm).toHaveBeenCalledWith({ name: ' Яна', city: { id: '7', value: 'Казань' }, email });
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a list is searched, and left without a choice', async () => {
  await open({ city: { ...city, id: 7, value: 'Казань' } });
  fireEvent.press(screen.getByLabelText('Город: Казань'));
  fireEvent.changeText(screen.getByLabelText('Город'), 'ИННО ');
  expect(screen.getByText('Иннополис')).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('Город'), 'Москва');
  expect(screen.getByText('Совпадение не найдено')).toBeTruthy();

  fireEvent.press(screen.getByLabelText('Назад'));
  pass(400);
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(screen.queryByText('Совпадение не найдено')).toBeNull();
  expect(screen.getByText('Казань')).toBeTruthy();

  // Nor does the device's own button, which is as quickly pressed twice.
  fireEvent.press(screen.getByLabelText('Город: Казань'));
  for (const _press of [1, 2]) act(() => expect(mockPressBack?.()).toBe(true));
  pass(400);
  expect(navigation.goBack).not.toHaveBeenCalled();
  expect(screen.queryByText('Иннополис')).toBeNull();
  act(() => expect(mockPressBack?.()).toBe(true));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('who leaves a list by a double press stays in the form', async () => {
  await open({ city });
  fireEvent.press(screen.getByLabelText('Город'));
  for (const name of ['Назад', 'Закрыть']) {
    pass(500);
    const touch = { nativeEvent: { pageX: 20, pageY: 20, timestamp: performance.now() } };
    fireEvent(screen.getByLabelText(name), 'pressIn', touch);
    fireEvent.press(screen.getByLabelText(name), touch);
  }
  expect(navigation.goBack).not.toHaveBeenCalled();
});

test('a birthday that the guest has begun to change is not saved as it was', async () => {
  const birthday = { name: 'birthday', index: 0, label: 'Дата рождения', component: BirthdayInput };
  await open({ birthday: { ...birthday, required: true, value: '01.01.1990' } });
  const field = screen.getByLabelText('Дата рождения');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '01.01.199');
  // The field still has the focus: pressing the button doesn't take it away on phones.
  save();
  expect(lastAlert()).toEqual(['Внимание', 'Поле Дата рождения является обязательным']);

  fireEvent.changeText(field, '01.01.1991');
  save();
  expect(saveForm).toHaveBeenCalledWith({ birthday: '01.01.1991' });
});

let heard: unknown[] = [];

function Follower({ dependOn, onResetValue }: FieldProps) {
  useEffect(() => {
    heard.push(dependOn?.value);
    if (dependOn?.value !== 'one') return;
    onResetValue('other');
    onResetValue('choice');
  }, [dependOn, onResetValue]);
  return <Text>follower</Text>;
}

test('a field that depends on another hears of its changes alone, and may clear others together', async () => {
  heard = [];
  await open({
    parent: { name: 'parent', index: 0, label: 'Первое' },
    other: { name: 'other', index: 1, label: 'Второе', value: 'text' },
    choice: { name: 'choice', index: 2, select: true, id: 1, value: 'Казань' },
    follower: { name: 'follower', index: 3, dependOn: 'parent', component: Follower },
  });
  fireEvent.changeText(screen.getByLabelText('Второе'), 'changed');
  fireEvent.changeText(screen.getByLabelText('Первое'), 'one');
  expect(heard).toEqual([undefined, 'one']);
  pass(10);
  save();
  expect(saveForm).toHaveBeenCalledWith({
    parent: 'one',
    other: null,
    choice: { id: null, value: undefined },
    follower: undefined,
  });
});
