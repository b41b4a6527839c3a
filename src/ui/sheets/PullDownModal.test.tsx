import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal, Text } from 'react-native';
import { navigationForTest } from '../screens/navigationForTest';
import { ModalBottomSheet } from './ModalBottomSheet';
import { PullDownModal } from './PullDownModal';

const pressBack = () => act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose?.());

test('a pull-down sheet closes itself and opens again once its owner has taken the wish back', () => {
  const events: string[] = [];
  const sheet = (isVisible: boolean, unclosable = false) => (
    <PullDownModal
      isVisible={isVisible}
      unclosable={unclosable}
      onBackdropPress={() => events.push('backdrop')}
      onHide={() => events.push('hidden')}
    >
      <Text>Содержимое</Text>
    </PullDownModal>
  );
  render(sheet(true, true));
  pressBack();
  expect(events).toEqual([]);

  screen.rerender(sheet(true));
  pressBack();
  expect(events).toEqual(['backdrop', 'hidden']);
  expect(screen.queryByText('Содержимое')).toBeNull();
  screen.rerender(sheet(true));
  expect(screen.queryByText('Содержимое')).toBeNull();
  screen.rerender(sheet(false));
  screen.rerender(sheet(true));
  screen.getByText('Содержимое');
});

test('a bottom sheet stays until its owner hides it', () => {
  const closeModal = jest.fn();
  const sheet = (isVisible: boolean) => (
    <ModalBottomSheet isVisible={isVisible} closeModal={closeModal} showCloseButton>
      <Text>Содержимое</Text>
    </ModalBottomSheet>
  );
  render(sheet(true));
  fireEvent.press(screen.getByText('Закрыть'));
  expect(closeModal).toHaveBeenCalled();
  screen.getByText('Содержимое');
  screen.rerender(sheet(false));
  expect(screen.queryByText('Содержимое')).toBeNull();
});

test('a sheet that a link covers tells its owner, and can be opened again', () => {
  const navigation = navigationForTest();
  const closeModal = jest.fn();
  const sheet = (isVisible: boolean) => (
    <NavigationContext value={navigation as never}>
      <ModalBottomSheet isVisible={isVisible} closeModal={closeModal} />
    </NavigationContext>
  );
  render(sheet(false));
  navigation.emit('blur');
  expect(closeModal).not.toHaveBeenCalled();
  screen.rerender(sheet(true));
  navigation.emit('blur');
  expect(closeModal).toHaveBeenCalled();
});
