import { subMonths } from 'date-fns/subMonths';
import { LONGEST_WAIT } from '../answerInTime';
import { get, getPatiently, patchJson, post } from '../request';

/** Promotions. */
export const getActions = () => getPatiently('/api/json/action');

export const getReviewSubjects = () => getPatiently('/api/json/feedbackssubjects');

export const getReviews = (count: number, skip: number) => get('/api/json/feedback', { count, skip });

/** @param captcha the query parameters that tell the kind of captcha */
export const postReview = (review: object, captcha?: object) => post('/ajax/feedbacksendV2', review, captcha);

/** In seconds: 12 December 2030. */
const LAST_DATE = 1_923_264_000;

const monthAgo = () => Math.floor(subMonths(new Date(), 1).getTime() / 1000);

/** Times in seconds. */
export const getNotifications = (mindate = monthAgo(), maxdate = LAST_DATE) =>
  get('/api/json/notifications', { mindate, maxdate, type: 'MessengerPush' });

/** Marks all notifications as viewed. */
export const sendViewedNotifications = () =>
  patchJson('/api/json/notifications', undefined, {}, LONGEST_WAIT);
