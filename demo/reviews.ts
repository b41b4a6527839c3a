/*
 * Supplies the reviews of a restaurant: a fixed set in two languages, the same for each
 * restaurant, and in front of it those sent while the demo runs. The fixed ones get their dates
 * from the time of each call, so they never grow older. Sent reviews and the sessions that have
 * tried to send one are kept in memory until clear is called.
 */
import { randomUUID } from 'node:crypto';
import { idOf } from './data/ids';
import { inLanguage, type Text } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';

/** What guests write about; the application sends the number back. */
export const subjects: readonly { ID: number; Title: Text }[] = [
  { ID: 1, Title: ['Блюда', 'Страви'] },
  { ID: 2, Title: ['Доставка', 'Доставка'] },
  { ID: 3, Title: ['Обслуживание в зале', 'Обслуговування в залі'] },
  { ID: 4, Title: ['Приложение', 'Застосунок'] },
];

/**
 * The form in which a review leaves the demo: texts are already in one language, and the subject
 * is a title instead of a number.
 */
export interface Review {
  ID: string;
  Caption: string;
  Text: string;
  Name: string;
  /** Seconds since the epoch. */
  Date: number;
  Rating: number;
  CityName: string;
  SubjectName: string;
  OrganizationReply?: string;
}

/**
 * A review before it belongs to a restaurant. Its age is relative, and its subject must be an ID
 * from subjects, or the title comes out empty.
 */
interface Seed {
  daysAgo: number;
  rating: number;
  subject: number;
  name: Text;
  caption: Text;
  text: Text;
  reply?: Text;
}

/**
 * Ordered by age, youngest first, because list doesn't sort.
 */
const seeds: readonly Seed[] = [
  {
    daysAgo: 1,
    rating: 5,
    subject: 1,
    name: ['Марина', 'Марина'],
    caption: ['Тесто как дома', 'Тісто як удома'],
    text: [
      'Заказывали «Маргариту» на троих: борт хрустит, начинки не пожалели. Дети просят ещё.',
      'Замовляли «Маргариту» на трьох: борт хрумтить, начинки не пошкодували. Діти просять ще.',
    ],
    reply: ['Спасибо! Передадим пекарям, они расцветут.', 'Дякуємо! Передамо пекарям, вони розквітнуть.'],
  },
  {
    daysAgo: 3,
    rating: 4,
    subject: 2,
    name: ['Игорь', 'Ігор'],
    caption: ['Привезли раньше времени', 'Привезли раніше'],
    text: [
      'Обещали за час, приехали через сорок минут. Всё горячее, только напиток забыли охладить.',
      'Обіцяли за годину, приїхали за сорок хвилин. Усе гаряче, тільки напій забули охолодити.',
    ],
  },
  {
    daysAgo: 6,
    rating: 5,
    subject: 3,
    name: ['Светлана', 'Світлана'],
    caption: ['Праздник удался', 'Свято вдалося'],
    text: [
      'Отмечали день рождения в зале. Официант сам предложил детский стул и свечу в десерт.',
      'Святкували день народження в залі. Офіціант сам запропонував дитячий стілець і свічку в десерт.',
    ],
  },
  {
    daysAgo: 9,
    rating: 3,
    subject: 1,
    name: ['Тимур', 'Тимур'],
    caption: ['Суп остыл', 'Суп охолов'],
    text: [
      'Вкусно, но суп приехал едва тёплым. Остальное без замечаний.',
      'Смачно, але суп приїхав ледь теплим. До решти зауважень немає.',
    ],
    reply: [
      'Простите нас. Теперь супы едут в отдельной термосумке, а Вам мы начислили баллы.',
      'Перепрошуємо. Тепер супи їдуть в окремій термосумці, а Вам ми нарахували бали.',
    ],
  },
  {
    daysAgo: 14,
    rating: 5,
    subject: 4,
    name: ['Алина', 'Аліна'],
    caption: ['Повторить заказ одной кнопкой', 'Повторити замовлення однією кнопкою'],
    text: [
      'Каждую пятницу жму «Повторить», и ужин решён. Удобно, что видно, где сейчас заказ.',
      'Щоп’ятниці тисну «Повторити», і вечерю вирішено. Зручно, що видно, де зараз замовлення.',
    ],
  },
  {
    daysAgo: 20,
    rating: 4,
    subject: 2,
    name: ['Павел', 'Павло'],
    caption: ['Курьер дозвонился с третьего раза', 'Кур’єр додзвонився з третього разу'],
    text: [
      'Домофон не работал, но курьер дождался. Хорошо бы писать в чат, а не звонить.',
      'Домофон не працював, але кур’єр дочекався. Добре б писати в чат, а не дзвонити.',
    ],
  },
];

