import { storeWith } from '../../app/storeWith';
import { globals } from '../../core/globals';
import { productForTest } from '../../product/productForTest';
import { recommendationsSelector } from './selectors';

test('recommends what the menu has at a price, and stays the same until the cart or the currency is another', () => {
  const products = {
    soup: productForTest('soup', { Name: 'Суп', Price: 1250, PriceToPay: 1250 }),
    gift: productForTest('gift', { Name: 'Подарок', Price: 0 }),
  };
  const store = storeWith({
    data: { products },
    clientState: { RecommendationsList: ['gone', 'gift', 'soup', 'soup'] },
  });
  const shown = recommendationsSelector(store.getState());
  expect(shown).toEqual([{ id: 'soup', name: 'Суп', image: '', price: '1 250₽', hasOptions: false }]);
  store.dispatch({ type: 'FETCH_CLIENT_STATE_START' });
  expect(recommendationsSelector(store.getState())).toBe(shown);

  const { currency } = globals;
  globals.currency = { ...currency, main: { ...currency.main, sign: '₸' } };
  store.dispatch({ type: 'SETTINGS_CHANGED' });
  expect(recommendationsSelector(store.getState())?.[0]?.price).toMatch('₸');
  globals.currency = currency;

  const empty = storeWith({ data: { products }, clientState: { RecommendationsList: ['gift'] } });
  expect(recommendationsSelector(empty.getState())).toBeUndefined();
});
