import { render } from '@testing-library/react-native';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { StoriesScreen } from './StoriesScreen';

// Its script never comes.
jest.mock('../../ui/later', () => ({ later: () => () => null }));

test('a player that never comes closes by itself, and whoever waits for its end is led on', () => {
  jest.useFakeTimers();
  const onUnmount = jest.fn();
  const params = { stories: {}, onUnmount };
  const navigation = navigationForTest();
  const screen = { navigation, route: { key: 'Stories', name: 'Stories', params } };
  const { unmount } = render(<StoriesScreen {...(screen as never as Parameters<typeof StoriesScreen>[0])} />);
  jest.advanceTimersByTime(7900);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  jest.advanceTimersByTime(200);
  const closing = navigation.dispatch.mock.lastCall?.[0];
  // This screen, not one that has come over it.
  expect(closing({ key: 'STACK' })).toMatchObject({ type: 'POP', source: 'Stories', target: 'STACK' });
  expect(onUnmount).not.toHaveBeenCalled();
  unmount();
  expect(onUnmount).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
