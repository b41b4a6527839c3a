import type { Page } from '@playwright/test';
import { vyshnehrad } from '../demo/data/restaurants';
import { enterMenu, expect, test } from './test';

const chatTab = (page: Page) => page.getByRole('tab', { name: /Чат/ });
const field = (page: Page) => page.getByRole('textbox', { name: /Введите сообщение|Введіть повідомлення/ });

test('a guest asks, looks at the menu until the tab says that there is an answer, and asks the other restaurant', async ({
  open,
  server,
}) => {
  const page = await open();
  const asked: string[] = [];
  page.on('request', (request) => {
    const { pathname } = new URL(request.url());
    if (pathname.startsWith('/chat/') && pathname !== '/chat/adapter.js') asked.push(pathname);
  });
  await enterMenu(page);
  await chatTab(page).click();
  const start = page.getByRole('button', { name: /Запустить чат|Розпочати чат/ });
  await start.waitFor();
  expect(asked).toEqual([]);
  await start.click();
  await expect(page.getByText(/^Здравствуйте!/)).toBeVisible();

  await field(page).fill('Сколько ждать доставку?');
  await field(page).press('Enter');
  await expect(page.getByRole('log')).toContainText('Сколько ждать доставку?');
  await page.getByRole('tab', { name: 'Меню' }).click();
  await expect(chatTab(page)).toContainText('1');
  await chatTab(page).click();
  await expect(page.getByText('Привезём за час, раньше тоже бывает.')).toBeVisible();
  await expect(page.getByRole('log')).toHaveText(/присоединилась.*Здравствуйте.*Сколько ждать.*Привезём/s);
  await page.getByRole('tab', { name: 'Меню' }).click();
  await expect(chatTab(page)).toHaveText(/^\D*$/);

  await page.getByRole('tab', { name: 'Главная' }).click();
  await page.getByRole('button', { name: /Тихоречье/ }).click();
  await page.getByText(vyshnehrad.Name).click();
  await chatTab(page).click();
  await start.click();
  await expect(page.getByText(/^Вітаю!/)).toBeVisible();
  await expect(page.getByText(/Сколько ждать/)).toHaveCount(0);
  server.demo.chat.latest().writeAsOperator('Борщ готовий');
  await expect(page.getByText('Борщ готовий')).toBeVisible();
});

test('a chat that fails says so, and what was typed comes back', async ({ open, server }) => {
  const page = await open();
  await enterMenu(page);
  await chatTab(page).click();
  server.demo.switches.set({ path: '/chat/session', status: 500, times: 1 });
  await page.getByRole('button', { name: 'Запустить чат' }).click();
  server.demo.switches.set({ path: '/chat/messages', body: '"nonsense"', times: 1 });
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: 'Повторить попытку' }).click();
  await expect(page.getByText(/^Здравствуйте!/)).toBeVisible();

  server.demo.switches.set({ path: '/chat/send', status: 500, times: 1 });
  await field(page).fill('Есть ли борщ?');
  await field(page).press('Enter');
  await expect(field(page)).toHaveValue('Есть ли борщ?');
  await expect(page.getByRole('alert')).toBeVisible();
  await field(page).press('Enter');
  await expect(page.getByRole('log')).toContainText('Есть ли борщ?');
  await expect(field(page)).toHaveValue('');
});
