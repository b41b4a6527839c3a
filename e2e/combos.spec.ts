import type { Page } from '@playwright/test';
import { menuOf } from '../demo/data/menu';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { ask, cartOf, enterMenu, expect, leaveFor, test } from './test';

async function openDish(page: Page, category: string, dish: string): Promise<void> {
  await page.getByText(category, { exact: true }).click();
  await pickDish(page, dish);
}

const pickDish = (page: Page, dish: string): Promise<void> =>
  page.getByRole('link', { name: dish }).getByRole('button').last().click();

const idOf = (name: string): string =>
  Object.values(menuOf(tihorechye.ID).ProductsMap).find((product) => product.Name === name)?.ID ?? '';

/** The dishes of the first slot have records of their own: their price there is another one. */
const idInSlot = (set: string, name: string): string => {
  const { ProductsMap } = menuOf(tihorechye.ID);
  const ids = ProductsMap[idOf(set)]?.Slots?.[0]?.ValidProductsIds ?? [];
  return ids.find((id) => ProductsMap[id]?.Name === name) ?? '';
};

const buyButton = (page: Page) => page.getByRole('button', { name: /^(В корзину|До кошику).*[₽₴]/ });
const slot = (page: Page, label: string) => page.getByRole('button', { name: label, exact: true });
const quarter = (page: Page, name: string) => page.getByRole('radio', { name: new RegExp(`^${name}, \\d`) });

async function fill(page: Page, ...pizzas: readonly string[]): Promise<void> {
  for (const pizza of pizzas) {
    await quarter(page, pizza).click();
  }
}

/** Leafs through the picker from dish to dish, as a guest without a mouse does, and takes the last one. */
async function take(page: Page, ...way: readonly string[]): Promise<void> {
  for (const dish of way) {
    await page.getByRole('button', { name: dish, exact: true }).press('Enter');
    await expect(page.getByRole('heading', { name: dish })).toBeVisible();
  }
  await page.getByRole('button', { name: 'Выбрать' }).press('Enter');
}

for (const [promo, price] of [
  ['', 909],
  ['LISA10', 869],
] as const) {
  test(`a lunch costs what its button says${promo && `, with ${promo} too`}`, async ({ open, server }) => {
    const page = await open();
    await enterMenu(page);
    if (promo) await ask(page, server, '/cart/activePromo', `&promo=${promo}`);
    await openDish(page, 'Комбо', 'Обед за 399');

    await slot(page, 'Суп, Куриный суп с лапшой').press('Enter');
    await take(page, 'Борщ с говядиной', 'Тыквенный крем-суп', 'Том ям с креветками');
    await expect(slot(page, 'Суп, Том ям с креветками, +120 ₽')).toBeFocused();
    await slot(page, 'Горячее, Котлета по-киевски').press('Enter');
    await take(page, 'Вареники', 'Болоньезе', 'Бефстроганов', 'Стейк из лосося');
    await expect(buyButton(page)).toContainText(`${price} ₽`);

    server.demo.switches.set({ path: '/cart/addProduct', code: 1, times: 1 });
    await buyButton(page).click();
    const dialog = page.getByRole('alertdialog');
    await expect(dialog).toContainText('Произошла ошибка при добавлении продукта в корзину');
    await dialog.getByRole('button').click();
    await buyButton(page).dblclick();
    await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('1');
    expect(await cartOf(page, server)).toEqual([
      { Name: 'Обед за 399', price, parts: ['Том ям с креветками', 'Стейк из лосося', 'Ягодный морс'] },
    ]);
    const sent = server.demo.journal.list('/cart/addProduct').at(-1);
    expect(sent?.query).not.toContain('availableForRestoration');
    expect(sent?.body).toMatch(/^slots%5B0%5D%5BID%5D=.*&product%5BoptionID%5D=&product%5Bcount%5D=1$/);
  });
}

