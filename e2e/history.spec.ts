import type { Page } from '@playwright/test';
import type { DemoServer } from '../demo/server';
import { cartOf, enterMenu, expect, test } from './test';

/** Opens the cabinet as the guest with 14 past orders. */
async function enterCabinet(page: Page, server: DemoServer): Promise<void> {
  await enterMenu(page);
  const [reading] = server.demo.journal.list('/client/state');
  const session = new URLSearchParams(reading?.query).get('session') ?? '';
  server.demo.sessions.find(session).guest = server.demo.guests.find('79010101010');
  await page.reload();
  await page.getByRole('tab', { name: 'Кабинет' }).click();
}

const pagesOf = (server: DemoServer) =>
  server.demo.journal.list('/api/json/user/orders').map(({ query }) => {
    const params = new URLSearchParams(query);
    return [params.get('take'), params.get('skip')].join();
  });

test('a guest goes back through all his orders, and has one of them once more', async ({ open, server }) => {
  const page = await open();
  await enterCabinet(page, server);
  await page.getByRole('button', { name: 'История заказов' }).click();
  const orders = page.getByRole('button', { name: /Заказ: №/ });
  await expect(orders).toHaveCount(6);
  await expect(async () => {
    await orders.last().hover();
    await page.mouse.wheel(0, 2000);
    await expect(orders).toHaveCount(14, { timeout: 500 });
  }).toPass();
  expect(pagesOf(server)).toEqual(['6,0', '6,6', '6,12']);

  await orders.filter({ hasText: '№ 1054' }).click();
  await expect(page.getByText('красный лук')).toHaveCSS('text-decoration-line', 'line-through');
  const repeat = page.getByRole('button', { name: 'Повторить заказ' });
  server.demo.switches.set({ path: '/api/json/repeatOrder', delay: 1000 });
  await repeat.dblclick();
  await page.getByText('Продолжить').click();
  await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('3');
  expect((await cartOf(page, server)).map(({ Name }) => Name)).toHaveLength(2);
});
