import { fireEvent, render, screen } from '@testing-library/react-native';
import { DefaultButton } from './DefaultButton';
import { PriceButton } from './PriceButton';
import { RaisedButton } from './RaisedButton';
import { SimpleButton } from './SimpleButton';
import { TextButton } from './TextButton';

test.each([DefaultButton, PriceButton, RaisedButton, SimpleButton, TextButton])(
  '%p tells only that it was pressed: what it calls may take parameters of its own',
  (Button) => {
    const onPress = jest.fn();
    render(<Button label="OK" onPress={onPress} />);
    fireEvent.press(screen.getByText('OK'), { nativeEvent: {} });
    expect(onPress.mock.calls).toEqual([[]]);
  },
);

test('a button that does nothing yet is one to screen readers all the same', () => {
  render(<DefaultButton label="OK" />);
  expect(screen.getByRole('button', { name: 'OK' })).toBeDisabled();
});