test('four quarters make a pizza, and a late answer closes no other screen', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await openDish(page, 'Пицца', 'Пицца из четвертинок');
  await expect(page.getByRole('button', { name: 'В корзину' })).toBeDisabled();
  await slot(page, 'Четвертинка 2, Не выбрано, Обязательно').click();
  await fill(page, 'Пепперони', 'Маргарита', 'Лисичка');
  // The last choice closes the list, and nothing else.
  await quarter(page, 'Морская').dblclick();
  await expect(slot(page, 'Четвертинка 4, Морская, +255 ₽')).toBeVisible();
  await expect(buyButton(page)).toContainText('850 ₽');

  server.demo.switches.set({ path: '/cart/addProduct', delay: 3000, times: 1 });
  await buyButton(page).click();
  await page.keyboard.press('Escape');
  await pickDish(page, 'Пицца из четвертинок');
  await slot(page, 'Четвертинка 1, Не выбрано, Обязательно').click();
  await fill(page, 'Гавайская');
  await expect.poll(async () => (await cartOf(page, server)).length).toBe(1);
  // Longer than a screen stays after its dish is in the cart.
  await page.waitForTimeout(1200);
  await expect(page.getByRole('radio', { name: 'Четвертинка 1, Гавайская, +195 ₽' })).toBeVisible();
  expect(await cartOf(page, server)).toEqual([
    {
      Name: 'Пицца из четвертинок',
      price: 850,
      parts: ['Маргарита', 'Пепперони', 'Лисичка', 'Морская'],
    },
  ]);
});

test('the menu changes under the open screens', async ({ open, server }) => {
  const page = await open();
  const isGone = async (id: string) => {
    server.demo.stock.set(id, 'gone');
    await leaveFor(page, 61);
  };
  const leaveUnavailable = async () => {
    await expect(page.getByText('Продукт больше не доступен')).toBeVisible();
    await page.getByRole('button', { name: 'Назад' }).last().click();
  };
  await enterMenu(page);
  await openDish(page, 'Комбо', 'Обед за 399');
  await expect(slot(page, 'Суп, Куриный суп с лапшой')).toBeVisible();
  await isGone(idInSlot('Обед за 399', 'Куриный суп с лапшой'));
  await expect(slot(page, 'Суп, Не выбрано, Обязательно')).toBeVisible();
  await buyButton(page).click();
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText('Не выбрано обязательное блюдо');
  await dialog.getByRole('button').click();
  await isGone(idOf('Обед за 399'));
  await leaveUnavailable();

  await page.keyboard.press('Escape');
  await openDish(page, 'Пицца', 'Пицца из четвертинок');
  await slot(page, 'Четвертинка 1, Не выбрано, Обязательно').click();
  await fill(page, 'Маргарита', 'Пепперони');
  server.demo.stock.set(idInSlot('Пицца из четвертинок', 'Лисичка'), 'sold out');
  await isGone(idInSlot('Пицца из четвертинок', 'Маргарита'));
  await expect(quarter(page, 'Маргарита')).toBeHidden();
  await expect(quarter(page, 'Лисичка')).toBeDisabled();
  await page.keyboard.press('Escape');
  await expect(slot(page, 'Четвертинка 1, Не выбрано, Обязательно')).toBeVisible();
  await expect(slot(page, 'Четвертинка 2, Пепперони, +195 ₽')).toBeVisible();
  await isGone(idOf('Пицца из четвертинок'));
  await leaveUnavailable();
});

test('the other restaurant speaks its own language and money', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page, vyshnehrad, 'Швидке замовлення');
  await openDish(page, 'Комбо', 'Обід за 159');
  await expect(buyButton(page)).toContainText('159 ₴');
  await buyButton(page).click();
  await expect(page.getByRole('tab', { name: 'Кошик' })).toContainText('1');
  await expect(buyButton(page)).toBeHidden();
  expect((await cartOf(page, server)).map(({ price }) => price)).toEqual([159]);
});
