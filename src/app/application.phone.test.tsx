import { send } from '../../demo/askForTest';
import { phoneForTest } from './phoneForTest';

let phone: Awaited<ReturnType<typeof phoneForTest>>;
beforeEach(async () => {
  phone = await phoneForTest();
});
afterEach(() => phone.close());

/** In ms, for a whole journey on a busy machine. */
const JOURNEY = 180_000;

async function orderSoupForPickup(): Promise<void> {
  const { find, press } = phone;
  await press('Меню');
  await press('Супы');
  await press('В корзину');
  await find('1');
  await press('Корзина');
  await press(/^Оформить заказ/i);
  await press('Куда доставить?');
  await press('Самовывоз');
  await press('ул. Липовая, 12');
  await press('Выбрать');
}

test(
  'a new guest orders for cash, on a line that drops in the middle of answers',
  async () => {
    const { answer, find, press, server, start, type } = phone;
    for (const path of ['/api/json/restaurants', '/cart/addProduct', '/ajax/sendOrderV3']) {
      server.demo.switches.set({ path, lost: true, times: 1 });
    }
    await start();
    await press('Повторить попытку');
    await press('Лисавета в Тихоречье');
    await press('Быстрый заказ');
    await orderSoupForPickup();
    await press('Номер телефона');
    await type('Телефон', '9161234567');
    await type('Имя', 'Аня');
    await press(/^Сохранить$/i);
    await press('Не перезванивать');
    await press('ДАЛЕЕ');
    await press('Печатный чек с заказом');
    await press(/^Изменить$/i);
    await press(/^Наличными/);
    await press('ЗАКАЗАТЬ');
    await answer('Заказ успешно оформлен', 'OK');
    await press('Корзина');
    await find('Корзина пуста');
    expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(1);
  },
  JOURNEY,
);

test(
  'a guest signs in, comes back another day, and pays in the application of his bank',
  async () => {
    const { find, page, press, server, start, turn, type } = phone;
    await start();
    await press('Лисавета в Тихоречье');
    await press('Войти');
    await type('Телефон', '9010101010');
    await press('Далее');
    const captcha = await page();
    const token = server.demo.captcha.issue('invisible');
    captcha.onMessage?.({ nativeEvent: { url: 'about:blank', data: token } } as never);
    await find('Войти');
    await type('Код из 4 цифр', server.demo.guests.codeOf('79010101010') ?? '');
    await press('Войти');
    await find('Кабинет');

    await start();
    await orderSoupForPickup();
    await press('Не перезванивать');
    await press('ДАЛЕЕ');
    await press('ЗАКАЗАТЬ');
    const { source } = await page();
    await turn('background');
    // This card's bank doesn't lead back to the shop.
    const card = { 'content-type': 'application/x-www-form-urlencoded' };
    await send((source as { uri: string }).uri, 'POST', 'number=4000000000000003', undefined, card);
    await turn('active');
    await find('Статус заказа');
    await find(/оператор свяжется|начали готовить/);
  },
  JOURNEY,
);
