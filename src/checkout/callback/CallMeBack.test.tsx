import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { setCallbackState } from '../../core/server/calls/cart';
import { CallMeBack } from './CallMeBack';

jest.mock('../../core/server/calls/cart');

test('the guest’s answer shows at once and is sent until it is taken, however often he presses', async () => {
  let answer: (response: Awaited<ReturnType<typeof setCallbackState>>) => void = () => {};
  jest.mocked(setCallbackState).mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  const store = storeWith({ order: { callbackState: null, callbackEnabled: true } });
  render(
    <Provider store={store}>
      <CallMeBack />
    </Provider>,
  );
  const press = (label: string) => fireEvent.press(screen.getByText(label));

  press('Перезвонить');
  expect(store.getState().order.callbackState).toBe(true);
  press('Не перезванивать');
  const answerWith = (code: number) =>
    act(async () => answer({ status: 200, statusText: 'OK', data: { error: { code, message: '' } } }));
  await answerWith(1);
  press('Перезвонить');
  await answerWith(0);
  press('Перезвонить');
  expect(jest.mocked(setCallbackState).mock.calls).toEqual([[true], [true]]);
});
