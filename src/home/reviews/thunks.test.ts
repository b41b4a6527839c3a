/*
 * Runs the review thunks against a real store and a fake server, and checks the requests, the
 * messages and the state they leave. Sending takes two calls of `postReview`: `written` makes the
 * first, which keeps the form and asks for the captcha, and the tests make the second with
 * `recaptchaParams`. The later tests hold answers back to see what happens when the guest leaves,
 * another captcha opens or the list begins anew meanwhile.
 */
import { storeWith } from '../../app/storeWith';
import { hideRecaptcha, showRecaptcha } from '../../auth/captcha/actions';
import { configureRecaptchaParameters, Token } from '../../auth/captcha/recaptchaParams';
import { RecaptchaActions } from '../../auth/captcha/types';
import { fakeServer } from '../../core/server/fakeServer';
import type { CityInfo } from '../../restaurants/types';
import { beginLoad } from '../../store/restaurantWork';
import { showErrorMessage, showSuccessMessage } from '../../theme/flashMessages';
import { resetReview } from './actions';
import { getReviews, loadMoreReviews, postReview } from './thunks';
import type { Review } from './types';

// Jest lifts this above the imports, so the thunks get these mocks too and their calls can be
// checked.
jest.mock('../../theme/flashMessages', () => ({
  showErrorMessage: jest.fn(),
  showSuccessMessage: jest.fn(),
}));

const SENDING = '/ajax/feedbacksendV2';
const FAILED = 'Произошла ошибка при отправке отзыва';

const form = {
  name: 'Яна',
  phone: '912 345-67-89',
  email: 'yana@example.com',
  city: { id: 'K', value: 'Казань' },
  subject: { id: '3', value: 'Доставка' },
  title: 'Спасибо',
  text: 'Вкусно & быстро',
  rating: { id: '5', value: 'Отлично' },
};
/**
 * The key equals the form's city id, which is how the request finds the restaurant 'R'.
 */
const citiesInfo = { K: { id: 'K', restaurant: 'R' } as CityInfo };
const recaptchaParams = configureRecaptchaParameters(new Token('T', true), 'google');

/**
 * A body can be read only once, so each answer is a new `Response`.
 */
const answer = (code: number, message = '') => new Response(JSON.stringify({ error: { code, message } }));

/** The guest has written, and the captcha waits for him. */
async function written(recaptchaSiteKeyError = false) {
  // With `recaptchaSiteKeyError` set, the same call ends in an error message and no captcha is
  // shown.
  const store = storeWith({ recaptcha: { recaptchaSiteKeyError } });
  await store.dispatch(postReview({ form, citiesInfo }));
  return store;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.restoreAllMocks());

test('the server gets the fields as it expects them', async () => {
  let sent = '';
  const requests = fakeServer({
    [SENDING]: (_: URL, init?: RequestInit) => {
      sent = String(init?.body);
      return answer(0);
    },
  });
  const store = await written();
  // The first call only asks for the captcha; nothing has gone to the server yet.
  expect(requests).toHaveLength(0);
  await store.dispatch(postReview({ form, citiesInfo, recaptchaParams }));
  expect(requests[0]?.searchParams.get('captchaV3')).toBe('true');
  // An array keeps the order, so this checks it along with the values. `URLSearchParams` decodes
  // the body: the '&' in the text comes back whole only if it was escaped. The phone has gained
  // its 7 and lost its spaces and dashes, and there is no `department_id`, as none was picked.
  expect([...new URLSearchParams(sent)].map((field) => field.join('='))).toEqual([
    'name=Яна',
    'phone=79123456789',
    'email=yana@example.com',
    'city_id=K',
    'city_name=Казань',
    'subject=3',
    'subject_name=Доставка',
    'caption=Спасибо',
    'text=Вкусно & быстро',
    'rating=5',
    'notify_type=feedback',
    'restaurant_id=R',
    'country=RU',
    'g-recaptcha-response-v3=T',
  ]);
  expect(showSuccessMessage).toHaveBeenCalled();
  expect(store.getState().reviews).toMatchObject({ unsentReview: null, postReviewInProgress: false });
});

test.each([
  ['a failure', () => new Response('', { status: 500 }), FAILED],
  ['a refusal', () => answer(5, 'Не сегодня'), `${FAILED}: Не сегодня`],
  ['nonsense', () => new Response('nonsense'), expect.stringContaining(FAILED)],
  ['no answer', () => new Promise(() => {}), `${FAILED}: Не удалось получить ответ от сервера`],
])('%s is told, and the review kept', async (_, respond, message) => {
  fakeServer({ [SENDING]: respond });
  const store = await written();
  const sending = store.dispatch(postReview({ form, citiesInfo, recaptchaParams }));
  // Long enough for the sending to give up on a server that never answers. The other cases have
  // failed by then.
  await jest.advanceTimersByTimeAsync(15_000);
  await sending;
  // Compares the whole list of calls, so a second message would fail the test as well.
  expect(jest.mocked(showErrorMessage).mock.calls).toEqual([[message]]);
  expect(store.getState()).toMatchObject({
    reviews: { unsentReview: form, postReviewInProgress: false },
    recaptcha: { showRecaptcha: false },
  });
});

