import type { Page } from '@playwright/test';
import { vyshnehrad } from '../demo/data/restaurants';
import { expect, test } from './test';

const phone = '+380 501 234-567';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

async function typeNumber(page: Page, way: string): Promise<void> {
  await press(page, way);
  await expect(page.getByLabel('Телефон')).toBeFocused();
  await page.keyboard.type('501234567');
  await press(page, 'Далі');
}

async function chooseWay(page: Page, way: string): Promise<void> {
  await page.getByRole('radio', { name: way }).click();
  await press(page, 'Далі');
}

const passCaptcha = (page: Page) => page.frameLocator('iframe').getByText('Я не робот').click();

async function typePassword(page: Page, password: string): Promise<void> {
  await expect(page.getByLabel('Введіть пароль')).toBeFocused();
  await page.getByLabel('Введіть пароль').fill(password);
  await press(page, 'Увійти');
  await passCaptcha(page);
}

async function leave(page: Page): Promise<void> {
  await press(page, 'Вийти');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Вийти' }).click();
}

test('a guest registers, leaves, comes back with his password, and gets a new one when he has forgotten it', async ({
  open,
  server,
}) => {
  const page = await open();
  const said: string[] = [];
  page.on('console', (message) => said.push(message.text()));
  await page.getByText(vyshnehrad.Name).waitFor();
  await page.getByText(vyshnehrad.Name).click();

  await typeNumber(page, 'Зареєструватися');
  await chooseWay(page, 'Дзвінок');
  await passCaptcha(page);
  await page.getByText('Введіть останні 4 цифри').waitFor();
  const password = server.demo.guests.codeOf(phone) ?? '';
  await page.keyboard.type(password);
  await press(page, 'Увійти');
  await page.getByRole('tab', { name: 'Кабінет' }).click();
  const guest = server.demo.guests.find(phone);
  if (guest) guest.name = 'Ярина';
  await leave(page);

  await typeNumber(page, 'Увійти');
  await typePassword(page, 'wrong77');
  await expect(page.getByRole('alert')).toHaveText('Неправильний пароль');
  await typePassword(page, password);
  await expect(page.getByText('Ярина')).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('Введіть пароль')).toBeHidden();
  await expect(page.getByLabel('Телефон')).toBeHidden();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Відміна' }).click();
  await leave(page);

  await typeNumber(page, 'Увійти');
  await page.getByText('Забули пароль?').click();
  await chooseWay(page, 'Telegram');
  await passCaptcha(page);
  const bot = page.waitForEvent('popup');
  await page.getByText('Перейти до бота').click();
  const code = (await (await bot).getByText('Ваш код').textContent())?.replace(/\D/g, '') ?? '';
  await page.bringToFront();
  await page.getByRole('textbox').last().fill(code);
  await press(page, 'Увійти');
  await expect(page.getByText('Ярина')).toBeVisible();
  await leave(page);
  await typeNumber(page, 'Увійти');
  await typePassword(page, code);
  await expect(page.getByText('Ярина')).toBeVisible();

  const logged = server.demo.journal.list('/api/log').map(({ body }) => decodeURIComponent(body));
  const told = [...said, ...logged, page.url()].join('\n');
  expect(told).not.toMatch(new RegExp(`wrong77|\\b(${password}|${code})\\b`));
});
