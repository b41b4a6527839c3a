import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

interface CartBirthdayPresentsProps {
  navigationService: ApplicationNavigationService;
}

/** The guest's birthday present, or the invitation to choose one. */
export const CartBirthdayPresents = (_props: CartBirthdayPresentsProps) => null;
