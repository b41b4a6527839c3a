export interface OfferChoiceState {
  readonly isEnabled: boolean;
}

declare module '../../store/types' {
  interface RootState {
    offerChoice: OfferChoiceState;
  }
}
