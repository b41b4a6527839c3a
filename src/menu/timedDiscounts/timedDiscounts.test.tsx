import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { productForTest } from '../../product/productForTest';
import type { StoredProduct } from '../types';
import { AggregatorItemInfo } from './AggregatorItemInfo';
import { DiscountAggregator } from './DiscountAggregator';
import { DiscountAggregatorTimer } from './DiscountAggregatorTimer';

jest.mock('../../ui/widgets/Loader', () => ({ Loader: () => 'loading' }));

/** Device time, in seconds. */
const NOW = 1_800_000_000;

beforeEach(() => {
  jest.useFakeTimers({ now: NOW * 1000 });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

describe('the countdown', () => {
  const onTimerEnd = jest.fn();
  const timer = (discountEnd: number, diff: number | null = null) => (
    <DiscountAggregatorTimer discountEnd={discountEnd} diff={diff} onTimerEnd={onTimerEnd} />
  );
  const shown = () =>
    screen
      .queryAllByText(/./)
      .map((text) => text.props.children)
      .join('');

  beforeEach(() => onTimerEnd.mockClear());

  test.each([
    [61, null, '01:01'],
    [100 * 60, null, '100:00'],
    // The server is ten seconds ahead.
    [61, 10_000, '00:51'],
  ])('%d s before the end with a difference of %p ms it shows %s', (left, diff, digits) => {
    render(timer(NOW + left, diff));
    expect(shown()).toBe(digits);
  });

  test('it ends once, and counts again to another end', () => {
    render(timer(NOW + 2));
    pass(2000);
    expect(onTimerEnd).not.toHaveBeenCalled();
    pass(10_000);
    expect(onTimerEnd).toHaveBeenCalledTimes(1);

    screen.rerender(timer(NOW + 72));
    expect(shown()).toBe('01:00');
    pass(1000);
    expect(shown()).toBe('00:59');
    expect(jest.getTimerCount()).toBe(1);
    screen.unmount();
    pass(100_000);
    expect(onTimerEnd).toHaveBeenCalledTimes(1);
  });
});

function showOffers(products: Record<string, StoredProduct>): void {
  const item = (id: string) => ({
    id,
    discountProductId: id,
    sourceProductId: '',
    optionId: null,
    countLeft: 1,
    maxEmountInOneCart: 0,
    discountCount: 0,
    discountEnd: NOW + 1,
    timeLeft: 0,
  });
  const store = storeWith({
    discountAggregator: { enabled: true, items: Object.keys(products).map(item) },
    data: { products },
  });
  render(
    <Provider store={store}>
      <DiscountAggregator
        navigationService={{} as never}
        showTimer
        checkShowAddressSelectBeforeProductAdded={() => false}
      />
    </Provider>,
  );
}

test('an offer is bought once, and not at all when it is sold out', async () => {
  const requests = fakeServer({ '/cart/addProduct': () => new Promise(() => {}) });
  showOffers({
    A: productForTest('A', { Name: 'A' }),
    B: productForTest('B', { Name: 'B', InStopList: true }),
  });
  const [buy] = screen.getAllByRole('button');
  for (const control of [buy, buy, screen.getByText('Временно недоступно')]) {
    // A press would find its way to a handler that the button keeps back.
    if (control) fireEvent(control, 'click');
  }
  expect(requests.map(({ pathname }) => pathname)).toEqual(['/cart/addProduct']);
});

test('countdowns that end together ask once', async () => {
  const requests = fakeServer({ '/api/json/discountTime': { Active: false } });
  showOffers({ A: productForTest('A', { Name: 'A' }), B: productForTest('B', { Name: 'B' }) });
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(requests.map(({ pathname }) => pathname)).toEqual(['/api/json/discountTime']);
  expect(screen.toJSON()).toBeNull();
});

describe('the sheet', () => {
  const steps: string[] = [];
  const step = (name: string) => () => void steps.push(name);
  const buy = (
    check: ComponentProps<typeof AggregatorItemInfo>['checkShowAddressSelectBeforeProductAdded'],
  ) => {
    steps.length = 0;
    render(
      <Provider store={storeWith({})}>
        <AggregatorItemInfo
          product={productForTest('A', { Name: 'A' })}
          discountEnd={NOW + 100}
          countLeft={1}
          diff={0}
          onTimerEnd={step('end')}
          addToCart={(onAnswer) => {
            steps.push('add');
            setTimeout(() => onAnswer?.(), 500);
          }}
          customCloseMethod={step('home')}
          checkShowAddressSelectBeforeProductAdded={check}
          onComplete={step('close')}
          onLayout={() => undefined}
        />
      </Provider>,
    );
    fireEvent.press(screen.getByText('В корзину'));
  };

  test('it closes when the cart has answered', () => {
    buy(() => false);
    expect(steps).toEqual(['add']);
    pass(500);
    expect(steps).toEqual(['add', 'close']);
    // Where the sheet stays all the same, the guest can go on.
    expect(screen.getByText('В корзину')).toBeTruthy();
  });

  test('it gives way to the choice of an address', () => {
    buy((onAsked, delay) => {
      onAsked?.();
      setTimeout(step('address'), delay);
      return true;
    });
    expect(steps).toEqual(['close']);
    pass(200);
    expect(steps).toEqual(['close', 'home', 'address']);
  });
});
