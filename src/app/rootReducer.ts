import { combineReducers, type Reducer } from 'redux';
import { mapDelivery } from '../addresses/delivery/reducer';
import { mapsReducer } from '../addresses/maps/reducer';
import { addressReducer } from '../addresses/reducer';
import { recaptcha } from '../auth/captcha/reducer';
import { AuthForm } from '../auth/form/reducer';
import { auth } from '../auth/reducer';
import { bdayPresentsReducer } from '../cabinet/birthday/reducer';
import { rankReducer } from '../cabinet/ranks/reducer';
import { cabinet } from '../cabinet/reducer';
import { referralReducer } from '../cabinet/referral/reducer';
import { additionalProducts } from '../cart/additional/reducer';
import { clientState } from '../cart/clientState/reducer';
import { giftReducer } from '../cart/gifts/reducer';
import { reducer as multipleGifts } from '../cart/multipleGifts/reducer';
import { offerChoiceReducer } from '../cart/offers/reducer';
import { cart } from '../cart/reducer';
import { orderInfo } from '../checkout/orderInfo/reducer';
import { partialPayReducer } from '../checkout/partialPay/reducer';
import { sentOrders } from '../checkout/placing/reducer';
import { order } from '../checkout/reducer';
import { HalvesReducer } from '../composite/halves/reducer';
import { slotsReducer } from '../composite/slots/reducer';
import { webimReducer } from '../home/chat/reducer';
import { appNotification } from '../home/notifications/reducer';
import { reviews } from '../home/reviews/reducer';
import { menuDiscount } from '../menu/discounts/reducer';
import { menuFilters } from '../menu/filters/reducer';
import { data } from '../menu/reducer';
import { menuSearchReducer } from '../menu/search/reducer';
import { stickerReducer } from '../menu/stickers/reducer';
import { DiscountAggregatorReducer } from '../menu/timedDiscounts/reducer';
import { restaurants } from '../restaurants/reducer';
import { terminal } from '../restaurants/terminals/reducer';
import { application } from '../store/application/reducer';
import { deviceInfo } from '../store/deviceInfo/reducer';
import {
  aggregatorReducer,
  autocomplete,
  picker,
  push,
  timePicker,
  webviewReducer,
} from '../store/idleSlices';
import type { AppAction, RootState } from '../store/types';

/** Every slice of the store. Each answers for itself what a change of restaurant leaves of it. */
const rootReducer = {
  application,
  offerChoice: offerChoiceReducer,
  aggregator: aggregatorReducer,
  restaurants,
  data,
  cart,
  order,
  auth,
  picker,
  autocomplete,
  cabinet,
  timePicker,
  reviews,
  push,
  deviceInfo,
  gifts: giftReducer,
  webview: webviewReducer,
  orderInfo,
  sentOrders,
  bdayPresents: bdayPresentsReducer,
  ranks: rankReducer,
  appNotification,
  slots: slotsReducer,
  referral: referralReducer,
  multipleGifts,
  partialPay: partialPayReducer,
  stickers: stickerReducer,
  discountAggregator: DiscountAggregatorReducer,
  halves: HalvesReducer,
  maps: mapsReducer,
  address: addressReducer,
  menuDiscount,
  menuFilters,
  recaptcha,
  authForm: AuthForm,
  clientState,
  terminal,
  mapDelivery,
  additionalProducts,
  webim: webimReducer,
  menuSearch: menuSearchReducer,
};

export const createRootReducer = () =>
  combineReducers(rootReducer) as unknown as Reducer<RootState, AppAction>;
