import { render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { alert } from '../../platform/alert';
import { onBackPress } from '../../platform/backButton';
import { ApplicationScreen, type ApplicationScreenProps } from './ApplicationScreen';
import { navigationForTest } from './navigationForTest';

jest.mock('../../platform/backButton', () => ({ onBackPress: jest.fn() }));

const backPresses = new Set<() => boolean>();
jest.mocked(onBackPress).mockImplementation((handler) => {
  backPresses.add(handler);
  return () => backPresses.delete(handler);
});

let life: string[] = [];
let navigation: ReturnType<typeof navigationForTest>;
beforeEach(() => {
  life = [];
  navigation = navigationForTest();
});

class TestScreen extends ApplicationScreen<ApplicationScreenProps> {
  override screenDidMount() {
    life.push('mount');
  }
  override screenDidAppear() {
    life.push('appear');
  }
  override screenDidDisappear() {
    life.push('disappear');
  }
  override screenDidUpdate() {
    life.push('update');
  }
  override screenWillUnmount() {
    life.push('unmount');
  }
  override renderScreen() {
    return <Text>content</Text>;
  }
}

test('the steps of a screen’s life, in their order', () => {
  const screen = render(<TestScreen navigation={navigation} />);
  navigation.emit('focus');
  screen.rerender(<TestScreen navigation={navigation} products={[]} />);
  navigation.emit('blur');
  navigation.emit('focus');
  screen.unmount();
  expect(life).toEqual(['mount', 'appear', 'update', 'disappear', 'appear', 'unmount']);
});

test('a screen whose script came after the focus appears all the same, and once', () => {
  jest.useFakeTimers();
  render(<TestScreen navigation={navigation} />);
  jest.runAllTimers();
  navigation.emit('focus');
  expect(life).toEqual(['mount', 'appear']);
  jest.useRealTimers();
});

test('a screen that replaces steps of React loses the hooks of those steps, and nothing else', () => {
  class OwnSteps extends TestScreen {
    override componentDidMount() {
      life.push('own mount');
    }
    override componentWillUnmount() {
      life.push('own unmount');
    }
    override render() {
      return <Text>own</Text>;
    }
  }
  const screen = render(<OwnSteps navigation={navigation} />);
  navigation.emit('focus');
  expect(backPresses.size).toBe(1);
  screen.unmount();
  expect(backPresses.size).toBe(0);
  navigation.emit('focus');
  expect(life).toEqual(['own mount', 'appear', 'own unmount']);
});

test('only a change of the restaurant takes the guest back to the first screen', () => {
  const screen = render(<TestScreen navigation={navigation} isNeedToPopToRootOnRestaurantChange />);
  screen.rerender(<TestScreen navigation={navigation} isNeedToPopToRootOnRestaurantChange products={[]} />);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  screen.rerender(<TestScreen navigation={navigation} />);
  screen.rerender(<TestScreen navigation={navigation} isNeedToPopToRootOnRestaurantChange />);
  expect(navigation.dispatch).toHaveBeenCalledTimes(1);
});

test.each([
  ['the navigator decides', {}, false, 0, 0],
  ['goes back', { androidBackPressHandlerAsGoBack: true }, true, 0, 1],
  ['asks first', { androidBackPressHandlerAsGoBack: true, isCloseAppBackPress: true }, true, 1, 0],
])('the back button: %s', (_, flags, isHandled, questions, stepsBack) => {
  jest.mocked(alert).mockClear();
  const { UNSAFE_getByType } = render(<TestScreen navigation={navigation} />);
  Object.assign(UNSAFE_getByType(TestScreen).instance, flags);
  navigation.emit('focus');
  expect([...backPresses].map((press) => press())).toEqual([isHandled]);
  expect(alert).toHaveBeenCalledTimes(questions);
  expect(navigation.goBack).toHaveBeenCalledTimes(stepsBack);
});
