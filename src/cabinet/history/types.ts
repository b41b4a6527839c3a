/** A past order as the list shows it. Sums are in the main currency. */
export interface OrderHistoryItem {
  ID: string;
  Number: string;
  /** The server's own words; may be empty. */
  StatusTitle: string;
  /** Moment in seconds. */
  CreatedDate: number;
  DeliveryCost: number;
  /** What the order came to, without its delivery. */
  OrderReductionAmount: number;
  /** Ordinary points that the order brought, and that were spent on it. */
  PointsAccrual: number;
  PointsWriteOff: number;
}

export interface OrderHistoryPage {
  orders: readonly OrderHistoryItem[];
  /** The page is full: there may be another. */
  hasMore: boolean;
}

export interface OrderHistoryDetail {
  ID: string;
  Number: string;
  StatusTitle: string;
  /** Moment in seconds. */
  Created: number;
  Sum: number;
  SumWithDiscount: number;
  PaidWithDiscount: number;
  /** Two entries are the points that the order brought and those that were spent; another number of them says nothing. */
  Points: readonly { Sum: number }[];
  PriorityServiceCost: number;
  ServiceFeeCost: number;
  /** One of `orderTypes`. */
  OrderType?: number;
  ClientName: string;
  ClientPhone: string;
  Comment: string;
  Items: readonly OrderHistoryLine[];
}

export interface OrderHistoryLine {
  ProductID: string;
  Count: number;
  /** Of one piece. */
  PriceFull: number;
  Modifiers: readonly { ID: string; Count: number }[];
  /** What the guest did without. */
  RemovableIngredientNames: readonly string[];
}
