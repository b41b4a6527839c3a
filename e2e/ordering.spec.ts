import { tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { expect, test } from './test';

const journeys = [
  {
    restaurant: tihorechye,
    texts: {
      fastOrder: 'Быстрый заказ',
      cart: 'Корзина',
      soups: 'Супы',
      soup: 'Борщ с говядиной',
      add: 'В корзину',
    },
    price: '329 ₽',
  },
  {
    restaurant: vyshnehrad,
    texts: {
      fastOrder: 'Швидке замовлення',
      cart: 'Кошик',
      soups: 'Супи',
      soup: 'Борщ з яловичиною',
      add: 'До кошику',
    },
    price: '129 ₴',
  },
];

for (const { restaurant, texts, price } of journeys) {
  test(`${restaurant.Name}: a dish stays in the cart, for a new guest and for one who has signed in`, async ({
    open,
    server,
  }) => {
    const page = await open();
    await page.getByText(restaurant.Name).click();
    const cart = page.getByRole('tab', { name: texts.cart });
    await page.getByText(texts.fastOrder).click();
    await page.getByRole('tab', { name: 'Меню' }).click();
    await page.getByRole('button', { name: texts.soups }).click();
    const soup = page.getByRole('link', { name: texts.soup, exact: true });
    await expect(soup).toContainText(price);
    await soup.getByRole('button', { name: texts.add }).click();
    await expect(cart).toContainText('1');

    await page.reload();
    await page.getByText(texts.fastOrder).click();
    await expect(cart).toContainText('1');

    const [request] = server.demo.journal.list('/cart/addProduct');
    const session = new URLSearchParams(request?.query).get('session') ?? '';
    server.demo.sessions.find(session).guest = server.demo.guests.create('79990000000', '');
    await page.reload();
    await expect(cart).toContainText('1');
    await expect(page.getByText(texts.fastOrder)).toBeHidden();
  });
}
