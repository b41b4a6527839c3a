import { createSelector } from 'reselect';
import { AuthVariants } from './enums';
import type { RootState } from './types';

/** Questions that several features put to the store. Until an answer is there they give what a new restaurant would. */

// The restaurant

export const citiesInfoSelector = (state: RootState) => state.restaurants.citiesInfo;

export const priceRulesSelector = (state: RootState) => state.restaurants.priceRules;

/** The street lists read so far, by city. */
export const cityStreetsSelector = (state: RootState) => state.restaurants.streets;

/** The points where guests fetch their orders. */
export const selfServiceTerminalsSelector = (state: RootState) => state.restaurants.terminals;

export const restaurantInfoSelector = (state: RootState) => state.restaurants.restaurantInfo;

const restaurantsMapSelector = (state: RootState) => state.restaurants.restaurants;

export const restaurantsListSelector = createSelector([restaurantsMapSelector], (restaurants) =>
  Object.values(restaurants),
);

export function restaurantAliasSelector(state: RootState): string | undefined {
  const { ID } = restaurantInfoSelector(state);
  const restaurants = restaurantsMapSelector(state);
  return ID && Object.hasOwn(restaurants, ID) ? restaurants[ID]?.Alias : undefined;
}

export const organizationIdSelector = (state: RootState): string | null =>
  Object.values(citiesInfoSelector(state) ?? {})[0]?.organization ?? null;

export const bonusSystemAnsweringErrorSelector = (state: RootState) =>
  state.restaurants.bonusSystemAnsweringError;

// When the guest is asked where the order goes

const terminalSelectOptions = (state: RootState) => state.restaurants.terminalSelectOptions;

export const showAddressSelectOnEntranceSelector = (state: RootState): boolean =>
  terminalSelectOptions(state).showAddressSelectAtEntrance ?? false;

export const addressMustBeSelectedOnEntranceSelector = (state: RootState): boolean =>
  terminalSelectOptions(state).addressMustBeSelectedAtEntrance ?? false;

export const showAddressSelectBeforeProductAddedSelector = (state: RootState): boolean =>
  terminalSelectOptions(state).showAddressSelectBeforeProductAdded ?? false;

export const addressMustBeSelectedBeforeProductAddedSelector = (state: RootState): boolean =>
  terminalSelectOptions(state).addressMustBeSelectedBeforeProductAdded ?? false;

// The restaurant's settings

export const restaurantSettingsSelector = (state: RootState) => state.restaurants.settings;

/** Streets must be picked from the server's list of the city. */
export const shouldSelectStreetSelector = (state: RootState): boolean =>
  restaurantSettingsSelector(state)?.LoadStreets ?? false;

export const isBonusSystemEnabledSelector = (state: RootState) =>
  restaurantSettingsSelector(state)?.BonusSystemEnabled;

/** The restaurant's offset from UTC, in hours. */
export const restaurantGmtOffsetSelector = (state: RootState) => restaurantSettingsSelector(state)?.GMT;

export const isOneStageCartSelector = (state: RootState): boolean =>
  restaurantSettingsSelector(state)?.OneStageCart ?? false;

export const mapSettingsSelector = createSelector([restaurantSettingsSelector], (settings) => ({
  mapKey: settings?.YandexMapKey,
  bounds: settings?.AddressSelectOptions?.AddressSelectMapBound,
}));

/** The ways to get a login code that the guest may choose from. */
export const authVariantsSelector = createSelector([restaurantSettingsSelector], (settings): number[] =>
  (settings?.AuthVariants ?? []).filter((variant) => variant !== AuthVariants.Default),
);

export const allowDisableCallbackSelector = (state: RootState) =>
  restaurantSettingsSelector(state)?.AllowDisableCallback;

export const serviceFeeEnabledSelector = (state: RootState): boolean =>
  restaurantSettingsSelector(state)?.ServiceFeeEnabled ?? false;

export const serviceFeePriceSelector = (state: RootState) =>
  restaurantSettingsSelector(state)?.ServiceFeePrice;

export const restaurantIdSelector = (state: RootState): string => state.application.restaurantId;

export const showHomeScreenSelector = (state: RootState): boolean => state.application.showHomeScreen;

export const showBlockScreenLoaderSelector = (state: RootState): boolean =>
  state.application.showBlockScreenLoader;

/** How far the way into a restaurant has come. One that is there stays so when its menu can't be read again. */
export function restaurantStageSelector({ application, restaurants }: RootState) {
  const { dataLoaded, failedRestaurantId, initFail, showBlockScreenLoader } = application;
  if (showBlockScreenLoader) return 'loading';
  // The guest says which restaurant it shall be, or how to go on when his profile can't be had.
  if (restaurants.showRestaurantList || restaurants.bonusSystemAnsweringError) return 'choosing';
  if (initFail && (failedRestaurantId || !dataLoaded)) return 'failed';
  return dataLoaded ? 'ready' : 'loading';
}

/** Its load has broken off: nobody could say what there is, nor where an order goes. */
export const isRestaurantMissingSelector = (state: RootState): boolean =>
  ['failed', 'choosing'].includes(restaurantStageSelector(state));

/** For memoized questions whose answer depends on settings, currency or language. */
export const settingsChangesSelector = (state: RootState): number => state.application.settingsChanges;

/** This version may not be used any more. */
export const blockApplicationSelector = (state: RootState): boolean =>
  state.application.blockApplication ?? false;

export const deviceHeightSelector = (state: RootState): number => state.deviceInfo.screen.height;

/** The side of the screen that stays the shorter one when the phone is turned. */
export const minScreenSizeSelector = ({ deviceInfo: { screen } }: RootState): number =>
  Math.min(screen.width, screen.height);

export const isPadSelector = (state: RootState): boolean => state.deviceInfo.isPad;

/** Not before the device has reported its sizes. */
export const isLandscapeSelector = (state: RootState): boolean => state.deviceInfo.portrait === false;

/** Server clock minus device clock, in ms; null while it isn't known. */
export const diffSelector = (state: RootState): number | null => state.order.diff;

// The guest

/** The restaurant's login scheme, a `BonusSystems` value. */
export const bonusSystemSelector = (state: RootState): number => state.auth.bonusSystem;

export const referralDisabledSelector = (state: RootState): boolean => state.referral.referralDisabled;

export const restaurantReviewSubjectsSelector = (state: RootState) => state.reviews.reviewSubjects;
