import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

interface GiftsIndicatorProps {
  navigationService: ApplicationNavigationService;
  /** Stands on the header's colour. */
  tintBackground: boolean;
}

/** How far the cart is from its next gift, at the top of a screen. */
export const GiftsIndicator = (_props: GiftsIndicatorProps) => null;
