import type { Page } from '@playwright/test';
import type { DemoServer } from '../demo/server';
import { cartOf, enterMenu, expect, put, test } from './test';

const openCart = (page: Page) => page.getByRole('tab', { name: 'Корзина' }).click();

const requestsTo = (server: DemoServer, path: string): number => server.demo.journal.list(path).length;

test('a guest chooses what an offer gives him, and does without it for a while', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await put(page, server, 'borsch', { count: 4 });
  await openCart(page);
  const order = page.getByRole('button', { name: 'Оформить заказ' });
  await expect(order).toContainText('1 316 ₽');

  await page.getByRole('button', { name: 'Выберите акцию: Ваша выгода' }).click();
  const discount = page.getByRole('radio', { name: 'Скидка 7% на блюда' });
  await expect(discount).toBeVisible();
  await discount.press('Enter');
  await expect(order).toContainText('1 224 ₽');

  server.demo.switches.set({ path: '/cart/cancelOffer', times: 1, code: 5, message: 'Касса закрыта' });
  const decline = page.getByRole('button', { name: 'Не применять: Скидка 7% на блюда' });
  await decline.click();
  await expect(page.getByText('Касса закрыта')).toBeVisible();
  await decline.click();
  await expect(order).toContainText('1 316 ₽');
  await page.getByRole('button', { name: 'Активировать: Скидка 7% на блюда' }).click();
  await expect(order).toContainText('1 224 ₽');

  await page.getByRole('button', { name: 'Выбрать другую: Скидка 7% на блюда' }).click();
  const chosen = page.getByRole('radio', { name: 'Скидка 7% на блюда', checked: true });
  await chosen.click();
  await expect(chosen).toBeHidden();
  expect(requestsTo(server, '/cart/chooseOffer')).toBe(1);
});

test('the choice of one gift opens by itself once; another gift replaces the first', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  await put(page, server, 'borsch', { count: 10 });
  await openCart(page);
  const choose = (gift: string) => page.getByRole('button', { name: `Выбрать подарок: ${gift}` });
  await choose('Медовик').click();

  const replace = page.getByRole('button', { name: 'Заменить подарок', exact: true });
  await replace.click();
  await expect(page.getByText('Уже в корзине')).toBeVisible();
  server.demo.switches.set({ path: '/cart/addProduct', times: 1, code: 1 });
  const fondant = page.getByRole('button', { name: /^Заменить подарок: .*фондан/i });
  await fondant.click();
  await page.getByRole('button', { name: 'ОК', exact: true }).click();
  await fondant.click();
  await expect(replace).toBeVisible();
  const names = (await cartOf(page, server)).map(({ Name }) => Name);
  expect(names).toHaveLength(2);
  expect(names).not.toContain('Медовик');
});

test('a birthday present is chosen, exchanged and taken out', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await put(page, server, 'borsch');
  const [request] = server.demo.journal.list('/cart/addProduct');
  const session = new URLSearchParams(request?.query).get('session') ?? '';
  server.demo.sessions.find(session).guest = server.demo.guests.find('79010101010');
  await page.reload();
  await openCart(page);

  await page.getByRole('button', { name: 'Выбрать подарок' }).click();
  await page.getByRole('button', { name: 'Выбрать: Тирамису' }).click();
  const exchange = page.getByRole('button', { name: 'Заменить подарок: Тирамису' });
  await exchange.click();
  await expect(page.getByText('Выбран', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: /^Выбрать: .*Наполеон/ }).click();
  await page.getByRole('button', { name: /^Заменить подарок: .*Наполеон/ }).waitFor();
  expect(await cartOf(page, server)).toHaveLength(2);

  await page.getByRole('button', { name: /^Удалить: .*Наполеон/ }).click();
  await expect(page.getByRole('button', { name: 'Выбрать подарок' })).toBeVisible();
  expect(await cartOf(page, server)).toHaveLength(1);
});