test('without a key for the captcha nothing waits for it', async () => {
  const store = await written(true);
  expect(showErrorMessage).toHaveBeenCalledWith(FAILED);
  expect(store.getState()).toMatchObject({
    reviews: { unsentReview: form, postReviewInProgress: false },
    recaptcha: { showRecaptcha: false },
  });
});

test.each([14, 0])('an answer with code %d leaves the captcha of another request alone', async (code) => {
  let respond = (_: Response) => {};
  // Hands the promise's `resolve` out, so the test decides when the answer comes.
  fakeServer({ [SENDING]: () => new Promise<Response>((resolve) => (respond = resolve)) });
  const store = await written();
  const sending = store.dispatch(postReview({ form, citiesInfo, recaptchaParams }));
  // Lets the pending promises run, so the request has reached the fake server and `respond` is the
  // real one before it is called.
  await jest.advanceTimersByTimeAsync(0);
  // The captcha now belongs to the sign-in. Neither a success nor code 14, which would otherwise
  // ask for a second captcha, may close or replace it.
  store.dispatch(showRecaptcha(RecaptchaActions.SMS_LOGIN, { phone: '1' }));
  respond(answer(code));
  await sending;
  expect(store.getState()).toMatchObject({
    recaptcha: { recaptchaAction: RecaptchaActions.SMS_LOGIN, showRecaptcha: true, showRecaptchaV3: true },
    reviews: { postReviewInProgress: false },
  });
});

test('a change of restaurant ends the waiting for answers of the last one', async () => {
  fakeServer({ [SENDING]: () => new Promise(() => {}), '/api/json/feedback': () => new Promise(() => {}) });
  const store = await written();
  // Neither this nor the next call is awaited, for their answers never come.
  store.dispatch(postReview({ form, citiesInfo, recaptchaParams }));
  store.dispatch(loadMoreReviews(20, 20));
  const waiting = () => {
    const { postReviewInProgress, reviewsLoadMore } = store.getState().reviews;
    return [postReviewInProgress, reviewsLoadMore];
  };
  // Both thunks dispatch their start before they first wait, so the flags are set already.
  expect(waiting()).toEqual([true, true]);
  store.dispatch({ type: 'FULL_RESET' });
  expect(waiting()).toEqual([false, false]);
});

test('a review on its way goes on when the guest leaves; one that waits for the captcha ends with it', async () => {
  const isSending = () => store.getState().reviews.postReviewInProgress;
  fakeServer({ [SENDING]: () => new Promise(() => {}) });
  const store = await written();
  store.dispatch(postReview({ form, citiesInfo, recaptchaParams }));
  // Starting to send has cleared `isCaptchaAwaited`, so neither this nor `resetReview` stops the
  // sending.
  store.dispatch(hideRecaptcha());
  store.dispatch(resetReview());
  expect(isSending()).toBe(true);

  fakeServer({ [SENDING]: () => answer(14) });
  // Makes the captcha the review's own again; otherwise code 14 would end in an error and not in
  // another captcha.
  store.dispatch(showRecaptcha(RecaptchaActions.SEND_REVIEW, { form, citiesInfo }));
  await store.dispatch(postReview({ form, citiesInfo, recaptchaParams }));
  expect(isSending()).toBe(true);
  // This time the review does wait for the captcha, so closing it ends the sending.
  store.dispatch(hideRecaptcha());
  expect(isSending()).toBe(false);
});

test('a list that begins anew has no gap, and its loader ends though the restaurant is loaded once more', async () => {
  const page = (skip: number) =>
    Array.from({ length: 20 }, (_, index) => ({ ID: `${skip + index}` }) as Review);
  let respond = (_: Response) => {};
  const pageAnswer = (skip: number) =>
    new Response(JSON.stringify({ error: { code: 0 }, answer: page(skip) }));
  fakeServer({
    '/api/json/feedback': ({ searchParams }: URL) =>
      searchParams.get('skip') === '40'
        ? new Promise<Response>((resolve) => (respond = resolve))
        : pageAnswer(0),
  });
  // Two pages of 20 are there, so the third is asked for with a skip of 40.
  const store = storeWith({ reviews: { reviews: [...page(0), ...page(20)] } });
  const third = store.dispatch(loadMoreReviews(20, 40));
  const first = store.dispatch(getReviews());
  await first;
  // The list has been read anew and holds 20 reviews. Adding those from 40 on would leave out 20
  // to 39, so the late page must be dropped and its loader still end.
  respond(pageAnswer(40));
  await third;
  expect(store.getState().reviews).toMatchObject({ reviews: page(0), reviewsLoadMore: false });

  const again = store.dispatch(getReviews());
  // Begins the restaurant's load again while the reviews are on their way; their answer must still
  // count, or `loading` would stay true.
  beginLoad(store.dispatch, store.getState);
  await again;
  expect(store.getState().reviews.loading).toBe(false);
});
