import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { LazyFlatList } from './LazyFlatList';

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
const reachEnd = () => act(() => view().props.onEndReached());
const drag = () => fireEvent(view(), 'scrollBeginDrag');
const glide = () => fireEvent(view(), 'momentumScrollBegin');

test('adds a page for each movement that comes near the end, once the guest has dragged', () => {
  render(list(dishes(20)));
  reachEnd();
  expect(shown()).toBe(8);
  drag();
  expect(shown()).toBe(16);
  expect(view().props.ListFooterComponent).not.toBeNull();
  reachEnd();
  expect(shown()).toBe(16);
  glide();
  expect(shown()).toBe(20);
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
  fireEvent(view(), 'layout', { nativeEvent: { layout: { height: 900 } } });
  fireEvent(view(), 'contentSizeChange', 390, 400);
  expect(shown()).toBe(16);
  fireEvent(view(), 'contentSizeChange', 390, 901);
  expect(shown()).toBe(16);
});
