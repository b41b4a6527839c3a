import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { configurationStore } from '../../app/store';
import { fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import { flashMessages } from '../../theme/flashMessages';
import { ActivePromo } from './ActivePromo';
import { PromoInput } from './PromoInput';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test('each code is sent once and shows how it went; the sheet closes after a success', async () => {
  let answer: (response: Response) => void = () => {};
  const wait = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  const requests = fakeServer({ '/cart/activePromo': wait, '/client/state': () => new Promise(() => {}) });
  const sent = () => requests.flatMap(({ searchParams }) => searchParams.getAll('promo'));
  const refusal = () => Response.json({ error: { code: 1, message: 'Такого промокода нет' } });
  const store = configurationStore();
  const close = jest.fn();
  const open = () =>
    render(
      <Provider store={store}>
        <PromoInput close={close} />
      </Provider>,
    );
  open();
  const field = screen.getByPlaceholderText('Введите промокод');
  const enter = async (code: string) => {
    fireEvent.changeText(field, code);
    expect(screen.getByRole('button')).toHaveTextContent('Применить');
    for (const _press of [1, 2]) fireEvent(field, 'submitEditing');
    await pass(0);
    expect(screen.queryByText('Применить')).toBeNull();
    expect(screen.queryByText('Такого промокода нет')).toBeNull();
  };

  fireEvent.changeText(field, 'S');
  expect(screen.queryByRole('button')).toBeNull();
  await enter('SALE 10% ');
  answer(refusal());
  await pass(0);
  fireEvent.changeText(field, 'SALE');
  expect(screen.getByText('Такого промокода нет')).toBeTruthy();
  expect(flashMessages.current()).toEqual([]);
  await enter('SALE');
  answer(Response.json({ error: { code: 0 }, answer: {} }));
  await pass(0);
  expect(screen.getByText('Промокод успешно активирован')).toBeTruthy();
  fireEvent(field, 'submitEditing');
  expect(sent()).toEqual(['SALE 10%', 'SALE']);

  await pass(1600);
  expect(close).not.toHaveBeenCalled();
  await pass(100);
  expect(close).toHaveBeenCalledTimes(1);
  screen.unmount();
  expect(store.getState().cart.postPromoSuccess).toBe(false);

  // The next one isn't told of an answer to a code of this one.
  open();
  act(() => void store.dispatch({ type: 'POST_PROMO_CODE_SUCCESS' }));
  const next = screen.getByPlaceholderText('Введите промокод');
  fireEvent.changeText(next, 'TEN');
  expect(screen.getByText('Применить')).toBeTruthy();
  fireEvent(next, 'submitEditing');
  await pass(2000);
  expect(close).toHaveBeenCalledTimes(1);
});

test('a guest who has closed the sheet reads all the same that his code isn’t taken', async () => {
  fakeServer({ '/cart/activePromo': () => new Promise(() => {}) });
  render(
    <Provider store={configurationStore()}>
      <PromoInput close={jest.fn()} />
    </Provider>,
  );
  const field = screen.getByPlaceholderText('Введите промокод');
  fireEvent.changeText(field, 'SALE');
  fireEvent(field, 'submitEditing');
  screen.unmount();
  await pass(15_000);
  expect(flashMessages.current().map(({ message }) => message)).toEqual([
    'Произошла неизвестная ошибка при активации промокода',
  ]);
});

test.each([
  ['who is still in the cart', true, ['Мало блюд']],
  ['who has left it within the second', false, []],
])('why a code doesn’t apply is told to a guest %s', async (_, inCartNow, told) => {
  const promo = { PromoCode: 'TEN', IsPromoApplied: false, ErrorMessages: ['Мало блюд', 'Не сегодня'] };
  const { rerender } = render(<ActivePromo promo={promo} inCartNow removePromo={jest.fn()} />);
  await pass(1000);
  rerender(<ActivePromo promo={promo} inCartNow={inCartNow} removePromo={jest.fn()} />);
  await pass(1000);
  expect(jest.mocked(alert).mock.calls.map(([, text]) => text)).toEqual(told);
});
