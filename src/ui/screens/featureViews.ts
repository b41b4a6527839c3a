import type { ComponentType } from 'react';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';

interface FeatureViews {
  /** How far the cart is from its next gift, at the top of a screen. */
  GiftsIndicator: ComponentType<{
    navigationService: ApplicationNavigationService;
    /** Stands on the header's colour. */
    tintBackground: boolean;
  }>;
  /** The steps of the gifts, in a sheet that shows by itself when it is asked for. */
  GiftsRangeModal: ComponentType<{ onRangeSelect: (range: string) => void }>;
  /** Keeps the top of a scrolled content clear of the indicator. */
  GiftsSpacer: ComponentType<{ showGiftsIndicator: boolean }>;
  /** Whether the restaurant should call before it cooks. */
  CallMeBack: ComponentType;
  /** What the cart lacks for a free delivery. */
  SumToFreeDeliveryMessage: ComponentType;
}

const nothing = () => null;

/**
 * What features draw in the frames of all screens. They put their components in when the application starts, so
 * that the frames needn't know the features.
 */
export const featureViews: FeatureViews = {
  GiftsIndicator: nothing,
  GiftsRangeModal: nothing,
  GiftsSpacer: nothing,
  CallMeBack: nothing,
  SumToFreeDeliveryMessage: nothing,
};
