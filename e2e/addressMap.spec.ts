import type { Page } from '@playwright/test';
import { idOf } from '../demo/data/ids';
import { tihorechye } from '../demo/data/restaurants';
import { lipovaya, terminalId } from '../demo/data/terminals';
import { type Spot, tihorechyePlan } from '../demo/data/towns';
import { pointOf, townOf } from '../demo/maps/layout';
import { type DemoServer, startDemo } from '../demo/server';
import { enterMenu, expect, test as journey, latency, passTimeUntil, setHour } from './test';

/** The restaurants rent a map, on which their guests pick their addresses. */
const test = journey.extend({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of the fixtures from this pattern
  server: async ({}, use) => {
    const server = await startDemo({ webRoot: 'dist/demo', maps: true, latency });
    await use(server);
    await server.close();
  },
});

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const map = (page: Page) => page.frameLocator('iframe[title="Карта"]');
const card = (page: Page) => page.getByRole('link').filter({ hasText: 'Изменить' });
const next = (page: Page) => button(page, 'ДАЛЕЕ');

async function openMap(open: () => Promise<Page>, { demo }: DemoServer): Promise<Page> {
  demo.switches.set({ path: '/api/json/appconfig', merge: { config: { useMenuFirst: true } } });
  const page = await open();
  await enterMenu(page);
  await button(page, /^Куда доставить/).click();
  await button(page, 'Добавить адрес').click();
  return page;
}

/** Where a spot of the town lies on the screen: two houses show how the map stands. */
async function pixelOf(page: Page, spot: Spot): Promise<[x: number, y: number]> {
  const { houses } = townOf(tihorechyePlan);
  const marks = await Promise.all(
    ['Заводская улица, 1', 'Дачная улица, 2'].map(async (name) => {
      const box = await map(page).getByRole('img', { name, exact: true }).boundingBox();
      const house = houses.find(({ street, number }) => `${street}, ${number}` === name);
      if (!box || !house) throw new Error(`${name} is not on the map`);
      return { at: house.at, pixel: [box.x + box.width / 2, box.y + box.height / 2] as const };
    }),
  );
  const along = (axis: 0 | 1) => {
    const [one, other] = marks as [(typeof marks)[0], (typeof marks)[0]];
    const scale = (other.pixel[axis] - one.pixel[axis]) / (other.at[axis] - one.at[axis]);
    return one.pixel[axis] + (spot[axis] - one.at[axis]) * scale;
  };
  return [along(0), along(1)];
}

const tap = async (page: Page, spot: Spot) => page.mouse.click(...(await pixelOf(page, spot)));

/** A busy machine is late with the last turns of the wheel. */
async function waitUntilStill(page: Page): Promise<void> {
  let last = '';
  const isStill = async () => {
    const before = last;
    last = String(await pixelOf(page, BARE_SPOT));
    return last === before;
  };
  await expect.poll(isStill, { intervals: [300] }).toBe(true);
}

/** Of Заводская улица, at a stretch without houses. Two districts lie there, of which one delivers at night. */
const BARE_SPOT: Spot = [700, -1290];

/** The order's address as the server has taken it last. */
function sentAddress({ demo }: DemoServer): Record<string, string> {
  return Object.fromEntries(new URLSearchParams(demo.journal.list('/cart/addressChange').at(-1)?.query));
}

test('wherever a guest taps, he reads what stands there, and goes on only where somebody delivers', async ({
  open,
  server,
}) => {
  // At night only one kitchen of the town is at work.
  setHour(server, 3);
  const page = await openMap(open, server);
  await expect(card(page)).toContainText('Улица не найдена');
  await expect(next(page)).toBeDisabled();

  const search = page.getByRole('searchbox', { name: 'Куда доставить?' });
  await button(page, 'Изменить').click();
  await expect(search).toBeFocused();
  // Back closes one thing at a time.
  await page.goBack();
  await expect(search).toBeHidden();

  await map(page).getByRole('img', { name: 'Липовая улица, 5', exact: true }).click();
  await expect(page.getByRole('alertdialog')).toContainText('Минимальная сумма заказа на доставку 500 ₽');
  await button(page, 'OK').click();
  await expect(card(page)).toContainText('Липовая улица, Центр, Тихоречье, 5');
  await expect(page.getByText('от 500 до 1000 ₽ - доставка 99 ₽')).toBeVisible();
  await expect(next(page)).toBeEnabled();

  // The kitchen of this district sleeps.
  await expect(async () => {
    // The map may still be moving to the house.
    await tap(page, [-581, -790]);
    const message = 'доставка в этот район временно';
    await expect(page.getByRole('alertdialog')).toContainText(message, { timeout: 2000 });
  }).toPass();
  await button(page, 'OK').click();
  await expect(card(page)).toContainText('Вне зоны доставки');
  await expect(page.getByText('доставка 99 ₽')).toBeHidden();
  await expect(next(page)).toBeDisabled();

  await tap(page, BARE_SPOT);
  await expect(card(page)).toContainText('Заводская улица');
  await expect(page.getByText('от 900 до 2 000 ₽ - доставка 199 ₽')).toBeVisible();

  const [x, y] = await pixelOf(page, BARE_SPOT);
  await page.mouse.move(x, y + 100);
  await page.mouse.down();
  await page.mouse.move(x, y - 50, { steps: 5 });
  await page.mouse.up();
  await tap(page, [0, -2600]);
  await expect(card(page)).toContainText('Вне зоны доставки');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await expect(next(page)).toBeDisabled();

  const terms = page.waitForEvent('popup');
  await map(page).getByText('Условия использования').click();
  await (await terms).close();
  await tap(page, BARE_SPOT);
  await expect(next(page)).toBeEnabled();

  await page.goBack();
  await expect(next(page)).toBeHidden();
  await expect(button(page, 'Добавить адрес')).toBeVisible();
});

