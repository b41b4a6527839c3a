import type { Locator, Page } from '@playwright/test';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import { ru } from '../src/theme/dictionary/ru';
import { ua } from '../src/theme/dictionary/ua';
import { enterMenu, expect, passTimeUntil, test } from './test';

/** The menu says where the order goes, and asks for it. */
const showCard = (server: DemoServer) =>
  server.demo.switches.set({ path: '/api/json/appconfig', merge: { config: { useMenuFirst: true } } });

const insistOnChoice = (server: DemoServer) =>
  server.demo.switches.set({
    path: '/api/v2/json/restaurant/settings',
    merge: { AddressSelectOptions: { AddressMustBeSelectedAtEntrance: true } },
  });

/** The server knows the guest from the next start on. */
function signIn({ demo }: DemoServer) {
  const { query } = demo.journal.list('/client/state')[0] ?? {};
  const guest = demo.guests.create('79990000000', '');
  demo.sessions.find(new URLSearchParams(query).get('session') ?? '').guest = guest;
  return guest;
}

/** What a guest presses and fills in, by its name. */
const namesOn = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }),
  field: (name: string) => page.getByRole('textbox', { name, exact: true }),
  radio: (name: string | RegExp) => page.getByRole('radio', { name }),
});

const question = /^Куда доставить/;
/** Of the header. */
const wayBack = /назад|back/i;

/** The guest says in which part of the first restaurant's town he lives. */
async function chooseCentre(page: Page): Promise<void> {
  for (const [label, place] of [
    ['Выберите город', 'Тихоречье'],
    ['Выберите район', 'Центр'],
  ] as const) {
    await page.getByRole('button', { name: label }).click();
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
    const { button, field, radio } = namesOn(page);
    const { address, auth, basic, input, order } = words;
    await button(restaurant.Name).waitFor();
    await press(page, button(restaurant.Name));
    await press(page, button(auth.fastOrder));

    await press(page, button(new RegExp(`^${order.whereDeliver.replace('?', '\\?')}`)));
    await press(page, button(address.add));
    for (const place of places) {
      await press(page, button(place === restaurant.town ? address.chooseCity : address.chooseDistrict));
      await press(page, button(place));
      await expect(button(place)).toBeHidden();
    }
    await type(page, field(address.street), typed);
    await press(page, button(street));
    await expect(field(address.street)).toBeFocused();
    await page.keyboard.press('Enter');
    await page.keyboard.type('5');
    await reach(page, radio(input.flatAddress));
    await page.keyboard.press('Space');
    await type(page, field(address.apartmentOnly), '12');
    await press(page, button(basic.save));

    const row = radio(`${street} 5, 12`);
    await expect(row).toBeChecked();
    await press(page, button(basic.choose));
    const card = button(new RegExp(`^${street} 5, 12`));
    await expect(card).toBeVisible();
    const held = server.demo.journal.list('/cart/addressChange').at(-1);
    expect(Object.fromEntries(new URLSearchParams(held?.query))).toMatchObject({ street, house: '5' });

    await page.reload();
    await press(page, button(auth.fastOrder));
    await expect(card).toBeVisible();
    // The restaurant is told of the address again.
    await expect(card.getByRole('progressbar')).toBeHidden();
    await press(page, card);
    await expect(row).toBeChecked();

    await press(page, button(`${basic.alter}: ${street} 5, 12`));
    await type(page, field(address.house), '7');
    await press(page, button(basic.save));
    await expect(radio(`${street} 7, 12`)).toBeChecked();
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
  const guest = signIn(server);
  await page.reload();

  const { button, field, radio } = namesOn(page);
  const save = button('Сохранить');
  const fill = async () => {
    await button('Добавить адрес').click();
    await chooseCentre(page);
    await field('Улица').fill('лип');
    await button('Липовая улица').click();
    await field('Дом').fill('5');
    await radio('Частный дом').click();
    await save.click();
  };
  await button(question).click();
  await fill();
  const row = radio('Липовая улица 5');
  await expect(row).toBeChecked();
  expect(guest.addresses).toHaveLength(1);

  await fill();
  await expect(page.getByText('Такой адрес уже существует')).toBeVisible();
  await expect(row).toHaveCount(1);
  await button('Добавить адрес').click();
  await field('Дом').fill('6');
  await save.click();
  await expect(radio('Липовая улица 6')).toBeChecked();

  server.demo.switches.set({ path: '/api/json/cabinetAddress', method: 'DELETE', times: 1, code: 3 });
  const deleteRow = async () => {
    await button('Удалить: Липовая улица 5').click();
    await button('Удалить').click();
  };
  await deleteRow();
  await expect(page.getByText('Не удалось удалить адрес')).toBeVisible();
  await deleteRow();
  await expect(row).toBeHidden();
  expect(guest.addresses).toHaveLength(1);
});

test('who must choose leaves by a choice: a point for pick-up or a hall', async ({ open, server }) => {
  showCard(server);
  insistOnChoice(server);
  const page = await open();
  await enterMenu(page);
  const { button, radio } = namesOn(page);
  await button(question).click();
  await expect(button('Выбрать')).toBeDisabled();
  await expect(button(wayBack)).toBeHidden();
  await page.goBack();
  await expect(button('Выбрать')).toBeVisible();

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
  expect(server.demo.journal.list('/cart/addressChange')).toHaveLength(2);
});

test('without a street list the guest is told so, and may leave without a choice', async ({
  open,
  server,
}) => {
  showCard(server);
  insistOnChoice(server);
  const page = await open();
  await enterMenu(page);
  const { button, field } = namesOn(page);
  await button(question).click();
  await button('Добавить адрес').click();
  await chooseCentre(page);
  server.demo.switches.set({ path: '/ajax/streetList', times: 1, status: 500 });
  const street = field('Улица');
  await street.fill('лип');
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
  await street.fill('липо');
  await expect(button('Липовая улица')).toBeVisible();
  await button('Закрыть').click();
  await button(wayBack).click();
  await expect(button(question)).toBeVisible();
});

test('a list of addresses that never comes is told in time, and comes when the guest asks again', async ({
  open,
  page,
  server,
}) => {
  showCard(server);
  await page.clock.install();
  await open();
  await enterMenu(page);
  signIn(server);
  const addresses = { path: '/api/json/cabinetAddress', method: 'GET' };
  server.demo.switches.set({ ...addresses, hang: true });
  await page.reload();
  const { button } = namesOn(page);
  await button(question).click();
  await passTimeUntil(page.getByText('Не удалось получить ответ от сервера'));
  server.demo.switches.clear(addresses.path);
  await button('Еще раз').click();
  await expect(page.getByText('Нет сохраненных адресов')).toBeVisible();
});
