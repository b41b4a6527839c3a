import { restaurants } from '../../demo/data/restaurants';
import { basePrice, percentWithin, reduced, unitPrice } from '../../demo/prices';
import { fullMenuOf } from '../../demo/specials';
import type { PriceModifiedMap } from './discounts/types';
import { getProductPrice } from './prices';
import { transformMenuResponse } from './transform';
import type { MenuRecords } from './types';

function menuOf(restaurantId = ''): MenuRecords {
  const menu = transformMenuResponse(JSON.parse(JSON.stringify(fullMenuOf(restaurantId))));
  if (!menu) throw new Error('no menu');
  return menu;
}

/** What a promotion makes of the prices: that much off every dish and every option. */
function discountsOf({ categories, products }: MenuRecords, percent: number): PriceModifiedMap {
  const priced = Object.values(products).filter((product) => percent > 0 && basePrice(product) > 0);
  const prices = Object.fromEntries(priced.map((one) => [one.ID, reduced(basePrice(one), percent)]));
  return Object.fromEntries(categories.map(({ ID }) => [ID, prices]));
}

test.each([
  ['Борщ с говядиной', '329 ₽', '296 ₽, was 329'],
  ['Бургер «Классика»', '449 ₽', '404 ₽, was 449'],
  ['Обед за 399', '399 ₽', '359 ₽, was 399'],
  ['Кино на двоих', '949 ₽', '854 ₽, was 949'],
  ['Маргарита', 'from 430 ₽', 'from 387 ₽, was 430'],
  ['Вок по-своему', 'from 199 ₽', 'from 179 ₽, was 199'],
  ['Поке по-своему', '179 ₽', '161 ₽, was 179'],
  ['Пицца из половинок', '0 ₽', '0 ₽'],
  ['Американо', '130 Б', '130 Б'],
])('the card of %s: %s, and %s with ten per cent off', (name, ...expected) => {
  const menu = menuOf(restaurants[0]?.ID);
  const forPoints = Object.values(menu.products).filter(({ PriceInPoints }) => PriceInPoints);
  const listed = menu.categories.flatMap(({ ChildProducts }) => ChildProducts);
  const dish = [...forPoints, ...listed].find(({ Name }) => Name === name);
  const cards = [0, 10].map((percent) => {
    if (!dish) throw new Error('no such dish');
    const { price, isPriceFrom, oldPrice, currency } = getProductPrice(discountsOf(menu, percent), dish);
    return `${isPriceFrom ? 'from ' : ''}${price} ${currency}${oldPrice ? `, was ${oldPrice}` : ''}`;
  });
  expect(cards).toEqual(expected);
});

describe.each(restaurants.map(({ ID, Name }) => [Name, ID]))('%s', (_, id) => {
  test.each([0, 10])(
    'charges what the menu says, for every option and extra, at %d per cent off',
    (percent) => {
      const menu = menuOf(id);
      const discounts = discountsOf(menu, percent);
      const dishes = menu.categories.flatMap((category) => category.ChildProducts);
      const wrong = dishes
        .filter(({ IsCombine }) => !IsCombine)
        .flatMap((product) => {
          const off = percentWithin(fullMenuOf(id), { productId: product.ID }, percent);
          const within = Object.fromEntries(
            product.Modifiers.map(({ ID, Price }) => [ID, reduced(Price, off)]),
          );
          return (product.Options ?? [undefined]).filter((option) => {
            const extras = product.Modifiers.map(({ ID, Price }) => [ID, { id: ID, price: Price, count: 2 }]);
            const { price } = getProductPrice(
              discounts,
              product,
              option?.ID,
              Object.fromEntries(extras),
              within,
            );
            const line = {
              id: '',
              productId: product.ID,
              optionId: option?.ID,
              count: 1,
              modifiers: Object.fromEntries(product.Modifiers.map(({ ID }) => [ID, 2])),
              slots: [],
            };
            return price !== unitPrice(fullMenuOf(id), line, percent).withDiscount;
          });
        });
      expect(dishes.length).toBeGreaterThan(0);
      expect(wrong).toEqual([]);
    },
  );
});
