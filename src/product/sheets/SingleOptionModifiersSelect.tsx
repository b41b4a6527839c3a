import type { StoredOption } from '../../menu/types';
import { PlainNotice } from '../../ui/screens/PlainScreen';
import type { BuySheetProps } from '../opening';

export interface SingleOptionModifiersSelectProps extends BuySheetProps {
  option: StoredOption;
}

/** The modifiers of the only option that can be had. */
export const SingleOptionModifiersSelect = (_props: SingleOptionModifiersSelectProps) => <PlainNotice />;
