import type { Page } from '@playwright/test';
import { idOf } from '../demo/data/ids';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import type { Switch } from '../demo/switches';
import { expect, passTimeUntil, setHour, test } from './test';

const words = {
  [tihorechye.ID]: { enter: 'Быстрый заказ', delivery: 'Доставка и контакты' },
  [vyshnehrad.ID]: { enter: 'Швидке замовлення', delivery: 'Доставка та контакти' },
};

/** From the start screen to the delivery map. */
async function openMap(page: Page, restaurant = tihorechye) {
  const { enter, delivery } = words[restaurant.ID] as (typeof words)[string];
  const choice = page.getByText(restaurant.Name);
  await choice.waitFor();
  await choice.click();
  await page.getByText(enter).click();
  await page.getByRole('button', { name: delivery }).click();
  return page.frameLocator('iframe[title="Карта"]');
}

type MapFrame = Awaited<ReturnType<typeof openMap>>;
const houseOn = (map: MapFrame, name: string) => map.getByRole('img', { name, exact: true });

/** [latitude, longitude], as the geocoder knows it. */
async function pointOf(server: DemoServer, house: string) {
  const key = new URLSearchParams({ apikey: 'de300000-0000-4000-8000-000000000003', geocode: house });
  const answer = await (await fetch(`${server.url}/1.x/?${key}`)).json();
  const { pos } = answer.response.GeoObjectCollection.featureMember[0].GeoObject.Point;
  const [longitude, latitude] = pos.split(' ').map(Number);
  return { latitude, longitude };
}

test('a guest looks up where the restaurant delivers: at his place, at another address, in a zone', async ({
  context,
  open,
  server,
}) => {
  // At night one of the zones isn't served.
  setHour(server, 12);
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(await pointOf(server, 'Мостовая улица, 30'));
  const page = await open();
  const map = await openMap(page);
  const told = page.getByRole('status');

  // The zones are drawn first, then the position is looked for.
  await expect(told).toContainText('Мостовая улица, 30');
  await page.getByRole('button', { name: 'Заречье' }).click();
  await expect(page.getByRole('alertdialog')).toContainText('от 700 ₽ за 149 ₽');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('+7 (800) 000-20-12')).toBeVisible();

  await page.getByRole('button', { name: 'Поиск' }).click();
  const field = page.getByRole('searchbox');
  await expect(field).toBeFocused();
  await page.keyboard.type('липовая');
  await page.getByRole('button', { name: /^Липовая улица, Центр/ }).click();
  await expect(field).toHaveValue('Липовая улица ');
  await expect(field).toBeFocused();
  await expect(page.getByRole('button', { name: 'Выбрать: Липовая улица' })).toBeVisible();
  await page.keyboard.type('5');
  await page.getByRole('button', { name: /^Липовая улица, 5,/ }).click();
  await expect(told).toContainText('Центр');
  await expect(told).toContainText('Липовая улица, 5');
  await expect(told).toContainText('Минимальная сумма заказа 500 ₽');
  await expect(map.getByText('Липовая улица, 5', { exact: true })).toBeVisible();

  // The map lives on when the phone is turned.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.getByText('+7 (800) 000-20-12')).toBeAttached();
  await page.setViewportSize({ width: 390, height: 844 });
  await expect(map.getByText('Липовая улица, 5', { exact: true })).toBeVisible();

  await houseOn(map, 'Ягодная улица, 5').click();
  await expect(told).toContainText('Посёлок Ягодный');
  await expect(told).not.toContainText('Липовая');
  const farHouse = houseOn(map, 'Родниковая улица, 5');
  for (let turn = 0; turn < 3; turn++) await page.mouse.wheel(0, -250);
  await expect(farHouse).not.toBeInViewport();
  await page.getByRole('button', { name: 'Показать все зоны' }).click();
  await expect(farHouse).toBeInViewport();

  await page.getByRole('button', { name: 'Мое местоположение' }).click();
  await expect(told).toContainText('Мостовая улица, 30');

  await page.getByRole('button', { name: 'Поиск' }).click();
  await houseOn(map, 'Ягодная улица, 5').click();
  await expect(field).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Доставка и контакты' })).toBeVisible();
});

