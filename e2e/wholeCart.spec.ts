import type { Page } from '@playwright/test';
import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { ru } from '../src/theme/dictionary/ru';
import { ua } from '../src/theme/dictionary/ua';
import { enterMenu, expect, test } from './test';

const visits = [
  {
    restaurant: tihorechye,
    texts: ru,
    fastOrder: 'Быстрый заказ',
    cartTab: 'Корзина',
    category: 'Супы',
    soups: ['Борщ с говядиной', 'Том ям с креветками'],
    offer: 'Бесплатная доставка',
    giftFrom: /от 1 500 ₽/,
    gifts: ['Кола «Рыжая»', 'Фокачча с розмарином'],
    sauce: 'Чесночный соус',
    recommended: 'Филадельфия',
    sums: {
      soups: 329 + 3 * 499,
      withCode: 296 + 3 * 449,
      withSauce: 296 + 3 * 449 + 2 * 44,
      withRolls: 296 + 3 * 449 + 2 * 44 + 539,
    },
  },
  {
    restaurant: vyshnehrad,
    texts: ua,
    fastOrder: 'Швидке замовлення',
    cartTab: 'Кошик',
    category: 'Супи',
    soups: ['Борщ з яловичиною', 'Том ям із креветками'],
    offer: 'Безкоштовна доставка',
    giftFrom: /від 600 ₴/,
    gifts: ['Кола «Руда»', 'Фокача з розмарином'],
    sauce: 'Часниковий соус',
    recommended: 'Філадельфія',
    sums: {
      soups: 129 + 3 * 199,
      withCode: 116 + 3 * 179,
      withSauce: 116 + 3 * 179 + 2 * 17,
      withRolls: 116 + 3 * 179 + 2 * 17 + 215,
    },
  },
] as const;

/** The sum on the order button, and what the lines and extras above it come to. */
const sumsOn = (page: Page): Promise<{ button: number; lines: number }> =>
  page.evaluate(() => {
    const sums = { button: 0, lines: 0 };
    for (const text of document.querySelectorAll('[dir=auto]')) {
      const sum = /^([\d\s]+) [₽₴]$/.exec(text.textContent)?.[1];
      const isOld = getComputedStyle(text).textDecorationLine === 'line-through';
      if (!sum || isOld || text.closest('[inert]')) continue;
      sums[text.closest('[role=button]') ? 'button' : 'lines'] += Number(sum.replace(/\s/g, ''));
    }
    return sums;
  });

for (const { restaurant, texts, fastOrder, category, soups, gifts, sums, ...visit } of visits) {
  for (const isSignedIn of [false, true]) {
    const guest = isSignedIn ? 'a guest who has signed in' : 'a new guest';
    test(`${restaurant.Name}: ${guest} fills his cart with all that it offers, and goes on to the order`, async ({
      open,
      server,
    }) => {
      test.slow();
      const page = await open();
      const button = (label: string, name: string) => page.getByRole('button', { name: `${label}: ${name}` });
      const expectSum = (sum: number) => expect.poll(() => sumsOn(page)).toEqual({ button: sum, lines: sum });
      const openCart = () => page.getByRole('tab', { name: visit.cartTab }).click();
      const { basic, cart, offers, promocode } = texts;

      await enterMenu(page, restaurant, fastOrder);
      if (isSignedIn) {
        const [reading] = server.demo.journal.list('/client/state');
        const session = new URLSearchParams(reading?.query).get('session') ?? '';
        server.demo.sessions.find(session).guest = server.demo.guests.create('79990000000', '');
        await page.reload();
        await page.getByRole('tab', { name: texts.menu.label }).click();
      }
      await page.getByRole('button', { name: category }).click();
      for (const [index, soup] of soups.entries()) {
        await page.getByRole('link', { name: soup, exact: true }).getByRole('button').last().click();
        await expect(page.getByRole('tab', { name: visit.cartTab })).toContainText(String(index + 1));
      }
      await openCart();
      await button(basic.more, soups[1]).click({ clickCount: 2 });
      await expectSum(sums.soups);
      expect(server.demo.journal.list('/cart/updateProduct')).toHaveLength(1);

      await page.getByText(promocode.enter).click();
      const field = page.getByPlaceholder(promocode.placeholder);
      await expect(field).toBeFocused();
      // A sheet that is still on its way in takes no presses.
      await page.keyboard.type('LISA10', { delay: 100 });
      await page.keyboard.press('Enter');
      await expectSum(sums.withCode);
      await expect(field).toBeHidden();

      await page.getByRole('button', { name: offers.selectSpecifier }).click();
      await page.getByRole('radio', { name: visit.offer }).click();
      await expect(button(offers.selectAnother, visit.offer)).toBeVisible();

      await page.getByRole('button', { name: visit.giftFrom }).click();
      await page.getByRole('dialog').getByRole('button', { name: visit.giftFrom }).click();
      await button(basic.choose, gifts[0]).click();
      await expect(button(cart.removeGift, gifts[0])).toBeEnabled();
      await button(basic.choose, gifts[1]).click();
      await page.getByRole('alertdialog').getByRole('button').first().click();
      await expect(button(cart.removeGift, gifts[1])).toBeEnabled();
      await page.getByRole('button', { name: basic.close }).click();
      await expect(button(basic.delete, gifts[1])).toBeVisible();
      await expect(button(basic.delete, gifts[0])).toBeHidden();

      await button(basic.more, visit.sauce).click({ clickCount: 3 });
      await expectSum(sums.withSauce);
      await button(basic.choose, visit.recommended).click();
      await expectSum(sums.withRolls);

      await page.reload();
      if (!isSignedIn) await page.getByText(fastOrder).click();
      const opened = page.waitForResponse(/client\/state/);
      await openCart();
      await opened;
      await expectSum(sums.withRolls);
      for (const dish of [...soups, gifts[1], visit.recommended]) {
        await expect(button(basic.delete, dish)).toBeVisible();
      }
      await expect(page.getByText('LISA10', { exact: true })).toBeVisible();
      await expect(button(offers.selectAnother, visit.offer)).toBeVisible();

      const told = page.waitForResponse(/cart\/orderType/);
      await page.getByRole('radio', { name: basic.pickup }).click();
      await told;
      // The cart is read again, since it may cost something else now.
      await page.waitForResponse(/client\/state/);
      await expectSum(sums.withRolls);
      await page.getByRole('button', { name: texts.order.makeOrderButton }).click();
      await expect(page.getByRole('heading', { name: texts.order.registration })).toBeVisible();
    });
  }
}
