/*
 * Reads reviews and their subjects from the server and sends the guest's own. The reading thunks
 * dispatch a start and then a success or an error, so a loader ends either way. `postReview` is
 * called twice for one review: without `recaptchaParams` it stores the form and opens the captcha,
 * and with them it sends. If the server doubts the guest, it opens the captcha once more and waits
 * for another call.
 */
import { hideRecaptcha, showRecaptcha, showRecaptchaV2 } from '../../auth/captcha/actions';
import type { RecaptchaParams } from '../../auth/captcha/recaptchaParams';
import { RecaptchaActions } from '../../auth/captcha/types';
import { signInResults } from '../../auth/types';
import { asRecord, list, messageOf, number, records, text, type UnknownRecord } from '../../core/outsideData';
import { answerOf, expectSuccess, optionalEntries, ServerFailure } from '../../core/server/answer';
import { answerInTime } from '../../core/server/answerInTime';
import { getDefaultPostSettings } from '../../core/server/calls/auth';
import {
  postReview as requestPost,
  getReviews as requestReviews,
  getReviewSubjects as requestSubjects,
} from '../../core/server/calls/content';
import { RequestError } from '../../core/server/http';
import type { ServerResult } from '../../core/server/types';
import type { CityInfo } from '../../restaurants/types';
import { bind, outlivesRestaurant } from '../../store/restaurantWork';
import { restaurantIdSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { showErrorMessage, showSuccessMessage } from '../../theme/flashMessages';
import { getExportPhone } from '../../theme/phone';
import { Theme } from '../../theme/Theme';
import type { FormValues, SelectValue } from '../../ui/forms/FormField';
import type { Review } from './types';

/** How many reviews a page has. */
export const DEFAULT_REVIEWS_COUNT = 20;

/**
 * The ID may come as text or as a number and is kept as text, so 7 and '7' are the same review
 * when pages are joined. One without an ID gives undefined. A missing date or rating becomes 0,
 * which the view shows as no date and as the lowest mark.
 */
const readReview = (sent: UnknownRecord): Review | undefined => {
  const id = text(sent.ID) || number(sent.ID)?.toString();
  return id
    ? {
        ID: id,
        Caption: text(sent.Caption),
        Text: text(sent.Text),
        Name: text(sent.Name),
        Date: number(sent.Date) ?? 0,
        Rating: number(sent.Rating) ?? 0,
        CityName: text(sent.CityName),
        SubjectName: text(sent.SubjectName),
        OrganizationReply: text(sent.OrganizationReply),
      }
    : undefined;
};

/**
 * `expectSuccess` comes first, so a refusal throws into the caller's `catch` and isn't taken for
 * an empty page.
 */
const pageOf = (response: ServerResult) => optionalEntries('reviews', expectSuccess(response), readReview);

/** The newest reviews. */
export const getReviews = (count = DEFAULT_REVIEWS_COUNT, skip = 0) =>
  // The restaurant's load may begin anew meanwhile, and nobody would ask for them again.
  outlivesRestaurant(async (dispatch, getState) => {
    const restaurantId = restaurantIdSelector(getState());
    // The restaurant is noted before the request and compared at each dispatch, so that reviews of
    // one restaurant don't turn up under another.
    const show = bind(dispatch, getState, () => restaurantIdSelector(getState()) === restaurantId);
    show({ type: 'GET_REVIEWS_START' });
    try {
      const reviews = pageOf(await requestReviews(count, skip));
      show({ type: 'GET_REVIEWS_SUCCESS', reviews, restaurantId });
    } catch {
      show({ type: 'GET_REVIEWS_ERROR' });
    }
  });

/** @param skip how many are there already */
export const loadMoreReviews =
  (count: number, skip: number): AppThunk =>
  async (dispatch, getState) => {
    dispatch({ type: 'GET_MORE_REVIEWS_START' });
    try {
      // With 40 reviews there, `skip` is 40. If the list was read anew during the wait and holds
      // 20, the check below throws, and the page ends as an error that only stops the loader.
      const nextReviews = pageOf(await requestReviews(count, skip));
      // The list has begun anew meanwhile: others would be missing before these.
      if (getState().reviews.reviews.length < skip) throw new Error('The page follows on nothing');
      dispatch({ type: 'GET_MORE_REVIEWS_SUCCESS', nextReviews });
    } catch {
      dispatch({ type: 'GET_MORE_REVIEWS_ERROR' });
    }
  };

/**
 * What a review may be about.
 * @param response the server's answer, when it is there already
 */
export const getReviewSubjects =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      // An answer handed in needs no request, and so no start either.
      if (!response) dispatch({ type: 'GET_REVIEW_SUBJECTS_START' });
      const sent = list(answerOf(response ?? (await requestSubjects())));
      if (!sent) throw new Error('The server sent no subjects');
      // An ID of 3 becomes the key '3', which `wholeNumber` turns back into 3 when the review is
      // sent. Of two subjects with the same ID the later one stays.
      const titles = records(sent, ({ ID, Title }) => [String(ID), text(Title)]);
      dispatch({ type: 'GET_REVIEW_SUBJECTS_SUCCESS', subjects: Object.fromEntries(titles) });
    } catch {
      dispatch({ type: 'GET_REVIEW_SUBJECTS_ERROR' });
    }
  };

