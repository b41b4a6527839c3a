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

/** What can be asked of a restaurant at once. Rejects when one request fails; only picture sizes may be missing. */
export const requestRestaurantData = () =>
  answersTo({
    imageSizes: getImageSizes(),
    timeDiff: getUserTimeDiff(),
    globalMessage: checkRestaurantGlobalMessage(),
    terminals: getTerminals(),
    menu: getMenu(),
    stickers: fetchStickers(),
    gifts: getGiftList(),
    discountTime: getDiscountTime(),
    contacts: getRestaurantContacts(),
    presents: getPresents(),
    selectedPresent: getSelectedBirthdayPresent(),
    promotions: getActions(),
    reviewSubjects: getReviewSubjects(),
    viewSettings: getViewSettings(),
    menuGroups: getNomenclatureGroups(),
  });

type Answers<Requests> = { readonly [Name in keyof Requests]: Awaited<Requests[Name]> };

async function answersTo<Requests extends Readonly<Record<string, Promise<unknown>>>>(
  requests: Requests,
): Promise<Answers<Requests>> {
  const answers = await Promise.all(
    Object.entries(requests).map(async ([name, request]) => [name, await request]),
  );
  return Object.fromEntries(answers);
}
