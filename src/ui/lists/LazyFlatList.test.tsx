import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, ScrollView, Text } from 'react-native';
import { LazyFlatList } from './LazyFlatList';

// The toolkit's list goes on drawing by itself.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const ROW = 50;

const dishes = (count: number) => Array.from({ length: count }, (_, index) => `Блюдо ${index}`);

const list = (data: string[], pageItemsCount?: number) => (
  <LazyFlatList
    data={data}
    pageItemsCount={pageItemsCount}
    keyExtractor={(item) => item}
    renderItem={({ item }) => <Text>{item}</Text>}
  />
);

const view = () => screen.UNSAFE_getByType(FlatList);
const shown = () => view().props.data.length;
/** Where the toolkit's list listens. */
const scroller = () => screen.UNSAFE_getByType(ScrollView);
const contentHeight = () => shown() * ROW;

function layOut(height: number): void {
  fireEvent(scroller(), 'layout', { nativeEvent: { layout: { height, width: 390 } } });
  fireEvent(scroller(), 'contentSizeChange', 390, contentHeight());
}
/** As a wheel, a key or the application does it: without a drag. */
function scrollTo(y: number, height: number): void {
  fireEvent.scroll(scroller(), {
    nativeEvent: {
      contentOffset: { x: 0, y },
      contentSize: { width: 390, height: contentHeight() },
      layoutMeasurement: { width: 390, height },
    },
  });
}

test('adds a page whenever its end is near, however the guest came there', () => {
  render(list(dishes(14)));
  layOut(200);
  scrollTo(50, 200);
  expect(shown()).toBe(8);
  expect(view().props.ListFooterComponent).not.toBeNull();
  scrollTo(contentHeight() - 200, 200);
  expect(shown()).toBe(14);
  expect(view().props.ListFooterComponent).toBeNull();
});

test('shows changed data at once, and everything where pages are off', () => {
  render(list(dishes(8)));
  screen.rerender(list(['Суп дня']));
  screen.getByText('Суп дня');
  screen.unmount();
  render(list(dishes(30), 0));
  expect(shown()).toBe(30);
});

test('fills a place that is higher than the first page', () => {
  render(list(dishes(20)));
  layOut(600);
  expect(shown()).toBe(16);
});
