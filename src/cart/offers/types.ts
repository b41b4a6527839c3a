export type OfferChoiceState = Readonly<Record<string, never>>;
