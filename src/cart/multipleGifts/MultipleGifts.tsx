import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

interface MultipleGiftsProps {
  /** The guest sees the cart. */
  isScreenAppear: boolean;
  navigationService: ApplicationNavigationService;
}

/** The way to the choice of one gift among several. */
export const MultipleGifts = (_props: MultipleGiftsProps) => null;
