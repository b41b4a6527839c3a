import { fetchAddresses } from '../../addresses/thunks';
import { authSelector } from '../../cabinet/selectors';
import { clientStateSelector, orderTypeSelector } from '../../cart/clientState/selectors';
import { fetchClientState } from '../../cart/clientState/thunks';
import { AppConfigService } from '../../core/AppConfigService';
import { answerInTime } from '../../core/server/answerInTime';
import { refreshMenu } from '../../menu/thunks';
import { refreshPromotions } from '../../restaurants/promotions/thunks';
import {
  getRestaurantContacts,
  getRestaurantDeliveryAndPay,
  getRestaurantInfo,
  getRestaurantSettings,
  getRestaurantViewSettings,
  getTerminals,
} from '../../restaurants/readers/thunks';
import { selectOrderTerminal } from '../../restaurants/terminals/actions';
import type { RestaurantPart } from '../../restaurants/types';
import { updateConfig } from '../../store/application/thunks';
import { bind, followRestaurant } from '../../store/restaurantWork';
import { restaurantStageSelector } from '../../store/selectors';
import type { AppThunk, RootState } from '../../store/types';

/**
 * A restaurant opens without much of what belongs to it, and is open for days. What its load has missed and what has
 * grown old since is read here, and nowhere else.
 */

/** In ms. By then kitchens may have opened or paused, and other promotions run. */
const FEW_MINUTES = 300_000;

/** In ms, for all that seldom changes. */
const DAY = 86_400_000;

/** In ms from one try to the next while something is missing. After the last one the guest's next screen counts. */
const PAUSES: readonly number[] = [3000, 15_000, 60_000];

interface Part {
  /** Gives something when the part is there now, and never rejects. */
  read: () => AppThunk<Promise<unknown>>;
  /** Follows from it, and has been wrong without it. */
  brings?: AppThunk<unknown>;
  /** In ms, where it isn't a day. */
  lasts?: number;
}

const readAddresses: AppThunk = (dispatch, getState) => dispatch(fetchAddresses(authSelector(getState())));

/**
 * Whoever reads the cart of a new guest also asks for his order type. A refusal is an answer too: the guest has read it,
 * and only who needs the type asks again.
 */
export const isOrderTypeAnswered: AppThunk<boolean> = (_dispatch, getState) => {
  const { OrderType, fetchError, loading } = clientStateSelector(getState());
  return OrderType !== undefined || !(fetchError || loading);
};

/** A new guest gets his order type from the restaurant's terms. */
const chooseOrderType = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const { deliveryAndPay } = getState().restaurants;
  if (orderTypeSelector(getState()) === undefined && deliveryAndPay) {
    await dispatch(fetchClientState(undefined, undefined, deliveryAndPay));
  }
  return dispatch(isOrderTypeAnswered);
};

/** Also brings the restaurant's language, and the currency with it. */
export const readConfiguration = (): AppThunk<Promise<unknown>> => async (dispatch) => {
  await dispatch(updateConfig());
  return AppConfigService.getInstance().lastUpdate;
};

const parts: Readonly<Record<RestaurantPart, Part>> = {
  // With maps the guest has other addresses than without.
  configuration: { read: readConfiguration, brings: readAddresses },
  settings: { read: getRestaurantSettings, brings: readAddresses },
  info: { read: getRestaurantInfo, brings: readAddresses, lasts: FEW_MINUTES },
  terminals: { read: getTerminals, brings: (dispatch) => dispatch(selectOrderTerminal()) },
  terms: { read: getRestaurantDeliveryAndPay, brings: chooseOrderType() },
  orderType: { read: chooseOrderType },
  contacts: { read: getRestaurantContacts },
  viewSettings: { read: getRestaurantViewSettings },
  // Whoever comes back has it read anew in any case.
  menu: { read: refreshMenu, lasts: Infinity },
  promotions: { read: refreshPromotions, lasts: FEW_MINUTES },
};

const names = Object.keys(parts) as RestaurantPart[];

/** What may be different by now. */
export const oldParts = ({ restaurants: { askedAt } }: RootState): readonly RestaurantPart[] =>
  names.filter((part) => {
    const { [part]: at = Date.now() } = askedAt;
    return Math.abs(Date.now() - at) > (parts[part].lasts ?? DAY);
  });

/** Questions of this run, counted as they are asked. */
let questions = 0;

/** By part, the one whose answer is there. */
const answered: Partial<Record<RestaurantPart, number>> = {};

/** Takes a part in, and notes whether it is there. A late answer counts until one to a later question has come. */
export const takePart =
  (part: RestaurantPart, reading: AppThunk<unknown>): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const now = Date.now();
    dispatch({ type: 'RESTAURANT_PART_ASKED', part, at: now });
    questions += 1;
    const own = questions;
    const isWanted = () => own >= (answered[part] ?? 0);
    const isThere = await bind(dispatch, getState, isWanted)(reading);
    if (isThere && isWanted()) answered[part] = own;
    const isLast = getState().restaurants.askedAt[part] === now;
    if (!isThere && isLast) dispatch({ type: 'RESTAURANT_PART_ASKED', part, at: 0 });
    return isThere;
  };

/** Whatever the guest does meanwhile doesn't hasten it: the server may be in trouble. */
let nextTurn: ReturnType<typeof setTimeout> | undefined;

/**
 * Reads what is missing, and again after a while if need be.
 * @param needed the guest can't do without these: they are read in any case, and nothing that is missing waits
 */
export const readMissingParts =
  (needed?: readonly RestaurantPart[], [pause, ...pauses] = PAUSES): AppThunk =>
  async (dispatch, getState) => {
    for (const part of needed ?? []) dispatch({ type: 'RESTAURANT_PART_ASKED', part, at: 0 });
    const { backgroundState } = getState().application;
    // A load brings them all, and whoever comes back asks again.
    if (restaurantStageSelector(getState()) !== 'ready' || backgroundState === 'background') return;
    if (nextTurn && !needed) return;
    const isHere = followRestaurant();
    const missing = () => names.filter((part) => getState().restaurants.askedAt[part] === 0);
    const reading = missing().map(async (part) => {
      const isThere = await dispatch(takePart(part, parts[part].read()));
      if (isThere && parts[part].brings) dispatch(parts[part].brings);
    });
    // One that hangs keeps nobody waiting. It counts when it comes.
    await answerInTime(Promise.all(reading)).catch(() => undefined);
    // The next restaurant has turns of its own.
    if (isHere() && pause && missing().length > 0) {
      clearTimeout(nextTurn);
      nextTurn = setTimeout(() => {
        nextTurn = undefined;
        dispatch(readMissingParts(undefined, pauses));
      }, pause);
    }
  };
