import { useAppSelector } from '../../store/hooks';
import { EmptyCart } from '../messages/EmptyCart';
import { cartProductsSelector } from '../selectors';

interface CartProductsListProps {
  openMenu: () => void;
  /** Holds the screen still while a line is being swiped. */
  setScrollEnabled: (isEnabled: boolean) => void;
}

/** What the guest has put into the cart. */
export function CartProductsList({ openMenu }: CartProductsListProps) {
  const lines = useAppSelector(cartProductsSelector);
  return lines.length === 0 ? <EmptyCart openMenu={openMenu} /> : null;
}
