/*
 * Walks from the list of restaurants into the menu and through the sheet of restaurants with keys
 * alone, so the number of Tabs in each step fixes the order of focus.
 */
import { restaurants } from '../demo/data/restaurants';
import { expect, test } from './test';

const [russian = '', ukrainian = ''] = restaurants.map(({ Name }) => Name);

test('without a mouse a guest finds his way into a sheet and out of it', async ({ open }) => {
  const page = await open();
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  const row = (name: string) => page.getByRole('button', { name });

  await expect(row(russian)).toBeVisible();
  await press('Tab', 'Enter');
  await expect(page.getByText('Быстрый заказ')).toBeVisible();
  await press('Tab', 'Tab', 'Enter');
  const header = page.getByRole('button', { name: 'Тихоречье' });
  await expect(header).toBeVisible();

  await press('Tab', 'Enter');
  await expect(row(ukrainian)).toBeVisible();
  await press('Escape');
  // Closing the sheet has to give the focus back to the button that opened it; the Enter that
  // follows relies on it.
  await expect(header).toBeFocused();
  await press('Enter');
  await expect(row(ukrainian)).toBeVisible();
  // Past the cross and the first restaurant.
  await press('Tab', 'Tab', 'Tab', 'Enter');
  await expect(page.getByRole('button', { name: 'Вишнеград', exact: true })).toBeVisible();
});
