import type { Locator, Page } from '@playwright/test';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import { ru } from '../src/theme/dictionary/ru';
import { ua } from '../src/theme/dictionary/ua';
import { enterMenu, expect, test } from './test';

/** What the guest reads of the place on the menu. */
const showCard = (server: DemoServer) =>
  server.demo.switches.set({ path: '/api/json/appconfig', merge: { config: { useMenuFirst: true } } });

const savedOn = (server: DemoServer, path: string) => server.demo.journal.list(path).length;

/** In ms. A sheet that has only just come takes no presses. */
const SHEET_OPENS = 300;

/** The guest says in which part of the first restaurant's town he lives. */
async function chooseCentre(page: Page): Promise<void> {
  for (const [label, place] of [
    ['Выберите город', 'Тихоречье'],
    ['Выберите район', 'Центр'],
  ] as const) {
    await page.getByRole('button', { name: label }).click();
    await page.waitForTimeout(SHEET_OPENS);
    const row = page.getByRole('button', { name: place, exact: true });
    await row.click();
    await expect(row).toBeHidden();
  }
}

/** Of the Tab key through a whole screen. */
const MOST_STEPS = 60;

/** Without a mouse: the Tab key leads there. */
async function reach(page: Page, target: Locator): Promise<void> {
  await expect(target).toBeVisible();
  const hasFocus = () => target.evaluate((element) => element === document.activeElement);
  for (let steps = 0; !(await hasFocus()); steps += 1) {
    expect(steps).toBeLessThan(MOST_STEPS);
    await page.keyboard.press('Tab');
  }
}

async function press(page: Page, target: Locator): Promise<void> {
  await reach(page, target);
  await page.keyboard.press('Enter');
}

async function type(page: Page, field: Locator, text: string): Promise<void> {
  await reach(page, field);
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type(text);
}

const towns = [
  {
    restaurant: tihorechye,
    words: ru,
    places: ['Тихоречье', 'Центр'],
    typed: 'лип',
    street: 'Липовая улица',
  },
  { restaurant: vyshnehrad, words: ua, places: ['Середмістя'], typed: 'рат', street: 'Ратушна вулиця' },
];

for (const { restaurant, words, places, typed, street } of towns) {
  test(`${restaurant.town}: a new guest types his address by keyboard, and the order goes there`, async ({
    open,
    server,
  }) => {
    showCard(server);
    const page = await open();
    const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
    const field = (name: string) => page.getByRole('textbox', { name, exact: true });
    const { address, auth, basic, input, order } = words;
    await button(restaurant.Name).waitFor();
    await page.waitForTimeout(SHEET_OPENS);
    await press(page, button(restaurant.Name));
    await press(page, button(auth.fastOrder));

    await press(page, button(new RegExp(`^${order.whereDeliver.replace('?', '\\?')}`)));
    await press(page, button(address.add));
    for (const place of places) {
      await press(page, button(place === restaurant.town ? address.chooseCity : address.chooseDistrict));
      await page.waitForTimeout(SHEET_OPENS);
      await press(page, button(place));
      await expect(button(place)).toBeHidden();
    }
    await type(page, field(address.street), typed);
    await press(page, button(street));
    await expect(field(address.street)).toBeFocused();
    await page.keyboard.press('Enter');
    await page.keyboard.type('5');
    await press(page, page.getByRole('radio', { name: input.flatAddress }));
    await type(page, field(address.apartmentOnly), '12');
    await press(page, button(basic.save));

    const row = page.getByRole('radio', { name: `${street} 5, 12` });
    await expect(row).toBeChecked();
    await press(page, button(basic.choose));
    const card = button(new RegExp(`^${street} 5, 12`));
    await expect(card).toBeVisible();
    const held = server.demo.journal.list('/cart/addressChange').at(-1);
    expect(Object.fromEntries(new URLSearchParams(held?.query))).toMatchObject({ street, house: '5' });

    await page.reload();
    await press(page, button(auth.fastOrder));
    await press(page, card);
    await expect(row).toBeChecked();

    await press(page, button(`${basic.alter}: ${street} 5, 12`));
    await type(page, field(address.house), '7');
    await press(page, button(basic.save));
    await expect(page.getByRole('radio', { name: `${street} 7, 12` })).toBeChecked();
    await expect(row).toBeHidden();

    await press(page, button(`${basic.delete}: ${street} 7, 12`));
    await press(page, button(basic.delete));
    await expect(page.getByText(address.noSaved)).toBeVisible();
    await expect(button(basic.choose)).toBeDisabled();
  });
}

