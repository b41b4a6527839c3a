import { type DemoRestaurant, tihorechye, vyshnehrad } from '../demo/data/restaurants';
import { ru } from '../src/theme/dictionary/ru';
import { ua } from '../src/theme/dictionary/ua';
import { ask, cartOf, enterMenu, expect, leaveFor, payWith, put, seeNumber, test } from './test';

interface Journey {
  restaurant: DemoRestaurant;
  isSignedIn?: boolean;
  /** Each with its option and count. */
  dishes: readonly [key: string, option: string | undefined, count: number][];
  way: 'delivery' | 'pickup' | 'inHall';
  /** A district; any point for other orders. */
  district?: string;
  isForTomorrow?: boolean;
  promo?: string;
  offer?: string;
  services?: readonly ('serviceFee' | 'priorityService')[];
  points?: number;
  /** Points that the order earns, before some of them paid a part of it and afterwards. */
  earns?: readonly [before: number, after: number];
  total: string;
}

const pepperoni = '30-thin';

const journeys: readonly Journey[] = [
  {
    restaurant: tihorechye,
    dishes: [['borsch', undefined, 2]],
    way: 'delivery',
    district: 'Центр',
    services: ['serviceFee'],
    total: '786 ₽',
  },
  {
    restaurant: tihorechye,
    dishes: [
      ['pepperoni', pepperoni, 1],
      ['borsch', undefined, 2],
    ],
    way: 'delivery',
    district: 'Заречье',
    isForTomorrow: true,
    promo: 'LISA10',
    services: ['priorityService'],
    total: '1 457 ₽',
  },
  {
    restaurant: tihorechye,
    isSignedIn: true,
    dishes: [
      ['pepperoni', pepperoni, 1],
      ['borsch', undefined, 2],
    ],
    way: 'delivery',
    district: 'Заречье',
    isForTomorrow: true,
    offer: 'Скидка 7% на блюда',
    services: ['serviceFee'],
    points: 200,
    earns: [59, 49],
    total: '1 176 ₽',
  },
  {
    restaurant: tihorechye,
    isSignedIn: true,
    dishes: [['pepperoni', pepperoni, 2]],
    way: 'pickup',
    services: ['serviceFee'],
    points: 300,
    earns: [63, 48],
    total: '989 ₽',
  },
  { restaurant: tihorechye, dishes: [['borsch', undefined, 1]], way: 'inHall', total: '329 ₽' },
  {
    restaurant: vyshnehrad,
    dishes: [['borsch', undefined, 4]],
    way: 'delivery',
    district: 'Середмістя',
    promo: 'LISA10',
    services: ['priorityService'],
    total: '572 ₴',
  },
  {
    restaurant: vyshnehrad,
    isSignedIn: true,
    dishes: [['borsch', undefined, 2]],
    way: 'pickup',
    isForTomorrow: true,
    total: '258 ₴',
  },
];

/** In ms: how long the demo takes to serve an order. */
const SERVED = 5 * 60_000;

