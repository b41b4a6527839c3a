import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { productForTest } from '../../product/productForTest';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { FavoritesScreen } from './FavoritesScreen';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

AppConfigService.getInstance().setImageSizes({ ProductNormal: { Width: 960, Height: 600 } });

const products = {
  soup: productForTest('soup', { Name: 'Суп', Active: undefined, CanOrderWithDelivery: true }),
  gone: productForTest('gone', { Name: 'Окрошка', Active: false }),
  burger: { ...productForTest('burger', { Name: 'Свой бургер' }), isConstructor: true },
};

function open(...favoriteProducts: string[]) {
  // Its appearing asks for prices, which nothing here is about.
  const navigation = { ...navigationForTest(), isFocused: () => false };
  const store = storeWith({ data: { products, favoriteProducts } });
  render(
    <Provider store={store}>
      <FavoritesScreen navigation={navigation} route={{ name: 'Favorites' }} />
    </Provider>,
  );
  return { navigation, store };
}

test('the list can be cleared whenever there is something in it', () => {
  const { navigation, store } = open();
  const isClearable = () => navigation.setOptions.mock.lastCall?.[0].headerRight !== undefined;
  const change = (...payload: string[]) =>
    act(() => void store.dispatch({ type: 'SET_FAVORITE_PRODUCTS', payload }));
  const steps = [[], ['soup'], ['soup', 'burger'], []].map((ids) => {
    change(...ids);
    return isClearable();
  });
  expect(steps).toEqual([false, true, true, false]);
});

test('what left the menu stays a favourite, out of sight', () => {
  open('gone', 'unknown');
  expect(screen.queryByText('Окрошка')).toBeNull();
  expect(screen.queryByText('Избранные отсутствуют')).toBeNull();
});

test('a dish opens, and what the guest puts together is put together at once', () => {
  const { navigation } = open('soup', 'burger');
  fireEvent.press(screen.getByLabelText('Суп'));
  jest.advanceTimersByTime(300);
  fireEvent.press(screen.getByLabelText('Свой бургер'));
  expect(navigation.navigate.mock.calls.map(([route]) => route)).toEqual(['Product', 'ConstructorCard']);
});
