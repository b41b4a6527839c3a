import type { Page } from '@playwright/test';
import { accept } from '../demo/calls/order';
import { dishId } from '../demo/data/menu';
import { type DemoRestaurant, tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { terminalsOf } from '../demo/data/terminals';
import { PaymentType } from '../demo/enums';
import type { DemoServer } from '../demo/server';
import { ChequeType } from '../src/checkout/orderData/types';
import { ask, bankOf, enterMenu, expect, payWith, pressAsGuestsDo, put, seeNumber, test } from './test';

interface Insides {
  store: { dispatch: (action: object) => unknown; getState: () => { order: { orderLoading: boolean } } };
  navigation: {
    navigate: (name: string, params?: object, options?: object) => void;
    getState: () => { routes: { name: string }[] };
  };
}

interface Fiber {
  memoizedProps?: Partial<Insides>;
  child?: Fiber;
  sibling?: Fiber;
}

/** Gives the page a way to the application's store, and to the navigator above the tabs. */
const reachIn = (page: Page) =>
  page.evaluate(() => {
    const insides: Partial<Insides> = {};
    const visit = (first?: Fiber): void => {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        insides.store ??= fiber.memoizedProps?.store;
        insides.navigation ??= fiber.memoizedProps?.navigation;
        visit(fiber.child);
      }
    };
    const root = document.getElementById('root') as unknown as Record<string, Fiber>;
    visit(root[Object.keys(root).find((key) => key.startsWith('__reactContainer')) ?? '']);
    Object.assign(window, { insides });
  });

/** The screens above the tabs, the last one in front. */
const screens = (page: Page) =>
  page.evaluate(() => {
    const { navigation } = (window as unknown as { insides: Insides }).insides;
    return navigation
      .getState()
      .routes.slice(1)
      .map(({ name }) => name);
  });

/** A guest with a dish for pick-up on the payment screen. */
async function comeToPayment(
  page: Page,
  server: DemoServer,
  restaurant: DemoRestaurant,
  paymentType: number,
) {
  await enterMenu(page, restaurant, restaurant === tihorechye ? undefined : 'Швидке замовлення');
  await expect.poll(() => server.demo.journal.list('/client/state').length).toBeGreaterThan(0);
  const { host, query } = server.demo.journal.list('/client/state').at(-1) ?? {};
  await page.request.post(`http://${host}/cart/addProduct?${query}`, {
    form: { 'product[productID]': dishId(restaurant, 'borsch'), 'product[count]': 1 },
  });
  await ask(page, server, '/cart/orderType', '&orderType=1');
  const terminal = terminalsOf(restaurant.ID)[0]?.ID;
  await ask(page, server, '/cart/addressChange', `&isDelivery=false&terminalID=${terminal}`);
  const recipient = `&receiptRecipient=${restaurant === tihorechye ? '79161234567' : '380501234567'}`;
  await ask(
    page,
    server,
    '/cart/setOrderData',
    `&name=Anna&phone=79990000000&paymentType=${paymentType}&receiptSendType=${ChequeType.sms}${recipient}`,
  );
  await page.reload();
  await page.getByText(restaurant === tihorechye ? 'Быстрый заказ' : 'Швидке замовлення').click();
  await expect(page.getByRole('tab', { name: /Корзина|Кошик/ })).toContainText('1');
  await reachIn(page);
  await page.evaluate(() =>
    (window as unknown as { insides: Insides }).insides.navigation.navigate('Payment'),
  );
  await page.getByRole('button', { name: /^(Заказать|Замовити)$/i }).dblclick();
  return page.frameLocator('iframe');
}

/** How far the order is. The home screen below may have heard of it too. */
const status = (page: Page, title: string) =>
  page.getByText(title, { exact: true }).filter({ visible: true });

const finished = ['Payment', 'OrderComplete'];

