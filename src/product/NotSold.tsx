import { Theme } from '../theme/Theme';
import { ErrorScreen } from '../ui/widgets/ErrorScreen';

interface NotSoldProps {
  /** Leaves a screen. */
  onLeave?: () => void;
  /** Closes a sheet. */
  onComplete?: () => void;
}

/** Stands in place of a dish that the menu doesn't have any more: it may be read again at any time. */
export function NotSold({ onLeave, onComplete }: NotSoldProps) {
  const { basic, product } = Theme.dictionary;
  return (
    <ErrorScreen
      message={product.productUnavailable}
      buttonText={onLeave ? basic.goBack : basic.close}
      onButtonPress={() => (onLeave ?? onComplete)?.()}
    />
  );
}
