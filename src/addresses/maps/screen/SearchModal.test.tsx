import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../../app/storeWith';
import { GeocoderService } from '../../geocoder/GeocoderService';
import { SearchModal } from './SearchModal';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));

const place = (name: string) => ({ name, Point: { pos: '40.22 55.41' } });

test('only the latest text counts, however late the answers come; a failure leaves the list and can be tried again', async () => {
  const answers = new Map<
    string,
    { resolve: (places: object[] | null) => void; reject: (error: Error) => void }
  >();
  const ask = jest.spyOn(GeocoderService.prototype, 'getAddressSuggests').mockImplementation(
    (text) =>
      new Promise((resolve, reject) => {
        answers.set(text, { resolve, reject });
      }),
  );
  const choose = jest.fn();
  const store = storeWith({ maps: { showSearch: true } });
  render(
    <Provider store={store}>
      <SearchModal onSuggestAddressPress={choose} />
    </Provider>,
  );
  const type = async (text: string, rest = 300) => {
    fireEvent.changeText(screen.getByLabelText('Куда доставить?'), text);
    await pass(rest);
  };
  await type('л', 299);
  await type('липовая');
  await type('липовая 5');
  expect(ask.mock.calls.map(([text]) => text)).toEqual(['липовая', 'липовая 5']);
  answers.get('липовая 5')?.resolve([place('Липовая, 5')]);
  await pass();
  answers.get('липовая')?.resolve([]);
  await pass();
  expect(screen.getByText('Липовая, 5')).toBeTruthy();

  await type('<b>');
  answers.get('<b>')?.reject(new Error('500'));
  await pass();
  expect(screen.getByText('Не удалось получить ответ от сервера')).toBeTruthy();
  expect(screen.getByText('Липовая, 5')).toBeTruthy();
  fireEvent.press(screen.getByText('Еще раз'));
  await pass(300);
  answers.get('<b>')?.resolve(null);
  await pass();
  expect(screen.queryByText(/ничего не найдено/)).toBeNull();
  fireEvent.press(screen.getByText('Еще раз'));
  await pass(300);
  answers.get('<b>')?.resolve([]);
  await pass();
  await type('<b>5');
  expect(screen.getByText('По запросу "<b>" ничего не найдено')).toBeTruthy();

  answers.get('<b>5')?.resolve([place('Липовая, 5')]);
  await pass();
  fireEvent.press(screen.getByText('Липовая, 5'));
  expect(choose).toHaveBeenCalledWith([55.41, 40.22]);
  expect(store.getState().maps.showSearch).toBe(false);
});
