import { storeWith } from '../../app/storeWith';
import type { BirthdayPresentsSettings } from '../../cabinet/birthday/types';
import { readLine } from '../lines/readLine';
import { bdayPresentsSelectedPresentSelector, showCartBdayPresentsSelector } from './selectors';

type Flags = Partial<BirthdayPresentsSettings>;

const settings: BirthdayPresentsSettings = { CanOrderFrom: null, CanOrderTo: null, Presents: [] };

test.each<[string, Flags, boolean]>([
  ['presents are off', {}, false],
  ['the guest has not told his birthday', { ClientDataFilled: false, InBirthdayPeriod: true }, false],
  ['he has had one today', { DailyLimitReached: true, AnnualLimitReached: false }, false],
  ['nothing is said about the year', { DailyLimitReached: true }, true],
  ['he has had all of this year', { AnnualLimitReached: true }, false],
  ['it is his birthday', { ClientDataFilled: true, InBirthdayPeriod: true }, true],
  ['it is not his birthday', { ClientDataFilled: true, InBirthdayPeriod: false }, false],
  ['nothing is said about his birthday', { InBirthdayPeriod: false }, true],
])('the choice of a present when %s', (_, flags, isShown) => {
  const BirthdayGiftIsEnabled = Object.keys(flags).length > 0;
  const store = storeWith({ bdayPresents: { settings: { ...settings, BirthdayGiftIsEnabled, ...flags } } });
  expect(showCartBdayPresentsSelector(store.getState())).toBe(isShown);
});

describe('the present in the cart', () => {
  const present = (ProductID: string) => ({
    ProductID,
    Product: { ID: ProductID, Name: '', Description: '' },
  });
  const line = (id: string, fields: object = {}) =>
    readLine({ ID: `line ${id}`, Product: { ID: id }, ...fields });

  const storeOf = (Content: ReturnType<typeof line>[], auth = true) =>
    storeWith({
      cabinet: { auth },
      bdayPresents: {
        enabled: true,
        settings: { ...settings, Presents: ['cake', 'tea', 'twice', 'twice'].map(present) },
      },
      clientState: { Cart: { Content } },
    });

  test.each<[string, ReturnType<typeof line>[], string | undefined]>([
    ['is the first that can be one', [line('soup'), line('twice'), line('tea'), line('cake')], 'line tea'],
    ['is none that the guest pays for', [line('cake', { Price: { WithDiscount: 10 } })], undefined],
    [
      'is none that stops the order',
      [line('cake', { Forbidden: true }), line('tea', { Active: false })],
      undefined,
    ],
  ])('%s', (_, lines, expected) => {
    expect(bdayPresentsSelectedPresentSelector(storeOf(lines).getState())?.cartProductId).toBe(expected);
  });

  test('belongs to a guest who is signed in, and stays the same record', () => {
    expect(bdayPresentsSelectedPresentSelector(storeOf([line('cake')], false).getState())).toBeUndefined();
    const store = storeOf([line('cake')]);
    const chosen = bdayPresentsSelectedPresentSelector(store.getState());
    store.dispatch({ type: 'FETCH_CLIENT_STATE_START' });
    expect(bdayPresentsSelectedPresentSelector(store.getState())).toBe(chosen);
  });
});
