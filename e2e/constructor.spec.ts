import type { Page } from '@playwright/test';
import { menuOf } from '../demo/data/menu';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { ask, cartOf, enterMenu, expect, leaveFor, test } from './test';

const part = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}, `) });

async function choose(page: Page, ...names: readonly string[]): Promise<void> {
  for (const name of names) await part(page, name).first().click();
}

test('a guest builds a pizza, reads what is missing, names it and buys it at the second attempt', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  await page.getByText('Пицца', { exact: true }).click();
  await page.getByText('Собрать свою').click();
  const buy = page.getByRole('button', { name: /^В корзину.*₽/ });
  const dialog = page.getByRole('alertdialog');
  const understood = dialog.getByRole('button', { name: /^ok|ок$/i });
  const name = page.getByRole('textbox', { name: 'Придумайте название' });
  await expect(buy).toContainText('290 ₽');
  await part(page, 'Руккола').scrollIntoViewIfNeeded();

  await buy.click();
  await expect(dialog).toContainText('категории "Соус"');
  await understood.click();
  await expect(part(page, 'Барбекю')).toBeInViewport({ ratio: 1 });
  await choose(page, 'Барбекю', 'Моцарелла', 'Пепперони', 'Пепперони');
  await expect(part(page, 'Пепперони')).toHaveAccessibleName('Пепперони, 90 ₽, выбрано 2 из 2');
  await expect(buy).toContainText('580 ₽');

  await buy.click();
  await expect(name).toBeFocused();
  await name.fill('Ой');
  await expect(page.getByRole('button', { name: 'Отправить' })).toBeDisabled();
  await name.press('Enter');
  await expect(dialog).toContainText('от 3х до 30 символов');
  await understood.click();
  await expect(name).toBeFocused();

  server.demo.switches.set({ path: '/cart/addProduct', code: 1, times: 1 });
  await name.fill('Пятница');
  await page.getByRole('button', { name: 'Отправить' }).click();
  await expect(dialog).toContainText('Произошла ошибка при добавлении продукта в корзину');
  await understood.click();
  expect(await cartOf(page, server)).toEqual([]);

  await buy.dblclick();
  await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('1');
  await expect(buy).toBeHidden();
  expect(await cartOf(page, server)).toEqual([
    { Name: 'Пятница', price: 580, parts: ['1 Барбекю', '1 Моцарелла', '2 Пепперони'] },
  ]);
});

test('what the button says is what the cart charges, with a promo code that comes and goes', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  await ask(page, server, '/cart/activePromo', '&promo=LISA10');

  await page.getByRole('button', { name: 'Свой бургер' }).click();
  await choose(page, 'Говядина', 'Чеддер', 'Бекон');
  const buy = page.getByRole('button', { name: /^В корзину.*₽/ });
  await expect(buy).toContainText('431 ₽');

  await ask(page, server, '/cart/disablePromo');
  await leaveFor(page, 61);
  await expect(buy).toContainText('479 ₽');
  await ask(page, server, '/cart/activePromo', '&promo=LISA10');
  await leaveFor(page, 61);
  await expect(buy).toContainText('431 ₽');
  await buy.click();
  await expect(page.getByRole('tab', { name: 'Корзина' })).toContainText('1');
  await expect(buy).toBeHidden();
  expect((await cartOf(page, server)).map(({ price }) => price)).toEqual([431]);
});

test('the menu changes under the open screen', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await page.getByText('Пицца', { exact: true }).click();
  await page.getByText('Собрать свою').click();
  await page.getByRole('radio', { name: 'Чёрное' }).click();
  await choose(page, 'Барбекю', 'Моцарелла');
  const buy = page.getByRole('button', { name: /^В корзину.*₽/ });
  await expect(buy).toContainText('440 ₽');

  const ownPizza = Object.values(menuOf(tihorechye.ID).ProductsMap).find(
    ({ Name }) => Name === 'Пицца по-своему',
  );
  const black = Object.values(ownPizza?.Options ?? {}).find(({ Name }) => Name === 'Чёрное');
  server.demo.stock.set(black?.ID ?? '', 'gone');
  await leaveFor(page, 61);
  await expect(page.getByRole('radio', { name: 'Чёрное' })).toBeHidden();
  await expect(page.getByRole('radio', { name: 'Классическое' })).toBeChecked();
  await expect(buy).toContainText('400 ₽');

  for (const { ID } of Object.values(ownPizza?.Options ?? {})) server.demo.stock.set(ID, 'sold out');
  await leaveFor(page, 61);
  await expect(page.getByRole('button', { name: 'Временно недоступно' })).toBeDisabled();

  server.demo.stock.set(ownPizza?.ID ?? '', 'gone');
  await leaveFor(page, 61);
  await expect(page.getByText('Продукт больше не доступен')).toBeVisible();
  await page.getByRole('button', { name: 'Назад' }).last().click();
  await expect(page.getByText('Маргарита').first()).toBeVisible();
});

test('the other restaurant speaks its own language and money', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page, vyshnehrad, 'Швидке замовлення');
  await page.getByRole('button', { name: 'Свій бургер' }).click();
  await choose(page, 'Яловичина', 'Чеддер', 'Бекон');
  const buy = page.getByRole('button', { name: /^До кошику.*₴/ });
  await expect(buy).toContainText('190 ₴');
  await buy.click();
  await expect(page.getByRole('tab', { name: 'Кошик' })).toContainText('1');
  await expect(buy).toBeHidden();
  expect((await cartOf(page, server)).map(({ price }) => price)).toEqual([190]);
});
