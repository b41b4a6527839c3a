import { fetchAddresses } from '../../addresses/thunks';
import { setBonusSystem } from '../../auth/actions';
import { setRecaptchaSettings } from '../../auth/captcha/actions';
import { authSelector } from '../../cabinet/selectors';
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
import type { MissingPart, RestaurantSettings } from '../types';
import { ViewSettingsService } from '../viewSettings';
import { readRestaurantInfo } from './geography';
import { readSettings } from './settings';
import { readTerminals } from './terminals';
import { readContacts, readDeliveryAndPay, readGlobalMessage } from './terms';

/**
 * Each takes one answer about the selected restaurant into the store, and asks for it when none is given.
 * None rejects: without a good answer what was known stays, and a restaurant works without much of it.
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
  (restaurantId = globals.api.restaurant ?? '', response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      const answer = answerOf(response ?? (await requestInfo()));
      const restaurantInfo = readRestaurantInfo(answer, restaurantId);
      dispatch({ type: 'GET_RESTAURANT_INFO_SUCCESS', restaurantInfo, ...cityMaps(restaurantInfo) });
      dispatch({ type: 'SET_CAPTCHA_SETTINGS' });
      dispatch({ type: 'RESTAURANT_PART_READ', part: 'info', isMissing: false });
    } catch (error) {
      // The restaurant can still be looked at, and takes pick-up orders.
      logError('get restaurant info error', messageOf(error));
      dispatch({ type: 'RESTAURANT_PART_READ', part: 'info', isMissing: true });
    }
  };

export const getTerminals =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      const terminals = readTerminals(answerOf(response ?? (await requestTerminals())));
      dispatch({ type: 'FETCH_TERMINALS_SUCCESS', terminals });
      const hasPickup = terminals.some(({ Active, CanOrderSelfService }) => Active && CanOrderSelfService);
      dispatch({ type: 'SET_SELF_SERVICES_ENABLED', payload: hasPickup });
    } catch (error) {
      dispatch({ type: 'FETCH_TERMINALS_ERROR', error });
    }
  };

export const getRestaurantDeliveryAndPay =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      if (!response) dispatch({ type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_START' });
      const deliveryAndPay = readDeliveryAndPay(answerOf(response ?? (await requestDeliveryAndPay())));
      if (!deliveryAndPay) throw new Error('RestaurantDeliveryAndPay returns error');
      dispatch({ type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_SUCCESS', deliveryAndPay });
    } catch (error) {
      dispatch({ type: 'FETCH_RESTAURANT_DELIVERY_AND_PAY_ERROR', error });
    }
  };

export const getRestaurantContacts =
  (response?: ServerResult): AppThunk =>
  async (dispatch) => {
    try {
      if (!response) dispatch({ type: 'FETCH_RESTAURANT_CONTACTS_START' });
      const contacts = readContacts(answerOf(response ?? (await requestContacts())));
      dispatch({ type: 'FETCH_RESTAURANT_CONTACTS_SUCCESS', contacts });
    } catch (error) {
      dispatch({ type: 'FETCH_RESTAURANT_CONTACTS_ERROR', error });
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
  (response?: ServerResult): AppThunk =>
  async (dispatch, getState) => {
    const { isOvertaken } = beginWork(dispatch, getState);
    try {
      const answer = answerOf(response ?? (await requestViewSettings()));
      if (isOvertaken()) return;
      if (!isRecord(answer)) throw new Error('no view settings in the answer');
      await Injector.get(ViewSettingsService).setSettings(answer);
      dispatch({ type: 'SETTINGS_CHANGED' });
      dispatch({ type: 'RESTAURANT_PART_READ', part: 'viewSettings', isMissing: false });
    } catch (error) {
      logError('Error: getRestaurantViewSettings', messageOf(error));
      dispatch({ type: 'RESTAURANT_PART_READ', part: 'viewSettings', isMissing: true });
    }
  };

const readMissingInfo = (): AppThunk => async (dispatch, getState) => {
  await dispatch(getRestaurantInfo());
  // Without the districts every saved address has been found out of reach.
  if (!getState().restaurants.missingParts.includes('info')) {
    dispatch(fetchAddresses(authSelector(getState())));
  }
};

const readers: Readonly<Record<MissingPart, () => AppThunk<Promise<unknown>>>> = {
  settings: getRestaurantSettings,
  info: readMissingInfo,
  viewSettings: getRestaurantViewSettings,
  terminals: getTerminals,
  terms: getRestaurantDeliveryAndPay,
};

/** Asks once more for what couldn't be read. Guests aren't told that it is missing. */
export const readMissingParts = (): AppThunk<void> => (dispatch, getState) => {
  for (const part of getState().restaurants.missingParts) dispatch(readers[part]());
};
