import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../app/storeWith';
import { Injector } from '../core/Injector';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import type { ScreenProps } from '../navigation/routeParams';
import { ViewSettingsService, ZelvosettingsService } from '../restaurants/viewSettings';
import { navigationForTest } from '../ui/screens/navigationForTest';
import { CabinetScreen } from './CabinetScreen';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useNavigation: () => ({}),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = () => act(() => jest.advanceTimersByTimeAsync(50));

test('a code for friends that was lost on its way is asked for when the guest comes back', async () => {
  Injector.getInstance().inject(ViewSettingsService, new ZelvosettingsService());
  const answers: FakeAnswers = { '/api/json/referral-code': new Failing(500) };
  fakeServer(answers);
  const navigation = navigationForTest();
  render(
    <Provider store={storeWith({ cabinet: { auth: true } })}>
      <CabinetScreen
        {...({ navigation, route: { key: 'Cabinet', name: 'Cabinet' } } as unknown as ScreenProps<'Cabinet'>)}
      />
    </Provider>,
  );
  await wait();
  expect(screen.queryByText('ЛИСА')).toBeNull();
  answers['/api/json/referral-code'] = { Code: { Text: 'ЛИСА' } };
  navigation.emit('blur');
  navigation.emit('focus');
  await wait();
  expect(screen.getByText('ЛИСА')).toBeTruthy();
});
