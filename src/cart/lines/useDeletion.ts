import { useState } from 'react';
import { Animated } from 'react-native';
import { useAppDispatch } from '../../store/hooks';
import { getTimingAnimation } from '../../ui/animations';
import type { CartProduct } from '../types';
import { deleteAllFromCart } from './thunks';

/** In ms. */
const FADE_OUT = 200;
const FADE_IN = 100;

/** The ways in which a guest takes a line out of the cart. It shows again whenever the cart keeps it. */
export function useDeletion(line: CartProduct) {
  const dispatch = useAppDispatch();
  const [opacity] = useState(() => new Animated.Value(1));
  /** From the press until the cart is known again. One wish is one request. */
  const [isDeleting, setIsDeleting] = useState(false);

  const comeBack = () => {
    setIsDeleting(false);
    getTimingAnimation(opacity, 1, true, { duration: FADE_IN }).start();
  };
  const send = () => dispatch(deleteAllFromCart(line, line.Count, undefined, comeBack));
  const deleteAtOnce = () => {
    if (isDeleting) return;
    setIsDeleting(true);
    send();
  };
  const deleteFading = () => {
    if (isDeleting) return;
    setIsDeleting(true);
    getTimingAnimation(opacity, 0, true, { duration: FADE_OUT }).start(send);
  };
  return { opacity, isDeleting, deleteAtOnce, deleteFading };
}
