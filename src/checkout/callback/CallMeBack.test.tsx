import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { setCallbackState } from '../../core/server/calls/cart';
import { CallMeBack } from './CallMeBack';

jest.mock('../../core/server/calls/cart');

test('the guest’s answer shows at once and is sent once, however often he presses', async () => {
  let answer: (response: Awaited<ReturnType<typeof setCallbackState>>) => void = () => {};
  jest.mocked(setCallbackState).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const store = storeWith({ order: { callbackState: null } });
  render(
    <Provider store={store}>
      <CallMeBack />
    </Provider>,
  );
  const press = (label: string) => fireEvent.press(screen.getByText(label));

  press('Перезвонить');
  expect(store.getState().order.callbackState).toBe(true);
  press('Не перезванивать');
  const data = { error: { code: 0, message: '' } };
  await act(async () => answer({ status: 200, statusText: 'OK', data }));
  press('Перезвонить');
  expect(jest.mocked(setCallbackState).mock.calls).toEqual([[true]]);
});
