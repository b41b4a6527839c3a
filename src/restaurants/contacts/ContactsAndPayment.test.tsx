/*
 * Renders the contacts and payment screen in its three forms and checks the texts that reach the
 * customer. `show` first writes the settings into the shared `AppConfigService` instance and then
 * renders under a fresh store, because the components read that instance while they render.
 * Opening of links is mocked, so a press on a phone number leaves a recorded URL to compare.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { AppConfigService } from '../../core/AppConfigService';
import { openLink } from '../../platform/links';
import { ContactsAndPayment } from './ContactsAndPayment';

// The mock returns a promise because the code that dials awaits it.
jest.mock('../../platform/links', () => ({ openLink: jest.fn(async () => undefined) }));

/**
 * The separators differ on purpose of coverage: `<br>`, `<br/>` and `;` must all split a text into
 * lines. The same hours come twice, so two equal lines have to survive.
 */
const office = {
  ID: 'C1',
  Name: 'Офис',
  Address: 'Липовая, 12<br> второй этаж',
  ContactPhone: '+7 (800) 000-20-12; 12-34<br/>56-78',
  WorkTime: 'Будни:<br/>10:00–22:00<br/>Выходные:<br/>10:00–22:00',
  ContactEmail: '',
};

function show(config: object) {
  const settings = AppConfigService.getInstance();
  settings.updateConfig({ ...config });
  // The second contact differs by `Active: false` and is expected to stay hidden. Only the card
  // flag is set, so cash must not be listed.
  const store = storeWith({
    restaurants: {
      contacts: { 0: office, 1: { ...office, ID: 'C2', Name: 'Закрыт', Active: false } },
      deliveryAndPay: { EnablePayCardCourier: true },
    },
  });
  render(
    <Provider store={store}>
      <ContactsAndPayment />
    </Provider>,
  );
}

test('contacts show line by line, and each number can be called', () => {
  show({ clickToCallEnabled: true });
  expect(screen.getByText('Липовая, 12')).toBeTruthy();
  expect(screen.getByText('второй этаж')).toBeTruthy();
  expect(screen.queryByText('Закрыт')).toBeNull();
  expect(screen.getAllByText('10:00–22:00')).toHaveLength(2);
  expect(screen.queryByText('Электронная почта:')).toBeNull();
  for (const number of ['+7 (800) 000-20-12', '12-34', '56-78']) fireEvent.press(screen.getByText(number));
  // Everything but digits is dropped, so `12-34` is dialled as `tel:1234`. The calls are recorded
  // by the time the presses return, since the handler reaches `openLink` before its first wait.
  expect(jest.mocked(openLink).mock.calls).toEqual([['tel:78000002012'], ['tel:1234'], ['tel:5678']]);
});

test.each([
  ['cards', {}, 'Банковской картой'],
  ['QR codes', { enablePaymentTypeQR: true }, 'По QR коду'],
])('the courier takes %s', (_, config, text) => {
  show(config);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText('Наличными')).toBeNull();
});

test("the restaurant's own pages stand in place of all that, the laid out one first", () => {
  const customDeliveryScreen = { terms: ['Условия', ['Бесплатно', 'от 1000 ₽']] };
  show({ showCustomDelivery: true, customDeliveryScreen });
  expect(screen.getByText('от 1000 ₽')).toBeTruthy();
  expect(screen.queryByText('Офис')).toBeNull();

  // Both kinds of page are configured here, and the laid out one has to win. `video` is no known
  // element type, so it shows as a message beside the valid section.
  const deliveryScreenConstructor = [{ type: 'section', value: 'Мы рядом' }, { type: 'video' }];
  show({ showCustomDelivery: true, customDeliveryScreen, deliveryScreenConstructor });
  expect(screen.getByText('Мы рядом')).toBeTruthy();
  expect(screen.getByText('Unknown type: video')).toBeTruthy();
  expect(screen.queryByText('от 1000 ₽')).toBeNull();
});
