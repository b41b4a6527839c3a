import { PlainNotice } from '../../ui/screens/PlainScreen';
import type { OfferCategory } from '../types';

export interface OfferChooseBottomSheetProps {
  title: string;
  category: OfferCategory;
  fixed: boolean;
}

/** The variants of an offer. */
export const OfferChooseBottomSheet = (_props: OfferChooseBottomSheetProps) => <PlainNotice />;
