export type MenuDiscountState = Readonly<Record<string, never>>;
