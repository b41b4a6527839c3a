import { type Ask, type Calls, Refusal, signedIn, text } from '../call';
import { checkCaptcha } from '../captcha';
import { idOf } from '../data/ids';
import { inLanguage, type Text } from '../data/languages';
import { promotionsOf } from '../data/promotions';
import { subjects } from '../reviews';

const HOUR = 60 * 60;

interface News {
  key: string;
  hoursAgo: number;
  /** For everybody, or for guests with an account. */
  isPublic: boolean;
  title: Text;
  body: Text;
}

const news: readonly News[] = [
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
    key: 'welcome',
    hoursAgo: 1,
    isPublic: false,
    title: ['300 баллов за знакомство', '300 балів за знайомство'],
    body: [
      'Ими можно оплатить до трети заказа или выбрать блюдо за баллы в личном кабинете.',
      'Ними можна сплатити до третини замовлення або обрати страву за бали в особистому кабінеті.',
    ],
  },
];

const secondsOf = ({ demo }: Ask): number => Math.floor(demo.now() / 1000);

function notifications(ask: Ask) {
  const { query, restaurant, session } = ask;
  const { language, Alias } = restaurant;
  return news
    .filter(({ isPublic }) => isPublic || session.guest)
    .map(({ key, hoursAgo, isPublic, title, body }) => ({
      ID: idOf('notification', Alias, key),
      Title: inLanguage(language, title),
      Body: inLanguage(language, body),
      // Whole hours, so that the list stays the same while the guest reads it.
      Created: (Math.floor(secondsOf(ask) / HOUR) - hoursAgo) * HOUR,
      Public: isPublic,
      Viewed: session.guest?.viewedNotifications ?? false,
    }))
    .filter(({ Created }) => Created >= Number(query.mindate ?? 0));
}

function sendReview(ask: Ask) {
  checkCaptcha(ask);
  const { body, demo, restaurant } = ask;
  if (text(body.text).trim() === '') throw new Refusal(1, 'The review is empty');
  demo.reviews.add(restaurant, {
    Caption: text(body.caption),
    Text: text(body.text),
    Name: text(body.name),
    Date: secondsOf(ask),
    Rating: Number(body.rating) || 5,
    CityName: text(body.city_name),
    SubjectName: text(body.subject_name),
  });
  return true;
}

export const contentCalls: Calls = {
  'GET /api/json/action': ({ restaurant }) => promotionsOf(restaurant.ID),
  'GET /api/json/notifications': notifications,
  'PATCH /api/json/notifications': (ask) => {
    signedIn(ask).viewedNotifications = true;
    return true;
  },
  'GET /api/json/feedbackssubjects': ({ restaurant }) =>
    subjects.map(({ ID, Title }) => ({ ID, Title: inLanguage(restaurant.language, Title) })),
  'GET /api/json/feedback': (ask) => {
    const skip = Math.max(0, Number(ask.query.skip) || 0);
    const count = Math.max(0, Number(ask.query.count) || 20);
    return ask.demo.reviews.list(ask.restaurant, secondsOf(ask)).slice(skip, skip + count);
  },
  'POST /ajax/feedbacksendV2': sendReview,
};
