/*
 * Follows a guest with a past through his cabinet: the list of his orders, one of them repeated,
 * and a dish paid with points. enterCabinet ties the browser's session to a known guest on the
 * server, which spares the tests the login form. The demo's switches then slow down or fail the
 * requests, and pagesOf reads from the journal which pages of orders were really asked for.
 */
import type { Page } from '@playwright/test';
import type { DemoServer } from '../demo/server';
import { cartOf, enterMenu, expect, test } from './test';

/** Opens the cabinet as the guest with 14 past orders. */
async function enterCabinet(page: Page, server: DemoServer): Promise<void> {
  await enterMenu(page);
  // The menu must have been entered first, as the session's id is taken from the first reading of
  // the state. The guest is then set on the server, and the page knows of him only after the
  // reload.
  const [reading] = server.demo.journal.list('/client/state');
  const session = new URLSearchParams(reading?.query).get('session') ?? '';
  server.demo.sessions.find(session).guest = server.demo.guests.find('79010101010');
  await page.reload();
  await page.getByRole('tab', { name: 'Кабинет' }).click();
}

/**
 * Gives each request as "take,skip": "6,12" asks for six orders after the first twelve.
 */
const pagesOf = (server: DemoServer) =>
  server.demo.journal.list('/api/json/user/orders').map(({ query }) => {
    const params = new URLSearchParams(query);
    return [params.get('take'), params.get('skip')].join();
  });

test('a guest goes back through all his orders, and has one of them once more', async ({ open, server }) => {
  const page = await open();
  // The first page doesn't fill it.
  await page.setViewportSize({ width: 768, height: 1024 });
  await enterCabinet(page, server);
  server.demo.switches.set({ path: '/api/json/user/orders', delay: 300 });
  await page.getByRole('button', { name: 'История заказов' }).click();
  const orders = page.getByRole('button', { name: /Заказ: №/ });
  // Six orders leave room on the tall screen, so the second page comes without any scrolling.
  await expect(orders).toHaveCount(12);
  await orders.last().scrollIntoViewIfNeeded();
  await expect(orders).toHaveCount(14);
  // 6, 6 and 2 make 14. The short third page ends the list, and the delay must not lead to any
  // page being asked for twice.
  expect(pagesOf(server)).toEqual(['6,0', '6,6', '6,12']);

  await orders.filter({ hasText: '№ 1054' }).click();
  const without = page.getByRole('img', { name: 'Без: красный лук' });
  await expect(without.getByText('красный лук')).toHaveCSS('text-decoration-line', 'line-through');
  // The slow answer keeps the first press under way while the second one of the double click
  // arrives; the order still has to be repeated once.
  server.demo.switches.set({ path: '/api/json/repeatOrder', delay: 1000 });
  await page.getByRole('button', { name: 'Повторить заказ' }).dblclick();
  await page.getByText('Продолжить').click();
  await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('3');
  expect(await cartOf(page, server)).toHaveLength(2);
});

test('a page of orders that fails is asked for again when the guest wants it', async ({ open, server }) => {
  const page = await open();
  await page.setViewportSize({ width: 768, height: 1024 });
  await enterCabinet(page, server);
  // The switches are used up in turn: this one lets the first page through untouched, the next
  // fails the second page.
  server.demo.switches.set({ path: '/api/json/user/orders', times: 1 });
  server.demo.switches.set({ path: '/api/json/user/orders', status: 500, times: 1 });
  await page.getByRole('button', { name: 'История заказов' }).click();
  const orders = page.getByRole('button', { name: /Заказ: №/ });
  await expect(orders).toHaveCount(6);
  // Leaves time for an unwanted second try to show up in the journal before it is read.
  await page.waitForTimeout(1000);
  expect(pagesOf(server)).toEqual(['6,0', '6,6']);
  // A drag on the list is the guest's wish to see more, and it brings the page that failed: 6 and
  // 6 make 12.
  await orders.first().hover();
  await page.mouse.down();
  await page.mouse.move(380, 500, { steps: 10 });
  await page.mouse.up();
  await expect(orders).toHaveCount(12);
});

test('a guest has a dish for points', async ({ open, server }) => {
  const page = await open();
  await enterCabinet(page, server);
  await page.getByRole('button', { name: 'Блюда за баллы' }).click();
  await expect(page.getByText('У Вас 1128 Б')).toBeVisible();
  await page.getByRole('link', { name: 'Американо' }).getByRole('button').click();
  // 1128 less the 130 points of the coffee.
  await expect(page.getByText('Доступно 998 Б')).toBeVisible();
});
