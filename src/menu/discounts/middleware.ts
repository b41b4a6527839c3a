import { clientStateSelector } from '../../cart/clientState/selectors';
import { isGiven } from '../../cart/gifts/giftLine';
import { cartProductsSelector } from '../../cart/selectors';
import { lastInTurn } from '../../core/queue';
import { serverNow } from '../../core/zoneTime';
import { diffSelector } from '../../store/selectors';
import type { AppMiddleware } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { getDiscountAggregatorInfo } from '../timedDiscounts/thunks';
import type { DiscountAggregatorItem } from '../timedDiscounts/types';
import { checkGroupMenuDiscount } from './actions';
import { fetchFavoritesPrices, fetchGroupPrices, fetchProductPrices } from './thunks';

/** A server that keeps sending offers which have ended is asked this many times again. */
const MOST_REPEATS = 6;

/** In ms. */
const REPEAT_DELAY = 1000;

/** Keeps what the cart and the clock make of prices up to date. Work of its own never holds back an action. */
export const discountMiddleware: AppMiddleware = ({ dispatch, getState }) => {
  // Of this run, whatever the restaurant.
  let repeats = 0;
  const inTurn = lastInTurn();

  /** While the server's clock isn't known, no offer counts as ended. */
  const hasEnded = ({ discountEnd }: DiscountAggregatorItem): boolean => {
    const diff = diffSelector(getState());
    return diff !== null && discountEnd * 1000 <= serverNow(diff);
  };

  return (next) => (action) => {
    switch (action.type) {
      case 'GET_GROUP_MENU_DISCOUNT':
        if (!action.payload) return;
        return dispatch(fetchGroupPrices(action.payload, clientStateSelector(getState()).Hash));
      case 'GET_PRODUCT_MENU_DISCOUNT':
        // The guest may not have come through the dish's group.
        dispatch(checkGroupMenuDiscount(action.payload.priceModifiedGroupId));
        return dispatch(fetchProductPrices(action.payload));
      case 'GET_FAVORITES_MENU_DISCOUNT':
        return dispatch(fetchFavoritesPrices());

      case 'FETCH_CLIENT_STATE_SUCCESS': {
        const { currentGroupId } = getState().application;
        if (currentGroupId) inTurn(() => dispatch(fetchGroupPrices(currentGroupId, action.payload.Hash)));
        return next(action);
      }

      case 'FETCH_AGGREGATOR_INFO_SUCCESS':
        if (!action.payload.some(hasEnded)) {
          repeats = 0;
          return next(action);
        }
        if (repeats === MOST_REPEATS) {
          return next({ type: 'FETCH_AGGREGATOR_INFO_ERROR', payload: Theme.dictionary.auth.loadError });
        }
        repeats += 1;
        setTimeout(() => dispatch(getDiscountAggregatorInfo()), REPEAT_DELAY);
        return;

      case 'GET_MULTIPLE_GIFTS_SUCCESS': {
        const inCart = new Set(
          cartProductsSelector(getState())
            .filter(isGiven)
            .map(({ Product }) => Product.ID),
        );
        const selected = action.payload.find(({ GiftProductID }) => inCart.has(GiftProductID));
        return next(selected ? { ...action, selectedGiftId: selected.GiftProductID } : action);
      }
      default:
        return next(action);
    }
  };
};
