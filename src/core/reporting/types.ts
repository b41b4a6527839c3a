/** One line of a cart, as analytics count it. */
export interface AnalyticsItem {
  item_name: string;
  item_id: string;
  quantity: number;
  price: number;
  /** Option, modifiers and the products of a combo. */
  item_variant: string;
  item_list_id?: string;
}

/** A placed order as it was reported. The device keeps the last one: it is also the guest's last order. */
export interface OrderAnalyticsData {
  /** The promo code. */
  coupon?: string;
  currency: string;
  items: readonly AnalyticsItem[];
  value: number;
  /** The order's id. */
  transaction_id: string;
  /** What the delivery cost. */
  shipping: number;
  /** Device time in ms. */
  date: number;
}
