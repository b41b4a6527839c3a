import { render, screen } from '@testing-library/react-native';
import { PriceButton, type PriceButtonProps } from './PriceButton';

test.each<[Partial<PriceButtonProps>, string[]]>([
  [{ price: 0 }, []],
  [{ price: 1500 }, ['1 500 ₽']],
  [{ price: 1500, discountPrice: 1200, priceFrom: true }, ['1 500 ₽', 'от 1 200 ₽']],
  [{ price: 0.1 + 0.2, discountPrice: 0 }, ['0.3 ₽', '0 ₽']],
  [{ price: 120, isPoints: true }, ['120 Б']],
  [{ price: 120, isPoints: true, currency: '★' }, ['120 ★']],
])('%j', (price, texts) => {
  render(<PriceButton label="В корзину" onPress={() => undefined} {...price} />);
  const shown = screen.getAllByText(/./).map((text) => String(text.props.children));
  expect(shown).toEqual(['В корзину', ...texts]);
});
