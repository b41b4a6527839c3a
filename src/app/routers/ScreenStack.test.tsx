import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { ScreenStackItem } from 'react-native-screens';
import { Provider } from 'react-redux';
import { screens as applicationScreens, type ScreenTable } from '../screens';
import { storeWith } from '../storeWith';
import { ScreenStack } from './ScreenStack';

function Cabinet() {
  const { navigate } = useNavigation<{ navigate: (name: string) => void }>();
  const [step, setStep] = useState('Первый');
  return (
    <>
      <Text onPress={() => setStep('Второй')}>{step}</Text>
      <Text onPress={() => navigate('ProfileScreen')}>Профиль</Text>
    </>
  );
}
const Profile = () => <Text>Анна</Text>;
const screens = { Cabinet: { component: Cabinet }, ProfileScreen: { component: Profile } };

test('with another owner the screens begin anew', () => {
  const store = storeWith({});
  const of = (owner: string) => (
    <Provider store={store}>
      <NavigationContainer>
        <ScreenStack screens={screens as unknown as ScreenTable} owner={owner} />
      </NavigationContainer>
    </Provider>
  );
  const { rerender } = render(of('1'));
  fireEvent.press(screen.getByText('Первый'));
  fireEvent.press(screen.getByText('Профиль'));
  rerender(of('1'));
  expect(screen.getByText('Анна')).toBeTruthy();
  rerender(of('2'));
  expect(screen.queryByText('Анна')).toBeNull();
  expect(screen.getByText('Первый')).toBeTruthy();
});

test('a payment opens above a promotion that a link has opened meanwhile', () => {
  const { Action, OnlinePayment } = applicationScreens;
  const table = {
    Action: { ...Action, component: Profile },
    OnlinePayment: { ...OnlinePayment, component: Profile },
  };
  const routes = [{ name: 'Action', params: { id: '1' } }, { name: 'OnlinePayment' }];
  render(
    <Provider store={storeWith({})}>
      <NavigationContainer initialState={{ routes }}>
        <ScreenStack screens={table as unknown as ScreenTable} />
      </NavigationContainer>
    </Provider>,
  );
  // iOS draws whatever is pushed below the modals.
  expect(screen.UNSAFE_getAllByType(ScreenStackItem).at(-1)?.props.stackPresentation).not.toBe('push');
});
