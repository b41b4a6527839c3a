import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ModifierChip } from './ModifierChip';
import type { ConstructorPart } from './selection';

const cheese: ConstructorPart = {
  ModifierID: 'cheese',
  Name: 'Сыр',
  Price: 0,
  ModifierCountMax: 1,
  ProductAttachedTo: 'dish',
  SmallImage: { Path: '' },
  SmallImageResized: '',
  Sort: 0,
};

function Cheese() {
  const [count, setCount] = useState(0);
  return <ModifierChip modifier={cheese} count={count} onPress={() => setCount(1 - count)} />;
}

test('a part that a double press has picked stays in the dish', () => {
  jest.useFakeTimers();
  render(<Cheese />);
  for (const wait of [1000, 500]) {
    act(() => jest.advanceTimersByTime(wait));
    const touch = { nativeEvent: { pageX: 20, pageY: 20, timestamp: performance.now() } };
    fireEvent(screen.getByLabelText(/^Сыр/), 'pressIn', touch);
    fireEvent.press(screen.getByLabelText(/^Сыр/), touch);
  }
  expect(screen.getByLabelText('Сыр, выбрано 1 из 1')).toBeTruthy();
});
