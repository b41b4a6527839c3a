/*
 * Tests which screen a product opens on and which sheet asks for options or modifiers before it
 * goes into the cart. A real navigation service runs over a fake navigation object, so the checks
 * look at what reaches `dispatch` for screens and `navigate` for sheets. The mocks are shared by
 * all tests and cleared after each.
 */
import type { ReactElement } from 'react';
import type { StoredOption, StoredProduct } from '../menu/types';
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import type { SheetInput } from '../navigation/routeParams';
import { alert } from '../platform/alert';
import type { SelectRow } from '../ui/sheets/SelectItem';
import { openProduct, showProductOptionBottomSheet } from './opening';
import { CustomBottomSheet } from './sheets/CustomBottomSheet';

// `later` gives back the bare name, so a test can compare a sheet's content with a string and no
// sheet module is loaded through it. Jest lifts this call above the imports, so it is in place
// when `opening` runs `later` at load.
jest.mock('../ui/later', () => ({ later: (_load: unknown, name: string) => name }));

/**
 * `push` does nothing and isn't watched: opening a screen is expected to arrive as a PUSH action
 * in `dispatch`.
 */
const navigation = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn(), push: () => undefined };
const service = new ApplicationNavigationService(navigation, { name: 'Group' });
// Without this, `lastCall` and the checks that nothing was called would see the calls of earlier
// tests.
afterEach(() => jest.clearAllMocks());

/**
 * The casts let the records hold just the fields that these tests need.
 */
const option = (ID: string, Name: string, Description: string, product: Partial<StoredProduct> = {}) =>
  ({ ID, Name, Description, Active: true, Product: { ID, Name, Price: 10, ...product } }) as StoredOption;
const product = (fields: Partial<StoredProduct>) =>
  ({ ID: 'P', Name: 'Пицца', HasModifiers: false, ...fields }) as StoredProduct;

/** What the sheet that was opened last got. */
const sheet = () => {
  // The second argument of `navigate` carries the sheet's input. If no sheet was opened this is
  // undefined, and reading a field of it fails the test.
  const [, params] = navigation.navigate.mock.lastCall ?? [];
  return params as SheetInput & { items: SelectRow[]; CustomView: unknown; title: string };
};

// In the last case the product's own type is empty, so the type of its first option's product,
// 'Quarter', decides.
describe('a product opens on the screen for its kind', () => {
  test.each([
    [{}, 'Product'],
    [{ isConstructor: true }, 'ConstructorCard'],
    [{ IsCombine: true, TypeOfCombine: 'Half' }, 'Halves'],
    [{ IsCombine: true, TypeOfCombine: 'Quarter' }, 'Quarter'],
    [{ IsCombine: true, TypeOfCombine: 'Lunch' }, 'Combo'],
    [
      {
        IsCombine: true,
        TypeOfCombine: '',
        HasOptions: true,
        Options: [option('O', '', '', { TypeOfCombine: 'Quarter' })],
      },
      'Quarter',
    ],
  ] as const)('%j: %s', (fields, name) => {
    openProduct(service, 'P', { product: product(fields), rootGroupId: 'G' });
    const params = { headerTitle: 'Пицца', productId: 'P', rootGroupId: 'G' };
    expect(navigation.dispatch).toHaveBeenCalledWith({ type: 'PUSH', payload: { name, params } });
  });

  // The three calls stop at different points: no route for the kind, the address check, and no
  // product.
  test('an unknown kind, an address still to be chosen and a missing product open nothing', () => {
    openProduct(service, 'P', { product: product({ IsCombine: true }) });
    openProduct(service, 'P', {
      product: product({}),
      checkShowAddressSelectBeforeProductAdded: () => true,
    });
    // Checked before the third call, because that one is meant to warn.
    expect(alert).not.toHaveBeenCalled();
    openProduct(service, 'P');
    expect(alert).toHaveBeenCalledWith('Предупреждение', 'Продукт не найден');
    expect(navigation.dispatch).not.toHaveBeenCalled();
  });
});

describe('what must be chosen before a product can go into the cart', () => {
  // These differ in name, while the next pair shares its name and differs in the description. The
  // second pair is expected to count as related options, the first isn't.
  const sizes = [option('1', 'Большая', '30 см'), option('2', 'Малая', '20 см')];
  const related = [option('1', 'Пицца', '30 см'), option('2', 'Пицца', '20 см')];
  const inactive = option('3', 'Старая', '', { Active: false });

  // The second case has an option, but an inactive one, so it counts as having none. In the third,
  // `slice(1)` leaves a single active option.
  test.each([
    ['related options', { Options: related }, 'RelatedOptionModifiersSelect'],
    ['modifiers alone', { HasModifiers: true, Options: [inactive] }, 'RelatedOptionModifiersSelect'],
    [
      'one option with modifiers',
      { HasModifiers: true, Options: sizes.slice(1) },
      'SingleOptionModifiersSelect',
    ],
  ])('%s', (_name, fields, content) => {
    showProductOptionBottomSheet(service, product(fields), jest.fn());
    expect(sheet().CustomView).toBe(content);
  });

  test('several options with modifiers', () => {
    showProductOptionBottomSheet(service, product({ HasModifiers: true, Options: sizes }), jest.fn());
    // This sheet is drawn by a function and has no `CustomView`. Calling the function yields an
    // element whose type can be compared without rendering it.
    const drawn = sheet().componentFunc as (input: object) => ReactElement;
    expect(drawn(sheet()).type).toBe(CustomBottomSheet);
  });

  // An option in the stop list stays visible but disabled; an inactive one and one disabled on the
  // terminal don't show at all.
  test('options alone: a list, from which one goes to the cart', () => {
    const add = jest.fn();
    const stopped = option('4', 'Средняя', '', { InStopList: true });
    const elsewhere = option('5', 'Огромная', '', { DisabledOnTerminal: true });
    const Options = [...sizes, inactive, stopped, elsewhere];
    showProductOptionBottomSheet(service, product({ Options }), add);
    expect(sheet().items.map(({ label, disabled = false }) => [label, disabled])).toEqual([
      ['Большая 30 см', false],
      ['Малая 20 см', false],
      ['Средняя', true],
    ]);
    // The second row is the option with id '2'. The match is partial because the record also
    // carries the callbacks.
    sheet().items[1]?.onPress?.();
    expect(add).toHaveBeenCalledWith(expect.objectContaining({ productId: 'P', option: '2' }));
  });

  // Neither options nor modifiers to choose, and then no product at all: both must leave the
  // navigation alone.
  test('nothing', () => {
    showProductOptionBottomSheet(service, product({ Options: [inactive] }), jest.fn());
    showProductOptionBottomSheet(service, undefined, jest.fn());
    expect(navigation.navigate).not.toHaveBeenCalled();
  });
});
