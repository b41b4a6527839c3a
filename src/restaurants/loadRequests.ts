/*
 * Starts fifteen requests together and gathers their answers into one object with a named field
 * for each. The answers are passed on as they came, neither read nor checked here. Nothing is
 * returned until the last request has settled well, so the slowest one sets the time.
 */
import { getPresents, getSelectedBirthdayPresent } from '../core/server/calls/cabinet';
import { getGiftList } from '../core/server/calls/cart';
import { getActions, getReviewSubjects } from '../core/server/calls/content';
import { fetchStickers, getDiscountTime, getMenu, getNomenclatureGroups } from '../core/server/calls/menu';
import {
  checkRestaurantGlobalMessage,
  getRestaurantContacts,
  getTerminals,
  getViewSettings,
} from '../core/server/calls/restaurants';
import { getImageSizes, getUserTimeDiff } from '../core/server/calls/start';

/** What can be asked of a restaurant at once. Rejects when one request fails; only picture sizes may be missing. */
export async function requestRestaurantData() {
  // Names and calls are matched by position, not by name: the fourth name, `terminals`, takes the
  // answer of the fourth call, `getTerminals()`. A request added or moved in one list must be
  // added or moved in the other.
  const [
    imageSizes,
    timeDiff,
    globalMessage,
    terminals,
    menu,
    stickers,
    gifts,
    discountTime,
    contacts,
    presents,
    selectedPresent,
    promotions,
    reviewSubjects,
    viewSettings,
    menuGroups,
  ] = await Promise.all([
    getImageSizes(),
    getUserTimeDiff(),
    checkRestaurantGlobalMessage(),
    getTerminals(),
    getMenu(),
    fetchStickers(),
    getGiftList(),
    getDiscountTime(),
    getRestaurantContacts(),
    getPresents(),
    getSelectedBirthdayPresent(),
    getActions(),
    getReviewSubjects(),
    getViewSettings(),
    getNomenclatureGroups(),
  ]);
  return {
    imageSizes,
    timeDiff,
    globalMessage,
    terminals,
    menu,
    stickers,
    gifts,
    discountTime,
    contacts,
    presents,
    selectedPresent,
    promotions,
    reviewSubjects,
    viewSettings,
    menuGroups,
  };
}
