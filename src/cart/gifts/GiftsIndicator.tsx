import { useAppSelector } from '../../store/hooks';
import { later } from '../../ui/later';
import { isGiftsRangeDisabledSelector } from './selectors';

const Indicator = later(() => import('./Indicator'), 'Indicator', { isExtra: true });

interface GiftsIndicatorProps {
  /** Stands on the header's colour. */
  tintBackground: boolean;
}

/** How far the cart is from its gifts, while the restaurant gives any. */
export function GiftsIndicator({ tintBackground }: GiftsIndicatorProps) {
  const areGiftsOff = useAppSelector(isGiftsRangeDisabledSelector);
  return areGiftsOff ? null : <Indicator tintBackground={tintBackground} />;
}