/** Shorter ones, so that the list has several pages. */
const brief: readonly Omit<Seed, 'daysAgo' | 'name'>[] = [
  { rating: 5, subject: 1, caption: ['Вкусно', 'Смачно'], text: ['Закажем ещё.', 'Замовимо ще.'] },
  {
    rating: 4,
    subject: 2,
    caption: ['Приехали вовремя', 'Приїхали вчасно'],
    text: ['Всё горячее, курьер вежливый.', 'Усе гаряче, кур’єр ввічливий.'],
  },
  {
    rating: 5,
    subject: 1,
    caption: ['Лучший борщ', 'Найкращий борщ'],
    text: ['Пампушки отдельная любовь.', 'Пампушки — окрема любов.'],
  },
  {
    rating: 2,
    subject: 2,
    caption: ['Ждали долго', 'Чекали довго'],
    text: ['Привезли на полчаса позже. Извинились.', 'Привезли на пів години пізніше. Вибачилися.'],
  },
  {
    rating: 5,
    subject: 3,
    caption: ['Уютный зал', 'Затишна зала'],
    text: ['Хорошая музыка и быстрые официанты.', 'Гарна музика та швидкі офіціанти.'],
  },
  {
    rating: 3,
    subject: 1,
    caption: ['Порции меньше', 'Порції менші'],
    text: ['Раньше салата было больше.', 'Раніше салату було більше.'],
  },
  {
    rating: 4,
    subject: 4,
    caption: ['Удобно', 'Зручно'],
    text: ['Видно, когда приедет заказ.', 'Видно, коли приїде замовлення.'],
  },
  {
    rating: 5,
    subject: 1,
    caption: ['Дети довольны', 'Діти задоволені'],
    text: ['Съели всё до крошки.', 'З’їли все до крихти.'],
  },
];

/**
 * Each name is paired with every brief review, so a new name adds eight reviews.
 */
const names: readonly Text[] = [
  ['Олег', 'Олег'],
  ['Дарья', 'Дарина'],
  ['Роман', 'Роман'],
  ['Юлия', 'Юлія'],
  ['Виктор', 'Віктор'],
];

/**
 * The brief reviews follow a week apart, starting at 25 days, after the last seed's 20. The second
 * name's third review has row 1 and column 2, so it is 25 + 7 * 10 = 95 days old. Five names by
 * eight texts make 40 reviews, the oldest 298 days old. Newest first holds by construction, so a
 * seed older than 25 days would break the order.
 */
const all: readonly Seed[] = [
  ...seeds,
  ...names.flatMap((name, row) =>
    brief.map((review, column) => ({ ...review, name, daysAgo: 25 + 7 * (row * brief.length + column) })),
  ),
];

/**
 * In seconds, unlike the millisecond constants of the same name elsewhere in the demo.
 */
const DAY = 24 * 60 * 60;

/** What guests have published, newest first. */
export class Reviews {
  /**
   * Reviews of all restaurants in the order in which they were sent, oldest first.
   */
  private readonly sent: { restaurant: DemoRestaurant; review: Review }[] = [];
  /**
   * Sessions that have already asked isFirstTry.
   */
  private readonly tried = new Set<string>();

  /** `now` in seconds. */
  list(restaurant: DemoRestaurant, now: number): readonly Review[] {
    const { language, Alias, town } = restaurant;
    // Built anew on each call, as the dates hang on now. The ID is made from the position in the
    // list, so inserting a seed in the middle shifts the IDs of all that follow; a new one is best
    // added with that in mind.
    const published = all.map((seed, index) => ({
      ID: idOf('review', Alias, String(index)),
      Caption: inLanguage(language, seed.caption),
      Text: inLanguage(language, seed.text),
      Name: inLanguage(language, seed.name),
      Date: now - seed.daysAgo * DAY,
      Rating: seed.rating,
      CityName: town,
      SubjectName: inLanguage(language, subjects.find(({ ID }) => ID === seed.subject)?.Title ?? ['', '']),
      OrganizationReply: seed.reply && inLanguage(language, seed.reply),
    }));
    // Restaurants are compared as objects, so add and list must get the same instance; a copy with
    // equal fields would find nothing.
    const own = this.sent.filter((one) => one.restaurant === restaurant).map((one) => one.review);
    // filter and map have made a new array, so reversing it in place leaves the stored order
    // alone. Sent reviews stand first whatever their Date says.
    return [...own.reverse(), ...published];
  }

  /** The captcha of a session's first review isn't believed, so that guests see the visible one. */
  isFirstTry(session: string): boolean {
    // Looked up before the session is noted down; the other way round the answer would always be
    // false. Asking has an effect: a second call for the same session returns false, even if no
    // review came of the first.
    const isFirst = !this.tried.has(session);
    this.tried.add(session);
    return isFirst;
  }

  /**
   * The caller supplies everything but the ID, including Date in seconds. Nothing is checked here.
   */
  add(restaurant: DemoRestaurant, review: Omit<Review, 'ID'>): void {
    this.sent.push({ restaurant, review: { ID: randomUUID(), ...review } });
  }

  clear(): void {
    // Emptied in place, since the field is readonly and can't get a new array. The fixed reviews
    // stay, and each session has its first try again.
    this.sent.length = 0;
    this.tried.clear();
  }
}
