import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { RaisedButton } from '../../ui/buttons/RaisedButton';
import { promoSelector } from '../selectors';
import { useCartChange } from '../useCartChange';
import { ActivePromo } from './ActivePromo';
import { removePromoCode } from './thunks';

interface PromoButtonProps {
  /** The cart has the focus. */
  inCartNow: boolean;
  onShowInputPress: () => void;
}

/** The promo code that the cart holds, or the way to enter one. */
export function PromoButton({ inCartNow, onShowInputPress }: PromoButtonProps) {
  const dispatch = useAppDispatch();
  const promo = useAppSelector(promoSelector);
  const [isLeaving, follow] = useCartChange();
  if (!promo?.PromoCode) {
    return (
      <RaisedButton outline hitSlop={8} label={Theme.dictionary.promocode.enter} onPress={onShowInputPress} />
    );
  }
  return (
    <ActivePromo
      promo={promo}
      inCartNow={inCartNow}
      isLeaving={isLeaving}
      removePromo={() => follow(dispatch(removePromoCode()))}
    />
  );
}
