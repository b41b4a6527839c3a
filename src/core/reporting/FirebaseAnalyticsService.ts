/*
 * Turns what the application reports into events and user properties of the analytics platform.
 * Most events pass through `logEvent`, which builds the parameters and logs a failure instead of
 * throwing; properties mostly pass through `setProperties`, which does the same without being
 * awaited. Cart events share `cartParams`, so a cart, a checkout, an order and a single line have
 * the same shape. `sendOrder` also stores the order in the cache, in the form that `onRefund`
 * later takes.
 */
import { format } from 'date-fns/format';
import {
  type AnalyticsEvent,
  getAnalyticsInstanceId,
  logAnalyticsEvent,
  setAnalyticsProperties,
  setAnalyticsUser,
} from '../../platform/analytics';
import { CacheService } from '../CacheService';
import type { DeviceInfoPayload } from '../DeviceService';
import { logError, onError } from '../logging';
import { messageOf } from '../outsideData';
import { AnalyticsService } from './AnalyticsService';
import { mapCartProductToAnalytics, type ReportedLine } from './cartLines';
import { birthdayOf, type ReportedProfile } from './guest';
import { guestId } from './guestId';
import type { OrderAnalyticsData } from './types';

/** Reports are compared over all restaurants, so they count in one currency whatever the guest pays in. */
const getAnalyticsCurrency = () => 'RUB';

const AnalyticsUserProperty = {
  LAST_APP_OPEN: 'last_app_open',
  IS_AUTH: 'is_auth',
  RESTAURANT: 'restaurant',
  RESTAURANT_ID: 'restaurant_ID',
} as const;

/**
 * An unknown value counts as NO.
 */
const yesOrNo = (value: boolean | undefined) => (value ? 'YES' : 'NO');

/** No failure of the reporting service reaches a caller, except from `sendOrder` and `getApplicationId`. */
export class FirebaseAnalyticsService extends AnalyticsService {
  override onAppOpen(): void {
    // The promise can be dropped because `logEvent` catches its own errors.
    void this.logEvent('onAppOpen', 'app_open');
  }

  /**
   * The time is the device's local time.
   */
  override setLastOpen(): void {
    // 05.03.2027 / 9:5
    this.setUserProperty(AnalyticsUserProperty.LAST_APP_OPEN, format(new Date(), 'dd.MM.yyyy / H:m'));
  }

  override getApplicationId(): Promise<string | undefined> {
    return getAnalyticsInstanceId();
  }

  override async onScreenOpened(name: string): Promise<void> {
    if (!name) return;
    await this.logEvent('onScreenOpened', 'screen_view', () => ({ screen_name: name, screen_class: name }));
  }

  /**
   * The name becomes the key of an object with one property. The call returns before the platform
   * has taken the value.
   */
  override setUserProperty(name: string, value: string): void {
    this.setProperties({ [name]: value });
  }

  override setUserSessionId(session: string | undefined): void {
    // Without a session the platform is not called, so a user id set earlier stays as it is.
    if (!session) {
      onError('error on setUserSessionId', 'set firebase user id called without session');
      return;
    }
    setAnalyticsUser(guestId(session)).catch((error) => {
      logError('analytics service setUserSessionId error', messageOf(error));
    });
  }

  override setIsUserAuth(isAuth: boolean): void {
    this.setUserProperty(AnalyticsUserProperty.IS_AUTH, yesOrNo(isAuth));
  }

  override setUserProfile(profile: ReportedProfile | undefined): void {
    if (!profile) return;
    // Undefined until the guest has set a birthday; the three birthday properties are then null.
    // For 5 March 1990 they are '5', '3' and '1990'.
    const birthday = birthdayOf(profile);
    setAnalyticsProperties({
      user_is_auth: 'YES',
      user_profile_id: profile.userId ?? '',
      user_name: profile.name,
      user_phone: profile.phone,
      user_gender: profile.gender === 0 ? 'Male' : 'Female',
      user_surname: profile.surname,
      user_email: profile.email,
      user_bady_changed: yesOrNo(profile.bdayChanged),
      user_bday_day: birthday ? String(birthday.day) : null,
      user_bday_month: birthday ? String(birthday.month) : null,
      user_bday_year: birthday ? String(birthday.year) : null,
    }).catch((error) => {
      onError('error on setUserProfile called', `${messageOf(error)} ${JSON.stringify(profile)}`);
    });
  }

