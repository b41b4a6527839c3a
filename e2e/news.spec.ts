import type { Page } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import { enterMenu, expect, test } from './test';

const NEWS = '/api/json/notifications';

const bell = (page: Page) => page.getByRole('button', { name: /^Уведомления/ });
const filter = (page: Page, name: string) => page.getByRole('radio', { name });

/** The restaurant writes to everybody, and the push message arrives. */
async function send(page: Page, { demo }: DemoServer, Title: string, Body: string): Promise<void> {
  demo.news.send(tihorechye, { Title, Body, Created: Math.floor(Date.now() / 1000), Public: true });
  await page.evaluate(
    ([title, body]) =>
      window.dispatchEvent(new CustomEvent('pushMessage', { detail: { notification: { title, body } } })),
    [Title, Body],
  );
}

test('a guest reads what the restaurant sends, to everybody and to him, and no number comes back', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  await page.getByRole('tab', { name: 'Главная' }).click();
  await expect(bell(page)).toHaveAccessibleName('Уведомления: 4');

  const Title = 'Пекарь проспал';
  await send(page, server, Title, 'Хлеб будет к полудню, подробности: https://a.ru/bread. Простите!');
  await expect(page.getByRole('alert')).toContainText(Title);
  await expect(bell(page)).toHaveAccessibleName('Уведомления: 5');

  await bell(page).click();
  await expect(page.getByRole('link', { name: 'https://a.ru/bread', exact: true })).toBeVisible();
  await expect(filter(page, 'Все')).toBeChecked();
  await filter(page, 'Персональные').press('Space');
  await expect(filter(page, 'Персональные')).toBeChecked();
  await expect(page.getByText('Для получения персональных уведомлений требуется авторизация')).toBeVisible();
  expect(server.demo.journal.list(NEWS).map(({ method }) => method)).not.toContain('PATCH');

  await page.getByRole('tab', { name: 'Кабинет' }).click();
  await page.getByRole('button', { name: 'Войти' }).click();
  await page.getByLabel('Телефон').fill('9020202020');
  await page.keyboard.press('Enter');
  const code = page.getByRole('textbox', { name: 'Код из 4 цифр' });
  await code.waitFor();
  await code.fill(server.demo.guests.codeOf('+79020202020') ?? '');
  await page.getByRole('button', { name: 'Войти' }).click();
  await page.getByRole('tab', { name: 'Главная' }).click();
  await expect(page.getByText('300 баллов за знакомство')).toBeVisible();
  await page.goBack();
  await expect(bell(page)).toHaveAccessibleName('Уведомления');
  await Promise.all([page.waitForResponse((response) => response.url().includes(NEWS)), page.reload()]);
  await expect(bell(page)).toHaveAccessibleName('Уведомления');
});

test('what arrives while a guest reads the list is no news to him afterwards', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await page.getByRole('tab', { name: 'Главная' }).click();
  await bell(page).click();
  await expect(page.getByText('Новинки сезона уже в меню')).toBeVisible();
  await send(page, server, 'Пекарь проспал', 'Хлеб будет к полудню. '.repeat(90));
  // However much somebody writes, the page stays to be seen.
  const { height = 0 } = (await page.getByRole('alert').boundingBox()) ?? {};
  expect(height).toBeLessThan(200);
  await expect(page.getByText('Пекарь проспал')).toHaveCount(2);
  await page.goBack();
  // One that doesn't say whom it is for counts until he has an account.
  await expect(bell(page)).toHaveAccessibleName('Уведомления: 1');
});

test('news that cannot be read never look like none', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await page.getByRole('tab', { name: 'Главная' }).click();
  await expect(bell(page)).toHaveAccessibleName('Уведомления: 4');
  for (const trouble of [{ status: 500 }, { code: 3 }, { body: 'nonsense' }, { answer: 'nonsense' }]) {
    server.demo.switches.set({ path: NEWS, ...trouble });
    await bell(page).click();
    await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
    await page.getByRole('button', { name: 'Еще раз' }).click();
    await expect(page.getByText('Не удалось получить ответ от сервера')).toBeVisible();
    server.demo.switches.clear();
    await page.getByRole('button', { name: 'Еще раз' }).click();
    await expect(page.getByText('Новинки сезона уже в меню')).toBeVisible();
    await page.goBack();
  }
});