for (const journey of journeys) {
  const { restaurant, isSignedIn, dishes, way, district, isForTomorrow, total } = journey;
  const words = restaurant === tihorechye ? ru : ua;
  const guest = isSignedIn ? 'a guest with an account' : 'a new guest';
  const time = isForTomorrow ? 'for tomorrow' : 'for now';

  test(`${restaurant.town}, ${guest}, ${way} ${time}: an order of ${total} from the cart to its end`, async ({
    open,
    server,
  }) => {
    test.slow();
    const page = await open();
    const { address, auth, basic, cabinet, callback, input, navBottom, offers, order, points, product } =
      words;
    const button = (name: string | RegExp) => page.getByRole('button', { name });
    const radio = (name: string | RegExp) => page.getByRole('radio', { name });
    const field = (name: string) => page.getByRole('textbox', { name });
    const anyCase = (text: string) => new RegExp(`^${text}$`, 'i');
    const orderWay = radio(basic[way]);

    await enterMenu(page, restaurant, auth.fastOrder);
    if (isSignedIn) {
      const [reading] = server.demo.journal.list('/client/state');
      const session = new URLSearchParams(reading?.query).get('session') ?? '';
      const phone = restaurant === tihorechye ? '79161234567' : '380501234567';
      server.demo.sessions.find(session).guest = server.demo.guests.create(phone, '');
      await page.reload();
      await expect(page.getByRole('tab', { name: navBottom.cart })).toBeVisible();
    }
    for (const [dish, option, count] of dishes) await put(page, server, dish, { option, count });
    if (journey.promo) await ask(page, server, '/cart/activePromo', `&promo=${journey.promo}`);
    await page.getByRole('tab', { name: navBottom.cart }).click();
    if (journey.offer) {
      await button(offers.selectSpecifier).click();
      await radio(journey.offer).click();
      await expect(button(`${offers.selectAnother}: ${journey.offer}`)).toBeVisible();
    }
    await button(new RegExp(`^${order.makeOrderButton}`)).click();

    // Where to
    await button(order.whereDeliver).click();
    if (district) {
      await button(address.add).click();
      const places = restaurant === tihorechye ? [restaurant.town, district] : [district];
      for (const place of places) {
        await button(place === restaurant.town ? address.chooseCity : address.chooseDistrict).click();
        const row = page.getByRole('button', { name: place, exact: true });
        await row.click();
        await expect(row).toBeHidden();
      }
      await field(address.street).fill(restaurant === tihorechye ? 'лип' : 'рат');
      await button(/^(Липовая улица|Ратушна вулиця)$/).click();
      await field(address.house).fill('5');
      await radio(input.houseAddress).click();
      await button(basic.save).click();
      await expect(radio(/ 5\b/)).toBeChecked();
    } else {
      await orderWay.click();
      await radio(/\d/).first().click();
    }
    await button(basic.choose).click();

    // When
    if (isForTomorrow) {
      await button(new RegExp(`^(${order.asSoonAsPossible}|${order.atTheTime})`)).click();
      await radio(order.atTheTime).click();
      await radio(/^\d+ /).first().click();
      await radio(/^12:00/).click();
      await button(basic.apply).click();
      await expect(button(/12:00/)).toBeVisible();
    }

    // For whom
    if (isSignedIn) {
      await button(new RegExp(`^${input.name}`)).click();
    } else {
      await button(new RegExp(`^${input.phone}`)).click();
      const phone = restaurant === tihorechye ? '9161234567' : '501234567';
      await field(input.phone).pressSequentially(phone, { delay: 20 });
    }
    await field(input.name).fill('Аня');
    await button(basic.save).click();
    await expect(button(new RegExp(`^${input.name}`))).toContainText('Аня');
    await radio(callback.notNeeded).click();
    await button(basic.nextStep).click();

    // For how much
    for (const service of journey.services ?? []) {
      await page.getByRole('checkbox', { name: order[service] }).click();
    }
    const earned = (amount = 0) => page.getByText(`+${amount} `);
    if (journey.points) {
      await expect(earned(journey.earns?.[0])).toBeVisible();
      await button(anyCase(basic.use)).click();
      await field(points.toWriteOff).fill(String(journey.points));
      await button(basic.apply).click();
      await expect(earned(journey.earns?.[1])).toBeVisible();
    }
    await expect(page.getByText(total, { exact: true }).last()).toBeVisible();
    if (restaurant === tihorechye) await radio(order.chequePaper).click();
    await button(anyCase(order.makeOrder)).click();
    if (restaurant === tihorechye) {
      await expect(
        page.frameLocator('iframe').getByText(`К оплате ${total.replace(/ (?=\d)/, '')}`),
      ).toBeVisible();
      await payWith(page, 1);
    }

    // To its end
    await expect(page.getByRole('heading', { name: order.info })).toBeVisible();
    await expect(page.getByText(product.priceSum).last().locator('..')).toContainText(total);
    await seeNumber(page, cabinet.order);
    const slot = restaurant === tihorechye ? '12:00 - 12:10' : '12:00 - 12:30';
    await expect(page.getByText(isForTomorrow ? slot : order.asSoonAsPossible).last()).toBeVisible();

    // The guest puts his phone away, and the cart is read again when he is back.
    const readings = () => server.demo.journal.list('/client/state').length;
    const before = readings();
    await leaveFor(page, 120);
    await expect.poll(readings).toBeGreaterThan(before);
    server.demo.clockOffset = SERVED;
    const end = restaurant === tihorechye ? 'Выполнен' : 'Виконано';
    // The home screen below may have heard of it too.
    await expect(page.getByText(end, { exact: true }).filter({ visible: true })).toBeVisible();
    await button(anyCase(basic.close)).click();
    await expect(page.getByRole('tab', { name: navBottom.main })).toHaveAttribute('aria-selected', 'true');
    await expect(button(new RegExp(`^${cabinet.order} № 1\\d+.*${end}`))).toBeVisible({ timeout: 15_000 });
    const unseenStops = page.locator('[aria-hidden=true] [tabindex="0"]:not([inert] *):visible');
    await expect(unseenStops).toHaveCount(0);
    expect(await cartOf(page, server)).toEqual([]);

    // And the next one. The home page would ask which offer it is to have.
    await page.getByRole('tab', { name: navBottom.menu }).click();
    await put(page, server, 'borsch', { count: 4 });
    await page.getByRole('tab', { name: navBottom.cart }).click();
    await button(new RegExp(`^${order.makeOrderButton}`)).click();
    await expect(button(district ? / 5\b/ : /, \d/).first()).toBeVisible();
    await expect(button(new RegExp(`^${input.name}`))).toContainText('Аня');
    await expect(button(new RegExp(`^${input.phone}`))).toContainText(/1.?2.?3.?4.?5.?6.?7/);
  });
}
