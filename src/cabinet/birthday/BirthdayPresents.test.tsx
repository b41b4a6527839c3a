import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { Theme } from '../../theme/Theme';
import { BirthdayPresents } from './BirthdayPresents';
import type { BirthdayPresentsSettings } from './types';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}));

afterEach(() => Theme.setActiveLanguage('RU'));

/** In a restaurant three hours east of UTC. */
async function shown(settings: Partial<BirthdayPresentsSettings> | null): Promise<string[]> {
  fakeServer({ '/api/json/birthday-selected-present': {} });
  const store = storeWith({
    cabinet: { auth: true },
    restaurants: { settings: { GMT: 3 } },
    bdayPresents: {
      settings: settings && { CanOrderFrom: null, CanOrderTo: null, Presents: [], ...settings },
    },
  });
  const { unmount } = render(
    <Provider store={store}>
      <BirthdayPresents />
    </Provider>,
  );
  await act(async () => {});
  const texts = screen.queryAllByText(/./).map(({ props }) => String(props.children));
  unmount();
  return texts;
}

const card = 'В день рождения вас ждет подарок';
/** Over the cart's own block, which stays away here. */
const picker = ['Выберите себе подарок на День Рождения!'];
const on = { BirthdayGiftIsEnabled: true };
const full = { ...on, ClientDataFilled: true };
/** The first second of that day in May in the restaurant. */
const may = (day: number) => Date.UTC(2026, 4, day, -3) / 1000;
const period = (from: number, to: number) => ({
  ...full,
  InBirthdayPeriod: false,
  CanOrderGiftFrom: from,
  CanOrderGiftTo: to,
});

test.each<[string, Partial<BirthdayPresentsSettings> | null, string[]]>([
  ['nothing is known', null, []],
  ['there are no presents', { ClientDataFilled: false }, []],
  [
    'no birthday, at any limit',
    { ...on, ClientDataFilled: false, AnnualLimitReached: true },
    [card, 'Заполните свой профиль и укажите свою дату рождения'],
  ],
  [
    'one today',
    { ...full, DailyLimitReached: true, AnnualLimitReached: false },
    [card, 'Вы уже получили подарок сегодня. Приходите за новым подарком завтра'],
  ],
  [
    'all of this year',
    { ...full, DailyLimitReached: true, AnnualLimitReached: true },
    [card, 'Но в следующем году. В этом году лимит подарков исчерпан'],
  ],
  ['one today, the year unsaid', { ...full, DailyLimitReached: true }, picker],
  ['another time, the profile unsaid', { ...on, InBirthdayPeriod: false }, picker],
  [
    'another time',
    period(may(5), may(7)),
    [card, 'Оформите заказ в период с 5 мая по 7 мая и получите подарок'],
  ],
  ['a single moment', period(may(5), may(5)), [card, 'Оформите заказ 5 мая и получите подарок']],
  ['another time, unsaid when', { ...full, InBirthdayPeriod: false }, [card]],
  ['another time that is none', period(1e20, 1e20), [card]],
])('%s', async (_, settings, texts) => {
  expect(await shown(settings)).toEqual(texts);
});

test('the period in Ukrainian', async () => {
  Theme.setActiveLanguage('UA');
  expect((await shown(period(may(5), may(7))))[1]).toBe(
    'Оформіть замовлення у період з 5 травня по 7 травня та отримайте подарунок',
  );
});
