import { createSelector } from 'reselect';
import { isOneStageCartSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { DeliverySuggest } from './DeliverySuggest';

// The map

export const mapDeliveryPolygonsSelector = (state: RootState) => state.mapDelivery.polygons;

/** There are zones to show. */
const isMapsValidSelector = (state: RootState): boolean => state.mapDelivery.isMapsValid;

/** There is nothing to draw. A two-stage restaurant's page has zones of its own. */
export const isMapEmptySelector = (state: RootState): boolean =>
  isOneStageCartSelector(state) && mapDeliveryPolygonsSelector(state) !== null && !isMapsValidSelector(state);

export const mapDeliveryIsPolygonsReadySelector = (state: RootState): boolean =>
  state.mapDelivery.polygonsIsReady;

/** The page has its map, and it is known which zones there are, if any. */
export const mapDeliveryIsMapReadySelector = ({ mapDelivery }: RootState): boolean =>
  mapDelivery.polygons !== null && mapDelivery.mapIsReady;

/** The map can be shown. Only a one-stage restaurant's page draws the zones after the map. */
export const showDeliveryMapSelector = (state: RootState): boolean =>
  mapDeliveryIsMapReadySelector(state) &&
  (mapDeliveryIsPolygonsReadySelector(state) || !isOneStageCartSelector(state));

// What the guest has found on it

export const mapDeliverySelectedPolygonSelector = (state: RootState) => state.mapDelivery.selectedPolygon;

export const mapDeliveryIsPolygonInactive = (state: RootState): boolean =>
  mapDeliverySelectedPolygonSelector(state)?.isActiveNow === false;

export const mapDeliverySelectedSuggestSelector = createSelector(
  [(state: RootState) => state.mapDelivery.selectedSuggest],
  (suggest) => suggest && DeliverySuggest.fromObject(suggest),
);

export const mapDeliveryIsOutOfPolygonSelector = ({ mapDelivery }: RootState): boolean =>
  mapDelivery.selectedSuggest !== null && mapDelivery.outOfPolygon;

export const mapDeliveryUserLocationSelector = (state: RootState) => state.mapDelivery.userLocation;

export const mapDeliveryIsHasLocationPermissionsSelector = (state: RootState): boolean | null =>
  state.mapDelivery.locationPermissions;

// The search

export const mapDeliverySearchStateSelector = (state: RootState): boolean => state.mapDelivery.searchState;

export const mapDeliverySearchStringSelector = (state: RootState): string => state.mapDelivery.searchString;

export const mapDeliverySuggestsSelector = createSelector(
  [(state: RootState) => state.mapDelivery.suggests],
  (suggests) => suggests?.map(DeliverySuggest.fromObject),
);

export const mapDeliveryStreetOnlySuggestSelector = (state: RootState) => state.mapDelivery.streetOnlySuggest;

// The list below the map

export const deliveryAreasSelector = createSelector(
  [(state: RootState) => state.restaurants.deliveryAndPay?.DeliveryAreas],
  (areas = []) =>
    areas.filter(({ Active }) => Active).sort((one, other) => one.SortWeight - other.SortWeight),
);
