import { restaurants } from '../demo/data/restaurants';
import { language } from '../src/theme/language';
import { AFTER_CART, expect, pathsOf, TOGETHER, test } from './test';

const [russian, ukrainian] = restaurants;

/** Until a restaurant is chosen, the application speaks the client's own language. */
const { auth, basic, updating } = language.dictionary;

test('a first start asks in order, and a reload keeps the session and the restaurant', async ({
  open,
  server,
}) => {
  const page = await open();
  await page.getByText(russian?.Name ?? '').click();
  await expect(page.getByText('Быстрый заказ')).toBeVisible();

  // Nothing waits for these.
  const aside = [...AFTER_CART, '/api/json/setStateSource', '/api/json/favorites'];
  const paths = pathsOf(server).filter((path) => !aside.includes(path));
  expect(paths.slice(0, 5)).toEqual([
    '/api/json/appconfig',
    '/api/json/newssid',
    '/api/json/enum',
    '/api/json/enum',
    '/api/json/restaurants',
  ]);
  expect(paths.slice(5, 11)).toEqual([
    '/api/json/v2/profile',
    '/api/v2/json/restaurant/settings',
    '/api/json/deliveryAndPay',
    '/client/state',
    '/cart/orderType',
    '/client/state',
  ]);
  expect(paths.slice(11, 11 + TOGETHER.length).sort()).toEqual([...TOGETHER].sort());

  const [config] = server.demo.journal.list().filter(({ path }) => path === '/api/json/appconfig');
  expect(config?.query).toMatch(/^mobileApp=true&ssid=[\da-f-]{36}&id=[\da-f-]{36}$/);
  const settings = server.demo.journal.list().find(({ path }) => path.endsWith('/restaurant/settings'));
  const id = russian?.ID;
  expect(settings?.query).toMatch(
    new RegExp(`^mobileApp=true&restaurant=${id}&restaurantId=${id}&RestaurantID=${id}&session=[^&]+&ssid=`),
  );

  server.demo.journal.clear();
  await page.reload();
  await expect(page.getByText('Быстрый заказ')).toBeVisible();
  expect(pathsOf(server)).not.toContain('/api/json/newssid');
});

test('the Ukrainian restaurant speaks Ukrainian from its own host', async ({ open, server }) => {
  const page = await open();
  await page.getByText(ukrainian?.Name ?? '').click();
  await expect(page.getByText('Швидке замовлення')).toBeVisible();
  const { host } = new URL(server.urls[1] ?? '');
  const load = server.demo.journal.list().filter(({ path }) => path === '/api/json/lightnomenclature');
  expect(load.map((request) => request.host)).toEqual([host]);
});

test.describe('when the start cannot go on', () => {
  const config = '/api/json/appconfig';

  test('a server that is down: the guest is told, and the restart works', async ({ open, server }) => {
    server.demo.switches.set({ path: '/api/json/restaurants', status: 500, times: 1 });
    const page = await open();
    await page.getByRole('button', { name: auth.retry }).click();
    await expect(page.getByText(russian?.Name ?? '')).toBeVisible();
  });

  test('no restaurants: the guest is told', async ({ open, server }) => {
    server.demo.switches.set({ path: '/api/json/restaurants', answer: {} });
    const page = await open();
    await expect(page.getByText(auth.loadError)).toBeVisible();
  });

  test('an old version must be updated first', async ({ open, server }) => {
    server.demo.switches.set({ path: config, answer: { config: {}, versionMinimal: 60207 } });
    const page = await open();
    await expect(page.getByRole('alertdialog').getByRole('button')).toHaveText([updating.update]);
    expect(pathsOf(server)).toEqual([config]);
  });

  test('a newer version is offered, and the guest may go on with this one', async ({ open, server }) => {
    server.demo.switches.set({ path: config, answer: { config: {}, versionActual: '60207' } });
    const page = await open();
    await page.getByRole('alertdialog').getByRole('button', { name: basic.cancel }).click();
    await expect(page.getByText(russian?.Name ?? '')).toBeVisible();
    expect(pathsOf(server).filter((path) => path === config)).toHaveLength(1);
  });

  test('a blocked version says what to do instead', async ({ open, server }) => {
    const blockOldApp = {
      title: 'Мы переехали',
      message: 'Новое приложение ждёт в магазине',
      button: 'Открыть <STORE>',
      storeUrls: { appStore: 'https://apps.example/1', googlePlay: 'https://play.example/1' },
    };
    server.demo.switches.set({ path: config, answer: { config: { blockOldApp } } });
    const page = await open();
    await expect(page.getByText('Мы переехали')).toBeVisible();
    expect(pathsOf(server)).toEqual([config]);
  });
});
