import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { ApplicationScreenProps } from './ApplicationScreen';
import { BaseController } from './BaseController';
import { BaseControllerScreen } from './BaseControllerScreen';
import { navigationForTest } from './navigationForTest';

type State = { count: number };

let life: string[] = [];
beforeEach(() => {
  life = [];
});

class CounterController extends BaseController<ApplicationScreenProps, State> {
  first = 0;
  override init() {
    this.first = 5;
  }
  override onComponentDidMount() {
    life.push('controller mount');
  }
  override onComponentDidUpdate() {
    life.push(`controller update ${this.state?.count} ${this.props.products?.length}`);
  }
  override onComponentWillUnmount() {
    life.push('controller unmount');
  }
}

class CounterScreen extends BaseControllerScreen<ApplicationScreenProps, State, CounterController> {
  override state = { count: this.getController().first };
  constructor(props: ApplicationScreenProps) {
    super(props, CounterController);
  }
  override childComponentDidMount() {
    life.push('screen mount');
  }
  override screenDidUpdate() {
    life.push('screen update');
  }
  override renderScreen() {
    const { products = [] } = this.getController().props;
    return <Text>{`count ${this.state.count} of ${products.length}`}</Text>;
  }
}

test('a controller is ready before its screen, hears of everything first and changes what the screen shows', () => {
  const navigation = navigationForTest();
  const screen = render(<CounterScreen navigation={navigation} />);
  expect(screen.getByText('count 5 of 0')).toBeTruthy();

  const controller = (screen.UNSAFE_getByType(CounterScreen).instance as CounterScreen).getController();
  act(() => controller.setState({ count: 6 }, () => life.push(`now ${controller.getState().count}`)));
  expect(screen.getByText('count 6 of 0')).toBeTruthy();
  screen.rerender(<CounterScreen navigation={navigation} products={[1, 2]} />);
  expect(screen.getByText('count 6 of 2')).toBeTruthy();
  controller.goBack();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  screen.unmount();
  expect(life).toEqual([
    'controller mount',
    'screen mount',
    'controller update 6 undefined',
    'screen update',
    'now 6',
    'controller update 6 2',
    'screen update',
    'controller unmount',
  ]);
});

test('a screen without a controller and without a constructor', () => {
  class PlainScreen extends BaseControllerScreen {
    override renderScreen() {
      return <Text>{String(this.getController())}</Text>;
    }
  }
  expect(render(<PlainScreen />).getByText('undefined')).toBeTruthy();
});
