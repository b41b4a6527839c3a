import { enterMenu, test } from './test';

test.use({ viewport: { width: 390, height: 844 } });
test('taken', async ({ open, page, server }) => {
  const shot = (name: string) => page.screenshot({ path: `/tmp/shots/t-${name}.png` });
  await open();
  await enterMenu(page);
  server.demo.switches.set({
    path: '/client/state',
    merge: { Cart: { ToPayWithMoneyWithoutExcludedItems: 1978 } },
  });
  await page.getByRole('button', { name: 'Горячее' }).click();
  await page.getByText('Гриль', { exact: true }).click();
  const steak = page
    .getByRole('link', { name: 'Стейк из лосося' })
    .getByRole('button', { name: 'В корзину' });
  await steak.click();
  await page.waitForTimeout(1000);
  await steak.click();
  await page.waitForTimeout(3000);
  await page
    .getByRole('button', { name: /Подарок за заказ/ })
    .first()
    .click();
  await page.getByRole('dialog').getByRole('button', { name: 'от 1500' }).click();
  await page.waitForTimeout(1500);
  await page
    .getByRole('button', { name: /Выбрать/ })
    .first()
    .click();
  await page.waitForTimeout(2500);
  await shot('list');
  server.demo.switches.set({ path: '/cart/addProduct', delay: 3000 });
  await page
    .getByRole('button', { name: /Выбрать/ })
    .first()
    .click();
  await page.waitForTimeout(1500);
  await shot('busy');
  await page.waitForTimeout(3500);
  await shot('question');
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await page.waitForTimeout(2000);
  await page.getByRole('button', { name: 'Закрыть' }).click();
  await page
    .getByRole('button', { name: /Подарок за заказ/ })
    .first()
    .click();
  await page.waitForTimeout(1500);
  await shot('sheet');
});
