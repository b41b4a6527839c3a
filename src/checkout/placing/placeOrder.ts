import { showHeldAddress } from '../../addresses/heldAddress';
import { clientStateSelector, orderTypeSelector } from '../../cart/clientState/selectors';
import { cartImportantMessageSelector } from '../../cart/selectors';
import { CacheService } from '../../core/CacheService';
import { logError } from '../../core/logging';
import { money, toHundredths } from '../../core/money';
import { messageOf } from '../../core/outsideData';
import { serverNow } from '../../core/zoneTime';
import { navigate } from '../../navigation/navigationRef';
import { RouteNames } from '../../navigation/routeNames';
import { alert } from '../../platform/alert';
import { v2priceToPaySelector } from '../../restaurants/delivery/selectors';
import { v2isTerminalSelectedSelector } from '../../restaurants/selectors';
import { orderTypes } from '../../store/enums';
import { diffSelector } from '../../store/selectors';
import type { AppThunk, RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { postOrder } from '../actions';
import { insistOnCallback } from '../callback/thunks';
import { distrustReadings, isLossUnread, watchLosses } from '../orderData/changes';
import {
  clientStateDeliveryTimeSelector,
  clientStateOrderFormSelector,
  isClientStateASAPSelector,
  orderPlaceSelector,
} from '../orderData/selectors';
import { haveAllChangesArrived } from '../orderData/thunks';
import { isOrderButtonEnabled } from '../payment/selectors';
import { commentModifiersSelector, orderLoadingSelector, unsentFormSelector } from '../selectors';
import { checkOrderTime } from '../time/checkOrderTime';
import { here, recallOrder } from './keepOrder';
import { goOnWithOrder } from './lookForOrder';
import { commentWithWishes, getWrittenWishes, textsOf } from './wishes';

/**
 * The press on the order button. From here to the order's end no other press counts, on whichever screen the guest is.
 * @param isTimeChecked false for a guest who orders in spite of a warning: only the server has a say then, unless the
 * time that he has chosen is over
 * @param seenPlace the `orderPlaceSelector` that he has come from
 * @param acceptedSum what he has agreed to pay, where that isn't the sum on his screen
 */
export const placeOrder =
  (isTimeChecked = true, seenPlace?: string, acceptedSum?: number): AppThunk =>
  async (dispatch, getState) => {
    if (orderLoadingSelector(getState()) || isLossUnread()) return;
    if (unsentFormSelector(getState())) {
      // He had left the order's screen when his name or phone didn't arrive. It opens the form with them again.
      navigate(RouteNames.ORDER_SCREEN);
      return;
    }
    const seenSum = acceptedSum ?? sumOf(getState());
    const goOn = (sum: number) => dispatch(placeOrder(isTimeChecked, seenPlace, sum));
    const isNothingLost = watchLosses();
    const pressedAt = Date.now();
    // The guest may have changed his cart in another tab, and prices follow the clock.
    distrustReadings();
    dispatch({ type: 'ORDER_POST_STARTED' });
    let isReady = false;
    try {
      await dispatch(recallOrder());
      await dispatch(insistOnCallback());
      isReady =
        (await dispatch(haveAllChangesArrived(isNothingLost))) &&
        !(await dispatch(goOnWithOrder())) &&
        dispatch(isCartFilled()) &&
        dispatch(isPlaceSeen(seenPlace)) &&
        (!isTimeChecked || isNothingForbidden(getState())) &&
        (await dispatch(areWishesWritten())) &&
        ((!isTimeChecked && !isTimePast(getState())) || (await dispatch(isTimeAvailable()))) &&
        // Those that the guest has made meanwhile.
        (await dispatch(haveAllChangesArrived(isNothingLost))) &&
        // A field that was emptied just before the press reports with it.
        isOrderButtonEnabled(getState()) &&
        isSumAccepted(seenSum, sumOf(getState()), goOn) &&
        // The end of another order has ended this one too.
        orderLoadingSelector(getState()) &&
        isStillMeant(pressedAt);
    } catch (error) {
      logError('The order could not be prepared', messageOf(error));
      alert(Theme.dictionary.basic.error, Theme.dictionary.warnings.networkRequestError);
    }
    if (isReady) await dispatch(postOrder());
    else dispatch({ type: 'DROP_ORDER_POST_RESULT' });
  };

const sumOf = (state: RootState): number => toHundredths(v2priceToPaySelector(state));

/** As it has just been read: when it is empty after this, the order has emptied it, and not the guest elsewhere. */
const isCartFilled = (): AppThunk<boolean> => (_dispatch, getState) => {
  const { Cart } = clientStateSelector(getState());
  if (!Cart) throw new Error('The cart can not be read');
  if (Cart.Content.length > 0) return true;
  alert(Theme.dictionary.basic.alert, Theme.dictionary.cart.empty);
  navigate(RouteNames.CART_SCREEN);
  return false;
};

/** A guest who has chosen another place in another tab sees it before he orders. */
const isPlaceSeen =
  (seen?: string): AppThunk<boolean> =>
  (dispatch, getState) => {
    if (seen === undefined || seen === orderPlaceSelector(getState())) return true;
    if (orderTypeSelector(getState()) === orderTypes.delivery) dispatch(showHeldAddress());
    navigate(RouteNames.ORDER_SCREEN);
    return false;
  };

/** The restaurant may have something against the order since the guest has opened the screen. */
function isNothingForbidden(state: RootState): boolean {
  const obstacle = cartImportantMessageSelector(state);
  const { basic } = Theme.dictionary;
  if (obstacle) alert(basic.warning, obstacle.Text, [{ text: basic.cancel, style: 'cancel' }]);
  return !obstacle;
}

/** Wishes such as contactless delivery reach the kitchen in the comment. */
const areWishesWritten = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // They are about the courier, and may still be on from an earlier order.
  const isPickup = orderTypeSelector(getState()) === orderTypes.pickup;
  const wishes = isPickup ? {} : textsOf(commentModifiersSelector(getState()));
  const written = await getWrittenWishes(here());
  const form = clientStateOrderFormSelector(getState());
  const comment = commentWithWishes(form.comment, Object.values(wishes), Object.values(written));
  if (comment === form.comment) return true;
  await CacheService.getInstance().cacheWrittenWishes(here(), { ...written, ...wishes });
  const sent = dispatch({ type: 'ORDER_FORM_CHANGED', payload: { ...form, comment } });
  const areTaken = await dispatch(haveAllChangesArrived());
  await sent;
  // The guest hasn't typed this, and writes it with his next press.
  dispatch({ type: 'KEEP_UNSENT_ORDER_FORM' });
  return areTaken;
};

