export interface OfferChoiceState {
  readonly isEnabled: boolean;
}
