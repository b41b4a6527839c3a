import type { Page } from '@playwright/test';
import { ask, enterMenu, expect, put, test } from './test';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const choice = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

/** What the restaurant knows of the order. */
async function orderData(page: Page, server: Parameters<typeof ask>[1]) {
  const { answer } = await (await ask(page, server, '/client/state')).json();
  return answer.StateOrderData;
}

/** From the menu to the order screen, for a guest who fetches his order. */
async function openOrder(page: Page, server: Parameters<typeof ask>[1]): Promise<void> {
  await enterMenu(page);
  await put(page, server, 'borsch', { count: 4 });
  await page.getByRole('tab', { name: 'Корзина' }).click();
  await button(page, /^Оформить заказ/).click();
  await button(page, 'Куда доставить?').click();
  await choice(page, 'Самовывоз').click();
  await choice(page, /\d/).first().click();
  await button(page, 'Выбрать').click();
}

test.describe('a browser in another part of the world', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('from the cart to the payment: an order for tomorrow, for three', async ({ open, server }) => {
    const page = await open();
    await openOrder(page, server);
    await button(page, /^(Как можно скорее|Ко времени)/).click();
    await choice(page, 'Ко времени').click();
    const apply = button(page, 'Применить');
    await expect(apply).toBeDisabled();
    const tomorrow = choice(page, /^\d+ /).first();
    await tomorrow.click();
    await choice(page, /^12:00/).click();
    await apply.click();
    const time = button(page, /12:00/);
    await expect(time).toBeVisible();
    const { DeliveryTime } = await orderData(page, server);
    // Noon where the restaurant is.
    expect(new Date(DeliveryTime * 1000).toISOString()).toContain('T09:00:00');

    await button(page, /^Телефон/).click();
    await page.getByRole('textbox', { name: 'Телефон' }).pressSequentially('9161234567', { delay: 20 });
    await page.getByRole('textbox', { name: /^Имя/ }).fill('Аня');
    await button(page, 'Сохранить').click();
    await expect(button(page, /^Имя/)).toContainText('Аня');
    for (const _press of [1, 2]) await button(page, 'Больше: Кол-во персон').click();
    await choice(page, 'Не перезванивать').click();
    await expect
      .poll(() => orderData(page, server))
      .toMatchObject({ Name: 'Аня', Phone: '79161234567', PersonCount: 3, DeliveryTime });
    await button(page, 'Далее').click();
    await expect(page.getByRole('heading', { name: /оплат/i })).toBeVisible();
  });
});
