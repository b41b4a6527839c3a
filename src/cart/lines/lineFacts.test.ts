import { globals } from '../../core/globals';
import type { CartProduct } from '../types';
import {
  getCartItemAdditionalModifiers,
  getCartItemDescription,
  getCartItemRemovedModifiers,
  getCartProductName,
  getLinePrice,
  getObstacle,
  getOwnCount,
} from './lineFacts';
import { readLine } from './readLine';

const line = (fields: object): CartProduct =>
  readLine({ AllowCourier: true, AllowPickup: true, AllowInHall: true, Count: 1, ...fields });

const onion = { ID: 'no onion', Name: 'без лука', Count: 1 };
const garlic = { ID: 'no garlic', Name: 'без чеснока', Count: 1 };
const bacon = { ID: 'bacon', Name: 'бекон', Count: 1 };
const cheese = { ID: 'cheese', Name: 'сыр', Count: 2 };

const removable = {
  DescriptionType: 30,
  RemovableIngredients: [
    { Title: 'лук', Delimiter: ',', ModifierId: onion.ID },
    { Title: 'сыр', Delimiter: ',', ModifierId: '' },
    { Title: 'соус', Delimiter: '.', ModifierId: garlic.ID },
  ],
};

test.each<[string, object, string, string | undefined, string[] | undefined]>([
  [
    'a plain text',
    { ProductComposition: ' <b>томаты</b>, сыр .', Modifiers: [bacon, cheese] },
    'Томаты, сыр.',
    'Бекон x 1, сыр x 2',
    undefined,
  ],
  ['no text', {}, '', undefined, undefined],
  ['everything in', { Product: removable }, 'Лук, сыр, соус.', undefined, undefined],
  [
    'one out, one more',
    { Product: removable, Modifiers: [onion, bacon] },
    'Сыр, соус.',
    'Бекон x 1',
    ['Без лука'],
  ],
  [
    'two out',
    { Product: removable, Modifiers: [onion, garlic] },
    'Сыр.',
    undefined,
    ['Без лука', 'без чеснока'],
  ],
  [
    'modifiers that only look like removals',
    { Product: { ...removable, DescriptionType: 10 }, Modifiers: [onion] },
    '',
    'Без лука x 1',
    undefined,
  ],
])('ingredients: %s', (_case, fields, description, added, removed) => {
  const dish = line(fields);
  expect(getCartItemDescription(dish)).toBe(description);
  expect(getCartItemAdditionalModifiers(dish)).toBe(added);
  expect(getCartItemRemovedModifiers(dish)).toEqual(removed);
});

test.each([
  [{ Name: 'Моя пицца', Product: { Name: 'Пицца' } }, 'Моя пицца'],
  [{ Product: { Name: 'Пицца' }, Option: { Name: '30 см', Description: 'тонкое' } }, 'Пицца (30 см тонкое)'],
  [{ Product: { Name: 'Пицца' } }, 'Пицца'],
])('%j is called "%s"', (fields, name) => {
  expect(getCartProductName(line(fields))).toBe(name);
});

const points = { Product: { PriceInPoints: { 2: 50 } } };

test.each<[object, ReturnType<typeof getLinePrice>]>([
  [{ Price: { Amount: 12.5, WithDiscount: 12.5 }, Count: 3 }, { total: '37.5 ₽' }],
  [{ Price: { Amount: 1200, WithDiscount: 1200 }, Count: 2 }, { total: '2 400 ₽' }],
  [{ Price: { Amount: 1.15, WithDiscount: 1.15 }, Count: 100 }, { total: '115 ₽' }],
  [
    { Price: { Amount: 100, WithDiscount: 80 }, Count: 2 },
    { total: '160 ₽', oldTotal: '200 ₽' },
  ],
  [{ Price: { Amount: 90, WithDiscount: 0 } }, { total: '0 ₽', oldTotal: '90 ₽' }],
  [{ Price: { Amount: 0, WithDiscount: 0 } }, undefined],
  [{ ...points, Price: { Amount: 0, WithDiscount: 0 }, Count: 2 }, { total: '100 Б' }],
])('%j costs %j', (fields, price) => {
  expect(getLinePrice(line(fields))).toEqual(price);
});

test('a restaurant with a currency of its own has it on the lines too', () => {
  const { currency } = globals;
  globals.currency = { ...currency, main: { ...currency.main, sign: '₸' } };
  expect(getLinePrice(line({ Price: { Amount: 240, WithDiscount: 240 } }))).toEqual({ total: '240 ₸' });
  globals.currency = currency;
});

test.each<[object, number | undefined, string | undefined]>([
  [{}, 0, undefined],
  [{ AllowCourier: false }, 0, 'Позиция недоступна для доставки'],
  [{ AllowPickup: false }, 1, 'Позиция недоступна для самовывоза'],
  [{ AllowPickup: false, AllowInHall: false }, 2, 'Позиция недоступна в зале'],
  [{ AllowCourier: false }, undefined, undefined],
  [{ AllowCourier: false, Forbidden: true }, 0, 'В данный момент позиция недоступена'],
  [{ Forbidden: true, ForbiddenReason: 'Только до 16:00' }, 0, 'Только до 16:00'],
])('%j ordered in way %s: %s', (fields, orderType, reason) => {
  expect(getObstacle(line(fields), orderType)).toBe(reason);
});

test.each([
  ['the guest raises his own', { Count: 3, RealCount: 3 }, 4, 4],
  ['an offer has added one', { Count: 3, RealCount: 2 }, 4, 3],
  ['lowered to what the offer gave', { Count: 2, RealCount: 1 }, 1, 1],
  ['lowered below it', { Count: 3, RealCount: 1 }, 1, 1],
])('units to order: %s', (_case, fields, shown, ordered) => {
  expect(getOwnCount(line(fields), shown)).toBe(ordered);
});
