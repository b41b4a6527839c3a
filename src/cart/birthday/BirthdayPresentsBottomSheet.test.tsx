import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { fakeServer } from '../../core/server/fakeServer';
import { BirthdayPresentsBottomSheet } from './BirthdayPresentsBottomSheet';

AppConfigService.getInstance().setImageSizes();

afterEach(() => jest.restoreAllMocks());

test('one present for one wish, and the sheet closes when it could not be had', async () => {
  const Presents = ['Торт', 'Чай'].map((Name) => ({
    ProductID: Name,
    Product: { ID: Name, Name, Description: '' },
  }));
  const store = storeWith({
    cabinet: { auth: true },
    bdayPresents: { enabled: true, settings: { CanOrderFrom: null, CanOrderTo: null, Presents } },
  });
  const requests = fakeServer({ '/cart/addProduct': { CartChanged: false }, '/client/state': {} });
  const onComplete = jest.fn();
  render(
    <Provider store={store}>
      <BirthdayPresentsBottomSheet onComplete={onComplete} onLayout={() => {}} />
    </Provider>,
  );
  fireEvent.press(screen.getByLabelText('Выбрать: Торт'));
  fireEvent.press(screen.getByLabelText('Выбрать: Торт'));
  fireEvent.press(screen.getByLabelText('Выбрать: Чай'));
  await act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  expect(requests.filter(({ pathname }) => pathname === '/cart/addProduct')).toHaveLength(1);
  expect(onComplete).toHaveBeenCalledTimes(1);
});
