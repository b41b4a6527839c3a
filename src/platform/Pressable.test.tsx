import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { Pressable } from './Pressable';

let tries = 0;
const place = { pageX: 100, pageY: 700 };

test.each([
  ['the same button at once', 'Заказать', 200, {}, []],
  ['the same button again', 'Заказать', 400, {}, ['Заказать']],
  ['a counter at once', 'Ещё', 100, {}, ['Ещё']],
  ['what has come to its place', 'Закрыть', 500, {}, []],
  ['the same, when it has been seen', 'Закрыть', 800, {}, ['Закрыть']],
  ['what lies elsewhere', 'Закрыть', 100, { pageY: 650 }, ['Закрыть']],
  ['a key, which has no place', 'Закрыть', 100, { pageX: undefined }, ['Закрыть']],
])('the second press on %s', (_what, second, wait, elsewhere, counted) => {
  const pressed: string[] = [];
  const draw = (label: string) => (
    <Pressable repeats={label === 'Ещё'} onPress={() => pressed.push(label)}>
      <Text>{label}</Text>
    </Pressable>
  );
  render(
    <View>
      {draw('Заказать')}
      {draw('Закрыть')}
      {draw('Ещё')}
    </View>,
  );
  const press = (label: string, nativeEvent: object) =>
    fireEvent.press(screen.getByText(label), { nativeEvent });
  const timestamp = 10_000 * ++tries;
  press(second === 'Ещё' ? second : 'Заказать', { ...place, timestamp });
  pressed.length = 0;
  press(second, { ...place, timestamp: timestamp + wait, ...elsewhere });
  expect(pressed).toEqual(counted);
});
