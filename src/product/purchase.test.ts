/*
 * Checks where a press on the buy button leads: to a screen where something must be chosen, to the
 * question of where the order goes, or straight into the cart. A real navigation service wraps a
 * mocked navigation, so the tests see the final route names and parameters.
 */
import { ApplicationNavigationService } from '../navigation/ApplicationNavigationService';
import type { OpenedProduct } from './opening';
import { Purchase, type PurchaseProps } from './purchase';

const navigation = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn() };
const product = { ID: 'P', Name: 'Пицца' };
const addProductToCart = jest.fn();
/**
 * Each call passes the option 'large', which turns up in the constructor's parameters but not in
 * those of the other routes or the cart request.
 */
const buy = (bought: OpenedProduct, props: PurchaseProps = {}, onAsked?: () => void) => {
  const service = new ApplicationNavigationService(navigation);
  new Purchase(service, () => ({ addProductToCart, ...props })).onAddToCartPress(bought, 'large', onAsked);
};
beforeEach(() => {
  // The address question is opened from a timer, so the tests move the clock themselves.
  jest.useFakeTimers();
  jest.clearAllMocks();
});

// The first row also has HasOptions, which shows that isConstructor is decided first.
test.each<[Partial<OpenedProduct>, string, object]>([
  [{ isConstructor: true, HasOptions: true }, 'ConstructorCard', { productId: 'P', option: 'large' }],
  [{ HasOptions: true }, 'Product', { productId: 'P' }],
  [{ HasModifiers: true }, 'Product', { productId: 'P' }],
  [{ IsCombine: true, TypeOfCombine: 'Lunch' }, 'Combo', { productId: 'P', headerTitle: 'Пицца' }],
])('%o is opened first', (choice, route, params) => {
  buy({ ...product, ...choice });
  expect(navigation.navigate).toHaveBeenCalledWith(route, params, expect.anything());
  expect(addProductToCart).not.toHaveBeenCalled();
});

test('a product without choices goes into the cart at once', () => {
  buy(product);
  const request = { productId: 'P', productName: 'Пицца' };
  expect(addProductToCart).toHaveBeenCalledWith(request, undefined, undefined);
  expect(navigation.navigate).not.toHaveBeenCalled();
});

test('the restaurant may want to know first where the order goes', () => {
  const onAsked = jest.fn();
  buy(product, { showAddressSelectBeforeProductAdded: true }, onAsked);
  expect(onAsked).toHaveBeenCalledTimes(1);
  // The callback has run already, but the screen waits for the timer's 1 ms, so a sheet can close
  // first.
  expect(navigation.navigate).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  const params = { mustBeSelected: false };
  expect(navigation.navigate).toHaveBeenCalledWith('OrderDestination', params, expect.anything());
  expect(addProductToCart).not.toHaveBeenCalled();

  buy(product, { showAddressSelectBeforeProductAdded: true, isTerminalSelected: true }, onAsked);
  // Still 1 from the first purchase: with a terminal selected nothing is asked, and the product
  // goes into the cart.
  expect(onAsked).toHaveBeenCalledTimes(1);
  expect(addProductToCart).toHaveBeenCalledTimes(1);
});
