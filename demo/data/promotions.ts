/*
 * Turns one list of campaigns, written in both languages, into the promotion records of a single
 * restaurant. promotionsOf finds the restaurant by id, picks its language for the texts, and
 * derives other fields from the optional parts that a campaign has: a banner marks it for the main
 * page, lunchTime gives it hours, and ended stops it from being perpetual. Nothing is cached, so
 * each call builds new records, though they share the two schedule arrays and must not change
 * them.
 */
import type { ImageRef } from '../../src/core/pictures';
import { idOf } from './ids';
import { inLanguage, type Text } from './languages';
import { picture } from './pictures';
import { type DemoRestaurant, restaurantById } from './restaurants';

/** When a promotion runs. */
const Activity = { Disabled: 0, Enabled: 1, ByDateAndTime: 4 } as const;

/** A promotion as the restaurant server lists it. Times are seconds since the epoch. */
export interface Promotion {
  /**
   * Made from the restaurant's alias and the campaign key, so renaming a key changes the
   * promotion's id in both towns.
   */
  ID: string;
  Title: string;
  Teaser: string;
  /** HTML; the other one has only `b`, `i` and `link`, and goes before it. */
  Description: string;
  /**
   * Comes from the campaign's text, as Description comes from its page. No campaign in the list
   * sets both, so at least one of the two is empty.
   */
  DescriptionMobile: string;
  /**
   * Place in the campaigns list, counted from 1: welcome gets 1 and spring, the seventh, gets 7.
   */
  Weight: number;
  /**
   * True only for chanterelle, which has neither page nor text, so its banner has to carry the
   * message.
   */
  EnableShowActionOnlyAsBanner: boolean;
  IsShownAtMain: boolean;
  /**
   * Outside lunch time both times are 0 and all seven days are on. For lunch the two times do
   * double duty: their dates span 2024 to 2040, and their clock parts, 08:00 and 14:00 UTC, are
   * the hours of each day.
   */
  Active: { Enable: number; BeginTime: number; EndTime: number; Schedule: readonly boolean[] };
  DateBegin: number;
  /**
   * The same moment for each campaign, 21:00 UTC on 31 May 2024, which is midnight at GMT+3. Since
   * the dates don't differ, Perpetual is what tells a running campaign from an ended one.
   */
  DateEnd: number;
  Perpetual: boolean;
  ImageSmallEventInfo: ImageRef;
  /**
   * With a banner, a picture for the restaurant's language, such as
   * /upload/banners/welcome-ru.webp. Without one it repeats ImageSmallEventInfo, so the field
   * still names a picture.
   */
  ImageMobileBannerInfo: ImageRef;
  Tags: readonly { LabelKey: string }[];
}

interface Campaign {
  /** Names its pictures. */
  key: string;
  /**
   * Russian first, then Ukrainian, as in the other texts of a campaign.
   */
  title: Text;
  teaser: Text;
  /** Simple HTML. In both kinds of text "$site" is the restaurant's address. */
  page?: Text;
  /** Text with `b`, `i` and `link`. */
  text?: Text;
  /** Drawn into the banner: one or two lines, and a short note. Without it the promotion has no banner. */
  banner?: { lines: readonly Text[]; note: Text };
  /** The banner says it all. */
  bannerOnly?: boolean;
  /** On weekdays from 8 to 14 o'clock UTC, for lunch in both towns. */
  lunchTime?: boolean;
  /** Its time is over. */
  ended?: boolean;
}

/**
 * The order counts, because Weight comes from the index: a campaign put in front raises the weight
 * of those after it by one. A new key also needs its promotions picture and, if it has a banner,
 * one banner picture for each language.
 */
