import type { RelatedOptionGroup } from '../../menu/options';
import { PlainNotice } from '../../ui/screens/PlainScreen';
import type { BuySheetProps } from '../opening';

export interface RelatedOptionSelectProps extends BuySheetProps {
  showOptions: boolean;
  relatedOptions?: readonly RelatedOptionGroup[] | false | null;
}

/** Options that depend on each other, and the modifiers of a product without a choice of options. */
export const RelatedOptionSelect = (_props: RelatedOptionSelectProps) => <PlainNotice />;
