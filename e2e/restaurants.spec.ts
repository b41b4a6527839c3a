import type { Page } from '@playwright/test';
import { restaurants } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import type { Switch } from '../demo/switches';
import { expect, pathsOf, TOGETHER, test } from './test';

const [russian = '', ukrainian = ''] = restaurants.map(({ Name }) => Name);

/** The restaurant's name, which leads to the others. */
const header = (page: Page, town: string) => page.getByRole('button', { name: town, exact: true });

async function pick(page: Page, restaurant: string): Promise<void> {
  const row = page.getByRole('button', { name: restaurant });
  await expect(row).toBeVisible();
  await row.click();
}

async function enter(open: () => Promise<Page>): Promise<Page> {
  const page = await open();
  await pick(page, russian);
  await page.getByText('Быстрый заказ').click();
  await expect(header(page, 'Тихоречье')).toBeVisible();
  return page;
}

async function choose(page: Page, from: string, restaurant: string): Promise<void> {
  await header(page, from).click();
  await pick(page, restaurant);
}

/** The load's own requests in their order, up to its last one. What was asked together is sorted. */
async function loadOf(server: DemoServer): Promise<string[]> {
  const last = '/api/json/deviceInfo';
  await expect.poll(() => pathsOf(server)).toContain(last);
  const paths = pathsOf(server);
  const own = paths.slice(0, paths.indexOf(last) + 1).filter((path) => STEPS.includes(path));
  const start = own.indexOf('/api/json/deliveryAndPay') + 1;
  const end = start + TOGETHER.length;
  return [...own.slice(0, start), ...own.slice(start, end).sort(), ...own.slice(end)];
}

const STEPS = [
  '/api/json/v2/profile',
  '/api/v2/json/restaurant/settings',
  '/api/json/deliveryAndPay',
  ...[...TOGETHER].sort(),
  '/api/json/deviceInfo',
];

test('a guest changes the restaurant and changes back', async ({ open, server }) => {
  const page = await enter(open);
  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByText('Пицца').click();
  await expect(page.getByText('Маргарита')).toBeVisible();
  await page.getByRole('tab', { name: 'Главная' }).click();

  for (const [index, from, to, restaurant] of [
    [1, 'Тихоречье', 'Вишнеград', ukrainian],
    [0, 'Вишнеград', 'Тихоречье', russian],
  ] as const) {
    await loadOf(server);
    server.demo.journal.clear();
    await choose(page, from, restaurant);
    await expect(header(page, to)).toBeVisible();
    expect(await loadOf(server)).toEqual(STEPS);
    const hosts = new Set(server.demo.journal.list('/api/json/lightnomenclature').map(({ host }) => host));
    expect([...hosts]).toEqual([new URL(server.urls[index] ?? '').host]);
  }

  // The group that was open belonged to the other menu.
  await page.getByRole('tab', { name: 'Меню' }).click();
  await expect(page.getByText('Бургеры и шаурма')).toBeVisible();
  await expect(page.getByText('Маргарита')).toBeHidden();

  server.demo.journal.clear();
  await page.getByRole('tab', { name: 'Главная' }).click();
  await choose(page, 'Тихоречье', russian);
  await expect(page.getByRole('button', { name: ukrainian })).toBeHidden();
  expect(pathsOf(server)).not.toContain('/api/json/v2/profile');
});

/** In ms. A little more than guests wait without being told. */
const TIMEOUT = 16_000;

test.describe('another restaurant that does not load', () => {
  const failures: [string, Switch, string][] = [
    ['fails', { path: '/api/json/menu/groups', status: 500, times: 2 }, '(500)'],
    ['hangs', { path: '/api/v2/json/restaurant/settings', hang: true }, 'Не вдалося'],
    ['talks nonsense', { path: '/api/json/v2/profile', body: '<html>' }, 'завантаж'],
    ['has no loyalty system', { path: '/api/json/v2/profile', code: 8, message: 'Бонуси мовчать' }, 'Бонуси'],
  ];
  for (const [what, failure, text] of failures) {
    test(`${what}: the guest is told and tries again`, async ({ open, page, server }) => {
      await page.clock.install();
      await enter(open);
      await loadOf(server);
      server.demo.journal.clear();
      server.demo.switches.set({ times: 1, ...failure });
      await choose(page, 'Тихоречье', ukrainian);
      await expect.poll(() => pathsOf(server)).toContain(failure.path);
      if (failure.hang) await page.clock.fastForward(TIMEOUT);

      const dialog = page.getByRole('alertdialog');
      await expect(dialog).toContainText(text);
      await dialog.getByRole('button', { name: 'Ще раз' }).click();
      await expect(header(page, 'Вишнеград')).toBeVisible();
    });
  }

  test('stays down: the guest goes back to the one that works', async ({ open, server }) => {
    const page = await enter(open);
    server.demo.switches.set({ path: '/api/json/v2/profile', status: 503, times: 2 });
    await choose(page, 'Тихоречье', ukrainian);
    await page.getByRole('alertdialog').getByRole('button', { name: 'Відміна' }).click();
    await choose(page, 'Оберіть ресторан:', russian);
    await expect(header(page, 'Тихоречье')).toBeVisible();
  });

  test('is left for later: the empty menu loads it', async ({ open, server }) => {
    const page = await enter(open);
    server.demo.switches.set({ path: '/api/json/terminals', status: 503, times: 2 });
    await choose(page, 'Тихоречье', ukrainian);
    await page.getByRole('alertdialog').getByRole('button', { name: 'Відміна' }).click();
    await page.getByRole('tab', { name: 'Меню' }).click();
    await page.getByRole('button', { name: 'Оновити' }).click();
    await expect(page.getByText('Бургери та шаурма')).toBeVisible();
  });
});

test('a restaurant that stays down keeps nobody: the guest is told, and may take another one', async ({
  open,
  server,
}) => {
  server.demo.switches.set({ path: '/api/json/terminals', status: 500, times: 4 });
  const page = await open();
  await pick(page, russian);
  await expect(page.getByText('Повторить попытку')).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await pick(page, ukrainian);
  await expect(page.getByText('Швидке замовлення')).toBeVisible();
});
