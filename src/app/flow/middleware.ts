import type { MiddlewareAPI } from 'redux';
import type { Address } from '../../addresses/Address';
import { resetDeliveryAddress } from '../../addresses/actions';
import { updateChosenAddress } from '../../addresses/heldAddress';
import { addressesOnDevice } from '../../addresses/loadAddresses';
import { addressListSelector } from '../../addresses/selectors';
import { fetchAddresses, setDeliveryAddressWithTerminalSelect } from '../../addresses/thunks';
import { resetAuthError } from '../../auth/actions';
import { getRanks } from '../../cabinet/ranks/thunks';
import { authSelector } from '../../cabinet/selectors';
import { clientStateSelector, fetchClientErrorSelector } from '../../cart/clientState/selectors';
import { fetchClientState } from '../../cart/clientState/thunks';
import { addProductToCart } from '../../cart/thunks';
import { changeAverageDelayMessage } from '../../checkout/actions';
import { AppConfigService } from '../../core/AppConfigService';
import { CacheService } from '../../core/CacheService';
import { logError } from '../../core/logging';
import { WebimLogger } from '../../home/chat/WebimLogger';
import { productSelector } from '../../menu/selectors';
import { beginWork } from '../../store/restaurantWork';
import { citiesInfoSelector, shouldSelectStreetSelector } from '../../store/selectors';
import type { AppAction, AppDispatch, AppMiddleware, AppThunk, RootState } from '../../store/types';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { checkAddresses, fetchCityStreets, withDistrict } from './addressChecks';
import { askForRating } from './appRating';
import { onBackgroundStateChanged } from './background';
import { delayWarning } from './delayWarning';
import { resetAfterOrder } from './orderReset';
import { oldParts, readMissingParts } from './restaurantParts';

type Next = (action: AppAction) => unknown;

/**
 * What an action sets off beyond its own feature. It is the first to see every action.
 * Whoever dispatches one reads the changed state in the next line: what is passed on goes on before anything is
 * waited for. Only loaded addresses are held back until they have been checked.
 */
export const applicationMiddleware: AppMiddleware = (store) => (next) => async (action) => {
  try {
    await react(store, next, action);
  } catch (error) {
    // Most of those who dispatch don't wait, so nobody else would hear of it.
    logError(`application middleware error on ${action.type}`, error);
  }
};

/** Async, so that also a reaction that throws at once ends in a rejection. */
async function react(
  { dispatch, getState }: MiddlewareAPI<AppDispatch, RootState>,
  next: Next,
  action: AppAction,
): Promise<unknown> {
  switch (action.type) {
    case 'ADD_PRODUCT_TO_CART_BY_ID':
      return dispatch(addProductById(action.payload));
    case 'ON_ORDER_SUCCESS':
      return dispatch(resetAfterOrder());
    case 'SHOW_APP_RATING_REQUEST':
      return askForRating();
    case 'APP_BACKGROUND_STATE_CHANGE':
      return dispatch(onBackgroundStateChanged(action.backgroundState));
    case 'RESTAURANT_NEEDED':
      return dispatch(readMissingParts(action.parts ?? oldParts(getState())));
    case 'CHECK_CACHED_ADDRESS_AFTER_UPDATE':
      return updateChosenAddress(action.payload);

    case 'LOGOUT_SUCCESS':
      dispatch(forgetAccountAddresses(action.isElsewhere));
      if (!action.isElsewhere) CacheService.getInstance().removeLastOrderAnalyticsData();
      WebimLogger.clear();
      return next(action);
    case 'ON_REMOVE_AUTH_ERROR_TRIGGERED':
      if (getState().auth.authError) dispatch(resetAuthError());
      return next(action);

    case 'FETCH_ADDRESS_SUCCESS': {
      const restaurant = beginWork(dispatch, getState);
      try {
        const addresses = await restaurant.dispatch(checkAddresses(action.payload));
        if (restaurant.isOvertaken()) return;
        const state = getState();
        if (action.replaces && action.replaces !== state.address.addressList) {
          dispatch(fetchAddresses(authSelector(state)));
          return;
        }
        const passed = next({ ...action, payload: addresses });
        const selected = addressOfOrder(getState());
        if (selected) dispatch(setDeliveryAddressWithTerminalSelect(selected));
        return await passed;
      } catch (error) {
        logError('fetch address middleware error', error);
        restaurant.dispatch({ type: 'FETCH_ADDRESS_ERROR' });
      }
      return;
    }
    case 'ADD_NEW_ADDRESS': {
      let payload: Address;
      try {
        payload = withDistrict(action.payload, citiesInfoSelector(getState()));
      } catch (error) {
        logError('ADD_NEW_ADDRESS error', error);
        showErrorMessage(Theme.dictionary.address.savingError);
        return;
      }
      return next({ ...action, payload });
    }
    case 'FETCH_CITY_STREETS_START':
      if (!shouldSelectStreetSelector(getState())) return;
      return Promise.all([next(action), dispatch(fetchCityStreets(action.payload))]);

    case 'ORDER_POST_ERROR': {
      const passed = next(action);
      logError('OrderPostError', {
        clientState: clientStateSelector(getState()),
        date: Date.now(),
        error: action.error || 'Unknown error',
      });
      return passed;
    }
    case 'ORDER_POST_SUCCESS': {
      const passed = next(action);
      if (authSelector(getState())) dispatch(getRanks());
      return passed;
    }
    case 'REFRESH_DATA_START':
      if (fetchClientErrorSelector(getState())) dispatch(fetchClientState());
      return next(action);
    case 'FETCH_CLIENT_STATE_SUCCESS': {
      const passed = next(action);
      const warning = delayWarning(action.payload);
      if (warning) dispatch(changeAverageDelayMessage(warning));
      return passed;
    }
    default:
      return next(action);
  }
}

/** What the guest has chosen, also while the list was read and checked, or else what the server holds. */
function addressOfOrder(state: RootState): Address | undefined {
  const { SelectedDeliveryAddress } = clientStateSelector(state);
  const addresses = addressListSelector(state);
  return (
    addresses.find((address) => address.isActive() && address.getAppId() === state.address.deliveryAddress) ??
    addresses.find((address) => address.isClientStateAddress(SelectedDeliveryAddress))
  );
}

/** A product that leaves nothing to choose goes into the cart at once; any other opens its screen. */
const addProductById =
  (id: string): AppThunk =>
  async (dispatch, getState) => {
    const product = productSelector(getState(), id);
    if (!product) return;
    const isPlain =
      'Name' in product &&
      !product.isConstructor &&
      !product.IsCombine &&
      !product.HasOptions &&
      !product.HasModifiers;
    if (isPlain) await dispatch(addProductToCart({ productId: id, productName: product.Name }));
    else dispatch({ type: 'DL_OPEN_PRODUCT', payload: id });
  };

/**
 * Without maps the addresses come from the guest's account, and go with it.
 * @param isElsewhere he has signed out in another tab: the device may hold the next guest's by now
 */
const forgetAccountAddresses =
  (isElsewhere = false): AppThunk =>
  async (dispatch) => {
    try {
      if (AppConfigService.getInstance().mapsApiKey) return;
      dispatch({ type: 'UPDATE_ADDRESS_LIST', payload: [] });
      dispatch(resetDeliveryAddress());
      if (isElsewhere) return;
      const cache = CacheService.getInstance();
      await cache.deleteSelectedDeliveryAddress();
      // What the account hasn't taken would go to the next guest's.
      for (const address of await addressesOnDevice(false)) await cache.deleteAddressById(address.getAppId());
    } catch (error) {
      logError('on logout save address list error', error);
    }
  };
