import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { bdayPresentsSelectedPresentSelector } from '../birthday/selectors';
import { clientStateLoadingSelector, orderTypeSelector } from '../clientState/selectors';
import { EmptyCart } from '../messages/EmptyCart';
import { cartProductsSelector } from '../selectors';
import { CartItemType, type CartProduct } from '../types';
import { CartItem } from './CartItem';
import { LinesLock } from './LinesLock';

interface CartProductsListProps {
  openMenu: () => void;
  /** Holds the screen still while a line is being swiped. */
  setScrollEnabled: (isEnabled: boolean) => void;
}

/** These have blocks of their own. */
const shownElsewhere: readonly number[] = [CartItemType.Additional, CartItemType.Recommendation];

/** What the guest has put into the cart. */
export const CartProductsList = memo(function CartProductsList({
  openMenu,
  setScrollEnabled,
}: CartProductsListProps) {
  const lines = useAppSelector(cartProductsSelector);
  const orderType = useAppSelector(orderTypeSelector);
  const present = useAppSelector(bdayPresentsSelectedPresentSelector);
  // A long cart is locked bit by bit, so that the screen never stands still.
  const isLocked = useDeferredValue(useAppSelector(clientStateLoadingSelector));
  if (lines.length === 0) return <EmptyCart openMenu={openMenu} />;

  const isShown = ({ ID, PositionType }: CartProduct) =>
    ID !== present?.cartProductId && !shownElsewhere.includes(PositionType);
  const shown = lines.filter(isShown);
  if (shown.length === 0) return null;
  return (
    <View style={styles.card}>
      <View style={styles.lines}>
        <LinesLock value={isLocked}>
          {shown.map((line) => (
            // With another price it is another line: an offer may have taken some of its units out.
            <CartItem
              key={`${line.ID}${line.Price.WithDiscount}`}
              line={line}
              orderType={orderType}
              setScrollEnabled={setScrollEnabled}
            />
          ))}
        </LinesLock>
      </View>
    </View>
  );
});

const { radius, shadow, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { ...shadow, borderRadius: radius.card, backgroundColor: uiColors.card },
  lines: { borderRadius: radius.card, overflow: 'hidden' },
});
