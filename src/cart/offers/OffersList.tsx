import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

interface OffersListProps {
  navigationService: ApplicationNavigationService;
}

/** The offers that apply to the cart, side by side. */
export const OffersList = (_props: OffersListProps) => null;
