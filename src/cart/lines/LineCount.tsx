import { type RefObject, useContext } from 'react';
import { areChangesRead } from '../../checkout/orderData/changes';
import { useAppDispatch } from '../../store/hooks';
import { CountButton, type CountButtonHandle } from '../../ui/widgets/CountButton';
import type { CartProduct } from '../types';
import { LinesLock } from './LinesLock';
import { getCartProductName, getOwnCount } from './lineFacts';
import { updateCartProduct } from './thunks';

/** In ms: by then the guest has found the count that he wants. */
const REST = 400;
const MOST_UNITS = 99;

interface LineCountProps {
  control: RefObject<CountButtonHandle | null>;
  line: CartProduct;
  /** The guest wants none. */
  onEmpty: () => void;
}

/** How many units of a dish the guest wants. */
export function LineCount({ control, line, onEmpty }: LineCountProps) {
  const dispatch = useAppDispatch();
  const isLocked = useContext(LinesLock);
  const showTruth = () => control.current?.reset();
  const order = async (shown: number) => {
    const count = getOwnCount(line, shown);
    // Nothing to change, which the server would call an error, unless this takes back what is on its way.
    if (count !== line.RealCount || !areChangesRead()) {
      await dispatch(updateCartProduct(line, count, showTruth));
    }
    // While another count is on its way, the guest sees that one.
    if (areChangesRead()) showTruth();
  };
  return (
    <CountButton
      ref={control}
      name={getCartProductName(line)}
      count={line.Count}
      limit={MOST_UNITS}
      debounce={REST}
      loading={isLocked}
      changeable={!isLocked && !line.FixedCount}
      onDebounce={order}
      onEmpty={onEmpty}
    />
  );
}
