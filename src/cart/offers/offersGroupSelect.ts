import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { Theme } from '../../theme/Theme';
import { later } from '../../ui/later';
import { showComponentBottomSheet } from '../../ui/sheets/listSheet';
import type { OfferCategory } from '../types';

const OfferChooseBottomSheet = later(() => import('./OfferChooseBottomSheet'), 'OfferChooseBottomSheet');

/** @param follow hears of the guest's choice, which takes its time */
export const showOffersGroupSelect = (
  service: ApplicationNavigationService,
  category: OfferCategory,
  fixed = false,
  follow?: (change: Promise<unknown>) => void,
): void =>
  showComponentBottomSheet(service, OfferChooseBottomSheet, {
    title: Theme.dictionary.offers.selectSpecifier,
    category,
    useDefaultScroll: true,
    fixed,
    follow,
  });
