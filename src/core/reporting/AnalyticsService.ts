import type { DeviceInfoPayload } from '../DeviceService';
import type { ReportedLine } from './cartLines';
import type { ReportedProfile } from './guest';
import type { OrderAnalyticsData } from './types';

/** Reports what guests do. Without a service behind it nothing is reported. */
export abstract class AnalyticsService {
  constructor() {
    if (new.target === AnalyticsService) {
      throw new TypeError('Cannot construct Analytics Service directly');
    }
  }

  static _getName(): string {
    return 'analyticsService';
  }

  // The application

  onAppOpen(): void {}

  setLastOpen(): void {}

  /** The reporting service's name for this installation. */
  async getApplicationId(): Promise<string | undefined> {
    return undefined;
  }

  onNotificationOpen(): void {}

  onNotificationForeground(): void {}

  async onScreenOpened(_name: string): Promise<void> {}

  // The guest

  setUserProperty(_name: string, _value: string): void {}

  setUserSessionId(_session: string | undefined): void {}

  setIsUserAuth(_isAuth: boolean): void {}

  setUserProfile(_profile: ReportedProfile | undefined): void {}

  setUserRestaurant(_id: string | undefined, _name: string | undefined): void {}

  setUserDeviceInfo(_deviceInfo: DeviceInfoPayload): void {}

  // The cart and the order

  async onAddToCart(_product: ReportedLine): Promise<void> {}

  /** @param _product with the count that was removed, as a positive number */
  async onRemoveFromCart(_product: ReportedLine): Promise<void> {}

  async logCartViewed(_products: readonly ReportedLine[], _totalPrice: number | undefined): Promise<void> {}

  async onBeginCheckout(
    _products: readonly ReportedLine[],
    _value: number | undefined,
    _coupon?: string,
  ): Promise<void> {}

  /** Also keeps the order on the device as the guest's last one. */
  async sendOrder(
    _orderId: string,
    _products: readonly ReportedLine[],
    _value: number | undefined,
    _coupon?: string,
    _shipping?: number,
  ): Promise<void> {}

  async onRefund(_order: OrderAnalyticsData | undefined): Promise<void> {}
}
