import { setBonusSystem } from '../../auth/actions';
import { setRecaptchaSettings } from '../../auth/captcha/actions';
import { globals } from '../../core/globals';
import { Injector } from '../../core/Injector';
import { logError } from '../../core/logging';
import { isRecord, messageOf } from '../../core/outsideData';
import { answerOf, expectSuccess } from '../../core/server/answer';
import {
  getRestaurantContacts as requestContacts,
  getRestaurantDeliveryAndPay as requestDeliveryAndPay,
  getRestaurantInfo as requestInfo,
  getRestaurantSettingsV2 as requestSettings,
  getTerminals as requestTerminals,
  getViewSettings as requestViewSettings,
} from '../../core/server/calls/restaurants';
import type { ServerResult } from '../../core/server/types';
import { isIOS } from '../../platform/device';
import { initMindbox } from '../../platform/mindbox';
import { beginWork } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { cityMaps } from '../cities';
import type { RestaurantSettings } from '../types';
import { ViewSettingsService } from '../viewSettings';
import { readRestaurantInfo } from './geography';
import { readSettings } from './settings';
import { readTerminals } from './terminals';
import { readContacts, readDeliveryAndPay, readGlobalMessage } from './terms';

/**
 * Each takes one answer about the selected restaurant into the store, and asks for it when none is given. It gives
 * something when the answer was good. None rejects: what was known stays, and a restaurant works without much of it.
 */

/** Also sets up what depends on the settings: captcha, signing in, Mindbox, the choice of an address. */
export const getRestaurantSettings =
  (response?: ServerResult): AppThunk<Promise<RestaurantSettings | undefined>> =>
  async (dispatch) => {
    try {
      const settings = readSettings(expectSuccess(response ?? (await requestSettings())));
      if (!settings) throw new Error('get restaurant settings error');
      dispatch({ type: 'GET_RESTAURANT_SETTINGS_SUCCESS', settings });
      dispatch(
        setRecaptchaSettings({
          captchaType: settings.CaptchaType ?? 'google',
          recaptchaV3SiteKey: settings.ReCaptchaV3SiteKey,
          recaptchaV2SiteKey: settings.ReCaptchaV2SiteKey,
          forceRecaptchaV2: settings.ReCaptchaForceV2,
          yandexCaptchaClientKey: settings.YandexCaptchaClientKey,
          yandexCaptchaInvisible: settings.YandexCaptchaInvisible,
        }),
      );
      if (settings.AuthType !== undefined) dispatch(setBonusSystem(settings.AuthType));
      if (settings.MindboxEnabled) await startMindbox(settings);
      dispatch(setTerminalSelectOptions(settings));
      return settings;
    } catch (error) {
      console.error('get restaurant settings error', error);
      dispatch({ type: 'GET_RESTAURANT_SETTINGS_ERROR', error });
    }
  };

async function startMindbox(settings: RestaurantSettings): Promise<void> {
  const endpoint = isIOS ? settings.MindboxIPhoneEndpoint : settings.MindboxAndroidEndpoint;
  try {
    await initMindbox({
      endpointId: endpoint ?? '',
      domain: settings.MindboxDomainApi ?? '',
      subscribeCustomerIfCreated: true,
      shouldCreateCustomer: true,
    });
  } catch (error) {
    console.log('mindbox init exception', error);
  }
}

/** When the guest is asked where the order goes. */
const setTerminalSelectOptions =
  ({ AddressSelectOptions: options }: RestaurantSettings): AppThunk<void> =>
  (dispatch) => {
    if (!options) {
      logError('getTerminalSelectOptions error', 'The settings have no AddressSelectOptions');
      return;
    }
    dispatch({
      type: 'SET_TERMINAL_SELECT_OPTIONS',
      payload: {
        showAddressSelectAtEntrance: options.ShowAddressSelectAtEntrance,
        addressMustBeSelectedAtEntrance: options.AddressMustBeSelectedAtEntrance,
        showAddressSelectBeforeProductAdded: options.ShowAddressSelectBeforeProductAdded,
        addressMustBeSelectedBeforeProductAdded: options.AddressMustBeSelectedBeforeProductAdded,
      },
    });
  };

/** Where the restaurant delivers to and for how much. */
export const getRestaurantInfo =
  (restaurantId = globals.api.restaurant ?? '', response?: ServerResult): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      const answer = answerOf(response ?? (await requestInfo()));
      const restaurantInfo = readRestaurantInfo(answer, restaurantId);
      dispatch({ type: 'GET_RESTAURANT_INFO_SUCCESS', restaurantInfo, ...cityMaps(restaurantInfo) });
      dispatch({ type: 'SET_CAPTCHA_SETTINGS' });
      return true;
    } catch (error) {
      // The restaurant can still be looked at, and takes pick-up orders.
      logError('get restaurant info error', messageOf(error));
      return false;
    }
  };

export const getTerminals =
  (response?: ServerResult): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      const terminals = readTerminals(answerOf(response ?? (await requestTerminals())));
      dispatch({ type: 'FETCH_TERMINALS_SUCCESS', terminals });
      const hasPickup = terminals.some(({ Active, CanOrderSelfService }) => Active && CanOrderSelfService);
      dispatch({ type: 'SET_SELF_SERVICES_ENABLED', payload: hasPickup });
      return true;
    } catch (error) {
      dispatch({ type: 'FETCH_TERMINALS_ERROR', error });
      return false;
    }
  };

export const getRestaurantDeliveryAndPay =
  (response?: ServerResult): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      if (!response) dispatch({ type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_START' });
      const deliveryAndPay = readDeliveryAndPay(answerOf(response ?? (await requestDeliveryAndPay())));
      if (!deliveryAndPay) throw new Error('RestaurantDeliveryAndPay returns error');
      dispatch({ type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_SUCCESS', deliveryAndPay });
      return true;
    } catch (error) {
      dispatch({ type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_ERROR', error });
      return false;
    }
  };

export const getRestaurantContacts =
  (response?: ServerResult): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      if (!response) dispatch({ type: 'FETCH_RESTAURANT_CONTACTS_START' });
      const contacts = readContacts(answerOf(response ?? (await requestContacts())));
      dispatch({ type: 'FETCH_RESTAURANT_CONTACTS_SUCCESS', contacts });
      return true;
    } catch (error) {
      dispatch({ type: 'FETCH_RESTAURANT_CONTACTS_ERROR', error });
      return false;
    }
  };

/** What the restaurant has to say to everybody, such as that it is closed. */
export const checkGlobalMessage =
  (response: ServerResult): AppThunk<void> =>
  (dispatch) => {
    const payload = response.status === 200 && readGlobalMessage(answerOf(response));
    if (payload) dispatch({ type: 'CHECK_GLOBAL_RESTAURANT_MESSAGE_SUCCESS', payload });
  };

export const getRestaurantViewSettings =
  (response?: ServerResult): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    try {
      const answer = answerOf(response ?? (await requestViewSettings()));
      if (isOvertaken()) return false;
      if (!isRecord(answer)) throw new Error('no view settings in the answer');
      await Injector.get(ViewSettingsService).setSettings(answer);
      dispatch({ type: 'SETTINGS_CHANGED' });
      return true;
    } catch (error) {
      logError('Error: getRestaurantViewSettings', messageOf(error));
      return false;
    }
  };
