import { ImageService } from '../../core/ImageService';
import { isPicture } from '../../core/pictures';
import { getPixelSize } from '../../theme/windowSizes';
import type { OfferCategory, OfferSpecifier } from '../types';

/** The guest has to choose between variants. */
export const hasChoice = ({ OffersSpecifiers }: OfferCategory): boolean => OffersSpecifiers.length > 1;

/** The variant that the cart gets. A single one isn't chosen: it applies by itself. */
export const getChosenOffer = (category: OfferCategory): OfferSpecifier | undefined =>
  hasChoice(category)
    ? category.OffersSpecifiers.find(({ IsSelected }) => IsSelected)
    : category.OffersSpecifiers[0];

/** An address for a picture of so many points; empty where there is none. */
export const getOfferPicture = ({ OfferImage }: OfferSpecifier, width: number, height: number): string =>
  isPicture(OfferImage)
    ? ImageService.getInstance().getOfferImage(OfferImage, getPixelSize(width), getPixelSize(height))
    : '';