/** What the server is to know of a house that one kitchen delivers to at any time. */
function placeOf(street: string, number: string, district: string) {
  const house = townOf(tihorechyePlan).houses.find((one) => one.street === street && one.number === number);
  const [latitude, longitude] = pointOf(tihorechyePlan, house?.at ?? [0, 0]);
  return {
    street: expect.stringContaining(street),
    house: number,
    apartment: '12',
    districtID: idOf('district', tihorechye.Alias, district),
    terminalID: terminalId(lipovaya),
    latitude: String(latitude),
    longitude: String(longitude),
  };
}

test('a guest finds his house by its words, saves it, and moves it where the map knows no number', async ({
  open,
  server,
}) => {
  // At night only one kitchen of the town is at work.
  setHour(server, 3);
  const page = await openMap(open, server);
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const address = (name: string) => page.getByRole('radio', { name });

  await button(page, 'Поиск').click();
  await page.getByRole('searchbox', { name: 'Куда доставить?' }).fill('липовая 5');
  await button(page, /^Липовая улица, 5 /).click();
  await button(page, 'OK').click();
  await expect(card(page)).toContainText('Липовая улица, Центр, Тихоречье, 5');
  await next(page).click();
  await page.getByRole('radio', { name: 'Квартирный дом' }).click();
  await field('Квартира / офис').fill('12');
  await button(page, 'Сохранить').click();
  await expect(address('Липовая улица 5, 12')).toBeChecked();
  await button(page, 'Выбрать').click();
  await expect.poll(() => sentAddress(server)).toMatchObject(placeOf('Липовая улица', '5', 'centre'));

  await button(page, /^Липовая улица 5, 12/).click();
  await button(page, 'Изменить: Липовая улица 5, 12').click();
  await button(page, 'OK').click();
  await expect(card(page)).toContainText('Липовая улица, Центр, Тихоречье, 5');
  await page.mouse.move(200, 400);
  for (let turn = 0; turn < 9; turn++) await page.mouse.wheel(0, 250);
  await waitUntilStill(page);
  await tap(page, BARE_SPOT);
  await expect(card(page)).toContainText('Заводская улица');
  await next(page).click();
  await button(page, 'Указать вручную').click();
  await field('Дом').fill('86');
  await button(page, 'Сохранить').click();

  // It stands elsewhere: the marker goes there, and the guest looks whether it is his.
  await expect(page.getByRole('alertdialog')).toContainText('Проверьте, пожалуйста, что это Ваш дом');
  await button(page, 'OK').click();
  await expect(card(page)).toContainText(/Заводская улица.*, 86/);
  await next(page).click();
  await expect(field('Квартира / офис')).toHaveValue('12');
  await button(page, 'Сохранить').click();
  await expect(address('Заводская улица 86, 12')).toBeChecked();
  await expect(address('Липовая улица 5, 12')).toBeHidden();
  await expect.poll(() => sentAddress(server)).toMatchObject(placeOf('Заводская улица', '86', 'sloboda'));
});

test('whatever the maps service refuses is told, and goes on when the service does', async ({
  open,
  page,
  server,
}) => {
  await page.clock.install();
  const { switches } = server.demo;
  // The key is taken the second time; then the library keeps silent.
  switches.set({ path: '/2.1/', times: 1, status: 403 });
  switches.set({ path: '/2.1/', times: 1, delay: 1 });
  switches.set({ path: '/2.1/', times: 1, hang: true });
  await openMap(open, server);
  await expect(page.getByText('Сообщите о проблеме оператору')).toBeVisible();
  await button(page, 'ЕЩЕ РАЗ').click();
  await expect.poll(() => server.demo.journal.list('/2.1/').length).toBe(3);
  await passTimeUntil(page.getByText('Ошибка Яндекс.Карт'));
  await button(page, 'ЕЩЕ РАЗ').click();
  await expect(card(page)).toBeVisible();

  switches.set({ path: '/1.x/', times: 1, status: 500 });
  await button(page, 'Поиск').click();
  await page.getByRole('searchbox', { name: 'Куда доставить?' }).fill('заводская 86');
  await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
  await button(page, 'Еще раз').click();
  const found = button(page, /^Заводская улица, 86 /);
  await expect(found).toBeVisible();

  switches.set({ path: '/1.x/', times: 1, status: 500 });
  await found.click();
  for (const told of ['Минимальная сумма', 'Ошибка Яндекс.Карт']) {
    await expect(page.getByRole('alertdialog')).toContainText(told);
    await button(page, 'OK').click();
  }
  await expect(next(page)).toBeDisabled();
  await button(page, 'Поиск').click();
  await found.click();
  await expect(card(page)).toContainText(/Заводская улица.*, 86/);
  await expect(next(page)).toBeEnabled();
});