/**
 * The guest pays the sum that he saw, or says that he takes the other one. He may say so the next morning: whatever has
 * been looked at before the question is looked at again.
 */
function isSumAccepted(seen: number, sum: number, goOn: (sum: number) => void): boolean {
  if (seen === sum) return true;
  const { basic, order } = Theme.dictionary;
  alert(basic.warning, `${order.amountTotal}: ${money(sum)}`, [
    { text: basic.proceed, onPress: () => goOn(sum) },
    { text: basic.cancel, style: 'cancel' },
  ]);
  return false;
}

/** In ms. */
const LONGEST_PREPARATION = 600_000;

/** A phone that falls asleep in the middle goes on when it wakes up, maybe the next morning. */
function isStillMeant(pressedAt: number): boolean {
  if (Date.now() - pressedAt > LONGEST_PREPARATION) throw new Error('The press was too long ago');
  return true;
}

function isTimePast(state: RootState): boolean {
  const seconds = clientStateDeliveryTimeSelector(state) ?? 0;
  const isChosen = !isClientStateASAPSelector(state) && seconds > 0;
  return isChosen && seconds * 1000 < serverNow(diffSelector(state));
}

/** A guest whose time has gone chooses another. One who has changed the way in another tab may owe a place first. */
const isTimeAvailable = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  if (!v2isTerminalSelectedSelector(getState())) {
    navigate(RouteNames.ORDER_SCREEN);
    return false;
  }
  const isAvailable = await dispatch(checkOrderTime());
  if (!isAvailable) navigate(RouteNames.ORDER_TIME_SELECT_SCREEN);
  return isAvailable;
};
