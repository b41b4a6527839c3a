import type { Page, Route } from '@playwright/test';
import { type DemoRestaurant, tihorechye, vyshnehrad } from '../demo/data/restaurants';
import type { DemoServer } from '../demo/server';
import { ru } from '../src/theme/dictionary/ru';
import { ua } from '../src/theme/dictionary/ua';
import { expect, test } from './test';

const textsOf = ({ language }: DemoRestaurant) => (language === 'UA' ? ua : ru);

async function enter(page: Page, restaurant: DemoRestaurant): Promise<void> {
  const choice = page.getByText(restaurant.Name);
  await choice.waitFor();
  await choice.click();
  await page.getByText(textsOf(restaurant).auth.fastOrder).click();
}

const pageIs = (page: Page, restaurant: DemoRestaurant) =>
  expect(page.getByRole('heading', { name: textsOf(restaurant).otherTabScreen.actions[0] })).toBeVisible();

test.describe('with stories', () => {
  test.use({ stories: true });

  test('a new guest holds, skips and goes back in them, and sees them once', async ({ open }) => {
    const page = await open();
    await enter(page, tihorechye);
    const story = (number: number) => expect(page.getByText(`${number} / 4`)).toBeAttached();
    const next = page.getByRole('button', { name: 'Далее' });
    await story(1);
    await next.hover();
    await page.mouse.down();
    await page.waitForTimeout(4500);
    await story(1);
    await page.mouse.up();
    await story(1);

    await next.click();
    await story(2);
    await next.press('Enter');
    await story(3);
    await page.getByRole('button', { name: 'Назад' }).click();
    await story(2);
    for (const number of [3, 4]) {
      await next.click();
      await story(number);
    }
    await next.click();
    await pageIs(page, tihorechye);

    await page.reload();
    await page.getByText(ru.auth.fastOrder).click();
    await pageIs(page, tihorechye);
    await expect(next).toBeHidden();
  });

  test('a notification that brought the guest waits for their end', async ({ open, server }) => {
    const stories = { duration: 60_000, skip: false };
    server.demo.switches.set({ path: '/api/json/appconfig', merge: { config: { stories } } });
    const page = await open();
    await page.evaluate(() => window.dispatchEvent(new CustomEvent('launchPush', { detail: {} })));
    await enter(page, vyshnehrad);
    const story = page.getByText('1 / 4');
    await expect(story).toBeAttached();
    // Longer than the list takes to open.
    await page.waitForTimeout(1500);
    await expect(story).toBeAttached();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('heading', { name: ua.otherTabScreen.notifications })).toBeVisible();
  });
});

const offerGroup = (name: string, isChosen = false) => ({
  ID: name,
  Name: name,
  OffersSpecifiers: [`${name} 1`, `${name} 2`].map((SiteTitle, index) => ({
    OfferID: SiteTitle,
    SiteTitle,
    IsSelected: isChosen && index === 0,
  })),
});

const offer = ({ demo }: DemoServer, groups: readonly object[]) => {
  demo.switches.clear('/client/state');
  demo.switches.set({ path: '/client/state', merge: { OffersInUsed: groups } });
};

for (const useMenuFirst of [false, true]) {
  const first = useMenuFirst ? 'menu' : 'home page';
  test(`with the ${first} as first tab each question comes once, and anew in another restaurant`, async ({
    open,
    server,
  }) => {
    const { switches } = server.demo;
    offer(server, [offerGroup('A'), offerGroup('B')]);
    switches.set({ path: '/api/json/appconfig', merge: { config: { useMenuFirst } } });
    switches.set({
      path: '/api/v2/json/restaurant/settings',
      merge: {
        AddressSelectOptions: { ShowAddressSelectAtEntrance: true, AddressMustBeSelectedAtEntrance: true },
      },
    });
    switches.set({ path: '/api/json/unavailableTerminalsMessage', answer: { message: '24/7' } });
    switches.set({ path: '/cart/chooseOffer', answer: true });
    const page = await open();
    const dialog = page.getByRole('alertdialog');
    const choose = (name: string) => page.getByRole('radio', { name });

    const answerFirstQuestions = async (restaurant: DemoRestaurant) => {
      const { basic } = textsOf(restaurant);
      await expect(dialog).toContainText('24/7');
      await dialog.getByRole('button').click();
      await page.getByRole('radio', { name: basic.pickup, exact: true }).click();
      await page.getByRole('radiogroup').getByRole('radio').last().click();
      await page.getByRole('button', { name: basic.choose, exact: true }).click();
    };

    await enter(page, tihorechye);
    await answerFirstQuestions(tihorechye);
    await page.keyboard.press('Escape');
    // As soon as A is chosen, and not before: the cart may be read at any time.
    const takeA = async (route: Route) => {
      offer(server, [offerGroup('A', true), offerGroup('B')]);
      await route.continue();
    };
    await page.route(/chooseOffer/, takeA, { times: 1 });
    await choose('A 1').click();
    await choose('B 2').click();
    await expect(choose('B 2')).toBeHidden();

    offer(server, [offerGroup('A'), offerGroup('C')]);
    await page.getByRole('button', { name: tihorechye.town, exact: true }).click();
    await page.getByRole('button', { name: vyshnehrad.Name }).click();
    await answerFirstQuestions(vyshnehrad);
    await expect(choose('C 1')).toBeVisible();
    await expect(choose('A 1')).toBeHidden();
  });
}

test('each row and banner of the home page leads where it says, by keyboard too', async ({ open }) => {
  const page = await open();
  await enter(page, vyshnehrad);
  const { actions, delivery, feedback, legal, restaurants, reviews, rules } = ua.otherTabScreen;
  const button = (name: string | undefined) => page.getByRole('button', { name }).first();
  const titled = (name: string | undefined) =>
    expect(page.getByRole('heading', { name, exact: true })).toBeVisible();
  for (const [row, title] of [
    [actions[1], actions[0]],
    [restaurants[0], restaurants[0]],
    [delivery[0], delivery[0]],
    [reviews[0], reviews[0]],
    [feedback[0], feedback[0]],
    ['О нас', 'О нас'],
  ]) {
    await button(row).press('Enter');
    await expect(button(row)).toBeHidden();
    await titled(title);
    await page.keyboard.press('Escape');
    await expect(button(row)).toBeVisible();
  }

  await button(legal).click();
  await button(rules[0]).click();
  await titled(rules[0]);
  await button(ua.basic.goBack).click();
  await expect(button(legal)).toBeVisible();
  await expect(button(rules[0])).toBeHidden();

  const banner = button('Подарунок до великого замовлення');
  const first = button('Мінус 10%');
  await first.hover();
  const { x, y } = (await first.boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.down();
  await page.mouse.move(x + 80, y + 80, { steps: 5 });
  await page.mouse.up();
  await expect(banner).toBeInViewport({ ratio: 0.9 });

  await first.focus();
  await page.keyboard.press('Tab');
  await expect(banner).toBeFocused();
  await expect(banner).toBeInViewport({ ratio: 0.9 });
  await page.keyboard.press('Enter');
  await titled('Подарунок до великого замовлення');
});
