import type { Page } from '@playwright/test';
import { enterMenu, expect, test } from './test';

const SENDING = '/ajax/feedbacksendV2';

const add = (page: Page) => page.getByRole('button', { name: /Добавить отзыв/i });
const send = (page: Page) => page.getByRole('button', { name: /Отправить/i });

async function pick(page: Page, field: string, value: string): Promise<void> {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByText(value, { exact: true }).last().click();
  await page.waitForTimeout(500);
}

async function openReviews(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Главная' }).click();
  await page.getByRole('button', { name: /^Отзывы/ }).click();
}

test('a review that fails is still in the form, and stands in the list once it has got through', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  await openReviews(page);
  await expect(page.getByText('Тесто как дома')).toBeVisible();

  await add(page).click();
  await page.getByLabel('Имя').fill('Яна');
  await page.getByLabel('Телефон').fill('9123456789');
  await page.getByLabel('Электронная почта').fill('yana@example.com');
  await pick(page, 'Выберите город', 'Тихоречье');
  await pick(page, 'Выберите тему', 'Доставка');
  await page.getByLabel('Заголовок отзыва').fill('Лиса на самокате');
  await page.getByLabel('Текст отзыва').fill('Приехала за 20 минут & с улыбкой');
  await pick(page, 'Ваша оценка', 'Хорошо');

  server.demo.switches.set({ path: SENDING, status: 500, times: 1 });
  await send(page).click();
  await expect(page.getByText('Произошла ошибка при отправке отзыва', { exact: true })).toBeVisible();
  await page.goBack();
  await openReviews(page);
  await add(page).click();
  await expect(page.getByLabel('Текст отзыва')).toHaveValue('Приехала за 20 минут & с улыбкой');

  const inCaptcha = (title: string) => page.frameLocator('iframe').getByRole('button', { name: title });
  await send(page).click();
  await inCaptcha('Время вышло').click();
  await expect(page.getByText('Отзыв не отправлен. Текст сохранён в форме')).toBeVisible();

  server.demo.switches.set({ path: SENDING, code: 14, times: 1 });
  await add(page).click();
  await send(page).click();
  await inCaptcha('Я не робот').click();
  await expect(page.getByText('Ваш отзыв успешно отправлен. Спасибо!')).toBeVisible();
  const sent = server.demo.journal.list(SENDING).slice(2);
  expect(sent.map(({ params }) => params.find(([name]) => name === 'captchaV3')?.[1])).toEqual([
    'true',
    'false',
  ]);
  const [first, second] = sent.map(({ body }) => body.replace(/&g-recaptcha-response.*/, ''));
  expect(second).toBe(first);

  await page.goBack();
  await openReviews(page);
  await expect(page.getByText('Лиса на самокате')).toBeVisible();
  await expect(page.getByRole('img', { name: 'Хорошо' }).first()).toBeVisible();
  await add(page).click();
  await expect(page.getByLabel('Текст отзыва')).toHaveValue('');
});