test('a restaurant with a file of its zones has them on the map with their terms', async ({ open }) => {
  const page = await open();
  const map = await openMap(page, vyshnehrad);
  const told = page.getByRole('status');
  await expect(told).toHaveText('Вкажіть адресу, щоб дізнатися умови доставки');
  await expect(page.getByRole('button', { name: 'Замостя' })).toContainText('від 400 ₴');

  await page.getByRole('button', { name: 'Пошук' }).click();
  await page.keyboard.type('озерна 20');
  await page.getByRole('button', { name: /^Озерна вулиця, 20,/ }).click();
  await expect(told).toHaveText('Озерна вулиця, 20');
  await expect(map.getByText('від 400 ₴ безкоштовно')).toBeVisible();

  // Names on the map let taps through.
  await map.getByText('Замостя').click({ force: true });
  await expect(told).toHaveText('Вкажіть адресу, щоб дізнатися умови доставки');
  await expect(page.getByRole('button', { name: 'Моє місцезнаходження' })).toBeHidden();
});

test('who changes the restaurant beside the open map finds the other one on it', async ({ open, server }) => {
  server.demo.switches.set({ path: '/api/json/appconfig', merge: { config: { useMenuFirst: true } } });
  const page = await open();
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Главная' }).click();
  await page.getByRole('button', { name: 'Доставка и контакты' }).click();
  await expect(page.getByRole('status')).toBeVisible();

  await page.getByRole('tab', { name: 'Меню' }).click();
  await page.getByRole('button', { name: 'Тихоречье' }).click();
  await page.getByText(vyshnehrad.Name).click();
  await page.getByRole('tab', { name: 'Головна' }).click();
  await expect(page.getByRole('status')).toHaveText('Вкажіть адресу, щоб дізнатися умови доставки');
  await expect(houseOn(page.frameLocator('iframe'), 'Озерна вулиця, 20')).toBeInViewport();
});

const ZONES_FILE = `/upload/${idOf('organization', vyshnehrad.Alias)}/*`;

const failures: readonly [string, typeof tihorechye, Switch][] = [
  ['the maps service refuses the key', tihorechye, { path: '/2.1/', status: 403 }],
  ['the maps service sends nonsense', vyshnehrad, { path: '/2.1/', body: '{}' }],
  ['the maps service is silent', tihorechye, { path: '/2.1/', hang: true }],
  ['the file of the zones is nonsense', vyshnehrad, { path: ZONES_FILE, body: '[]' }],
  ['the file of the zones never comes', vyshnehrad, { path: ZONES_FILE, hang: true }],
];
for (const [name, restaurant, fault] of failures) {
  test(`when ${name}, the guest is told, and gets his map later`, async ({ open, page, server }) => {
    server.demo.switches.set({ ...fault, times: 1 });
    await page.clock.install();
    await open();
    await openMap(page, restaurant);
    const isRussian = restaurant === tihorechye;
    const notice = page.getByText(
      isRussian ? 'Произошла ошибка при загрузке карт' : 'Під час завантаження карт сталася помилка',
    );
    // Told before the page has asked, the guest would get his map without a press.
    await expect.poll(() => server.demo.switches.list()).toEqual([]);
    if (fault.hang) await passTimeUntil(notice);
    await expect(notice).toBeVisible();
    await expect(page.getByRole('button', { name: isRussian ? 'Центр' : 'Замостя' })).toBeVisible();
    await page.getByRole('button', { name: isRussian ? 'Еще раз' : 'Ще раз' }).click();
    await expect(page.getByRole('status')).toBeVisible();
    await expect(notice).toBeHidden();
  });
}

test('when nobody can say where an address lies, the guest is told, and goes on later', async ({
  open,
  server,
}) => {
  const page = await open();
  await openMap(page);
  await page.getByRole('button', { name: 'Поиск' }).click();
  server.demo.switches.set({ path: '/1.x/', status: 500 });
  await page.keyboard.type('липовая');
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
  server.demo.switches.clear();
  await page.keyboard.type(' 5');
  await expect(page.getByRole('button', { name: /^Липовая улица, 5,/ })).toBeVisible();
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeHidden();
});
