import { isIOS } from '../../platform/device';
import { vibrate } from '../../platform/haptics';
import { showToast } from '../../platform/toast';
import { Theme } from '../../theme/Theme';

/** Confirms that dishes have come into the cart, in the way of the guest's system. */
export function shortVibration(): void {
  if (isIOS) vibrate();
  else showToast(Theme.dictionary.product.toastMessage);
}
