import { storeWith } from '../../app/storeWith';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { productForTest } from '../../product/productForTest';
import { readLine } from '../lines/readLine';
import { giftLineOf } from './giftLine';
import { describeGift } from './giftProduct';
import { getNeedPrice } from './ranges';
import { getMarkColor, shareOfScale } from './scale';
import { giftsProductsArraySelector, giftsRangeSelector, rangedGiftsTotalPriceSelector } from './selectors';
import { fetchGifts } from './thunks';

afterEach(() => jest.restoreAllMocks());

const gift = (GiftProductID: string, AvailableFromCartSum: unknown) => ({
  GiftProductID,
  AvailableFromCartSum,
  MaxCount: 1,
});

test('gifts stand by rising sums, and the same list again changes nothing', async () => {
  const answer = {
    Gifts: [gift('C', '1500'), gift('A', 999.5), gift('D', 1500), gift('', 10), gift('E', 'x')],
  };
  fakeServer({ '/api/json/gifts-ranged': answer });
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const store = storeWith({});
  await store.dispatch(fetchGifts());
  expect(warn).toHaveBeenCalledTimes(1);
  const ranges = giftsRangeSelector(store.getState());
  expect(ranges.map(({ sum, gifts }) => [sum, ...gifts.map(({ GiftProductID: id }) => id)])).toEqual([
    [999.5, 'A'],
    [1500, 'C', 'D'],
  ]);
  expect(store.getState().gifts.giftsDisabled).toBe(false);
  expect([900, 999.5, 1500].map((sum) => getNeedPrice(ranges, sum))).toEqual([99.5, 500.5, undefined]);

  const shown = giftsProductsArraySelector(store.getState());
  await store.dispatch(fetchGifts());
  expect(giftsProductsArraySelector(store.getState())).toBe(shown);

  fakeServer({ '/api/json/gifts-ranged': new Failing(500) });
  await store.dispatch(fetchGifts());
  expect(store.getState().gifts).toMatchObject({ giftsDisabled: false, gifts: ranges });

  fakeServer({ '/api/json/gifts-ranged': answer });
  answer.Gifts = [];
  await store.dispatch(fetchGifts());
  expect(store.getState().gifts).toMatchObject({ giftsDisabled: true, gifts: ranges });
});

const total = { Amount: 800, WithDiscount: 800, ToConsider: 800, ToConsiderWithDiscount: 800 };

test.each([
  [0, 0],
  [500, 500],
  [-1, 800],
  [undefined, 800],
])('what earns gifts is %p: the cart counts %d', (ToPayWithMoneyWithoutExcludedItems, expected) => {
  const Cart = { Content: [], ToPayWithMoneyActive: total, ToPayWithMoneyWithoutExcludedItems };
  expect(rangedGiftsTotalPriceSelector(storeWith({ clientState: { Cart } }).getState())).toBe(expected);
});

test.each([
  [500, 2000, 'rgb(255, 193, 41)'],
  [1000, 2000, 'rgb(255, 164, 0)'],
  [1500, 2000, 'rgb(255, 126, 27)'],
  [2000, 2000, 'rgb(255, 80, 90)'],
  [300, 900, 'rgb(255, 181, 0)'],
])('the mark of %d on a scale to %d is %s', (sum, lastSum, color) => {
  expect(getMarkColor(sum, lastSum)).toBe(color);
});

test('a cart that has earned more than the last gift stands at the end of the scale', () => {
  expect([0, 1250, 2000, 9000].map((sum) => shareOfScale(sum, 2000))).toEqual([0, 0.625, 1, 1]);
});

test('a dish that the guest pays for is never his gift', () => {
  const cola = (ID: string, WithDiscount: number) =>
    readLine({ ID, ProductID: 'cola', Price: { WithDiscount } });
  const ofCola = { GiftProductID: 'cola', AvailableFromCartSum: 1 };
  expect(giftLineOf([cola('paid', 130)], ofCola)).toBeUndefined();
  expect(giftLineOf([cola('paid', 130), cola('given', 0)], ofCola)?.ID).toBe('given');
});

test('a gift that is one size of a dish has the dish’s name and picture', () => {
  const large = productForTest('L', { Name: '1 л', NormalImageURL: { Path: '' } });
  const lemonade = {
    ...productForTest('lemonade', { Name: 'Лимонад', Active: true }),
    NormalImageURL: { Path: 'https://a.b/lemonade.png' },
    Options: [{ ID: 'L', Name: '1 л', Description: '', IsDefault: true, Product: large }],
  };
  const option = { GiftProductID: 'L', GiftBaseProductID: 'lemonade', AvailableFromCartSum: 1 };
  expect(describeGift({ lemonade }, option)).toMatchObject({
    name: 'Лимонад (1 л)',
    image: 'https://a.b/lemonade.png',
    isAvailable: true,
  });
  expect(describeGift({ lemonade: { ...lemonade, InStopList: true } }, option)?.isAvailable).toBe(false);
  expect(describeGift({}, option)).toBeUndefined();
});
