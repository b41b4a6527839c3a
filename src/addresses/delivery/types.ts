export type MapDeliveryState = Readonly<Record<string, never>>;
