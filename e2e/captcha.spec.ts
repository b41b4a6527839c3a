import type { Page } from '@playwright/test';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import { expect, passTimeUntil, test } from './test';

const CODE_REQUEST = '/api/json/user/verifyMainContactV3';
const NO_ANSWER = 'Не удалось получить ответ от сервера';

/** Up to the complete phone number, with the focus in it. */
async function typePhone(page: Page): Promise<void> {
  await page.getByText(tihorechye.Name).click();
  await page.getByText('Войти', { exact: true }).click();
  await page.getByRole('textbox').fill('9001234567');
}

const next = (page: Page) => page.getByRole('button', { name: 'Далее' });
const captcha = (page: Page) => page.getByRole('dialog', { name: 'Проверяем, что Вы не робот' });
const inCaptcha = (page: Page, title: string) =>
  page.frameLocator('iframe').getByRole('button', { name: title });

/** The fields that the tokens of the code requests came in. */
const tokenFields = (server: DemoServer) =>
  server.demo.journal.list(CODE_REQUEST).map(({ body }) => /[\w-]*-response[\w-]*/.exec(body)?.[0]);

test('a guest whom the server keeps doubting ticks a fresh box each time, and nothing else is in reach', async ({
  open,
  server,
}) => {
  server.demo.switches.set({ path: CODE_REQUEST, code: 14, times: 2 });
  const page = await open();
  await typePhone(page);
  await page.keyboard.press('Enter');
  await inCaptcha(page, 'Я не робот').waitFor();
  const doubt = page.waitForResponse((response) => response.url().includes(CODE_REQUEST));
  await inCaptcha(page, 'Я не робот').click();
  await doubt;
  expect(tokenFields(server)).toHaveLength(2);
  await expect(inCaptcha(page, 'Я не робот')).toBeVisible();

  await page.evaluate(() => window.postMessage('forged token', '*'));
  for (const key of ['Enter', 'Tab', 'Tab', 'Escape', 'Tab', 'Tab', 'Tab', 'Tab', 'Tab', 'Tab']) {
    await page.keyboard.press(key);
    await expect(page.getByRole('textbox')).not.toBeFocused();
  }
  expect(tokenFields(server)).toHaveLength(2);

  await inCaptcha(page, 'Я не робот').click();
  await expect(captcha(page)).toHaveCount(0);
  const [invisible, visible] = ['g-recaptcha-response-v3', 'g-recaptcha-response'];
  expect(tokenFields(server)).toEqual([invisible, visible, visible]);
});

test('a captcha that comes to nothing gives the screen back, and the next try works', async ({
  open,
  page,
  server,
}) => {
  await page.clock.install();
  await open();
  await typePhone(page);
  for (const trouble of [{ status: 500 }, { body: '{}' }, { hang: true }]) {
    server.demo.switches.set({ path: '/captcha/script.js', times: 1, ...trouble });
    await next(page).click();
    if ('hang' in trouble) await passTimeUntil(page.getByText(NO_ANSWER));
    await expect(page.getByText(NO_ANSWER)).toBeVisible();
    await expect(captcha(page)).toHaveCount(0);
    await expect(page.getByText(NO_ANSWER)).toHaveCount(0);
  }
  server.demo.switches.set({ path: CODE_REQUEST, code: 14, times: 1 });
  await next(page).click();
  await inCaptcha(page, 'Время вышло').click();
  await expect(captcha(page)).toHaveCount(0);
  await expect(page.getByText(NO_ANSWER)).toHaveCount(0);
  await expect(page.getByRole('textbox')).toBeFocused();
  expect(tokenFields(server)).toHaveLength(1);

  await next(page).click();
  await expect.poll(() => tokenFields(server)).toEqual(Array(2).fill('g-recaptcha-response-v3'));
  await expect(captcha(page)).toHaveCount(0);
});

test("a widget's task is no token, its key no markup, and no token stands in the log", async ({
  open,
  server,
}) => {
  server.demo.switches.set({
    path: '/api/v2/json/restaurant/settings',
    merge: { YandexCaptchaClientKey: '"></script><b>x' },
  });
  const page = await open();
  await page.getByText(vyshnehrad.Name).click();
  await page.getByText('Зареєструватися', { exact: true }).click();
  await page.getByRole('textbox').fill('501234567');
  await page.getByRole('button', { name: 'Далі' }).click();
  await page.getByText('СМС', { exact: true }).click();
  await page.getByRole('button', { name: 'Далі' }).last().click();

  await inCaptcha(page, 'Сначала задание').click();
  await expect(page.frameLocator('iframe').locator('b')).toHaveCount(0);
  await inCaptcha(page, 'Закрыть задание').click();
  await inCaptcha(page, 'Сначала задание').click();
  expect(tokenFields(server)).toEqual([]);
  await inCaptcha(page, 'Решено').click();
  await expect.poll(() => tokenFields(server)).toEqual(['y-smart-captcha-response']);

  const words = () =>
    server.demo.journal
      .list('/api/log')
      .flatMap(
        ({ body }) =>
          /YandexCaptcha event: ([^&]*)/.exec(decodeURIComponent(body.replaceAll('+', ' ')))?.[1] ?? [],
      );
  const task = ['challenge-visible', 'challenge-hidden'];
  await expect.poll(words).toEqual([...task, ...task, 'success']);
});
