import type { MiddlewareAPI } from 'redux';
import type { AddressAction } from '../addresses/actions';
import type { MapDeliveryState } from '../addresses/delivery/types';
import type { MapsState } from '../addresses/maps/types';
import type { AddressState } from '../addresses/types';
import type { AuthAction } from '../auth/actions';
import type { RecaptchaAction } from '../auth/captcha/actions';
import type { RecaptchaState } from '../auth/captcha/types';
import type { AuthFormState } from '../auth/form/types';
import type { AuthState } from '../auth/types';
import type { CabinetAction } from '../cabinet/actions';
import type { BirthdayAction } from '../cabinet/birthday/actions';
import type { BdayPresentsState } from '../cabinet/birthday/types';
import type { RanksState } from '../cabinet/ranks/types';
import type { ReferralState } from '../cabinet/referral/types';
import type { CabinetState } from '../cabinet/types';
import type { CartAction } from '../cart/actions';
import type { AdditionalProductsState } from '../cart/additional/types';
import type { ClientStateAction } from '../cart/clientState/actions';
import type { ClientStateSlice } from '../cart/clientState/types';
import type { GiftsState } from '../cart/gifts/types';
import type { MultipleGiftsState } from '../cart/multipleGifts/types';
import type { OfferChoiceState } from '../cart/offers/types';
import type { CartState } from '../cart/types';
import type { CheckoutAction } from '../checkout/actions';
import type { OrderInfoAction } from '../checkout/orderInfo/actions';
import type { OrderInfoState } from '../checkout/orderInfo/types';
import type { PartialPayAction } from '../checkout/partialPay/actions';
import type { PartialPayState } from '../checkout/partialPay/types';
import type { OrderState } from '../checkout/types';
import type { HalvesState } from '../composite/halves/types';
import type { SlotsState } from '../composite/slots/types';
import type { WebimState } from '../home/chat/types';
import type { NotificationsAction } from '../home/notifications/actions';
import type { AppNotificationState } from '../home/notifications/types';
import type { PushState } from '../home/push/types';
import type { ReviewsState } from '../home/reviews/types';
import type { MenuAction } from '../menu/actions';
import type { MenuDiscountAction } from '../menu/discounts/actions';
import type { MenuDiscountState } from '../menu/discounts/types';
import type { MenuFiltersAction } from '../menu/filters/actions';
import type { MenuFiltersState } from '../menu/filters/types';
import type { MenuSearchAction } from '../menu/search/actions';
import type { MenuSearchState } from '../menu/search/types';
import type { StickersAction } from '../menu/stickers/actions';
import type { StickersState } from '../menu/stickers/types';
import type { TimedDiscountsAction } from '../menu/timedDiscounts/actions';
import type { DiscountAggregatorState } from '../menu/timedDiscounts/types';
import type { MenuState } from '../menu/types';
import type { NavigationAction } from '../navigation/actions';
import type { RestaurantsAction } from '../restaurants/actions';
import type { AggregatorState } from '../restaurants/aggregator/types';
import type { AutocompleteState } from '../restaurants/autocomplete/types';
import type { PickerState } from '../restaurants/picker/types';
import type { PromotionsAction } from '../restaurants/promotions/actions';
import type { TerminalsAction } from '../restaurants/terminals/actions';
import type { TerminalState } from '../restaurants/terminals/types';
import type { TimePickerState } from '../restaurants/timePicker/types';
import type { TimingAction } from '../restaurants/timing/actions';
import type { RestaurantsState } from '../restaurants/types';
import type { ActionTypes } from './actionTypes';
import type { ApplicationAction } from './application/actions';
import type { ApplicationState } from './application/types';
import type { DeviceInfoAction } from './deviceInfo/actions';
import type { DeviceInfoState } from './deviceInfo/types';
import type { WebviewAction } from './webview/actions';
import type { WebviewState } from './webview/types';

export interface RootState {
  application: ApplicationState;
  offerChoice: OfferChoiceState;
  aggregator: AggregatorState;
  restaurants: RestaurantsState;
  data: MenuState;
  cart: CartState;
  order: OrderState;
  auth: AuthState;
  picker: PickerState;
  autocomplete: AutocompleteState;
  cabinet: CabinetState;
  timePicker: TimePickerState;
  reviews: ReviewsState;
  push: PushState;
  deviceInfo: DeviceInfoState;
  gifts: GiftsState;
  webview: WebviewState;
  orderInfo: OrderInfoState;
  bdayPresents: BdayPresentsState;
  ranks: RanksState;
  appNotification: AppNotificationState;
  slots: SlotsState;
  referral: ReferralState;
  multipleGifts: MultipleGiftsState;
  partialPay: PartialPayState;
  stickers: StickersState;
  discountAggregator: DiscountAggregatorState;
  halves: HalvesState;
  maps: MapsState;
  address: AddressState;
  menuDiscount: MenuDiscountState;
  menuFilters: MenuFiltersState;
  recaptcha: RecaptchaState;
  authForm: AuthFormState;
  clientState: ClientStateSlice;
  terminal: TerminalState;
  mapDelivery: MapDeliveryState;
  additionalProducts: AdditionalProductsState;
  webim: WebimState;
  menuSearch: MenuSearchState;
}

/** Actions whose fields their features describe. */
type DescribedAction =
  | ApplicationAction
  | DeviceInfoAction
  | WebviewAction
  | NavigationAction
  | RestaurantsAction
  | TerminalsAction
  | TimingAction
  | PromotionsAction
  | MenuAction
  | MenuDiscountAction
  | MenuFiltersAction
  | MenuSearchAction
  | StickersAction
  | TimedDiscountsAction
  | CartAction
  | ClientStateAction
  | AddressAction
  | CheckoutAction
  | OrderInfoAction
  | PartialPayAction
  | AuthAction
  | RecaptchaAction
  | CabinetAction
  | BirthdayAction
  | NotificationsAction;

/** Everything that can be dispatched as a plain action. One that no feature describes carries only its type. */
export type AppAction = DescribedAction | { type: Exclude<ActionTypes, DescribedAction['type']> };

/** Work with the store that may take its time: dispatching it gives its result. */
export type AppThunk<Result = Promise<void>> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export interface AppDispatch {
  <Result>(thunk: AppThunk<Result>): Result;
  /** The state is changed when this returns, unless a middleware holds the action back. */
  (action: AppAction): Promise<void>;
}

/** Passes an action on, replaces it, or keeps it from the reducers by not calling `next`. */
export type AppMiddleware = (
  store: MiddlewareAPI<AppDispatch, RootState>,
) => (next: (action: AppAction) => unknown) => (action: AppAction) => unknown;
