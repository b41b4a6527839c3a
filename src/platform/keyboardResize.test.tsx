import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, View } from 'react-native';
import { KeyboardSpacer } from '../ui/text/KeyboardSpacer';
import type { KeyboardFrame } from './keyboard';
import { KeyboardResize } from './keyboardResize';

const mockListeners = { shown: new Set<(keyboard: KeyboardFrame) => void>(), hidden: new Set<() => void>() };

jest.mock('./keyboard', () => ({
  onKeyboardShown: (listener: () => void) => {
    mockListeners.shown.add(listener);
    return () => mockListeners.shown.delete(listener);
  },
  onKeyboardHidden: (listener: () => void) => {
    mockListeners.hidden.add(listener);
    return () => mockListeners.hidden.delete(listener);
  },
}));

test('on Android a window holds its content above the keyboard, and the content makes no room of its own', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  render(
    <KeyboardResize>
      <KeyboardSpacer />
    </KeyboardResize>,
  );
  const [window, spacer] = screen.UNSAFE_getAllByType(View);
  const room = () => [window?.props.style.paddingBottom, spacer?.props.style.height];
  if (window) fireEvent(window, 'layout', { nativeEvent: { layout: { height: 800 } } });
  expect(room()).toEqual([0, 0]);

  // The navigation bar, which the keyboard covers too, isn't counted in its height.
  act(() => {
    for (const tell of mockListeners.shown) tell({ top: 500, height: 252, duration: 0 });
  });
  expect(room()).toEqual([300, 0]);

  act(() => {
    for (const tell of mockListeners.hidden) tell();
  });
  expect(room()).toEqual([0, 0]);
});
