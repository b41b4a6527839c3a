/*
 * Checks the dish's screen against a real store and a faked server, with a navigation object whose
 * calls can be counted. Time is faked, so a test has to move it on before an answer or the delayed
 * closing can show. The last test renders the details alone, because it is only about which
 * description is picked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { fakeServer } from '../../core/server/fakeServer';
import type { StoredProduct } from '../../menu/types';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { productForTest } from '../productForTest';
import { ProductDetails } from './ProductDetails';
import { ProductScreen } from './ProductScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// Set once while the file loads, before a test renders, and not undone between the tests.
AppConfigService.getInstance().setImageSizes({ ProductNormal: { Width: 960, Height: 600 } });

/**
 * The option costs 250 and the dish itself 50, hence the 300 that the first test looks for on the
 * button.
 */
const Product = { ID: 'large', Name: 'Большой', Price: 250 };
const coffee = {
  ...productForTest('coffee', { Name: 'Кофе', Price: 50, HasOptions: true, CanOrderWithPickup: true }),
  Options: [{ ID: 'large', Name: 'Большой', Description: '', IsDefault: true, Product }],
};

/**
 * Gives back a wrapper bound to the same store, so that something rendered apart, such as the
 * header's button, shares its state with the screen.
 */
function open(params: { points?: boolean } = {}) {
  const navigation = navigationForTest();
  const route = { key: 'Product', name: 'Product', params: { productId: 'coffee', ...params } } as const;
  const store = storeWith({ data: { products: { coffee } } });
  const drawn = (element: ReactElement) => <Provider store={store}>{element}</Provider>;
  render(drawn(<ProductScreen navigation={navigation as never} route={route} />));
  return { navigation, drawn };
}

test("the dish's own price is added to the option's; the screen closes 800 ms after the dish is in the cart", async () => {
  const answer = { CartChanged: true, AllItemsCount: 1, TotalAmount: 300 };
  const requests = fakeServer({ '/cart/addProduct': answer });
  const { navigation } = open();
  expect(screen.getByText('300 ₽')).toBeTruthy();

  const buy = () => fireEvent.press(screen.getByText('В корзину'));
  buy();
  // At 700 ms the closing is still to come, so the second press falls between the success and the
  // closing. It must send nothing, as the single request counted at the end proves.
  await act(() => jest.advanceTimersByTimeAsync(700));
  buy();
  expect(navigation.goBack).not.toHaveBeenCalled();
  // That makes 900 ms in all, which covers the delay of 800 and leaves 100 for the answer to
  // arrive.
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(requests.filter(({ pathname }) => pathname === '/cart/addProduct')).toHaveLength(1);
});

test('a dish becomes a favourite from the header, unless it is bought for points', async () => {
  fakeServer({ '/api/json/favorites': ['coffee'] });
  expect(open({ points: true }).navigation.setOptions).not.toHaveBeenCalled();
  screen.unmount();

  const { navigation, drawn } = open();
  // The screen only hands its header to the navigation and doesn't draw it, so the button is taken
  // from the latest setOptions call and rendered by itself.
  render(drawn(navigation.setOptions.mock.lastCall?.[0].headerRight()));
  const button = () => screen.getByRole('checkbox', { name: 'Избранное' });
  expect(button()).not.toBeChecked();
  fireEvent.press(button());
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(button()).toBeChecked();
});

// The second option is active in both cases, so isConstructor alone decides which text is found.
test.each([
  ['a dish', false, 'Тонкое'],
  ['what the guest puts together himself', true, 'Пышное'],
])('without a description of its own, %s has that of an option', (_name, isConstructor, description) => {
  const [first, chosen] = ['Тонкое', 'Пышное'].map((Description) => {
    const option = { ID: Description, Name: '', Description: '', IsDefault: false };
    return { ...option, Product: { ID: Description, Name: '', Price: 0, Description } };
  });
  const product = { ...coffee, Options: [first, chosen], isConstructor } as StoredProduct;
  render(
    <Provider store={storeWith({})}>
      <ProductDetails
        product={product}
        activeOption={chosen}
        ingredientsRef={createRef()}
        openProduct={jest.fn()}
      />
    </Provider>,
  );
  expect(screen.getByText(description)).toBeTruthy();
});
