type Change = 'CHANGE_OFFER' | 'CANCEL_OFFER';

type OfferAction = { type: `${Change}_${'START' | 'SUCCESS' | 'ERROR'}` };

declare module '../../store/types' {
  interface FeatureActions {
    offers: OfferAction;
  }
}
