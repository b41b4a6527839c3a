import { productForTest } from '../../product/productForTest';
import type { AppAction } from '../../store/types';
import { addSlot, addSlotProduct, changeActiveSlot, combineReset } from './actions';
import { getSlotsRequest } from './composition';
import { keepOffered, slotsReducer } from './reducer';

const dish = (id: string, fields = {}) => productForTest(id, { Name: id, Active: true, ...fields });
const A = dish('a');
const B = dish('b', { OptionID: 'b35' });

const slot = (ID: string, IsRequired = true) => ({
  ID,
  Name: ID,
  IsRequired,
  ValidProductsIds: ['a', 'b'],
});
const pizza = (Slots: readonly object[]) =>
  dish('pizza', { IsCombine: true, TypeOfCombine: 'Quarter', Slots });
const quarters = pizza(['s1', 's2', 's3', 's4'].map((id) => slot(id)));

const after = (...actions: AppAction[]) =>
  actions.reduce<ReturnType<typeof slotsReducer>>(
    slotsReducer,
    slotsReducer(undefined, addSlotProduct(quarters)),
  );

const shown = ({ activeSlot, allSelected, isValid, slots }: ReturnType<typeof slotsReducer>) =>
  [slots.map((chosen) => chosen?.ID ?? '-').join(''), activeSlot, allSelected, isValid] as const;

test.each([
  ['begins empty', [], ['----', 0, false, false]],
  [
    'goes to the lowest empty slot, not to the next',
    [changeActiveSlot(2), addSlot(A, 2)],
    ['--a-', 0, false, false],
  ],
  ['0 means the active slot', [changeActiveSlot(1), addSlot(B)], ['-b--', 0, false, false]],
  [
    'ends with the last empty slot, and with each choice after it',
    [
      addSlot(A),
      addSlot(A),
      addSlot(A),
      addSlot(A),
      { type: 'DROP_ALL_SELECTED' },
      changeActiveSlot(1),
      addSlot(B, 1),
    ],
    ['abaa', 1, true, true],
  ],
  ['another product is not reset', [addSlot(A), combineReset('other')], ['a---', 1, false, false]],
  ['its own is', [addSlot(A), combineReset('pizza')], ['', 0, false, false]],
] as const)('quarters: %s', (_name, actions, expected) => {
  expect(shown(after(...actions))).toEqual(expected);
});

test('where nothing must be chosen, something must', () => {
  const free = slotsReducer(undefined, addSlotProduct(pizza([slot('s1', false), slot('s2', false)])));
  expect(free.isValid).toBe(false);
  expect(slotsReducer(free, addSlot(A)).isValid).toBe(true);
});

test.each([{ Active: false }, { InStopList: true }])(
  'a dish that is now %j leaves its slot empty; the others are those of the new menu',
  (change) => {
    const full = after(addSlot(A), addSlot(B), addSlot(A), addSlot(A));
    const cheaper = dish('b', { PriceToPay: 1 });
    const state = keepOffered(full, { pizza: quarters, a: dish('a', change), b: cheaper });
    expect(shown(state)).toEqual(['-b--', 3, true, false]);
    expect(state.slots[1]).toBe(cheaper);
  },
);

test('the request names the filled slots, counted anew, and empty values', () => {
  expect(getSlotsRequest(quarters, [undefined, A, undefined, B])).toEqual({
    slots: [
      { ID: 's2', ProductID: 'a', OptionID: '' },
      { ID: 's4', ProductID: 'b', OptionID: 'b35' },
    ],
    product: { productID: 'pizza', optionID: '', count: 1 },
  });
});

test('slots that stand at the usual option are filled there', () => {
  const large = { ...quarters, ID: 'large' };
  const product = {
    ...dish('pizza', { HasOptions: true }),
    Options: [{ ID: 'large', Name: '', Description: '', IsDefault: true, Product: large }],
  };
  const state = slotsReducer(slotsReducer(undefined, addSlotProduct(product)), addSlot(A));
  expect(getSlotsRequest(product, state.slots)).toMatchObject({
    slots: [{ ID: 's1' }],
    product: { productID: 'pizza', optionID: 'large' },
  });
});
