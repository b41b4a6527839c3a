import type { Page } from '@playwright/test';
import type { DemoServer } from '../demo/server';
import { enterMenu, expect, test } from './test';

const QR = '/api/json/qrAuthorizationCode';
const POINTS = '/api/json/v2/points';

/** Opens the cabinet as Arseny, who has been a guest for months. */
async function enterCabinet(page: Page, server: DemoServer): Promise<void> {
  await enterMenu(page);
  const [reading] = server.demo.journal.list('/client/state');
  const session = new URLSearchParams(reading?.query).get('session') ?? '';
  server.demo.sessions.find(session).guest = server.demo.guests.find('79010101010');
  await page.reload();
  await page.getByRole('tab', { name: 'Кабинет' }).click();
}

test('a waiter scans the code of the guest, and another one once it has run out', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterCabinet(page, server);
  const asked = () => server.demo.journal.list(QR).length;
  server.demo.switches.set({ path: QR, merge: { EndDate: Math.floor(Date.now() / 1000) + 12 }, times: 1 });
  const openCode = page.getByRole('button', { name: 'QR-код для управления баллами' });
  const code = page.getByRole('img', { name: 'QR-код для управления баллами' });
  await openCode.click();
  const drawn = await code.innerHTML();
  await page.keyboard.press('Escape');
  await expect(code).toBeHidden();
  await openCode.click();
  expect(await code.innerHTML()).toBe(drawn);
  expect(asked()).toBe(1);

  server.demo.switches.set({ path: QR, status: 500, times: 1 });
  const another = page.getByRole('button', { name: 'Сгенерировать QR-код' });
  await expect(page.getByText('более не действителен')).toBeVisible({ timeout: 15_000 });
  await another.click();
  await expect(page.getByText('Что-то пошло не так')).toBeVisible();
  await another.click();
  await expect(page.getByRole('timer')).toHaveText(/^00.:.0[12].:.\d\d$/);
  expect(asked()).toBe(3);
});

test('who signs in next finds nothing of the last guest', async ({ open, server }) => {
  const page = await open();
  await enterCabinet(page, server);
  await page.getByPlaceholder('Ваш код').fill('зима7');
  // Before, it isn't known whether he has a code.
  await page.getByRole('button', { name: 'Применить' }).waitFor();
  await page.keyboard.press('Enter');
  await expect(page.getByText('ЗИМА7')).toBeVisible();
  await expect(page.getByText('1128 Б')).toBeVisible();
  const chatTab = page.getByRole('tab', { name: 'Чат' });
  const startChat = page.getByRole('button', { name: 'Запустить чат' });
  await chatTab.click();
  await startChat.click();
  const message = page.getByRole('textbox', { name: 'Введите сообщение' });
  await message.fill('Живу на Лисьей');
  await message.press('Enter');
  await expect(page.getByRole('log')).toContainText('Живу на Лисьей');

  // His balance is on its way while he leaves.
  await page.getByRole('tab', { name: 'Меню' }).click();
  const late = { Balance: 999, BalanceLoaded: true };
  server.demo.switches.set({ path: POINTS, delay: 10_000, answer: late, times: 1 });
  const lateAnswer = page.waitForResponse(
    async (response) => response.url().includes(POINTS) && (await response.text()).includes('999'),
    { timeout: 30_000 },
  );
  await page.getByRole('tab', { name: 'Кабинет' }).click();
  await page.getByRole('button', { name: 'Выйти' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Выйти' }).click();
  await page.getByRole('button', { name: 'Войти' }).click();
  await page.getByRole('textbox', { name: 'Телефон' }).fill('9020202020');
  await page.getByRole('button', { name: 'Далее' }).click();
  const code = page.getByRole('textbox', { name: 'Код' });
  await code.waitFor();
  await code.fill(server.demo.guests.codeOf('79020202020') ?? '');
  await page.getByRole('button', { name: 'Войти' }).click();
  await expect(page.getByText('+7 902 020-20-20')).toBeVisible();
  await expect(page.getByText('300 Б')).toBeVisible();

  await lateAnswer;
  await page.waitForTimeout(300);
  const shown = await page.locator('body').innerText();
  expect(shown).toContain('300 Б');
  expect(shown).toContain('Приведи друга');
  for (const his of ['Арсений', 'ЗИМА7', '1128', '999 Б', 'сумма заказов 18'])
    expect(shown).not.toContain(his);

  await chatTab.click();
  await startChat.click();
  await expect(page.getByRole('log')).toContainText('Здравствуйте');
  await expect(page.getByRole('log')).not.toContainText('на Лисьей');
});
