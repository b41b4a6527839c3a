import type { Locator } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import { terminalsOf } from '../demo/data/terminals';
import { PaymentType } from '../demo/enums';
import { ChequeType } from '../src/checkout/orderData/types';
import { ask, cartOf, enterMenu, expect, put, test } from './test';

/** In ms. By the second press, what the first one has led to lies under the pointer. */
const NEXT_COMES = 200;

async function pressTwice(target: Locator): Promise<void> {
  const page = target.page();
  await target.click();
  await page.waitForTimeout(NEXT_COMES);
  for (const turn of ['down', 'up'] as const) await page.mouse[turn]({ clickCount: 2 });
}

test('who presses everything twice gets what he wants once, and misses nothing on the way', async ({
  open,
  server,
}) => {
  const page = await open();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const heading = (name: string | RegExp) => page.getByRole('heading', { name });
  const names = async () => (await cartOf(page, server)).map(({ Name }) => Name);
  await enterMenu(page);
  await pressTwice(button('Супы'));
  await expect(heading('Супы')).toBeVisible();
  server.demo.switches.set({ path: '/cart/addProduct', code: 1, times: 1 });
  const soup = page.getByRole('link', { name: 'Борщ с говядиной', exact: true });
  await soup.getByRole('button').last().click();
  await pressTwice(page.getByRole('alertdialog').getByRole('button'));
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(await names()).toEqual([]);

  for (const dish of ['borsch', 'solyanka', 'tom-yum']) await put(page, server, dish);
  await ask(page, server, '/cart/setOrderData', `&paymentType=${PaymentType.Cash}`);
  await page.getByRole('tab', { name: 'Корзина' }).click();
  await pressTwice(button('Удалить: Борщ с говядиной'));
  await expect.poll(names).toEqual(['Солянка', 'Том ям с креветками']);
  await pressTwice(button('Выбрать: Филадельфия'));
  await expect.poll(names).toEqual(['Солянка', 'Том ям с креветками', 'Филадельфия']);

  await pressTwice(button(/^Оформить заказ/));
  await button('Куда доставить?').click();
  await page.getByRole('radio', { name: 'Самовывоз' }).click();
  await page.getByRole('radio', { name: /\d/ }).first().click();
  await pressTwice(button('Выбрать'));
  await button(/^Телефон/).click();
  await page.getByRole('textbox', { name: 'Телефон' }).pressSequentially('9161234567', { delay: 20 });
  await page.getByRole('textbox', { name: /^Имя/ }).fill('Аня');
  await pressTwice(button('Сохранить'));
  await page.getByRole('radio', { name: 'Не перезванивать' }).click();
  await pressTwice(button('Далее'));
  await page.getByRole('radio', { name: 'Печатный чек с заказом' }).click();
  await pressTwice(button(/^Заказать$/i));
  await expect(heading('Информация о заказе')).toBeVisible();
  expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(1);
});

test('on a slow phone, who presses "Далее" once more orders nothing that he has had no time to read', async ({
  open,
  server,
}) => {
  const page = await open();
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const orders = () => server.demo.journal.list('/ajax/sendOrderV3').length;
  await enterMenu(page);
  await put(page, server, 'borsch', { count: 4 });
  await ask(page, server, '/cart/orderType', '&orderType=1');
  const terminal = terminalsOf(tihorechye.ID)[0]?.ID;
  await ask(page, server, '/cart/addressChange', `&isDelivery=false&terminalID=${terminal}`);
  const guest = `&name=Anna&phone=79161234567&paymentType=${PaymentType.Cash}`;
  const receipt = `&receiptSendType=${ChequeType.sms}&receiptRecipient=79161234567`;
  await ask(page, server, '/cart/setOrderData', guest + receipt);
  await page.getByRole('tab', { name: 'Корзина' }).click();
  await button(/^Оформить заказ/).click();
  await page.getByRole('radio', { name: 'Не перезванивать' }).click();

  const { x = 0, y = 0 } = (await button('Далее').boundingBox()) ?? {};
  const press = () => page.touchscreen.tap(x + 20, y + 20);
  const devtools = await page.context().newCDPSession(page);
  const slowDown = (times: number) => devtools.send('Emulation.setCPUThrottlingRate', { rate: times });
  await slowDown(8);
  const impatience = page.waitForTimeout(800);
  await press();
  // The browser would tell of the next screen as late.
  await slowDown(1);
  await button(/^Заказать$/i).waitFor();
  await impatience;
  await press();
  await page.waitForTimeout(1000);
  expect(orders()).toBe(0);
  await press();
  await expect.poll(orders).toBe(1);
});
