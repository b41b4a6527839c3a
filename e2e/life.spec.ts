/*
 * Plays one long visit in each of two restaurants: first story, menu, cart, login, address,
 * payment, repeated order, review and chat, then the move to the other restaurant. The steps are
 * shared; a Visit and a dictionary supply the words, and a few branches cover where the
 * restaurants differ. Each step leans on what the one before left in the cart, the session or the
 * history, so their order can't be changed freely. Errors in the browser's console are gathered on
 * the way and judged at the end.
 */
import { type DemoRestaurant, tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { PASSWORD } from '../demo/regulars';
import { ru } from '../src/theme/dictionary/ru';
import { ua } from '../src/theme/dictionary/ua';
import { cartOf, expect, payWith, seeNumber, test } from './test';

/**
 * What the visit needs beyond the dictionary: data of the restaurant and texts of its demo
 * content. A new restaurant in the list must fit the branches of the test as well.
 */
interface Visit {
  restaurant: DemoRestaurant;
  /** Of the regular guest, as he types it. */
  phone: string;
  banner: string;
  pizza: [group: string, dish: string];
  combo: [group: string, dish: string];
  /**
   * In the order in which they are chosen: the city first where there is a choice, then the
   * district.
   */
  places: readonly string[];
  /**
   * The beginning that is typed, and the street expected among the suggestions.
   */
  street: [typed: string, whole: string];
  subject: string;
  question: string;
  answer: RegExp;
  done: string;
}

const visits: readonly Visit[] = [
  {
    restaurant: tihorechye,
    phone: '9010101010',
    banner: 'Минус 10% по промокоду LISA10',
    pizza: ['Пицца', 'Пепперони'],
    combo: ['Комбо', 'Кино на двоих'],
    places: ['Тихоречье', 'Центр'],
    street: ['лип', 'Липовая улица'],
    subject: 'Блюда',
    question: 'Есть промокод?',
    answer: /^LISA10 даёт/,
    done: 'Выполнен',
  },
  {
    restaurant: vyshnehrad,
    phone: '501010101',
    banner: 'Мінус 10% за промокодом LISA10',
    pizza: ['Піца', 'Пепероні'],
    combo: ['Комбо', 'Кіно на двох'],
    places: ['Середмістя'],
    street: ['рат', 'Ратушна вулиця'],
    subject: 'Страви',
    question: 'Є промокод?',
    answer: /^LISA10 дає/,
    done: 'Виконано',
  },
];

/** In ms. A sheet that has only just come takes no presses. */
const SHEET_OPENS = 400;

/** In ms: how long the demo takes to serve an order. */
const SERVED = 5 * 60_000;

// The visit begins with the stories, which this option turns on.
test.use({ stories: true });

for (const [index, visit] of visits.entries()) {
  const { restaurant } = visit;
  const words = restaurant === tihorechye ? ru : ua;
  // With two visits, 1 - index swaps them: 0 gives the second and 1 the first.
  const other = visits[1 - index]?.restaurant ?? restaurant;

  test(`${restaurant.town}: from the first story to a question in the chat, and on to the other restaurant`, async ({
    open,
    server,
  }) => {
    // The whole visit is a single test, so it needs far more than the usual time.
    test.setTimeout(180_000);
    const page = await open();
    const complaints: string[] = [];
    // Starts after the page has opened and runs to the end, so an error at any later step fails
    // the visit, even if the guest saw nothing of it.
    page.on('console', (message) => {
      if (message.type() === 'error') complaints.push(message.text());
    });
    const {
      address,
      auth,
      basic,
      cabinet,
      callback,
      cabinetNav,
      input,
      navBottom,
      order,
      otherTabScreen,
      chat,
      review,
      promocode,
    } = words;
    // A plain string matches a part of the name in any case. Where that would find several
    // buttons, exactly or a pattern is used instead.
    const button = (name: string | RegExp) => page.getByRole('button', { name });
    const exactly = (name: string) => page.getByRole('button', { name, exact: true });
    // The whole text has to match, but not its case.
    const anyCase = (text: string) => new RegExp(`^${text}$`, 'i');
    const tab = (name: string) => page.getByRole('tab', { name });
    const radio = (name: string | RegExp) => page.getByRole('radio', { name });
    const field = (name: string) => page.getByRole('textbox', { name });
    // The value may also stand on the page below, so the last match is taken, the one on the
    // sheet. The wait lets the next sheet take its press.
    const pick = async (name: string, value: string) => {
      await page.getByRole('combobox', { name }).click();
      await page.getByText(value, { exact: true }).last().click();
      await page.waitForTimeout(SHEET_OPENS);
    };
    // Waits until the row is gone, so the next press can't land on a sheet that is still closing.
    const onSheet = async (name: string) => {
      const row = exactly(name);
      await row.waitFor();
      await row.click();
      await expect(row).toBeHidden();
    };

    // He is received
    await page.getByText(restaurant.Name).waitFor();
    await page.getByText(restaurant.Name).click();
    await page.getByText(auth.fastOrder).click();
    await exactly(basic.nextStep).click();
    // Closes the stories that lie over the main screen.
    await page.keyboard.press('Escape');
    await button(new RegExp(visit.banner)).click();
    await expect(page.getByRole('heading', { name: visit.banner })).toBeVisible();
    await page.goBack();

    // He chooses
    await tab(navBottom.menu).click();
    await button(visit.pizza[0]).click();
    await page.getByRole('link', { name: visit.pizza[1], exact: true }).click();
    await page.getByRole('radio', { name: '30 см' }).click();
    // The button that ends with the currency sign carries the price and puts the dish into the
    // cart.
    await button(/[₽₴]$/).click();
    await expect(tab(navBottom.cart)).toContainText('1');
    await tab(navBottom.menu).click();
    await button(visit.combo[0]).click();
    await page.getByRole('link', { name: visit.combo[1], exact: true }).getByRole('button').last().click();
    await expect(tab(navBottom.cart)).toContainText('2');

    await tab(navBottom.cart).click();
    await page.getByText(promocode.enter).click();
    await page.getByPlaceholder(promocode.placeholder).fill('LISA10');
    await page.keyboard.press('Enter');
    await expect(page.getByPlaceholder(promocode.placeholder)).toBeHidden();
    await button(new RegExp(`^${order.makeOrderButton}`)).click();

    // He says who he is on his way to the order
    await button(order.whereDeliver).click();
    await exactly(auth.enter).click();
    await page.getByLabel(auth.phone).fill(visit.phone);
    await exactly(basic.nextStep).click();
    // One restaurant asks for a code, which is read from the demo's guests under the full number
    // with its leading 7; the other asks for a password.
    if (restaurant === tihorechye) {
      await page.getByRole('textbox', { name: 'Код из 4 цифр' }).waitFor();
      await page.keyboard.type(server.demo.guests.codeOf(`7${visit.phone}`) ?? '');
    } else {
      await page.getByLabel('Введіть пароль').fill(PASSWORD);
    }
    // The button that led to the login has the same name and may still be there below, so the last
    // one is pressed.
    await exactly(auth.enter).last().click();
    if (restaurant === vyshnehrad) {
      await page.frameLocator('iframe').getByText('Я не робот').click();
    }
    await button(address.add).click();
    for (const place of visit.places) {
      // A place named like the town is chosen as the city, any other as the district. "Тихоречье"
      // and "Центр" take both ways in turn, "Середмістя" only the second.
      await button(place === restaurant.town ? address.chooseCity : address.chooseDistrict).click();
      await onSheet(place);
    }
    await field(address.street).fill(visit.street[0]);
    await exactly(visit.street[1]).click();
    await field(address.house).fill('5');
    await radio(input.houseAddress).click();
    await button(basic.save).click();
    // The word boundary accepts house 5, but not 50.
    await expect(radio(/ 5\b/)).toBeChecked();
    await button(basic.choose).click();
    await radio(callback.notNeeded).click();
    await button(basic.nextStep).click();

    // He pays, and follows his order until it is there
    if (restaurant === tihorechye) await radio(order.chequePaper).click();
    await button(anyCase(order.makeOrder)).click();
    if (restaurant === tihorechye) await payWith(page, 1);
    await expect(page.getByRole('heading', { name: order.info })).toBeVisible();
    await seeNumber(page, cabinet.order);
    await button(anyCase(basic.close)).click();
    // The number has to begin with 1, which tells this order's card from other buttons with the
    // same word.
    const card = button(new RegExp(`^${cabinet.order} № 1\\d+`));
    await expect(card).toBeVisible({ timeout: 15_000 });
    // Moves the demo's clock five minutes on, so the order is done without the test waiting for
    // it.
    server.demo.clockOffset = SERVED;
    await expect(card).toContainText(visit.done);

    // In the cabinet he finds it again, and orders the same
    await tab(navBottom.cabinet).click();
    await button(cabinetNav.ordersLabel).click();
    await button(new RegExp(`${cabinet.order}`))
      .first()
      .click();
    await button(anyCase(`${basic.repeat} ${cabinet.order}`)).click();
    // The order emptied the cart, so two dishes here come from the repeat alone.
    await expect(tab(navBottom.cart)).toContainText('2');
    expect(await cartOf(page, server)).toHaveLength(2);
    await page.getByRole('alertdialog').getByRole('button').click();

    // He tells what he thinks of it
    await tab(navBottom.main).click();
    await button(new RegExp(`^${otherTabScreen.reviews[0]}`)).click();
    await button(anyCase(review.add)).click();
    // One restaurant works in several cities, the other one in one.
    if (restaurant === tihorechye) await pick(review.city, restaurant.town);
    else await pick(review.department, 'Лисавета біля Ратуші');
    await pick(review.subject, visit.subject);
    await field(review.title).fill('Лиса');
    await field(review.text).fill('5+');
    await pick(review.rating, review.rating5);
    await button(anyCase(basic.send)).click();
    const checkbox = page.frameLocator('iframe').getByText('Я не робот');
    if (restaurant === vyshnehrad) {
      // Its captcha has no invisible version, and the first token isn't believed. Then a fresh box comes.
      const refusal = page.waitForResponse(/feedbacksendV2/);
      await checkbox.click();
      await refusal;
    }
    await checkbox.click();
    await expect(page.getByText(review.thanks)).toBeVisible();

    // And asks a question
    await tab(chat.tab).click();
    await exactly(chat.start).click();
    await field(chat.placeholder).fill(visit.question);
    await page.keyboard.press('Enter');
    await expect(page.getByText(visit.answer)).toBeVisible({ timeout: 15_000 });

    // The other restaurant has nothing of all this
    await tab(navBottom.main).click();
    await page.goBack();
    // From the town's button a sheet with the restaurants opens, and the choice there changes the
    // language too. That is why the other dictionary names the cart below.
    await exactly(restaurant.town).click();
    await onSheet(other.Name);
    await expect(exactly(other.town)).toBeVisible();
    // A tab without any digit means an empty cart: what was repeated stays with the first
    // restaurant.
    await expect(tab(other === tihorechye ? ru.navBottom.cart : ua.navBottom.cart)).toHaveText(/^\D+$/);
    expect(complaints).toEqual([]);
  });
}
