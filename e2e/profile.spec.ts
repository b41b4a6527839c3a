import type { Page } from '@playwright/test';
import { vyshnehrad } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import { cartOf, enterMenu, expect, test } from './test';

/** The server knows the guest from the next start on. */
async function signIn(page: Page, { demo }: DemoServer, phone: string) {
  const { query } = demo.journal.list('/client/state').at(-1) ?? {};
  const guest = demo.guests.find(phone);
  demo.sessions.find(new URLSearchParams(query).get('session') ?? '').guest = guest;
  await page.reload();
  return guest;
}

test('who tells his birthday chooses his present at once', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await signIn(page, server, '79020202020');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await page.getByRole('tab', { name: 'Кабинет' }).click();
  await expect(page.getByText('Заполните свой профиль и укажите свою дату рождения')).toBeVisible();

  await button(/^Гость/).click();
  const save = button('Сохранить');
  await expect(save).toBeDisabled();
  await button(/^Имя/).click();
  await expect(page.getByRole('textbox', { name: 'Имя' })).toBeFocused();
  // The fields follow one another by the return key.
  await page.keyboard.type('Анна');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await page.keyboard.type('anna@example.com');
  await page.getByRole('combobox', { name: 'Пол' }).click();
  await page.getByText('Женский').click();
  const today = new Date();
  const born = [today.getDate(), today.getMonth() + 1].map((part) => String(part).padStart(2, '0')).join('.');
  await page.getByLabel('Дата рождения').fill(`${born}.1990`);
  await save.last().click();

  await save.click();
  await expect(page.getByText('Профиль успешно обновлен')).toBeVisible();
  await expect(save).toBeDisabled();
  await page.getByRole('switch').first().press('Escape');
  await expect(button(/^Анна/)).toBeVisible();

  await button('Выбрать подарок').click();
  await button('Выбрать: Тирамису').click();
  await expect(button('Заменить подарок: Тирамису')).toBeVisible();
  expect(await cartOf(page, server)).toMatchObject([{ Name: 'Тирамису', price: 0 }]);
});

test('a guest chooses another password with the keyboard alone', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page, vyshnehrad, 'Швидке замовлення');
  const guest = await signIn(page, server, '380501010101');
  await page.getByRole('tab', { name: 'Кабінет' }).press('Enter');
  await page.getByRole('button', { name: 'Профіль' }).press('Enter');
  await page.getByRole('button', { name: 'Змінити пароль' }).press('Enter');

  server.demo.switches.set({
    path: '/api/json/user/changePassword',
    code: 9,
    message: 'Вигадайте інший',
    times: 1,
  });
  const choose = async (password: string) => {
    for (const step of ['Введіть новий пароль', 'повторіть пароль']) {
      await expect(page.getByLabel(step)).toBeFocused();
      await page.keyboard.type(password);
      await page.keyboard.press('Enter');
    }
  };
  await choose('Solomiya1');
  await expect(page.getByRole('alert')).toHaveText('Вигадайте інший');
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Змінити пароль' }).press('Enter');
  await choose('Solomiya2');
  await expect(page.getByText('Пароль успішно змінено')).toBeVisible();
  // The screen closes by itself, and nothing else with it.
  await page.getByRole('tab', { name: 'Меню' }).press('Enter');
  await page.waitForTimeout(2000);
  await expect(page.getByRole('tab', { name: 'Меню' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: 'Кабінет' }).press('Enter');
  await expect(page.getByRole('button', { name: 'Змінити пароль' })).toBeVisible();
  expect(guest && server.demo.guests.isPassword(guest, 'Solomiya2')).toBe(true);
});
