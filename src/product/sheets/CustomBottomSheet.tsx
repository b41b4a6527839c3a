import type { StoredOption, StoredProduct } from '../../menu/types';
import type { SheetInput } from '../../navigation/routeParams';
import { PlainSheet } from '../../ui/screens/PlainScreen';
import type { SheetCallbacks } from '../opening';

export interface CustomBottomSheetProps extends SheetInput, SheetCallbacks {
  product: StoredProduct;
  activeOptions: readonly StoredOption[];
  hasOptions: boolean;
  hasModifiers: boolean;
}

/** Options and modifiers together. A whole sheet; the others are the content of one. */
export const CustomBottomSheet = (props: CustomBottomSheetProps) => <PlainSheet {...props} />;