for (const restaurant of [tihorechye, vyshnehrad]) {
  test(`${restaurant.Name}: a refused card, then another, and the bank leads back to the order`, async ({
    open,
    server,
  }) => {
    const page = await open();
    const bank = await comeToPayment(page, server, restaurant, PaymentType.Online);
    await payWith(page, 2);
    await expect(bank.getByRole('alert')).toBeVisible();
    await page.waitForTimeout(2500);
    expect(await screens(page)).not.toContain('OrderComplete');
    await payWith(page, 1);
    await expect.poll(() => screens(page)).toEqual(finished);
    // The guest has pressed twice.
    expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(1);
  });
}

test('who is led home before the restaurant hears of his money orders anew, and not the same again', async ({
  open,
  server,
}) => {
  const page = await open();
  await comeToPayment(page, server, tihorechye, PaymentType.Online);
  await payWith(page, 5);
  await expect.poll(() => screens(page)).toEqual(finished);
  await expect(status(page, 'Оплата обрабатывается')).toBeVisible();
  await page.getByRole('button', { name: /^Закрыть$/i }).click();
  await expect.poll(() => screens(page)).toEqual([]);

  const { query } = server.demo.journal.list('/ajax/checkOrder').at(-1) ?? {};
  const order = server.demo.orders.find(new URLSearchParams(query).get('orderID') ?? '');
  if (order) accept(server.demo, order);
  // The home page asks every ten seconds.
  await expect(status(page, 'Оплата обрабатывается')).toBeHidden({ timeout: 30_000 });
  await expect(page.getByRole('tab', { name: 'Корзина' })).not.toContainText('1');
  await put(page, server, 'borsch');
  await page.getByRole('tab', { name: 'Корзина' }).click();
  await page.getByRole('button', { name: /^Оформить заказ/ }).click();
  await page.getByRole('radio', { name: 'Не перезванивать' }).click();
  await page.getByRole('button', { name: 'Далее' }).click();
  await page.getByRole('textbox', { name: /^Электронная почта/ }).fill('anna@example.com');
  await page.getByRole('button', { name: /^Заказать$/i }).click();
  await expect.poll(() => screens(page)).toEqual(['Order', 'Payment', 'OnlinePayment']);
  expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(2);
});

test('an order that has emptied the cart is paid in the end, after a dead line, a reload and a refused card', async ({
  open,
  server,
}) => {
  const page = await open();
  server.demo.switches.set({ path: '/api/json/processing', status: 500, times: 2 });
  const bank = await comeToPayment(page, server, vyshnehrad, PaymentType.Online);
  const pay = page.getByRole('button', { name: /^Замовити$/i });
  await expect(page.getByText('У Вас є незавершене замовлення')).toBeVisible();
  await page.reload();
  await page.getByText('Швидке замовлення').click();
  await expect(pay).toBeVisible();
  await expect(page.getByText('129 ₴').last()).toBeVisible();
  await reachIn(page);
  await pay.click();
  await payWith(page, 2);
  await bank.getByText('Повернутися до магазину').click();
  await expect(status(page, 'Оплата не пройшла')).toBeVisible();
  await page.getByRole('button', { name: /^Закрити$/i }).click();
  await pay.click();
  await payWith(page, 1);
  await expect.poll(() => screens(page)).toEqual(finished);
  expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(1);
});

test('whom the bank sends back unpaid reads so, and orders once more with another card', async ({
  open,
  server,
}) => {
  const page = await open();
  const bank = await comeToPayment(page, server, tihorechye, PaymentType.Online);
  await payWith(page, 2);
  await bank.getByText('Вернуться в магазин').click();
  await expect(status(page, 'Оплата не прошла')).toBeVisible();
  await expect(page.getByText(/оператор свяжется|начали готовить/)).toBeHidden();
  await page.goBack();
  await page.keyboard.press('Escape');
  expect(await screens(page)).toEqual(finished);
  await page.getByRole('button', { name: /^Закрыть$/i }).click();
  await expect(page.getByText('У Вас есть незавершенный заказ').last()).toBeVisible();
  await page.getByRole('button', { name: /^Заказать$/i }).click();
  await payWith(page, 1);
  await seeNumber(page, 'Заказ');
  await expect(page.getByText(/оператор свяжется|начали готовить/)).toBeVisible();
});

