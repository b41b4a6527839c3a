import type { Page } from '@playwright/test';
import type { DemoServer } from '../demo/server';
import { enterMenu, expect, test } from './test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

const row = (page: Page, house: string) => page.getByRole('radio', { name: `Липовая улица ${house}, 12` });

async function add(page: Page, house: string): Promise<void> {
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await button(page, 'Добавить адрес').click();
  for (const name of ['Выберите город', 'Тихоречье', 'Выберите район', 'Центр']) {
    await button(page, name).click();
  }
  // The list that has just closed gives the focus back.
  await expect(button(page, 'Выберите район: Центр')).toBeFocused();
  await field('Улица').fill('лип');
  await button(page, 'Липовая улица').click();
  await field('Дом').fill(house);
  await page.getByRole('radio', { name: 'Квартирный дом' }).click();
  await field('Квартира').fill('12');
  await button(page, 'Сохранить').click();
  await expect(row(page, house)).toBeChecked();
}

/** Gives the guest an account, as if he had signed in elsewhere in the application. */
function signIn(server: DemoServer) {
  const { query } = server.demo.journal.list('/client/state')[0] ?? {};
  const guest = server.demo.guests.create('79990000000', '');
  server.demo.sessions.find(new URLSearchParams(query).get('session') ?? '').guest = guest;
  return () => guest.addresses.map(({ House }) => House).sort();
}

test('what a guest has typed goes along to his account, and his order stays where it was going', async ({
  open,
  server,
}) => {
  server.demo.switches.set({ path: '/api/json/appconfig', merge: { config: { useMenuFirst: true } } });
  const page = await open();
  await enterMenu(page);
  await button(page, /^Куда доставить/).click();
  for (const house of ['5', '7', '9']) await add(page, house);
  await row(page, '7').click();
  await button(page, 'Выбрать').click();
  const card = button(page, /^Липовая улица 7, 12/);
  await expect(card).toBeVisible();

  // At first the server takes only one of them.
  const saved = signIn(server);
  server.demo.switches.set({ path: '/api/json/cabinetAddress', method: 'POST', times: 1 });
  server.demo.switches.set({ path: '/api/json/cabinetAddress', method: 'POST', status: 500 });
  for (const houses of [1, 3]) {
    await page.reload();
    await expect.poll(saved).toHaveLength(houses);
    // While the order's place is on its way to the server, the card takes no presses.
    await expect(async () => {
      if (await card.isVisible()) await card.click();
      await expect(row(page, '5')).toHaveCount(1, { timeout: 2000 });
    }).toPass();
    for (const house of ['7', '9']) await expect(row(page, house)).toHaveCount(1);
    await expect(row(page, '7')).toBeChecked();
    server.demo.switches.clear('/api/json/cabinetAddress');
  }
  expect(saved()).toEqual(['5', '7', '9']);
});
