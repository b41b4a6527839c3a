/*
 * Answers the calls for promotions, news, review subjects and reviews. contentCalls pairs a method
 * and path with a handler, which takes what it needs out of the Ask and returns plain data or
 * throws a Refusal. News and reviews are read and dated in whole seconds, so the clock's
 * milliseconds pass through secondsOf first. Ids that the PATCH of notifications stores on the
 * guest come back as Viewed flags in the next GET.
 */
import { type Ask, type Calls, Refusal, signedIn, text } from '../call';
import { checkCaptcha } from '../captcha';
import { inLanguage } from '../data/languages';
import { promotionsOf } from '../data/promotions';
import { subjects } from '../reviews';

const secondsOf = ({ demo }: Ask): number => Math.floor(demo.now() / 1000);

function notifications(ask: Ask) {
  const { demo, origin, query, restaurant, session } = ask;
  // mindate falls back to 0, but maxdate is needed: without it Number gives NaN, the comparison
  // fails and the list comes out empty.
  if (query.type !== 'MessengerPush') return [];
  return demo.news
    .list(restaurant, origin, secondsOf(ask))
    .filter(({ Public }) => Public !== false || session.guest)
    .filter(({ Created }) => Created >= Number(query.mindate ?? 0) && Created <= Number(query.maxdate))
    .map((notification) => ({
      ...notification,
      Viewed: session.guest?.viewedNotifications.has(notification.ID) ?? false,
    }));
}

function sendReview(ask: Ask) {
  checkCaptcha(ask);
  const { body, demo, restaurant, session } = ask;
  // Stands before the check of the text, so on a first try even an empty review is answered with
  // 14 and not with 1.
  if (demo.reviews.isFirstTry(session.id)) throw new Refusal(14, 'The first token is never believed');
  if (text(body.text).trim() === '') throw new Refusal(1, 'The review is empty');
  // A rating that is missing, not a number or 0 is stored as 5.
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
  'GET /api/json/action': ({ origin, restaurant }) => {
    // The replacement is a function because a plain string would have its dollar patterns
    // interpreted.
    const atSite = (value: string) => value.replaceAll('$site', () => origin);
    return promotionsOf(restaurant.ID).map((promotion) => ({
      ...promotion,
      Description: atSite(promotion.Description),
      DescriptionMobile: atSite(promotion.DescriptionMobile),
    }));
  },
  'GET /api/json/notifications': notifications,
  'PATCH /api/json/notifications': (ask) => {
    const { demo, origin, restaurant } = ask;
    const sent = demo.news.list(restaurant, origin, secondsOf(ask));
    // The set is replaced, not added to, so ids that have left the list are forgotten.
    signedIn(ask).viewedNotifications = new Set(sent.map(({ ID }) => ID));
    return true;
  },
  'GET /api/json/feedbackssubjects': ({ restaurant }) =>
    subjects.map(({ ID, Title }) => ({ ID, Title: inLanguage(restaurant.language, Title) })),
  'GET /api/json/feedback': (ask) => {
    const skip = Math.max(0, Number(ask.query.skip) || 0);
    // A count of 0 or none means 20, a negative one an empty page. With skip 20 and count 10 the
    // slice is 20 to 30.
    const count = Math.max(0, Number(ask.query.count) || 20);
    return ask.demo.reviews.list(ask.restaurant, secondsOf(ask)).slice(skip, skip + count);
  },
  'POST /ajax/feedbacksendV2': sendReview,
};
