/*
 * Renders a hall's card inside a store and checks its texts and its route button. Opening links is
 * replaced by a mock, so the tests decide whether the maps application answers. Each test changes
 * only the fields it is about, on top of one complete hall.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { openLink } from '../../platform/links';
import { HallCard } from './HallCard';

jest.mock('../../platform/links', () => ({ openLink: jest.fn() }));

/**
 * `Phones` is empty, so the phone row must be absent in the working hours test.
 */
const hall = {
  ID: 'H1',
  Title: 'На Липовой',
  Address: 'Липовая, 12',
  Photos: '/upload/one.webp\n/upload/two.webp',
  Phones: [],
  WorkTime: 'зал: 8:00–24:00;<b>доставка</b>: всегда',
  Latitude: 55.41,
  Longitude: 40.22,
};

const show = (fields = {}) =>
  render(
    <Provider store={storeWith({})}>
      <HallCard hall={{ ...hall, ...fields }} index={0} />
    </Provider>,
  );

test.each([
  ['two lines', hall.WorkTime, ['Зал: 8:00–24:00', 'Доставка: всегда']],
  ['one line', 'круглосуточно', ['Круглосуточно']],
])('working hours of %s', (_, WorkTime, lines) => {
  show({ WorkTime });
  for (const line of lines) expect(screen.getByText(line)).toBeTruthy();
  expect(screen.queryByText('Телефон')).toBeNull();
});

test('the way there opens in the maps application, or else on their site', async () => {
  // The first call stands for the missing application and the second for the site, so the fallback
  // is seen as two calls.
  jest.mocked(openLink).mockRejectedValueOnce(new Error('no such application')).mockResolvedValueOnce();
  show();
  fireEvent.press(screen.getByText('Как добраться'));
  await waitFor(() => expect(openLink).toHaveBeenCalledTimes(2));
  // Longitude goes before latitude here, the reverse of the hall's fields.
  const query = '?whatshere[point]=40.22,55.41&z=16';
  expect(openLink).toHaveBeenNthCalledWith(1, `yandexmaps://${query}`);
  expect(openLink).toHaveBeenNthCalledWith(
    2,
    expect.stringMatching(/^https:.*\?whatshere\[point\]=40\.22,55\.41&z=16$/),
  );
});

test('nobody is sent to a place that is not on the map', () => {
  show({ Latitude: 0 });
  expect(screen.queryByText('Как добраться')).toBeNull();
});
