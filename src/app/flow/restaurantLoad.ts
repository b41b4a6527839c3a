import { fetchAddresses } from '../../addresses/thunks';
import { onAuthSuccess } from '../../auth/actions';
import { getSelectedPresent } from '../../cabinet/birthday/thunks';
import { getPresents } from '../../cabinet/points/thunks';
import { getProfile } from '../../cabinet/thunks';
import { fetchClientState } from '../../cart/clientState/thunks';
import { fetchGifts } from '../../cart/gifts/thunks';
import { emptyLeftForm } from '../../checkout/orderData/thunks';
import { resumeOrder } from '../../checkout/placing/lookForOrder';
import { getLastOrderInfo } from '../../checkout/thunks';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { DeviceService } from '../../core/DeviceService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { logError } from '../../core/logging';
import { isRecord, messageOf } from '../../core/outsideData';
import { NotificationService } from '../../core/push/NotificationService';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { answerOf } from '../../core/server/answer';
import { getProfile as requestProfile } from '../../core/server/calls/cabinet';
import { setStateSource as sendStateSource } from '../../core/server/calls/device';
import {
  getRestaurantDeliveryAndPay as requestDeliveryAndPay,
  getRestaurants as requestRestaurants,
  getRestaurantSettingsV2 as requestSettings,
} from '../../core/server/calls/restaurants';
import { RequestError } from '../../core/server/http';
import type { ServerError, ServerResult } from '../../core/server/types';
import { updateReducerNotificationsViewedDate } from '../../home/notifications/actions';
import { getApiNotifications } from '../../home/notifications/thunks';
import { getReviewSubjects } from '../../home/reviews/thunks';
import { getFavoritesProducts } from '../../menu/favorites/thunks';
import { getStickers } from '../../menu/stickers/thunks';
import { onDataLoaded } from '../../menu/thunks';
import { getDiscountAggregatorInfo } from '../../menu/timedDiscounts/thunks';
import { getMindboxDeviceUUID } from '../../platform/mindbox';
import { fetchActions } from '../../restaurants/promotions/thunks';
import { readRestaurants } from '../../restaurants/readers/restaurants';
import { readSettings } from '../../restaurants/readers/settings';
import { readDeliveryAndPay } from '../../restaurants/readers/terms';
import {
  checkGlobalMessage,
  getRestaurantContacts,
  getRestaurantDeliveryAndPay,
  getRestaurantInfo,
  getRestaurantSettings,
  getRestaurantViewSettings,
  getTerminals,
} from '../../restaurants/readers/thunks';
import { selectSelfServiceTerminal } from '../../restaurants/terminals/actions';
import type { RestaurantsById } from '../../restaurants/types';
import { ViewSettingsService } from '../../restaurants/viewSettings';
import type { RestaurantChoice } from '../../store/application/ApplicationFlow';
import { changeBlockLoaderState, removeInitFail } from '../../store/application/actions';
import { getUserTimeDiff, setDebugMode, takeSession } from '../../store/application/thunks';
import { beginLoad, outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { finishSignOut } from './finishSignOut';
import { onBonusSystemSilent, onLoadFailed, onProfileRefused } from './loadFailure';
import { insistOn, onceMore, requestRestaurantData } from './loadRequests';
import { isOrderTypeAnswered, readMissingParts, takePart } from './restaurantParts';
import { watched } from './standstill';

/** The restaurants that guests may choose from; nothing when the list can't be had. */
export const getRestaurants = (): AppThunk<Promise<RestaurantsById | undefined>> => async (dispatch) => {
  dispatch({ type: 'FETCH_RESTAURANTS_START' });
  try {
    const response = await requestRestaurants();
    const answer = answerOf(response);
    if (serverError(response).code !== 0 || !answer) return undefined;
    const restaurants = readRestaurants(answer);
    dispatch({ type: 'FETCH_RESTAURANTS_SUCCESS', restaurants });
    return restaurants;
  } catch {
    dispatch({ type: 'FETCH_RESTAURANTS_ERROR' });
  }
};

/** Starts the restaurant's load and doesn't wait for it. */
export const restaurantSelected = (...choice: RestaurantChoice) =>
  outlivesRestaurant(async (dispatch) => {
    dispatch(onRestaurantSelectedV2(...choice));
  });

/** Leaves the restaurant that the guest has been using for another one, under the blocking loader. */
export const onRestaurantChanged = (...choice: RestaurantChoice) =>
  outlivesRestaurant(async (dispatch, getState) => {
    try {
      sendRequestsTo(choice);
      dispatch({ type: 'FULL_RESET' });
      if (getState().application.initFail) dispatch(removeInitFail());
      dispatch(changeBlockLoaderState(true));
      dispatch(onRestaurantSelectedV2(...choice));
    } catch (error) {
      logError('onRestaurantChanged error', messageOf(error));
    }
  });

/** Begins anew with the restaurant whose load broke off. */
export const reloadRestaurant = () =>
  outlivesRestaurant((dispatch, getState) => {
    const { restaurantDomain, restaurantId, session } = getState().application;
    dispatch(onRestaurantChanged(restaurantDomain, restaurantId, globals.api.restaurantName ?? '', session));
  });

/** The server's code for a profile whose loyalty system doesn't answer. */
const BONUS_SYSTEM_SILENT = 8;

/**
 * Loads everything that belongs to the restaurant. How it ends is seen in the store.
 * The order counts: answers build on each other, and what is asked for together is stored only when all of it is
 * there, so that a guest never sees one restaurant's menu with another one's prices.
 */
export const onRestaurantSelectedV2 = (...choice: RestaurantChoice): AppThunk =>
  outlivesRestaurant(async (dispatchForGood, getState) => {
    const [domain, restaurant, restaurantName, lastSession] = choice;
    sendRequestsTo(choice);
    const isRetry = getState().application.failedRestaurantId === restaurant;
    // Not with the load's own dispatch, which the next load makes useless.
    const again = () => dispatchForGood(onRestaurantSelectedV2(...choice));
    const cache = CacheService.getInstance();
    const config = AppConfigService.getInstance();
    let isFailureTold = false;
    const fail = (error: unknown) => {
      if (!isFailureTold && !isOvertaken()) dispatchForGood(onLoadFailed(error, again));
      isFailureTold = true;
    };
    const load = watched(beginLoad(dispatchForGood, getState), () => fail(new RequestError()));
    const { dispatch, wait, isOvertaken } = load;

    try {
      if (await wait(cache.getIsDebugMode())) dispatch(setDebugMode(true));
      const leaving = await wait(cache.getIsLeaving());
      // Once he is out, the session may be that of the next guest, who has signed in since.
      if (leaving && leaving === (await wait(cache.getIsSignedIn()))) await wait(dispatch(finishSignOut()));
      if (!globals.api.session && !(await wait(takeSession()))) throw new RequestError();
      // That one may have been left behind just now.
      const session = lastSession && globals.api.session;
      config.switchLanguage(restaurant);
      // The last restaurant's currency and switches are not this one's, should it say nothing of its own.
      Injector.get(ViewSettingsService).setSettings({});
      dispatch({ type: 'SETTINGS_CHANGED' });
      dispatch(getFavoritesProducts());
      dispatch({ type: 'RESTAURANT_SELECTED', restaurant, domain });

      const profile = await wait(onceMore(requestProfile));
      const { code, message } = serverError(profile);
      if (code === BONUS_SYSTEM_SILENT) {
        dispatchForGood(onBonusSystemSilent(message, again));
        return;
      }
      const isProfile = code === 0 && isRecord(answerOf(profile));
      if (!isProfile && (await wait(cache.getIsSignedIn()))) {
        dispatchForGood(onProfileRefused(message, again));
        return;
      }
      cache.getViewedNotificationDate().then((date) => dispatch(updateReducerNotificationsViewedDate(date)));

      const settings = await wait(insistOn(requestSettings));
      await wait(dispatch(takePart('settings', getRestaurantSettings(settings))));
      setStateSource();
      const terms = await wait(insistOn(requestDeliveryAndPay));
      const readCart = () =>
        dispatch(fetchClientState(undefined, undefined, readDeliveryAndPay(answerOf(terms))));
      // A new guest gets an order type from the terms, which ends in a second reading.
      await wait(readCart());
      dispatch(emptyLeftForm());
      const info = dispatch(takePart('info', getRestaurantInfo(restaurant)));
      const data = await wait(requestRestaurantData(isRetry, load.onProgress));
      await wait(info);
      dispatch({ type: 'INITIAL_DISTRICT_RESET' });
      dispatch(takePart('viewSettings', getRestaurantViewSettings(data.viewSettings)));
      config.setImageSizes(data.imageSizes);
      await wait(dispatch(takePart('menu', onDataLoaded(data.menu, data.menuGroups))));
      dispatch(takePart('configuration', () => config.lastUpdate));

      const isAuth = await wait(dispatch(getProfile(profile)));
      dispatch({ type: 'INIT_SESSION', session, isAuth });
      if (isAuth) dispatch(onAuthSuccess());
      await wait(dispatch(fetchAddresses(isAuth)));

      const notifications = Injector.get(NotificationService);
      notifications.updateNotificationToken();
      notifications.listenTokenRefresh();
      dispatch(getLastOrderInfo());
      dispatch(getUserTimeDiff(data.timeDiff));
      dispatch(checkGlobalMessage(data.globalMessage));
      dispatch(takePart('terminals', getTerminals(data.terminals)));
      await wait(readCart());

      dispatch(getStickers(data.stickers));
      dispatch(fetchGifts(data.gifts));
      dispatch(getDiscountAggregatorInfo(data.discountTime));
      dispatch(takePart('terms', getRestaurantDeliveryAndPay(terms)));
      dispatch(takePart('orderType', isOrderTypeAnswered));
      dispatch(takePart('contacts', getRestaurantContacts(data.contacts)));
      dispatch(getPresents(data.presents));
      dispatch(getSelectedPresent(data.selectedPresent));
      const promotions = fetchActions(data.promotions, readSettings(answerOf(settings)));
      // By then it is noted of all of them whether they are missing.
      await wait(dispatch(takePart('promotions', promotions)));
      dispatch({ type: 'DATA_LOAD_SUCCESS' });
      dispatch(changeBlockLoaderState(false));
      load.end();

      dispatch(readMissingParts([]));
      dispatch(resumeOrder());
      dispatch(getReviewSubjects(data.reviewSubjects));
      dispatch(getApiNotifications());
      dispatch(selectSelfServiceTerminal());
      Injector.get(DeviceService).postDeviceInfoOnServer();

      const analytics = Injector.get(AnalyticsService);
      if (session) {
        analytics.setLastOpen();
        analytics.setUserSessionId(session);
        analytics.setIsUserAuth(isAuth);
      }
      analytics.setUserRestaurant(restaurant, restaurantName);
    } catch (error) {
      fail(error);
    } finally {
      load.end();
    }
  });

/** The guest's session goes along. */
function sendRequestsTo([domain, restaurant, restaurantName]: RestaurantChoice): void {
  globals.api = { ...globals.api, domain, restaurant, restaurantName };
}

/** How the call went in the server's own eyes. Throws when the body is no answer of the server. */
function serverError({ data }: ServerResult): ServerError {
  if (!isRecord(data) || !isRecord(data.error))
    throw new Error('The server sent something that is no answer');
  return data.error;
}

/** Tells the server what kind of device this session orders from. Never rejects. */
export async function setStateSource(): Promise<void> {
  const deviceId = await getMindboxDeviceUUID().catch((error) => {
    console.info('mindbox device id exception', messageOf(error));
    return undefined;
  });
  try {
    await sendStateSource(deviceId);
  } catch (error) {
    console.info('setStateSource exception', messageOf(error));
  }
}
