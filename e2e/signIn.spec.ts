import { expect, leaveFor, test } from './test';

const phone = '+7 900 123-45-67';

test('with the keyboard alone a guest signs in by the second code, after a slip', async ({
  open,
  server,
}) => {
  const page = await open();
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await page.getByText('Лисавета в Тихоречье').waitFor();
  await press('Tab', 'Enter');
  await page.getByRole('button', { name: 'Войти' }).waitFor();
  await press('Tab', 'Enter');

  await expect(page.getByLabel('Телефон')).toBeFocused();
  await page.keyboard.insertText('+79001234567');
  await press('Enter');
  const field = page.getByRole('textbox', { name: 'Код из 4 цифр' });
  await expect(field).toBeFocused();
  await expect(page.getByText(phone)).toBeVisible();
  const first = server.demo.guests.codeOf(phone) ?? '';
  const slip = first.startsWith('1') ? '2222' : '1111';
  await page.keyboard.type(slip);
  await press('Tab', 'Enter');
  await expect(page.getByRole('alert')).toHaveText('Неверный пароль');
  await expect(field).toBeFocused();

  await leaveFor(page, 45);
  await page.getByRole('button', { name: 'Отправить код повторно' }).waitFor();
  await press('Tab', 'Enter');
  await expect.poll(() => server.demo.guests.codeOf(phone)).not.toBe(first);
  await expect(field).toBeFocused();
  const second = server.demo.guests.codeOf(phone) ?? '';
  await page.keyboard.type(second);
  await press('Tab', 'Enter');
  await expect(page.getByRole('tab', { name: 'Кабинет' })).toBeVisible();

  for (const call of ['verifyMainContactV3', 'register']) {
    expect(server.demo.journal.list(`/api/json/user/${call}`)).toHaveLength(2);
  }
});
