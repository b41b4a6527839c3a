import { showOffersGroupSelect } from '../../cart/offers/offersGroupSelect';
import type { OfferCategory } from '../../cart/types';
import { logError } from '../../core/logging';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { navigationRef } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';

/** Groups that have been looked at in this run, whatever came of it: nobody is asked twice. */
const checkedOfferGroupIds = new Set<string>();

/** The last one that a guest was asked about. */
let askedGroupId: string | undefined;

const isUndecided = ({ OffersSpecifiers, UserCanceledOffers }: OfferCategory) =>
  OffersSpecifiers.length > 1 &&
  !UserCanceledOffers &&
  !OffersSpecifiers.some(({ IsSelected }) => IsSelected === true);

/** The sheet is still there, and not on its way out after a choice. */
const isBeingAsked = (groups: readonly OfferCategory[]) =>
  navigationRef.isReady() &&
  navigationRef.getCurrentRoute()?.name === RouteNames.OVERLAY &&
  groups.some((group) => group.ID === askedGroupId && isUndecided(group));

/** Lets the guest choose between offers that exclude each other. One question at a time: the others come later. */
export function askAboutOffers(
  service: ApplicationNavigationService,
  groups: readonly OfferCategory[],
): void {
  try {
    if (isBeingAsked(groups)) return;
    for (const group of groups) {
      if (checkedOfferGroupIds.has(group.ID)) continue;
      checkedOfferGroupIds.add(group.ID);
      if (isUndecided(group)) {
        askedGroupId = group.ID;
        showOffersGroupSelect(service, group, true);
        return;
      }
    }
  } catch (error) {
    logError('_checkRequiredOffers error', error);
  }
}
