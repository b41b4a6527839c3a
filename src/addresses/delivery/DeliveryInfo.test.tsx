/*
 * Opens the search of the delivery bar with one press and lands a second press on the same spot,
 * where the back button now stands. That second press must not close the search again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { DeliveryInfo } from './DeliveryInfo';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('the search that a double press has opened stays open', () => {
  jest.useFakeTimers();
  render(
    <Provider store={storeWith({})}>
      <DeliveryInfo onSearchTextChange={jest.fn()} hasSearchFailed={false} onHeightChange={jest.fn()} />
    </Provider>,
  );
  for (const name of ['Поиск', 'Назад']) {
    act(() => jest.advanceTimersByTime(500));
    // Both touches share one point, as a double press of one finger would.
    const touch = { nativeEvent: { pageX: 360, pageY: 90, timestamp: performance.now() } };
    fireEvent(screen.getByLabelText(name), 'pressIn', touch);
    fireEvent.press(screen.getByLabelText(name), touch);
  }
  expect(screen.getByLabelText('Назад')).toBeTruthy();
});
