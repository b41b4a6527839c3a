import { isRecord } from '../../core/outsideData';
import { answerOf } from '../../core/server/answer';
import { againIfLost, askAgain } from '../../core/server/askAgain';
import { getPresents, getSelectedBirthdayPresent } from '../../core/server/calls/cabinet';
import { getGiftList } from '../../core/server/calls/cart';
import { getActions, getReviewSubjects } from '../../core/server/calls/content';
import { fetchStickers, getDiscountTime, getMenu, getNomenclatureGroups } from '../../core/server/calls/menu';
import {
  checkRestaurantGlobalMessage,
  getRestaurantContacts,
  getTerminals,
  getViewSettings,
} from '../../core/server/calls/restaurants';
import { getImageSizes, getUserTimeDiff } from '../../core/server/calls/start';
import { getPatiently } from '../../core/server/request';
import type { ServerResult } from '../../core/server/types';
import { onArrival } from '../../platform/arrivals';
import { withTimeLimit } from '../../platform/timeLimit';

/** In ms. What can be done without isn't waited for any longer once it has kept a guest out. */
const SPARE_LIMIT = 5000;

/** What a server answers that doesn't say. */
const nothing: ServerResult = { status: 0, statusText: '', data: { error: { code: 1, message: '' } } };

/**
 * On a bad line one of the load's many requests gets lost as a rule, and the whole load would begin anew for it. What
 * the server fails at is asked for once more, what gets lost up to three times.
 */
export const onceMore = <T>(request: () => Promise<T>): Promise<T> =>
  againIfLost(request).catch(() => againIfLost(request));

/**
 * Asks once more after a refusal or nonsense: the restaurant opens without the answer too, but then guests miss
 * promotions or ways to order for the whole run, and nobody tells them.
 */
export const insistOn = (
  request: () => Promise<ServerResult>,
  isGood: (answer: unknown) => boolean = isRecord,
): Promise<ServerResult> =>
  askAgain(
    () => onceMore(request),
    (response) => isGood(answerOf(response)),
    [0],
  );

/**
 * What can be asked of a restaurant at once. Rejects when one request fails; only picture sizes may be missing.
 * @param isRetry the last load has failed: this one goes on without what nobody needs for an order
 * @param onProgress runs whenever something of it comes in: on a slow line the last answer is long on its way
 */
export function requestRestaurantData(isRetry = false, onProgress = () => {}) {
  const spare = <T>(request: Promise<T>, missing: T): Promise<T> =>
    isRetry ? withTimeLimit(request, SPARE_LIMIT, 'No answer').catch(() => missing) : request;
  const requests = {
    imageSizes: spare(getImageSizes(), undefined),
    timeDiff: spare(onceMore(getUserTimeDiff), nothing),
    globalMessage: spare(onceMore(checkRestaurantGlobalMessage), nothing),
    terminals: insistOn(getTerminals, Array.isArray),
    menu: insistOn(getMenu),
    stickers: spare(insistOn(fetchStickers, Array.isArray), nothing),
    gifts: spare(
      onceMore(() => getGiftList(getPatiently)),
      nothing,
    ),
    discountTime: spare(
      onceMore(() => getDiscountTime(getPatiently)),
      nothing,
    ),
    contacts: spare(insistOn(getRestaurantContacts), nothing),
    presents: spare(insistOn(getPresents, Array.isArray), nothing),
    selectedPresent: spare(onceMore(getSelectedBirthdayPresent), nothing),
    promotions: spare(insistOn(getActions, Array.isArray), nothing),
    reviewSubjects: spare(onceMore(getReviewSubjects), nothing),
    viewSettings: spare(onceMore(getViewSettings), nothing),
    menuGroups: spare(onceMore(getNomenclatureGroups), nothing),
  };
  return answersTo(requests).finally(onArrival(onProgress));
}

type Answers<Requests> = { readonly [Name in keyof Requests]: Awaited<Requests[Name]> };

async function answersTo<Requests extends Readonly<Record<string, Promise<unknown>>>>(
  requests: Requests,
): Promise<Answers<Requests>> {
  const answers = await Promise.all(
    Object.entries(requests).map(async ([name, request]) => [name, await request]),
  );
  return Object.fromEntries(answers);
}
