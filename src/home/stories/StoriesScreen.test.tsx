import { render } from '@testing-library/react-native';
import { navigationForTest } from '../../ui/screens/navigationForTest';
import { StoriesScreen } from './StoriesScreen';

// Its script never comes.
jest.mock('../../ui/later', () => ({ later: () => () => null }));

test('a guest who leaves before the player has come is led on', () => {
  const onUnmount = jest.fn();
  const params = { stories: {}, onUnmount };
  const screen = { navigation: navigationForTest(), route: { key: 'Stories', name: 'Stories', params } };
  const { unmount } = render(<StoriesScreen {...(screen as never as Parameters<typeof StoriesScreen>[0])} />);
  expect(onUnmount).not.toHaveBeenCalled();
  unmount();
  expect(onUnmount).toHaveBeenCalledTimes(1);
});
