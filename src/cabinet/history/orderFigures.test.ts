import { BonusSystems } from '../../auth/types';
import { globals } from '../../core/globals';
import { orderFigures, paidForDishes } from './orderFigures';
import { readOrder, readOrders } from './readOrders';

globals.currency = { main: { usual: '', short: '', sign: '₽', icon: '' }, points: { sign: 'Б' } };

const order = {
  ID: 'O1',
  Number: 1054,
  Created: 1798113884,
  Sum: 1100,
  SumWithDiscount: 999.9,
  PaidWithDiscount: 100.1,
  Points: [{ Sum: 45 }, { Sum: 150 }],
};

const figuresOf = (fields: object, bonusSystem: number, isBonusSystemEnabled = true) =>
  Object.fromEntries(
    orderFigures(readOrder({ ...order, ...fields }), 200.2, { bonusSystem, isBonusSystemEnabled }).map(
      ({ title, value }) => [title, value],
    ),
  );

test('an order says what it cost, and leaves out what it had none of', () => {
  const { Создан: created, ...figures } = figuresOf({}, BonusSystems.CODE);
  expect(created).toMatch(/^\d\d\.\d\d\.2026, \d{1,2}:\d\d:44$/);
  expect(figures).toEqual({
    'Номер заказа': '1054',
    'Стоимость без учета скидки': '1 100 ₽',
    Скидка: '100.1 ₽',
    'Списано баллов': '150 Б',
    'Начислено баллов': '45 Б',
    'Стоимость доставки': '200.2 ₽',
    'Сумма заказа': '999.9 ₽',
    Итого: '1 200.1 ₽',
  });
});

test.each([0, 1e20])('%d seconds are no time, and the other figures stand', (Created) => {
  expect(figuresOf({ Created }, BonusSystems.CODE)).toMatchObject({ Создан: '', Скидка: '100.1 ₽' });
});

test.each([
  [
    'fees are a part of the total',
    { ServiceFeeCost: 50, PriorityServiceCost: 149 },
    BonusSystems.CODE,
    true,
    '1 399.1 ₽',
  ],
  ['points that paid are not', {}, BonusSystems.IIKOCARD5, true, '1 050.1 ₽'],
  ['without a bonus system there are none', {}, BonusSystems.IIKOCARD5, false, '1 200.1 ₽'],
  ['one entry alone says nothing', { Points: [{ Sum: 150 }] }, BonusSystems.IIKOCARD5, true, '1 200.1 ₽'],
  [
    'nor do three',
    { Points: [{ Sum: 1 }, { Sum: 2 }, { Sum: 3 }] },
    BonusSystems.IIKOCARD5,
    true,
    '1 200.1 ₽',
  ],
])('%s', (_, fields, bonusSystem, isEnabled, total) => {
  expect(figuresOf(fields, bonusSystem, isEnabled).Итого).toBe(total);
});

test.each([
  [BonusSystems.IIKOCARD5, 850],
  [BonusSystems.CODE, 1000],
])('in the list the dishes cost, with the login scheme %i, %i', (bonusSystem, amount) => {
  const [item] = readOrders([{ ID: 1, OrderReductionAmount: 1000, PointsWriteOff: { 2: 150 } }]);
  expect(item && paidForDishes(item, bonusSystem)).toBe(amount);
});