type Cities = Readonly<Record<string, CityInfo>>;

interface ReviewRequest {
  form: FormValues;
  citiesInfo: Cities;
  /** Absent until the guest has passed the captcha. */
  recaptchaParams?: RecaptchaParams;
}

/**
 * A field may be absent, as the department is when the settings hide it. An empty pair then lets
 * the callers read `id` and `value` without a check.
 */
const picked = (value: FormValues[string]): SelectValue =>
  value && typeof value === 'object' ? value : { id: undefined, value: undefined };

const wholeNumber = ({ id }: SelectValue) => Number.parseInt(String(id), 10);

/** The server takes the fields in this order. */
function reviewFields({ form, citiesInfo, recaptchaParams }: ReviewRequest): object {
  // `map` returns a plain array, and the cast restores the four places, which follow the order of
  // the list.
  const [city, department, subject, rating] = [form.city, form.department, form.subject, form.rating].map(
    picked,
  ) as [SelectValue, SelectValue, SelectValue, SelectValue];
  // A city not picked has null here, which must become an empty string and not the text 'null'.
  // The `hasOwn` check below keeps an inherited property name from passing for a city.
  const cityId = String(city.id ?? '');
  return {
    name: form.name,
    phone: getExportPhone(text(form.phone)),
    email: form.email,
    city_id: cityId,
    city_name: city.value,
    subject: wholeNumber(subject),
    subject_name: subject.value,
    caption: form.title,
    text: form.text,
    rating: wholeNumber(rating),
    notify_type: 'feedback',
    restaurant_id: Object.hasOwn(citiesInfo, cityId) ? citiesInfo[cityId]?.restaurant : undefined,
    ...getDefaultPostSettings(recaptchaParams?.postParams),
    ...(department.id && { department_id: department.id }),
  };
}

/** Sends a review, once the guest has passed the captcha. What he has written stays until it has got through. */
export const postReview =
  (request: ReviewRequest): AppThunk =>
  async (dispatch, getState) => {
    const { form, citiesInfo, recaptchaParams } = request;
    const { error: failed, thanks } = Theme.dictionary.review;
    const waiting = { form, citiesInfo };
    if (!recaptchaParams) {
      // Kept before the captcha opens, so the text is still there if the guest closes it or the
      // sending fails.
      dispatch({ type: 'KEEP_UNSENT_REVIEW', payload: form });
      // Without a site key no captcha can be shown, so the failure is told at once. The sending
      // hasn't been marked as begun, and nothing needs undoing.
      if (getState().recaptcha.recaptchaSiteKeyError) showErrorMessage(failed);
      else dispatch(showRecaptcha(RecaptchaActions.SEND_REVIEW, waiting));
      return;
    }

    /** By now the guest may be elsewhere, where another request waits for the captcha. */
    const isCaptchaOwn = () => getState().recaptcha.recaptchaAction === RecaptchaActions.SEND_REVIEW;
    const closeCaptcha = () => {
      if (isCaptchaOwn()) dispatch(hideRecaptcha());
    };
    // Shared by the answer in time and the late one, so both forget the kept review and thank the
    // guest.
    const succeed = () => {
      dispatch({ type: 'POST_REVIEW_SUCCESS' });
      closeCaptcha();
      showSuccessMessage(thanks);
    };
    // Also clears `isCaptchaAwaited`, so that closing the captcha from here on doesn't count as
    // giving up.
    dispatch({ type: 'POST_REVIEW_START' });
    try {
      const sending = requestPost(reviewFields(request), recaptchaParams.getParams);
      const response = await answerInTime(sending, (late) => {
        // The guest has been told of a failure by now. A late success still corrects that and
        // drops the kept review, lest he send it twice; a late refusal adds nothing.
        if (asRecord(late.data.error).code === 0) succeed();
      });
      // An empty message keeps the status from the guest: a 500 gives only the general text.
      if (response.status !== 200) throw new ServerFailure(response.status, '');
      expectSuccess(response);
      succeed();
    } catch (error) {
      const isDoubted = error instanceof ServerFailure && error.code === signInResults.recaptchaV3Error;
      // The form goes back to the captcha, and the early return leaves `postReviewInProgress` set,
      // since the review is still under way. If the captcha now belongs to another request, this
      // ends as a plain failure below.
      if (isDoubted && isCaptchaOwn()) {
        dispatch(showRecaptchaV2());
        dispatch(showRecaptcha(RecaptchaActions.SEND_REVIEW, waiting));
        return;
      }
      if (!(error instanceof ServerFailure)) console.log('postReview exception', messageOf(error));
      closeCaptcha();
      // A refusal with a message is told in full, as in 'Произошла ошибка при отправке отзыва: Не
      // сегодня'. A doubted captcha or an HTTP status gives an empty reason, and `filter` then
      // drops the colon with it.
      const reason = isDoubted || (error instanceof RequestError && error.status) ? '' : messageOf(error);
      showErrorMessage([failed, reason].filter(Boolean).join(': '));
      // Ends only the progress; `unsentReview` stays for another try.
      dispatch({ type: 'POST_REVIEW_ERROR' });
    }
  };
