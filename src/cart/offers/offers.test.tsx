import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { alert } from '../../platform/alert';
import { flashMessages } from '../../theme/flashMessages';
import type { OfferCategory } from '../types';
import { getChosenOffer } from './chosenOffer';
import { OfferChooseBottomSheet } from './OfferChooseBottomSheet';
import { selectOfferSpecifier } from './thunks';

afterEach(() => jest.restoreAllMocks());

test.each<[string, selected: boolean[], chosen: number]>([
  ['the only one, whatever the server says', [false], 0],
  ['none of several', [false, false], -1],
  ['the first of two that are marked', [false, true, true], 1],
])('what an offer gives: %s', (_, selected, chosen) => {
  const variants = selected.map((IsSelected) => ({ IsSelected }));
  const category = { OffersSpecifiers: variants } as unknown as OfferCategory;
  expect(getChosenOffer(category)).toBe(variants[chosen]);
});

test.each<[string, unknown, string]>([
  ['refuses', () => Response.json({ error: { code: 3, message: 'Акция закончилась' } }), 'Акция закончилась'],
  ['fails', new Failing(500), 'Не удалось получить ответ от сервера (500)'],
  ['talks nonsense', () => new Response('<html>'), 'Произошла неизвестная ошибка'],
  ['never answers', () => new Promise(() => {}), 'Не удалось получить ответ от сервера'],
])('when the restaurant %s, the guest is told, and the cart isn’t read', async (_, answer, told) => {
  jest.useFakeTimers();
  const requests = fakeServer({ '/cart/chooseOffer': answer });
  const choice = storeWith({}).dispatch(selectOfferSpecifier('group', 'offer'));
  await jest.advanceTimersByTimeAsync(30_000);
  await choice;
  expect(flashMessages.current().at(-1)?.message).toBe(told);
  expect(requests.map(({ pathname }) => pathname)).toEqual(['/cart/chooseOffer']);
  await jest.runAllTimersAsync();
  jest.useRealTimers();
});

test('a guest who has to decide may do without the offer', async () => {
  jest.useFakeTimers();
  const requests = fakeServer({});
  const onComplete = jest.fn();
  const category = { ID: 'group', OffersSpecifiers: [] } as unknown as OfferCategory;
  render(
    <Provider store={storeWith({})}>
      <OfferChooseBottomSheet
        title=""
        fixed
        category={category}
        onComplete={onComplete}
        onLayout={() => {}}
      />
    </Provider>,
  );
  fireEvent.press(screen.getByText('Не применять'));
  expect(onComplete).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(500);
  expect(alert).toHaveBeenCalledWith('Вы отказались от применения акций', 'Выбрать акции можно в корзине');
  expect(requests).toEqual([]);
  jest.useRealTimers();
});
