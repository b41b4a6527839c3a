import { addGift } from '../../cart/addGift';
import { type LineReference, removeProductFromCart } from '../../cart/lines/thunks';
import { GUID_EMPTY } from '../../core/globals';
import { isRecord, messageOf, text } from '../../core/outsideData';
import { answerOf, expectSuccess } from '../../core/server/answer';
import { fetchBirthdayPresents, getSelectedBirthdayPresent } from '../../core/server/calls/cabinet';
import type { ServerResult } from '../../core/server/types';
import { outlivesRestaurant } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';
import { guestWork } from '../followGuest';
import { getCanOrderDateRange, getCanOrderDateRangeArray } from './orderPeriod';
import { readSettings } from './readSettings';

/** Which presents the guest may choose for his birthday, and when. After a failure the last answer stays. */
export const getBirthdayPresents = (): AppThunk =>
  guestWork(async (dispatch) => {
    dispatch({ type: 'GET_BIRTHDAY_PRESENTS_START' });
    try {
      const response = await fetchBirthdayPresents();
      const answer = response && expectSuccess(response);
      if (!isRecord(answer)) throw new Error('The server says nothing about birthdays');
      const settings = readSettings(answer);
      dispatch({
        type: 'GET_BIRTHDAY_PRESENTS_SUCCESS',
        settings,
        canOrderDateRange: getCanOrderDateRange(settings),
        fromToRange: getCanOrderDateRangeArray(settings),
      });
    } catch (error) {
      dispatch({ type: 'GET_BIRTHDAY_PRESENTS_ERROR', error: messageOf(error) });
    }
  });

/**
 * The birthday present that the guest has chosen.
 * @param response the server's answer, when it is there already
 */
export const getSelectedPresent = (response?: ServerResult): AppThunk =>
  guestWork(async (dispatch) => {
    try {
      if (!response) dispatch({ type: 'GET_SELECTED_PRESENT_START' });
      const answer = answerOf(response ?? (await getSelectedBirthdayPresent()));
      if (!isRecord(answer)) throw new Error('The server names no present');
      const ProductID = text(answer.ProductID);
      const selectedPresent = ProductID && ProductID !== GUID_EMPTY ? { ProductID } : null;
      dispatch({ type: 'GET_SELECTED_PRESENT_SUCCESS', selectedPresent });
    } catch (error) {
      dispatch({ type: 'GET_SELECTED_PRESENT_ERROR', error: messageOf(error) });
    }
  });

/**
 * Puts a present into the cart. The guest has been told of a failure.
 * @param presentInCart leaves the cart first
 */
export const addBdayPresentToCart = (productId: string, presentInCart?: LineReference): AppThunk =>
  // The sheet waits for its end.
  outlivesRestaurant(async (dispatch) => {
    if (presentInCart) await dispatch(removeProductFromCart(presentInCart));
    dispatch({ type: 'SET_BIRTHDAY_PRESENTS_START' });
    const isInCart = await dispatch(addGift({ productId }, true));
    dispatch({ type: isInCart ? 'SET_BIRTHDAY_PRESENTS_SUCCESS' : 'SET_BIRTHDAY_PRESENTS_ERROR' });
  });
