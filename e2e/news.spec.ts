import type { Page } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import { enterMenu, expect, test } from './test';

const NEWS = '/api/json/notifications';

const bell = (page: Page) => page.getByRole('button', { name: /^Уведомления/ });
const filter = (page: Page, name: string) => page.getByRole('radio', { name });

test('a guest reads what the restaurant sends, to everybody and to him, and no number comes back', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  await page.getByRole('tab', { name: 'Главная' }).click();
  await expect(bell(page)).toHaveAccessibleName('Уведомления: 4');

  const [Title, Body] = [
    'Пекарь проспал',
    'Хлеб будет к полудню, подробности: https://a.ru/bread. Простите!',
  ];
  server.demo.news.send(tihorechye, { Title, Body, Created: Math.floor(Date.now() / 1000), Public: true });
  await page.evaluate(
    ([title, body]) =>
      window.dispatchEvent(new CustomEvent('pushMessage', { detail: { notification: { title, body } } })),
    [Title, Body],
  );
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
