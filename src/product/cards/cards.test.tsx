/*
 * Renders cards against a store from `storeWith` and checks what a guest would see: labels, line
 * limits, prices and who gets called on a press. `product` lays the given fields over a
 * deliverable borscht for 990, and `show` returns the store so that a test can dispatch to it
 * afterwards. The configuration and `globals` are shared by the tests, so a new render doesn't
 * undo a change to them.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { GiftMark } from '../../cart/gifts/GiftMark';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import type { StoredProduct } from '../../menu/types';
import { productForTest } from '../productForTest';
import { CombineProductItem } from './CombineProductItem';
import { ProductItem } from './ProductItem';

// A plain string takes the spinner's place. The tests recognise a waiting button by its missing
// label, not by this text.
jest.mock('../../ui/widgets/Loader', () => ({ Loader: () => 'loading' }));

const config = AppConfigService.getInstance();
// Cards ask the configuration for their picture's height when they mount, so the sizes are set
// before any test renders.
config.setImageSizes({ ProductNormal: { Width: 960, Height: 600 } });

const product = (fields: Partial<StoredProduct> = {}): StoredProduct => ({
  ...productForTest('borscht', { Name: 'Борщ', Price: 990, CanOrderWithDelivery: true }),
  ...fields,
});

const show = (cards: React.ReactNode, store = storeWith({})) => {
  render(<Provider store={store}>{cards}</Provider>);
  return store;
};

test('only the card whose product is being added waits, and only until the cart has answered', () => {
  const onBuyPress = jest.fn();
  const tea = product({ ID: 'tea', Name: 'Чай' });
  const store = show(
    <>
      <ProductItem product={product()} onBuyPress={onBuyPress} />
      <ProductItem product={tea} onBuyPress={onBuyPress} />
    </>,
  );
  // Both cards have the same button text, so it is looked for inside the card with the given name.
  // `queryByText` returns null for a waiting button, where `getByText` would throw.
  const buttonOf = (name: string) => within(screen.getByLabelText(name)).queryByText('В корзину');
  const step = (type: 'ADD_PRODUCT_TO_CART_START' | 'ADD_PRODUCT_TO_CART_ERROR', productId: string) =>
    act(() => void store.dispatch({ type, productId }));

  // A press may only open a screen, and that isn't a purchase yet.
  fireEvent.press(within(screen.getByLabelText('Чай')).getByText('В корзину'));
  expect(onBuyPress.mock.calls).toEqual([[tea, 1]]);
  // The tea was pressed, but the borscht is started: waiting follows the store's action, not the
  // press.
  step('ADD_PRODUCT_TO_CART_START', 'borscht');
  step('ADD_PRODUCT_TO_CART_START', 'elsewhere');
  expect([buttonOf('Борщ'), buttonOf('Чай')]).toEqual([null, expect.anything()]);
  // The end of another product's request must not release the borscht, which a single shared flag
  // would do.
  step('ADD_PRODUCT_TO_CART_ERROR', 'elsewhere');
  expect(buttonOf('Борщ')).toBeNull();
  step('ADD_PRODUCT_TO_CART_ERROR', 'borscht');
  expect(buttonOf('Борщ')).not.toBeNull();
});

// `InStopList` removes the button, while `DisabledOnTerminal` only covers it, hence 0 and 1. The
// last row switches off the delivery that `product` allows by default.
test.each<[string, Partial<StoredProduct>, buttons: number]>([
  ['can be ordered', {}, 1],
  ['is sold out', { InStopList: true }, 0],
  ['is not to be had at the terminal', { DisabledOnTerminal: true }, 1],
  ['is neither delivered nor picked up', { CanOrderWithDelivery: false }, 0],
])('a product that %s', (_, fields, buttons) => {
  show(<ProductItem product={product(fields)} />);
  expect(screen.queryAllByText('В корзину')).toHaveLength(buttons);
});

test('a composition is shown whole, other descriptions are cut', () => {
  // The new limit reaches `lineLimits` through the callback that `cardSizes` registered, so it
  // must be set before the cards render.
  config.updateConfig({ productDescriptionRowsFixedCount: 2 });
  // Leaves the limits in force.
  config.updateConfig({});
  const ingredients = [
    { Title: 'сыр', Delimiter: ',' },
    { Title: 'лук', Delimiter: '' },
  ];
  show(
    <>
      <ProductItem product={product({ Description: 'Со сметаной' })} />
      <ProductItem product={product({ DescriptionType: 30, RemovableIngredients: ingredients })} />
    </>,
  );
  expect(screen.getByText('Со сметаной').props.numberOfLines).toBe(2);
  expect(screen.getByText('сыр, лук').props.numberOfLines).toBeUndefined();
});

// The first row shows that the kind is checked before the setting: with `useAssembleComboFrom` on,
// a half still gets the pizza text. The other two differ only in that setting.
test.each<[StoredProduct['TypeOfCombine'], sent: Record<string, unknown>, label: string]>([
  ['Half', { useAssembleComboFrom: true }, 'Собрать пиццу'],
  ['Lunch', {}, 'Собрать'],
  ['Lunch', { useAssembleComboFrom: true }, 'Собери комбо от 990 ₽'],
])('%s with %j is put together by "%s"', (TypeOfCombine, sent, label) => {
  config.updateConfig(sent);
  const onProductPress = jest.fn();
  const combo = product({ TypeOfCombine, PriceToPay: 990 });
  show(<CombineProductItem product={combo} onProductPress={onProductPress} />);
  fireEvent.press(screen.getByText(label));
  expect(onProductPress).toHaveBeenCalledWith(combo);
});

test('cards and the marks of gifts are drawn anew with another currency', () => {
  config.updateConfig({ useAssembleComboFrom: true });
  const { currency } = globals;
  const store = show(
    <>
      <ProductItem product={product()} />
      <CombineProductItem product={product({ TypeOfCombine: 'Lunch', PriceToPay: 500 })} />
      <GiftMark range={{ sum: 600, gifts: [] }} lastSum={600} offset={0} />
    </>,
  );
  // A copy with another sign is assigned, so the saved object stays as it was and can be put back.
  globals.currency = { ...currency, main: { ...currency.main, sign: '₸' } };
  // No props change here, so the memoised cards would not redraw by themselves; the action has to
  // reach them through the store.
  act(() => void store.dispatch({ type: 'SETTINGS_CHANGED' }));
  // Restored before the assertions, so that a failing one can't leave the other sign to later
  // tests. What is on the screen stays as drawn, since nothing renders in between.
  globals.currency = currency;
  expect(screen.getByText('990 ₸')).toBeTruthy();
  expect(screen.getByText('Собери комбо от 500 ₸')).toBeTruthy();
  expect(screen.getByLabelText(/600 ₸/)).toBeTruthy();
});
