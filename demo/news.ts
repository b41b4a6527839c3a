import { randomUUID } from 'node:crypto';
import { idOf } from './data/ids';
import { inLanguage, type Text } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';

interface News {
  key: string;
  hoursAgo: number;
  /** For everybody, or for guests with an account. Older ones don't tell. */
  isPublic?: boolean;
  title: Text;
  /** "$site" is the restaurant's address. */
  body: Text;
}

const news: readonly News[] = [
  {
    key: 'welcome',
    hoursAgo: 1,
    isPublic: false,
    title: ['300 баллов за знакомство', '300 балів за знайомство'],
    body: [
      'Ими можно оплатить до трети заказа или выбрать блюдо за баллы в личном кабинете.',
      'Ними можна сплатити до третини замовлення або обрати страву за бали в особистому кабінеті.',
    ],
  },
  {
    key: 'autumn',
    hoursAgo: 5,
    isPublic: true,
    title: ['Новинки сезона уже в меню', 'Новинки сезону вже в меню'],
    body: [
      'Загляните в раздел с новинками: три недели готовим по рецептам наших гостей.',
      'Зазирніть до розділу з новинками: три тижні готуємо за рецептами наших гостей.',
    ],
  },
  {
    key: 'promo',
    hoursAgo: 50,
    isPublic: true,
    title: ['Скидка 10% по промокоду LISA10', 'Знижка 10% за промокодом LISA10'],
    body: ['Введите его в корзине.', 'Введіть його в кошику.'],
  },
  {
    key: 'rules',
    hoursAgo: 170,
    isPublic: true,
    title: ['Оплата стала проще', 'Оплата стала простішою'],
    body: [
      'Как теперь платить картой: $site/mobile-rules. Кто мы такие: $site/about.',
      'Як тепер платити карткою: $site/mobile-rules. Хто ми такі: $site/about.',
    ],
  },
  {
    key: 'hall',
    hoursAgo: 400,
    title: ['В зале снова живая музыка', 'У залі знову жива музика'],
    body: ['По пятницам с семи вечера.', 'Щоп’ятниці з сьомої вечора.'],
  },
];

export interface Notification {
  ID: string;
  Title: string;
  Body: string;
  /** Seconds since the epoch. */
  Created: number;
  Public?: boolean;
}

const HOUR = 60 * 60;

/** What restaurants tell their guests. */
export class NewsDesk {
  private readonly sent: { restaurant: DemoRestaurant; notification: Notification }[] = [];

  /** @param now in seconds */
  list(restaurant: DemoRestaurant, site: string, now: number): readonly Notification[] {
    const { language, Alias } = restaurant;
    const own = this.sent.filter((one) => one.restaurant === restaurant).map((one) => one.notification);
    const usual = news.map(({ key, hoursAgo, isPublic, title, body }) => ({
      ID: idOf('notification', Alias, key),
      Title: inLanguage(language, title),
      Body: inLanguage(language, body).replaceAll('$site', () => site),
      // Whole hours, so that the list stays the same while the guest reads it.
      Created: (Math.floor(now / HOUR) - hoursAgo) * HOUR,
      Public: isPublic,
    }));
    return [...own, ...usual];
  }

  /** Another one, as if the restaurant had just written it. The push message that goes with it is the page's matter. */
  send(restaurant: DemoRestaurant, notification: Omit<Notification, 'ID'>): void {
    this.sent.push({ restaurant, notification: { ID: randomUUID(), ...notification } });
  }

  clear(): void {
    this.sent.length = 0;
  }
}