test('a guest with an account hears of an address that he has, and finds what he typed again', async ({
  open,
  server,
}) => {
  showCard(server);
  const page = await open();
  await enterMenu(page);
  const { query } = server.demo.journal.list('/client/state')[0] ?? {};
  const session = new URLSearchParams(query).get('session') ?? '';
  const guest = server.demo.guests.create('79010101010', '');
  server.demo.sessions.find(session).guest = guest;
  await page.reload();

  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const save = button('Сохранить');
  const fill = async () => {
    await button('Добавить адрес').click();
    await chooseCentre(page);
    await field('Улица').fill('лип');
    await button('Липовая улица').click();
    await field('Дом').fill('5');
    await page.getByRole('radio', { name: 'Частный дом' }).click();
    await save.click();
  };
  await button(/^Куда доставить/).click();
  await fill();
  const row = page.getByRole('radio', { name: 'Липовая улица 5' });
  await expect(row).toBeChecked();
  expect(guest.addresses).toHaveLength(1);

  await fill();
  await expect(page.getByText('Такой адрес уже существует')).toBeVisible();
  await expect(row).toHaveCount(1);
  await button('Добавить адрес').click();
  await field('Дом').fill('6');
  await save.click();
  await expect(page.getByRole('radio', { name: 'Липовая улица 6' })).toBeChecked();

  server.demo.switches.set({ path: '/api/json/cabinetAddress', method: 'DELETE', times: 1, code: 3 });
  for (const outcome of ['Не удалось удалить адрес', 'Нет']) {
    await button('Удалить: Липовая улица 5').click();
    await button('Удалить').click();
    if (outcome !== 'Нет') await expect(page.getByText(outcome)).toBeVisible();
  }
  await expect(row).toBeHidden();
  expect(guest.addresses).toHaveLength(1);
});

test('who must choose leaves by a choice: a point for pick-up or a hall', async ({ open, server }) => {
  showCard(server);
  server.demo.switches.set({
    path: '/api/v2/json/restaurant/settings',
    merge: { AddressSelectOptions: { AddressMustBeSelectedAtEntrance: true } },
  });
  const page = await open();
  await enterMenu(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const radio = (name: string | RegExp) => page.getByRole('radio', { name });
  await button(/^Куда доставить/).click();
  await expect(button('Выбрать')).toBeDisabled();
  await page.goBack();
  await expect(button('Назад')).toBeHidden();

  await radio('Самовывоз').click();
  await radio(/^Лесной проспект, 31/).click();
  await button('Выбрать').click();
  await button(/^Лесной проспект, 31/).click();
  await expect(radio(/^Лесной проспект, 31/)).toBeChecked();

  // It has no tables.
  await radio('В зале').click();
  await expect(radio(/^Лесной проспект, 31/)).toBeHidden();
  await expect(button('Выбрать')).toBeDisabled();
  await radio(/^Речная набережная, 5/).click();
  await button('Выбрать').click();
  await button(/^Речная набережная, 5/).click();
  await expect(radio(/^Речная набережная, 5/)).toBeChecked();
  await button('Закрыть').click();
  expect(savedOn(server, '/cart/addressChange')).toBe(2);
});

test('without a street list the guest is told so, and may leave without a choice', async ({
  open,
  server,
}) => {
  showCard(server);
  server.demo.switches.set({
    path: '/api/v2/json/restaurant/settings',
    merge: { AddressSelectOptions: { AddressMustBeSelectedAtEntrance: true } },
  });
  const page = await open();
  await enterMenu(page);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/^Куда доставить/).click();
  await button('Добавить адрес').click();
  await chooseCentre(page);
  server.demo.switches.set({ path: '/ajax/streetList', times: 1, status: 500 });
  const street = page.getByRole('textbox', { name: 'Улица' });
  await street.fill('лип');
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
  await street.fill('липо');
  await expect(button('Липовая улица')).toBeVisible();
  await button('Закрыть').click();
  await button(/Назад|back/i).click();
  await expect(button(/^Куда доставить/)).toBeVisible();
});
