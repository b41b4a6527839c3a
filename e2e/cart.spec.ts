import type { Page } from '@playwright/test';
import type { DemoServer } from '../demo/server';
import type { Switch } from '../demo/switches';
import { cartOf, enterMenu, expect, put, test } from './test';

/** Opens the cart with these dishes in it. */
async function openCart(page: Page, server: DemoServer, ...dishes: string[]): Promise<void> {
  await enterMenu(page);
  for (const dish of dishes) await put(page, server, dish);
  await page.getByRole('tab', { name: 'Корзина' }).click();
}

const failures: Record<string, Omit<Switch, 'path'>> = {
  fails: { status: 500 },
  refuses: { code: 7, message: 'Касса закрыта' },
  'talks nonsense': { body: '<html>' },
  'never answers': { hang: true },
};

for (const [behaviour, failure] of Object.entries(failures)) {
  test(`a server that ${behaviour} costs the guest the cart for a while, and nothing else`, async ({
    open,
    page,
    server,
  }) => {
    await page.clock.install();
    await open();
    await openCart(page, server, 'borsch');
    const order = page.getByRole('button', { name: 'Оформить заказ' });
    await expect(order).toContainText('329 ₽');
    const menu = page.getByRole('tab', { name: 'Меню' });
    await menu.click();
    server.demo.switches.set({ path: '/client/state', ...failure });
    const retry = page.getByRole('button', { name: 'Обновить корзину' });
    const visitCart = async () => {
      await page.getByRole('tab', { name: 'Корзина' }).click();
      if (failure.hang) await page.clock.fastForward(30_000);
      await expect(retry).toBeVisible();
      await expect(order).toContainText('329 ₽');
    };
    await visitCart();
    await menu.click();
    await expect(page.getByRole('button', { name: 'Супы' })).toBeVisible();

    await visitCart();
    server.demo.switches.clear();
    await retry.click();
    await expect(page.getByText('Ввести промокод')).toBeVisible();
    await expect(retry).toBeHidden();
  });
}

test('a promo code by keyboard: refused, taken, and why it doesn’t apply yet', async ({
  open,
  page,
  server,
}) => {
  await open();
  await openCart(page, server, 'borsch');
  await page.getByRole('button', { name: 'Ввести промокод' }).press('Enter');
  await expect(page.getByPlaceholder('Введите промокод')).toBeFocused();
  // A sheet that is still on its way in takes no presses.
  await page.keyboard.type('лиса', { delay: 150 });
  await page.keyboard.press('Enter');
  await expect(page.getByText('Такого промокода нет')).toBeVisible();
  await page.keyboard.press('ControlOrMeta+a');
  await page.keyboard.type('lisa20');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Промокод успешно активирован')).toBeVisible();

  const remark = page.getByRole('alertdialog');
  await expect(remark).toContainText('Промокод сработает, если добавить блюд ещё на 1671 ₽');
  await expect(page.getByPlaceholder('Введите промокод')).toBeHidden();
  await remark.getByRole('button').click();
  await page.getByRole('button', { name: 'Отмена' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Удалить' }).click();
  await expect(page.getByText('Ввести промокод')).toBeVisible();
});

test('the cart is cleared of what is sold out, or of everything', async ({ open, page, server }) => {
  await open();
  await openCart(page, server, 'borsch');
  const clear = async (choice?: string) => {
    await page.getByRole('button', { name: 'Очистить корзину?' }).click();
    if (choice) await page.getByRole('radio', { name: choice }).click();
    await page.getByRole('button', { name: 'Продолжить' }).click();
  };
  const sent = () =>
    server.demo.journal
      .list('/cart/removeCartContent')
      .map(({ query }) => new URLSearchParams(query).get('onlyUnavailable'));
  server.demo.switches.set({
    path: '/client/state',
    merge: { Cart: { Content: { 0: { Active: false } } } },
  });
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByRole('tab', { name: 'Корзина' }).click();
  await expect(page.getByText('НЕДОСТУПНО')).toBeVisible();
  await clear();
  await expect.poll(sent).toEqual(['true']);
  await clear('Все');
  await expect.poll(sent).toEqual(['true', 'false']);
  await expect(page.getByText('Корзина пуста', { exact: true })).toBeVisible();
});

/** By hand, to the left. */
async function swipe(page: Page, dish: string): Promise<void> {
  const { x, y, width } = (await page.getByText(dish, { exact: true }).boundingBox()) ?? {};
  if (x === undefined || y === undefined || width === undefined) throw new Error(`No ${dish}`);
  await page.mouse.move(x + width / 2, y + 5);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 - 120, y + 5, { steps: 10 });
  await page.mouse.up();
}

test('a guest changes his mind about what is in the cart', async ({ open, server }) => {
  const page = await open();
  const requests = (path: string) =>
    server.demo.journal.list(path).map(({ query }) => new URLSearchParams(query).get('count'));
  await openCart(page, server, 'borsch', 'olivier', 'solyanka', 'chicken-soup');

  const more = page.getByRole('button', { name: 'Больше: Борщ с говядиной' });
  await expect(more).toBeEnabled();
  await more.focus();
  // Shortly after one another on a busy machine too.
  await Promise.all([page.keyboard.press('Enter'), page.keyboard.press('Enter')]);
  await expect(page.getByText('987 ₽')).toBeVisible();
  await expect(more).toBeFocused();
  expect(requests('/cart/updateProduct')).toEqual(['3']);

  await page.getByRole('button', { name: 'Меньше: Оливье с ветчиной' }).click();
  await expect(page.getByText('Оливье с ветчиной', { exact: true })).toBeHidden();
  await page.getByRole('button', { name: 'Удалить: Борщ с говядиной' }).press('Enter');
  await expect(page.getByText('Борщ с говядиной', { exact: true })).toBeHidden();

  // Behind a closed line there is nothing to be pressed.
  const remove = page.getByRole('button', { name: 'Удалить: Солянка' });
  await expect(remove).toHaveCount(1);
  server.demo.switches.set({ path: '/cart/removeProduct', times: 1, code: 1 });
  await swipe(page, 'Солянка');
  await remove.filter({ hasText: 'Удалить' }).click();
  await expect(remove).toHaveCount(1);
  const soup = page.getByText('Солянка', { exact: true });
  await expect
    .poll(() => soup.evaluate((text) => text.checkVisibility({ opacityProperty: true })))
    .toBe(true);
  expect(await cartOf(page, server)).toHaveLength(2);

  await swipe(page, 'Солянка');
  await remove.filter({ hasText: 'Удалить' }).click();
  await expect(soup).toBeHidden();
  expect(requests('/cart/removeProduct')).toEqual(['1', '3', '1', '1']);
  expect(await cartOf(page, server)).toMatchObject([{ Name: 'Куриный суп с лапшой' }]);
});
