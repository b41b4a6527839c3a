import { act, render } from '@testing-library/react-native';
import { Image as CachedImage } from 'expo-image';
import { StyleSheet } from 'react-native';
import { Image, type ImageProps } from './Image';

const picture = (props: Partial<ImageProps>) =>
  render(<Image noPlaceholder source={{ uri: 'https://demo/a.jpg?v=2' }} {...props} />).UNSAFE_getByType(
    CachedImage,
  ).props;

test('the first pictures of a list come before the others', () => {
  const priorities = [0, 4, 5, 9, 10, undefined].map((index) => picture({ index }).priority);
  expect(priorities).toEqual(['high', 'high', 'normal', 'normal', 'low', 'low']);
});

test('asks for the small rendition, and keeps the corners of its style', () => {
  const { source, style } = picture({ style: { borderRadius: 8 } });
  expect(source).toEqual({ uri: 'https://demo/a.jpg?v=2?webp' });
  expect(StyleSheet.flatten(style).borderRadius).toBe(8);
});

test('asks again for a picture that did not come', () => {
  jest.useFakeTimers();
  const { UNSAFE_getByType } = render(<Image source={{ uri: 'https://demo/a.jpg' }} />);
  const shown = () => UNSAFE_getByType(CachedImage);
  const first = shown().instance;
  act(() => shown().props.onError({ error: 'offline' }));
  expect(shown().instance).toBe(first);
  act(() => jest.advanceTimersByTime(5_000));
  expect(shown().instance).not.toBe(first);
  jest.useRealTimers();
});
