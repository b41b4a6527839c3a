/*
 * Checks what happens when a guest leaves: by the browser's Back, by an absence of a minute, and
 * by logging out. The first test looks at the page alone, while the other two compare it with the
 * server's journal and state.
 */
import type { Page } from '@playwright/test';
import { tihorechye } from '../demo/data/restaurants';
import { ask, expect, leaveFor, pathsOf, test } from './test';

/** In ms. A sheet that has just opened stays when a row is pressed. */
const SHEET_OPENS = 300;

async function enterMenu(page: Page): Promise<void> {
  const restaurant = page.getByRole('button', { name: tihorechye.Name });
  await expect(restaurant).toBeVisible();
  await restaurant.click();
  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Меню' }).click();
}

test("the browser's Back closes what lies on top, and asks before it leaves", async ({ open, server }) => {
  const page = await open('/mobile-rules');
  // The first page gives the history an entry before the application, so the last Back has
  // somewhere to go.
  await page.goto(server.url);
  await enterMenu(page);
  await page.getByText('Пицца', { exact: true }).click();
  await page.getByLabel('Фильтр по ингредиентам').click();
  const spicy = page.getByRole('checkbox', { name: 'Острое' });
  await expect(spicy).toBeVisible();
  await page.waitForTimeout(SHEET_OPENS);

  // Each Back takes away one layer: the filter first, then the list of pizzas. With the menu on
  // top, the third one brings the question.
  await page.goBack();
  await expect(spicy).toBeHidden();
  await page.goBack();
  await expect(page.getByText('Супы', { exact: true })).toBeVisible();
  await page.goBack();
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText('Вы действительно хотите выйти');
  await question.getByRole('button', { name: 'Закрыть' }).click();
  await expect(page).toHaveURL(/mobile-rules$/);
});

test('who comes back after more than a minute gets the menu and the cart as they are now', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  // Waits for the report of the start to go out before the journal is cleared, as it would
  // otherwise turn up among the later requests.
  await expect.poll(() => pathsOf(server)).toContain('/api/json/deviceInfo');

  server.demo.journal.clear();
  // Half a minute must refresh nothing. If it did, paths would stand in the journal twice and the
  // lists below would differ.
  await leaveFor(page, 30);
  await leaveFor(page, 61);
  const refreshed = ['/api/json/setStateSource', '/api/json/lightnomenclature', '/client/state'];
  // The report goes out beside the others.
  const asked = () => pathsOf(server).filter((path) => refreshed.includes(path));
  // Both sides are sorted because the three requests have no fixed order among themselves.
  await expect.poll(() => asked().sort()).toEqual(refreshed.sort());
});

test('who closes the page with his press on "Выйти" leaves nothing to the next guest', async ({
  open,
  server,
}) => {
  const page = await open();
  await enterMenu(page);
  const [reading] = server.demo.journal.list('/client/state');
  // Makes the open session that of a regular guest with a comment in his draft, so there is
  // something personal to be left behind.
  const session = server.demo.sessions.find(new URLSearchParams(reading?.query).get('session') ?? '');
  session.guest = server.demo.guests.find('79010101010');
  session.draft(tihorechye.ID).form.Comment = 'Код домофона 1204';
  await page.reload();
  await page.getByRole('tab', { name: 'Кабинет' }).click();

  // The answer to the logout never comes, so the reload below falls while it is still awaited.
  server.demo.switches.set({ path: '/ajax/loguot', hang: true });
  const leave = page.getByRole('button', { name: 'Выйти' });
  await leave.click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Выйти' }).click();
  // Shows that the press was taken before the page is reloaded.
  await expect(leave).toBeDisabled();
  await page.reload();

  await page.getByText('Быстрый заказ').click();
  await page.getByRole('tab', { name: 'Кабинет' }).click();
  await expect(page.getByRole('button', { name: 'Войти' })).toBeVisible();
  const { answer } = await (await ask(page, server, '/client/state')).json();
  const { Name, Phone, Email, Comment } = answer.StateOrderData;
  // Null and empty text are both dropped, so anything left in the list is a trace of the guest who
  // went.
  expect([Name, Phone, Email, Comment].filter(Boolean)).toEqual([]);
});
