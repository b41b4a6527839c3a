/*
 * Checks how far a form moves for the keyboard, first as plain arithmetic and then through the
 * component. Fake listener sets stand in for the platform's keyboard events, and `tell` plays an
 * event to whoever has subscribed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, Platform, ScrollView } from 'react-native';
import type { KeyboardFrame } from '../../platform/keyboard';
import { keyboardLift } from './keyboardLift';
import { TextFieldScrollView } from './TextFieldScrollView';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockShown = new Set<(keyboard: KeyboardFrame) => void>();
const mockHidden = new Set<(keyboard: KeyboardFrame) => void>();

jest.mock('../../platform/keyboard', () => ({
  onKeyboardShown: (listener: (keyboard: KeyboardFrame) => void) => {
    mockShown.add(listener);
    return () => mockShown.delete(listener);
  },
  onKeyboardHidden: (listener: (keyboard: KeyboardFrame) => void) => {
    mockHidden.add(listener);
    return () => mockHidden.delete(listener);
  },
}));

const keyboard = { top: 500, height: 300, duration: 0 };

// The expected 25 is 400 - 100 + 225 - 500, with 225 as the room kept below a field's edge. The
// second case gives -125, which is cut to 0.
test.each([
  ['a field that the keyboard comes near', 400, 100, 25],
  ['a field far above it', 250, 100, 0],
  ['no field', 0, 0, 0],
])('lift for %s', (_case, fieldTop, scrollOffset, lift) => {
  expect(keyboardLift(keyboard, fieldTop, scrollOffset)).toBe(lift);
});

const tell = (listeners: typeof mockShown) =>
  act(() => {
    for (const listener of listeners) listener(keyboard);
  });

test('follows the field with the focus while the keyboard is up, and comes down with it', () => {
  const lifts: unknown[] = [];
  jest.spyOn(Animated, 'timing').mockImplementation((_value, { toValue }) => {
    lifts.push(toValue);
    return { start: () => undefined, stop: () => undefined, reset: () => undefined };
  });
  const { rerender } = render(<TextFieldScrollView avoidHeight={400} />);
  tell(mockShown);
  // A repeated event adds no lift.
  tell(mockShown);
  // 300 gives 25 and 350 gives 75. 250 lies above the field before it, so it starts no movement.
  for (const avoidHeight of [300, 250, 350]) rerender(<TextFieldScrollView avoidHeight={avoidHeight} />);
  tell(mockHidden);
  expect(lifts).toEqual([125, 25, 75, 0]);
});

test('on Android, whose window ends at the keyboard, the list scrolls to the field', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(<TextFieldScrollView avoidHeight={400} />);
  const list = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.spyOn(list.instance, 'scrollTo');
  tell(mockShown);
  fireEvent(list, 'layout');
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 125 });
  // Clears the keyboard that all screens share.
  tell(mockHidden);
});