test('a bank that never leads back, and another phone: the restaurant says that the order is paid', async ({
  open,
  server,
}) => {
  const page = await open();
  await comeToPayment(page, server, tihorechye, PaymentType.QR);
  server.demo.switches.set({ path: '/ajax/checkOrder', status: 500, times: 2 });
  const bank = await bankOf(page);
  await bank.getByRole('button', { name: 'Оплатить как с другого телефона' }).click();
  await expect.poll(() => screens(page)).toEqual(finished);
});

test('Back does nothing at the bank; a guest who closes its page unpaid may order again', async ({
  open,
  server,
}) => {
  const page = await open();
  const bank = await comeToPayment(page, server, tihorechye, PaymentType.Online);
  await expect(bank.getByText('Учебный банк')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.goBack();
  expect(await screens(page)).toEqual(['Payment', 'OnlinePayment']);
  await page.getByRole('button', { name: 'Закрыть' }).click();
  await expect.poll(() => screens(page)).toEqual(['Payment']);
  const isBusy = () =>
    page.evaluate(
      () => (window as unknown as { insides: Insides }).insides.store.getState().order.orderLoading,
    );
  await expect.poll(isBusy).toBe(false);
});

test('an order that has emptied the cart is paid from wherever the guest has gone, be it in another tab', async ({
  context,
  open,
  server,
}) => {
  const page = await open();
  await comeToPayment(page, server, vyshnehrad, PaymentType.Online);
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const pay = button(/^Замовити$/i);
  const tab = (name: string) => page.getByRole('tab', { name });
  await button('Закрити').click();
  await expect(page.locator('iframe')).toBeHidden();
  await page.goBack();
  await tab('Кошик').click();
  await button('Сплатити').click();
  await expect(pay).toBeVisible();
  await page.goBack();
  await tab('Головна').click();
  await button(/Очікує оплати/).click();
  await expect(pay).toBeVisible();
  await page.goBack();
  for (const place of [vyshnehrad.town, tihorechye.Name, tihorechye.town, vyshnehrad.Name]) {
    await page.getByRole('button', { name: place, exact: true }).click();
  }
  await expect(pay).toBeVisible();

  const other = await context.newPage();
  await other.addInitScript(pressAsGuestsDo);
  await other.goto(server.url);
  await other.getByText('Швидке замовлення').click();
  await other.getByRole('button', { name: /^Замовити$/i }).click();
  await payWith(other, 1);
  for (const one of [other, page]) await expect(one.getByText(/^Замовлення № 1/).last()).toBeVisible();
  expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(1);
});

for (const restaurant of [tihorechye, vyshnehrad]) {
  test(`${restaurant.Name}: an order to be paid at the bank whose answer is lost is paid all the same`, async ({
    open,
    server,
  }) => {
    const page = await open();
    server.demo.switches.set({ path: '/ajax/sendOrderV3', lost: true });
    await comeToPayment(page, server, restaurant, PaymentType.Online);
    await payWith(page, 1);
    await expect.poll(() => screens(page)).toEqual(finished);
    expect(server.demo.journal.list('/ajax/sendOrderV3')).toHaveLength(1);
  });
}

test('an order whose answer is lost counts as an order', async ({ open, server }) => {
  const page = await open();
  server.demo.switches.set({ path: '/ajax/sendOrderV3', lost: true });
  await comeToPayment(page, server, tihorechye, PaymentType.Cash);
  await expect(page.getByRole('alertdialog')).toContainText('Заказ успешно оформлен');
  await expect.poll(() => screens(page)).toEqual([]);
});
