import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../../app/storeWith';
import { Injector } from '../../../core/Injector';
import { AnalyticsService } from '../../../core/reporting/AnalyticsService';
import { productForTest } from '../../../product/productForTest';
import { navigationForTest } from '../../../ui/screens/navigationForTest';
import { addSlot } from '../actions';
import { SlotsScreen } from './SlotsScreen';

class Analytics extends AnalyticsService {}

const dish = productForTest('dish', { Name: 'Маргарита', Active: true, PriceToPay: 170 });
const pizza = (id: string) =>
  productForTest(id, {
    Name: id,
    Slots: [{ ID: `${id}1`, Name: id, IsRequired: true, ValidProductsIds: ['dish'] }],
  });

test('a pizza that a link opens over another one leaves it as it was', () => {
  Injector.getInstance().inject(AnalyticsService, new Analytics());
  const store = storeWith({ data: { products: { dish, first: pizza('first'), second: pizza('second') } } });
  const below = navigationForTest();
  const pizzaScreen = (productId: string, navigation = navigationForTest()) => (
    <SlotsScreen
      key={productId}
      navigation={navigation as never}
      route={{ key: productId, name: 'Quarter', params: { productId } }}
    />
  );
  const { rerender } = render(<Provider store={store}>{[pizzaScreen('first', below)]}</Provider>);
  act(() => void store.dispatch(addSlot(dish)));
  expect(screen.getByLabelText('first, Маргарита, +170 ₽')).toBeTruthy();

  rerender(<Provider store={store}>{[pizzaScreen('first', below), pizzaScreen('second')]}</Provider>);
  fireEvent.press(screen.getByLabelText('second, Не выбрано, Обязательно'));
  expect(store.getState().slots).toMatchObject({ product: { ID: 'second' }, slots: [undefined] });

  rerender(<Provider store={store}>{[pizzaScreen('first', below)]}</Provider>);
  act(() => below.emit('focus'));
  expect(store.getState().slots).toMatchObject({ product: { ID: 'first' }, slots: [dish], isValid: true });
});
