import { priceWithPointsSelector } from '../../cart/selectors';
import { latest } from '../../core/latest';
import { logError } from '../../core/logging';
import { bind } from '../../store/restaurantWork';
import { isOneStageCartSelector, priceRulesSelector, restaurantInfoSelector } from '../../store/selectors';
import type { AppThunk } from '../../store/types';
import { GeolocationService } from '../maps/GeolocationService';
import { MapService } from '../maps/MapService';
import type { MapPolygon } from '../maps/types';

/** The next visit to the map begins anew: what comes for an earlier one is dropped. */
const beginVisit = latest();
let isSameVisit = beginVisit();

const setPolygons =
  (polygons: readonly MapPolygon[]): AppThunk<void> =>
  (dispatch) => {
    if (polygons.length === 0) {
      logError('DeliveryMapView Error: There is no polygons for this city, polygons:', polygons);
    }
    dispatch({ type: 'MAP_DELIVERY_SET_POLYGONS', payload: polygons });
  };

/**
 * Reads the zones, with the terms that the cart's sum has there.
 * @returns whether there is something to show
 */
export const fetchPolygons = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const show = bind(dispatch, getState, isSameVisit);
  const state = getState();
  const maps = new MapService();
  maps.createPriceService(priceRulesSelector(state));
  const polygons = await maps.getDeliveryMapPolygons(
    restaurantInfoSelector(state),
    priceWithPointsSelector(state),
  );
  // The page of a two-stage restaurant reads the zones from a file of its own.
  const shown = polygons ?? (isOneStageCartSelector(state) ? null : []);
  if (shown) show(setPolygons(shown));
  return shown !== null;
};

/** Asks where the guest is. Each answer counts, also when he hasn't moved. */
export const requestUserLocation = (): AppThunk => async (dispatch, getState) => {
  const show = bind(dispatch, getState, isSameVisit);
  show({ type: 'MAP_DELIVERY_RESET_LOCATION' });
  const service = new GeolocationService(
    (location) => show({ type: 'MAP_DELIVERY_SET_USER_LOCATION', payload: location }),
    () => show({ type: 'MAP_DELIVERY_CHANGE_LOCATION_PERMISSIONS', payload: false }),
  );
  await service.getLocation();
};

/** The guest leaves the map. */
export const mapDeliveryReset = (): AppThunk<void> => (dispatch) => {
  isSameVisit = beginVisit();
  dispatch({ type: 'MAP_DELIVERY_RESET' });
};