export const campaigns: readonly Campaign[] = [
  {
    key: 'welcome',
    title: ['Минус 10% по промокоду LISA10', 'Мінус 10% за промокодом LISA10'],
    teaser: ['На любой заказ в приложении', 'На будь-яке замовлення в застосунку'],
    text: [
      'Введите <b>LISA10</b> в корзине, и всё меню станет дешевле на десятую часть. <i>Действует на доставку, самовывоз и в зале.</i>',
      'Введіть <b>LISA10</b> у кошику, і все меню стане дешевшим на десяту частину. <i>Діє на доставку, самовивіз і в залі.</i>',
    ],
    banner: {
      lines: [
        ['Минус 10%', 'Мінус 10%'],
        ['на всё меню', 'на все меню'],
      ],
      note: ['Промокод LISA10', 'Промокод LISA10'],
    },
  },
  {
    key: 'gift',
    title: ['Подарок к большому заказу', 'Подарунок до великого замовлення'],
    teaser: ['Чем больше корзина, тем вкуснее подарок', 'Що більший кошик, то смачніший подарунок'],
    page: [
      '<p>Собирайте заказ, а шкала вверху меню подскажет, сколько осталось до подарка.</p><ul><li>Первый подарок ждёт на небольшом заказе</li><li>Второй и третий щедрее</li><li>Выбираете вы сами</li></ul><p>Подарок добавляется в корзину одним нажатием.</p>',
      '<p>Збирайте замовлення, а шкала вгорі меню підкаже, скільки лишилося до подарунка.</p><ul><li>Перший подарунок чекає на невеликому замовленні</li><li>Другий і третій щедріші</li><li>Обираєте ви самі</li></ul><p>Подарунок додається до кошика одним дотиком.</p>',
    ],
    banner: {
      lines: [
        ['Дарим', 'Даруємо'],
        ['вкусное', 'смачне'],
      ],
      note: ['К большому заказу', 'До великого замовлення'],
    },
  },
  {
    key: 'chanterelle',
    title: ['Пицца «Лисичка»', 'Піца «Лисичка»'],
    teaser: ['Наша фирменная', 'Наша фірмова'],
    banner: {
      lines: [['Лисичка', 'Лисичка']],
      note: ['Фирменная пицца', 'Фірмова піца'],
    },
    bannerOnly: true,
  },
  {
    key: 'lunch',
    title: ['Обед из трёх блюд', 'Обід із трьох страв'],
    teaser: ['По будням готовим за 15 минут', 'У будні готуємо за 15 хвилин'],
    text: [
      'Суп, горячее и напиток по одной цене. Соберите свой вариант в разделе <b>«Комбо»</b>. Как платить: <link>$site/mobile-rules</link>',
      'Суп, гаряче та напій за однією ціною. Зберіть свій варіант у розділі <b>«Комбо»</b>. Як платити: <link>$site/mobile-rules</link>',
    ],
    banner: {
      lines: [
        ['Обед', 'Обід'],
        ['за 15 минут', 'за 15 хвилин'],
      ],
      note: ['По будням', 'У будні'],
    },
    lunchTime: true,
  },
  {
    key: 'party',
    title: ['Минус 20% для компании', 'Мінус 20% для компанії'],
    teaser: ['Промокод LISA20 на большой заказ', 'Промокод LISA20 на велике замовлення'],
    text: [
      'Гости на пороге? Наберите заказ побольше и введите <b>LISA20</b>: скидка 20% на всё. Закажите ко времени, и мы приедем минута в минуту.',
      'Гості на порозі? Наберіть замовлення більше та введіть <b>LISA20</b>: знижка 20% на все. Замовте на потрібний час, і ми приїдемо хвилина у хвилину.',
    ],
  },
  {
    key: 'birthday',
    title: ['Подарок на день рождения', 'Подарунок на день народження'],
    teaser: ['Три дня до, три дня после', 'Три дні до, три дні після'],
    page: [
      '<p>Укажите дату рождения в профиле, и в праздничную неделю мы положим в заказ блюдо на ваш выбор.</p><ul><li>Подарок один раз в год</li></ul><p>Почему мы так любим праздники, <a href="$site/about">читайте здесь</a>.</p>',
      '<p>Вкажіть дату народження у профілі, і святкового тижня ми покладемо до замовлення страву на ваш вибір.</p><ul><li>Подарунок один раз на рік</li></ul><p>Чому ми так любимо свята, <a href="$site/about">читайте тут</a>.</p>',
    ],
  },
  {
    key: 'spring',
    title: ['Весеннее меню', 'Весняне меню'],
    teaser: ['До конца мая', 'До кінця травня'],
    text: ['Редис, щавель и первая зелень.', 'Редиска, щавель і перша зелень.'],
    ended: true,
  },
];

/**
 * The added Z makes the time UTC. Without it a date with a time is read in the machine's own zone,
 * and results would differ between machines. '2024-01-01T08:00' gives 1704096000.
 */
const seconds = (date: string): number => Date.parse(`${date}Z`) / 1000;

/**
 * Seven flags from Sunday to Saturday, so Monday to Friday are indexes 1 to 5.
 */
const WEEKDAYS = [false, true, true, true, true, true, false];
/**
 * Mapped from WEEKDAYS so that both schedules keep the same length.
 */
const EVERY_DAY = WEEKDAYS.map(() => true);

/** Banners hold text, so that each language has its own. */
const bannerKey = (campaign: string, restaurant: DemoRestaurant): string =>
  `${campaign}-${restaurant.language.toLowerCase()}`;

export function promotionsOf(restaurantId: string): readonly Promotion[] {
  // Throws for an unknown id, so a wrong id does not pass for a restaurant without promotions.
  const restaurant = restaurantById(restaurantId);
  // Turns an absent page or text into an empty string, because the record's descriptions are
  // required strings.
  const text = (value: Text | undefined) => (value ? inLanguage(restaurant.language, value) : '');
  return campaigns.map((campaign, index) => ({
    ID: idOf(restaurant.Alias, 'promotion', campaign.key),
    Title: text(campaign.title),
    Teaser: text(campaign.teaser),
    Description: text(campaign.page),
    DescriptionMobile: text(campaign.text),
    Weight: index + 1,
    EnableShowActionOnlyAsBanner: campaign.bannerOnly ?? false,
    IsShownAtMain: campaign.banner !== undefined,
    Active: campaign.lunchTime
      ? {
          Enable: Activity.ByDateAndTime,
          BeginTime: seconds('2024-01-01T08:00'),
          EndTime: seconds('2040-01-01T14:00'),
          Schedule: WEEKDAYS,
        }
      : { Enable: Activity.Enabled, BeginTime: 0, EndTime: 0, Schedule: EVERY_DAY },
    DateBegin: seconds('2020-01-01T00:00'),
    DateEnd: seconds('2024-05-31T21:00'),
    Perpetual: !campaign.ended,
    ImageSmallEventInfo: picture('promotions', campaign.key),
    ImageMobileBannerInfo: campaign.banner
      ? picture('banners', bannerKey(campaign.key, restaurant))
      : picture('promotions', campaign.key),
    Tags: campaign.banner ? [{ LabelKey: 'ev_banner_left' }] : [],
  }));
}
