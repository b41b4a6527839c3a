import { Theme } from '../../theme/Theme';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';

/** The menu was read again while the sheet was open, and doesn't have the dish any more. */
export const NotSold = ({ onComplete }: { onComplete?: () => void }) => (
  <ErrorScreen
    message={Theme.dictionary.product.productUnavailable}
    buttonText={Theme.dictionary.basic.close}
    onButtonPress={() => onComplete?.()}
  />
);
