import { showOffersGroupSelect } from '../../cart/offers/offersGroupSelect';
import type { OfferCategory } from '../../cart/types';
import { logError } from '../../core/logging';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

/** Groups that have been looked at in this run, whatever came of it: nobody is asked twice. */
const checkedOfferGroupIds = new Set<string>();

const isUndecided = ({ OffersSpecifiers, UserCanceledOffers }: OfferCategory) =>
  OffersSpecifiers.length > 1 &&
  !UserCanceledOffers &&
  !OffersSpecifiers.some(({ IsSelected }) => IsSelected === true);

/** Lets the guest choose between offers that exclude each other. One question at a time: the others come later. */
export function askAboutOffers(
  service: ApplicationNavigationService,
  groups: readonly OfferCategory[],
): void {
  try {
    for (const group of groups) {
      if (checkedOfferGroupIds.has(group.ID)) continue;
      checkedOfferGroupIds.add(group.ID);
      if (isUndecided(group)) {
        showOffersGroupSelect(service, group, true);
        return;
      }
    }
  } catch (error) {
    logError('_checkRequiredOffers error', error);
  }
}
