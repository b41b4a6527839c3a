import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { IngredientProductItem } from '../cards/IngredientProductItem';
import { RemovableIngredients, type RemovableIngredientsHandle } from '../description/RemovableIngredients';
import { productForTest } from '../productForTest';
import { ProductWithIngredientsDescription } from './ProductWithIngredientsDescription';

AppConfigService.getInstance().setImageSizes({ ProductNormal: { Width: 960, Height: 600 } });

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

test("a combo's sheet leaves before an ingredient opens or the combo goes into the cart", () => {
  const cola = productForTest('cola', { Name: 'Кола', Price: 100 });
  const combo = productForTest('combo', {
    Name: 'Кино',
    Price: 900,
    IngredientsIDsWithOptionID: { cola: '' },
  });
  const open = jest.fn();
  const add = jest.fn();
  render(
    <Provider store={storeWith({ data: { products: { cola, combo } } })}>
      <ProductWithIngredientsDescription
        productId="combo"
        openIngredientProduct={open}
        onAddToCartPress={add}
      />
    </Provider>,
  );
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

  fireEvent.press(screen.getByText(/Кола/));
  fireEvent.press(screen.getByText('Подробнее'));
  pass(179);
  expect(open).not.toHaveBeenCalled();
  pass(1);
  expect(open).toHaveBeenCalledWith(cola);

  pass(1000);
  fireEvent.press(screen.getByText(/Кола/));
  fireEvent.press(screen.getByText('В корзину за 900 ₽'));
  pass(199);
  expect(add).not.toHaveBeenCalled();
  pass(1);
  expect(add).toHaveBeenCalledTimes(1);
});

test.each([
  ['sold', true, 1],
  ['only shown', false, 0],
])("a combo that is %s: its card's sheet agrees with the card", (_name, CanOrderWithPickup, buttons) => {
  const cola = productForTest('cola', { Name: 'Кола' });
  const contents = { IngredientsIDsWithOptionID: { cola: '' } };
  const combo = productForTest('combo', { Name: 'Кино', Price: 900, CanOrderWithPickup, ...contents });
  render(
    <Provider store={storeWith({ data: { products: { cola, combo } } })}>
      <IngredientProductItem product={combo} onIngredientProductPress={jest.fn()} />
    </Provider>,
  );
  fireEvent.press(screen.getByText(/Кола/));
  expect(screen.getByText('Закрыть')).toBeTruthy();
  expect(screen.queryAllByText('В корзину')).toHaveLength(buttons);
  expect(screen.queryAllByText('В корзину за 900 ₽')).toHaveLength(buttons);
});

test('what the guest strikes out is told in the order of striking', () => {
  const ref = createRef<RemovableIngredientsHandle>();
  const ingredients = [
    { Title: 'красный\nлук', Delimiter: ',', ModifierId: 'onion' },
    { Title: 'сыр', Delimiter: ',', ModifierId: 'cheese' },
    { Title: 'томатный соус', Delimiter: '' },
  ];
  render(<RemovableIngredients ref={ref} ingredients={ingredients} />);
  fireEvent.press(screen.getByText('сыр'));
  fireEvent.press(screen.getByText('красный лук'));
  fireEvent.press(screen.getByText(/томатный/));
  expect(ref.current?.getRemovedModifiers()).toEqual(['cheese', 'onion']);
  fireEvent.press(screen.getByText('сыр'));
  expect(ref.current?.getRemovedModifiers()).toEqual(['onion']);
});
