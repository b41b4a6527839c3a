import { type RefObject, useContext, useState } from 'react';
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
  /** The last count that is on its way. The cart may be read before it has arrived. */
  const [ordered, setOrdered] = useState<number>();
  const order = async (shown: number) => {
    const count = getOwnCount(line, shown);
    const showTruth = () => setOrdered((last) => (last === shown ? undefined : last));
    // Nothing to change, which the server would call an error, unless this takes back what is on its way.
    if (count !== line.RealCount || !areChangesRead()) {
      setOrdered(shown);
      await dispatch(updateCartProduct(line, count, showTruth));
      showTruth();
    }
    control.current?.reset();
  };
  return (
    <CountButton
      ref={control}
      name={getCartProductName(line)}
      count={ordered ?? line.Count}
      limit={MOST_UNITS}
      debounce={REST}
      loading={isLocked}
      changeable={!isLocked && !line.FixedCount}
      onDebounce={order}
      onEmpty={onEmpty}
    />
  );
}
