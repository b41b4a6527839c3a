import type { ReactElement } from 'react';
import { sheets } from '../app/routers/sheets';
import { CacheService } from '../core/CacheService';
import type { StoredOption, StoredProduct } from '../menu/types';
import { alert } from '../platform/alert';
import type { Restaurant } from '../restaurants/types';
import type { SelectRow } from '../ui/sheets/SelectItem';
import { ApplicationNavigationService } from './ApplicationNavigationService';
import type { SheetInput } from './routeParams';

jest.mock('../platform/alert', () => ({ alert: jest.fn() }));

const navigation = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn(), push: () => undefined };
const service = new ApplicationNavigationService(navigation, { name: 'Group' });
afterEach(() => jest.clearAllMocks());

const option = (ID: string, Name: string, Description: string, product: Partial<StoredProduct> = {}) =>
  ({ ID, Name, Description, Active: true, Product: { ID, Name, Price: 10, ...product } }) as StoredOption;
const product = (fields: Partial<StoredProduct>) =>
  ({ ID: 'P', Name: 'Пицца', HasModifiers: false, ...fields }) as StoredProduct;

/** What the sheet that was opened last got. */
const sheet = () => {
  const [, params] = navigation.navigate.mock.lastCall ?? [];
  return params as SheetInput & { items: SelectRow[]; CustomView: unknown; title: string };
};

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
    service.openProduct('P', { product: product(fields), rootGroupId: 'G' });
    const params = { headerTitle: 'Пицца', productId: 'P', rootGroupId: 'G' };
    expect(navigation.dispatch).toHaveBeenCalledWith({ type: 'PUSH', payload: { name, params } });
  });

  test('an unknown kind, an address still to be chosen and a missing product open nothing', () => {
    service.openProduct('P', { product: product({ IsCombine: true }) });
    service.openProduct('P', {
      product: product({}),
      checkShowAddressSelectBeforeProductAdded: () => true,
    });
    expect(alert).not.toHaveBeenCalled();
    service.openProduct('P');
    expect(alert).toHaveBeenCalledWith('Предупреждение', 'Продукт не найден');
    expect(navigation.dispatch).not.toHaveBeenCalled();
  });
});

test('restaurants stand by weight, and the choice is kept before it takes effect', async () => {
  const restaurant = (ID: string, SortWeight?: number): Restaurant => ({
    ID,
    Name: ID,
    Domain: 'd',
    SortWeight,
  });
  const order: string[] = [];
  jest.spyOn(CacheService.prototype, 'cacheRestaurant').mockImplementation(async (name, id) => {
    order.push(`kept ${name} ${id}`);
    return true;
  });
  service.showRestaurantSelect(
    [
      restaurant('none'),
      restaurant('20', 20),
      restaurant('10a', 10),
      restaurant('none2'),
      restaurant('10b', 10),
    ],
    (...choice) => order.push(choice.join()),
  );
  expect(sheet().items.map(({ label }) => label)).toEqual(['10a', '10b', '20', 'none', 'none2']);
  expect(sheet()).toMatchObject({ fixed: true, unclosable: true });
  await sheet().items[1]?.onPress?.();
  expect(order).toEqual(['kept 10b 10b', 'd,10b,10b']);
});

describe('what must be chosen before a product can go into the cart', () => {
  const sizes = [option('1', 'Большая', '30 см'), option('2', 'Малая', '20 см')];
  const related = [option('1', 'Пицца', '30 см'), option('2', 'Пицца', '20 см')];
  const inactive = option('3', 'Старая', '', { Active: false });

  test.each([
    ['related options', { Options: related }, sheets.RelatedOptionSelect],
    ['modifiers alone', { HasModifiers: true, Options: [inactive] }, sheets.RelatedOptionSelect],
    [
      'one option with modifiers',
      { HasModifiers: true, Options: sizes.slice(1) },
      sheets.SingleOptionModifiersSelect,
    ],
  ])('%s', (_name, fields, content) => {
    service.showProductOptionBottomSheet(product(fields), jest.fn());
    expect(sheet().CustomView).toBe(content);
  });

  test('several options with modifiers', () => {
    service.showProductOptionBottomSheet(product({ HasModifiers: true, Options: sizes }), jest.fn());
    const drawn = sheet().componentFunc as (input: object) => ReactElement;
    expect(drawn(sheet()).type).toBe(sheets.CustomBottomSheet);
  });

  test('options alone: a list, from which one goes to the cart', () => {
    const add = jest.fn();
    const stopped = option('4', 'Средняя', '', { InStopList: true });
    service.showProductOptionBottomSheet(product({ Options: [...sizes, inactive, stopped] }), add);
    expect(sheet().items.map(({ label, disabled = false }) => [label, disabled])).toEqual([
      ['Большая 30 см', false],
      ['Малая 20 см', false],
      ['Средняя', true],
    ]);
    sheet().items[1]?.onPress?.();
    expect(add).toHaveBeenCalledWith(expect.objectContaining({ productId: 'P', option: '2' }));
  });

  test('nothing', () => {
    service.showProductOptionBottomSheet(product({ Options: [inactive] }), jest.fn());
    service.showProductOptionBottomSheet(undefined, jest.fn());
    expect(navigation.navigate).not.toHaveBeenCalled();
  });
});