  override setUserRestaurant(id: string | undefined, name: string | undefined): void {
    // Both are needed, so the id and the name change together; if one is missing, the earlier pair
    // stays.
    if (!id || !name) return;
    this.setProperties({
      [AnalyticsUserProperty.RESTAURANT_ID]: id,
      [AnalyticsUserProperty.RESTAURANT]: name,
    });
  }

  override setUserDeviceInfo(deviceInfo: DeviceInfoPayload): void {
    this.setProperties({ ...deviceInfo });
  }

  override onAddToCart(product: ReportedLine): Promise<void> {
    return this.logEvent('onAddToCart', 'add_to_cart', () => this.lineParams(product));
  }

  /**
   * The count is positive here too, so the value of a removal is positive. The product is passed
   * once more as details for the log of a failed report.
   */
  override onRemoveFromCart(product: ReportedLine): Promise<void> {
    return this.logEvent('onRemoveFromCart', 'remove_from_cart', () => this.lineParams(product), { product });
  }

  override logCartViewed(products: readonly ReportedLine[], totalPrice: number | undefined): Promise<void> {
    return this.logEvent('logCartViewed', 'view_cart', () => this.cartParams(products, totalPrice), {
      products,
      totalPrice,
    });
  }

  override onBeginCheckout(
    products: readonly ReportedLine[],
    value: number | undefined,
    coupon?: string,
  ): Promise<void> {
    return this.logEvent('onBeginCheckout', 'begin_checkout', () => this.cartParams(products, value, coupon));
  }

  /**
   * Failures reach the caller. The cache is written first: if that fails, no purchase is reported,
   * and if the report fails, the order is already stored.
   */
  override async sendOrder(
    orderId: string,
    products: readonly ReportedLine[],
    value: number | undefined,
    coupon?: string,
    shipping = 0,
  ): Promise<void> {
    const order = { ...this.cartParams(products, value, coupon), transaction_id: orderId, shipping };
    // Only the stored copy has the date; the purchase event goes out without it.
    const lastOrder: OrderAnalyticsData = { ...order, date: Date.now() };
    await CacheService.getInstance().cacheLastOrderAnalyticsData(lastOrder);
    await logAnalyticsEvent('purchase', order);
  }

  override async onRefund(order: OrderAnalyticsData | undefined): Promise<void> {
    if (!order) return;
    // Takes off the date that `sendOrder` added, so that the refund carries the same parameters as
    // the purchase.
    const { date, ...params } = order;
    await this.logEvent('onRefund', 'refund', () => params, { data: order });
  }

  /**
   * The value is for the whole line, while the item keeps the price of one piece: 3 pieces at 250
   * give a value of 750 and a price of 250. A line without a price counts as 0.
   */
  private lineParams(product: ReportedLine) {
    return this.cartParams([product], (product.Price?.WithDiscount ?? 0) * product.Count);
  }

  /**
   * An undefined value becomes 0. An empty or missing coupon adds no key at all, since spreading a
   * falsy value adds nothing.
   */
  private cartParams(products: readonly ReportedLine[], value = 0, coupon?: string) {
    return {
      currency: getAnalyticsCurrency(),
      value,
      items: mapCartProductToAnalytics(products),
      ...(coupon && { coupon }),
    };
  }

  /** @param details what support staff need to know of a report that failed */
  private async logEvent(
    operation: string,
    event: AnalyticsEvent,
    params?: () => Record<string, unknown>,
    details?: object,
  ): Promise<void> {
    try {
      // The parameters come as a function so that they are built inside the `try`: an error while
      // mapping the cart is logged like a failed report. Events without parameters pass undefined.
      await logAnalyticsEvent(event, params?.());
    } catch (error) {
      logError(`analytics service ${operation} error`, { ...details, error: messageOf(error) });
    }
  }

  private setProperties(properties: Record<string, string>): void {
    // Nobody awaits this promise, so without the `catch` a failure would become an unhandled
    // rejection.
    setAnalyticsProperties(properties).catch((error) => {
      logError('analytics service setUserProperty error', messageOf(error));
    });
  }
}
