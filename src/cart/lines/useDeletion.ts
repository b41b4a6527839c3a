import { type RefObject, useState } from 'react';
import { Animated } from 'react-native';
import { useAppDispatch } from '../../store/hooks';
import { getTimingAnimation } from '../../ui/animations';
import type { CountButtonHandle } from '../../ui/widgets/CountButton';
import type { CartProduct } from '../types';
import { deleteAllFromCart } from './thunks';

/** In ms. */
const FADE_OUT = 200;
const FADE_IN = 100;

/** The ways in which a guest takes a line out of the cart. It shows again whenever the cart keeps it. */
export function useDeletion(line: CartProduct, count: RefObject<CountButtonHandle | null>) {
  const dispatch = useAppDispatch();
  const [opacity] = useState(() => new Animated.Value(1));
  /** From the press until the cart is known again. One wish is one request. */
  const [isDeleting, setIsDeleting] = useState(false);

  const comeBack = () => {
    setIsDeleting(false);
    count.current?.reset();
    getTimingAnimation(opacity, 1, true, { duration: FADE_IN }).start();
  };
  const send = () => dispatch(deleteAllFromCart(line, line.Count, undefined, comeBack));
  const begin = (go: () => void) => {
    if (isDeleting) return;
    setIsDeleting(true);
    // Another count would only be refused once the line has gone.
    count.current?.forget();
    go();
  };
  return {
    opacity,
    isDeleting,
    deleteAtOnce: () => begin(send),
    deleteFading: () => begin(() => getTimingAnimation(opacity, 0, true, { duration: FADE_OUT }).start(send)),
  };
}
