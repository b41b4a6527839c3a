import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { serverLog } from '../../core/logging';
import { NotificationService } from '../../core/push/NotificationService';
import { AnalyticsService } from '../../core/reporting/AnalyticsService';
import { LONGEST_WAIT } from '../../core/server/answerInTime';
import { ConfigurationProvider } from '../../core/server/ConfigurationProvider';
import { onForegroundNotification } from '../../home/notifications/thunks';
import { withTimeLimit } from '../../platform/timeLimit';
import type { Restaurant, RestaurantsById } from '../../restaurants/types';
import { removeInitFail } from '../../store/application/actions';
import { getEnums, takeSession } from '../../store/application/thunks';
import { beginLoad, outlivesRestaurant } from '../../store/restaurantWork';
import type { AppDispatch, AppThunk } from '../../store/types';
import { finishSignOut } from './finishSignOut';
import { getRestaurants, restaurantSelected } from './restaurantLoad';
import { readConfiguration } from './restaurantParts';
import { watched } from './standstill';

/** In ms. The name that reporting gives to an installation and the server's counting units are worth no longer wait. */
const SPARE_LIMIT = 2000;

/** In ms. The configuration is asked for twice, and counts when it comes later, too. */
const CONFIG_LIMIT = 2 * LONGEST_WAIT;

/** In ms. The same once the start has failed: it may have been for want of it. */
const CONFIG_LIMIT_AGAIN = 5000;

/** In ms, from a failure to the next try. */
const REPEAT_PAUSE = 5000;

/**
 * The way from the start screen to a restaurant, whose load then goes on by itself.
 * Runs again after a failure, and after the guest has answered the offer of an update.
 * @param skipChecks the guest goes on with this version: only what follows the checks is left to do
 */
export const initialize = (skipChecks = false): AppThunk =>
  outlivesRestaurant(async (dispatchForGood, getState) => {
    // An earlier try that still goes on comes to nothing.
    const attempt = beginLoad(dispatchForGood, getState);
    const isRetry = getState().application.initFail;
    attempt.dispatch(removeInitFail());
    // Back to the client's own server: the restaurant whose load has failed may be the one that is down.
    globals.api = { session: globals.api.session };
    await findInstanceId();
    await ConfigurationProvider.getInstance().setConfig(await CacheService.getInstance().getIsDebugMode());
    if (!skipChecks) await prepareNotifications(dispatchForGood);

    const { dispatch, wait, isOvertaken, end } = watched(attempt, () => dispatch({ type: 'INIT_FAIL' }));
    try {
      if (!skipChecks && !(await wait(isVersionAllowed(dispatch, isRetry)))) return;

      await wait(dispatch(finishSignOut()));
      await wait(takeSession());
      const [, restaurants] = await wait(
        Promise.all([soon(dispatch(getEnums())), dispatch(getRestaurants())]),
      );
      if (!restaurants) throw new Error('The restaurants could not be read');
      // Whatever a guest without a session puts into his cart is lost.
      const session = globals.api.session ?? (await wait(takeSession()));
      if (!session) throw new Error('No session could be had');
      const { failedRestaurantId } = getState().application;
      const restaurant = await wait(obviousRestaurant(restaurants, failedRestaurantId));
      if (restaurant) {
        dispatch(restaurantSelected(restaurant.Domain, restaurant.ID, restaurant.Name, session));
      } else {
        dispatch({ type: 'SHOW_RESTAURANT_LIST', restaurants });
      }
    } catch (error) {
      if (isOvertaken()) return;
      serverLog('Init failed', error);
      dispatch({ type: 'INIT_FAIL' });
      // On a bad line one of these requests gets lost now and then. The guest may press first.
      if (!isRetry) setTimeout(() => isOvertaken() || dispatchForGood(initialize(skipChecks)), REPEAT_PAUSE);
    } finally {
      end();
    }
  });

/** Waits for what may as well come later, or never, but not for long. */
const soon = (work: Promise<unknown>, limit = SPARE_LIMIT): Promise<unknown> =>
  withTimeLimit(work, limit, 'No answer').catch(() => undefined);

/** Requests go without it until it is there, and for good where reporting is blocked or there is none. */
async function findInstanceId(): Promise<void> {
  const found = Injector.get(AnalyticsService)
    .getApplicationId()
    .then((instanceId) => {
      globals.firebase = { instanceId };
    });
  await soon(found);
}

/** On some phones the guest is asked, and takes his time. */
async function prepareNotifications(dispatch: AppDispatch): Promise<void> {
  const notifications = Injector.get(NotificationService);
  await notifications.requestNotificationPermissions();
  notifications.listenForegroundNotifications((notice) => dispatch(onForegroundNotification(notice)));
}

/** Whether the start may go on. If not, a dialog tells the guest why, and may start it again. */
async function isVersionAllowed(dispatch: AppDispatch, isRetry: boolean): Promise<boolean> {
  const config = AppConfigService.getInstance();
  await soon(dispatch(readConfiguration()), isRetry ? CONFIG_LIMIT_AGAIN : CONFIG_LIMIT);
  if (config.blockOldApp) {
    dispatch({ type: 'BLOCK_APPLICATION' });
    return false;
  }
  const isAskedToUpdate = await config.shouldAppUpdate(
    () => dispatch(initialize(true)),
    () => dispatch(initialize()),
  );
  return !isAskedToUpdate;
}

/**
 * The only restaurant, or the one of the last run; nothing when the guest has to choose.
 * @param failed one that may stay down: the guest is shown the others too
 */
async function obviousRestaurant(
  restaurants: RestaurantsById,
  failed?: string,
): Promise<Restaurant | undefined> {
  const [first, second] = Object.values(restaurants);
  if (!first) throw new Error('There is no restaurant');
  if (!second) return first;
  const last = await CacheService.getInstance().loadRestaurant();
  return last && last.id !== failed && Object.hasOwn(restaurants, last.id) ? restaurants[last.id] : undefined;
}
