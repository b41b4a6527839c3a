/*
 * Takes a cart from one soup to sauces and a recommended dish and partly back, checking the sum on
 * the order button and the requests that the server noted. openCart leaves the guest in the cart
 * with 329 ₽, and the later sums build on one another, so the order of the steps matters.
 */
import type { Page } from '@playwright/test';
import { enterMenu, expect, test } from './test';

/** From the start screen to a cart with a soup for 329 ₽. */
async function openCart(page: Page): Promise<void> {
  await enterMenu(page);
  await page.getByRole('button', { name: 'Супы' }).click();
  const soup = page.getByRole('link', { name: 'Борщ с говядиной', exact: true });
  await soup.getByRole('button', { name: 'В корзину' }).click();
  const tab = page.getByRole('tab', { name: 'Корзина' });
  // The count shows that the soup has been added before the cart is opened.
  await expect(tab).toContainText('1');
  await tab.click();
}

test('extras cost beyond the free ones, and a recommended dish joins the others', async ({
  open,
  server,
}) => {
  const page = await open();
  await openCart(page);
  const order = page.getByRole('button', { name: 'Оформить заказ' });
  await expect(order).toContainText('329 ₽');

  await page.getByRole('button', { name: 'Больше: Чесночный соус' }).click({ clickCount: 3 });
  // One of three is free, and each of the others costs 49 ₽.
  await expect(order).toContainText('427 ₽');
  await expect(page.getByText('98 ₽')).toBeVisible();
  const added = server.demo.journal.list('/cart/addProduct').map(({ body }) => new URLSearchParams(body));
  // The first request added the soup. Three quick clicks have to go out as one request for three.
  expect(added.slice(1).map((sent) => sent.get('product[count]'))).toEqual(['3']);

  await page.getByRole('button', { name: 'Выбрать: Филадельфия' }).click();
  await expect(order).toContainText('1 026 ₽');
  await expect(page.getByRole('button', { name: 'Выбрать: Филадельфия' })).toBeHidden();

  // A pizza has sizes to choose from.
  await page.getByRole('button', { name: 'Выбрать: Пепперони' }).click();
  await expect(page.getByText('30 см').first()).toBeVisible();

  await page.reload();
  await page.getByText('Быстрый заказ').click();
  // The start page asks which offer the cart is to have.
  await page.getByText('Не применять').click();
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.getByRole('tab', { name: 'Корзина' }).click();
  await page.getByRole('button', { name: 'Меньше: Чесночный соус' }).click({ clickCount: 3 });
  // The two paid sauces go: 1 026 − 98 = 928, which is 329 for the soup and 599 for the
  // recommended dish.
  await expect(order).toContainText('928 ₽');
  expect(
    server.demo.journal
      .list('/cart/updateProduct')
      .map(({ query }) => new URLSearchParams(query).get('count')),
  ).toEqual(['0']);
  await expect(page.getByText('Еще 1 бесплатно')).toHaveCount(2);
});
