import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import type { StoredProduct } from '../../menu/types';
import { productForTest } from '../productForTest';
import { CombineProductItem } from './CombineProductItem';
import { ProductItem } from './ProductItem';

jest.mock('../../ui/widgets/Icon', () => ({ Icon: () => null }));
jest.mock('../../ui/widgets/Loader', () => ({ Loader: () => 'loading' }));

const config = AppConfigService.getInstance();
config.setImageSizes({ ProductNormal: { Width: 960, Height: 600 } });

const product = (fields: Partial<StoredProduct> = {}): StoredProduct => ({
  ...productForTest('borscht', { Name: 'Борщ', Price: 990, CanOrderWithDelivery: true }),
  ...fields,
});

const show = (cards: React.ReactNode, store = storeWith({})) => {
  render(<Provider store={store}>{cards}</Provider>);
  return store;
};

test('only the pressed card waits for the cart, and only until it answers', () => {
  const onBuyPress = jest.fn();
  const tea = product({ ID: 'tea', Name: 'Чай' });
  const store = show(
    <>
      <ProductItem product={product()} onBuyPress={onBuyPress} />
      <ProductItem product={tea} onBuyPress={onBuyPress} />
    </>,
  );
  const buttons = () => screen.queryAllByText('В корзину').length;
  const start = () => act(() => void store.dispatch({ type: 'ADD_PRODUCT_TO_CART_START', itemName: '' }));
  const end = () => act(() => void store.dispatch({ type: 'ADD_PRODUCT_TO_CART_ERROR' }));

  start();
  expect(buttons()).toBe(2);
  end();

  fireEvent.press(within(screen.getByLabelText('Чай')).getByText('В корзину'));
  expect(onBuyPress.mock.calls).toEqual([[tea, 1]]);
  start();
  expect(buttons()).toBe(1);
  end();
  expect(buttons()).toBe(2);
  start();
  expect(buttons()).toBe(2);
});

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
