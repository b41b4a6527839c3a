import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { areChangesRead } from '../../checkout/orderData/changes';
import { useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { Loader } from '../../ui/widgets/Loader';
import { additionalProductsSelector } from '../additional/selectors';
import { bdayPresentsSelectedPresentSelector } from '../birthday/selectors';
import { clientStateLoadingSelector, orderTypeSelector } from '../clientState/selectors';
import { EmptyCart } from '../messages/EmptyCart';
import { cartProductsSelector } from '../selectors';
import { CartItemType, type CartProduct } from '../types';
import { CartItem } from './CartItem';
import { LinesLock } from './LinesLock';
import { isFree } from './lineFacts';

interface CartProductsListProps {
  openMenu: () => void;
  /** Holds the screen still while a line is being swiped. */
  setScrollEnabled: (isEnabled: boolean) => void;
}

/** What the guest has put into the cart. */
export const CartProductsList = memo(function CartProductsList({
  openMenu,
  setScrollEnabled,
}: CartProductsListProps) {
  const lines = useAppSelector(cartProductsSelector);
  const extras = useAppSelector(additionalProductsSelector);
  const orderType = useAppSelector(orderTypeSelector);
  const present = useAppSelector(bdayPresentsSelectedPresentSelector);
  // A long cart is locked bit by bit, so that the screen never stands still.
  const isLocked = useDeferredValue(useAppSelector(clientStateLoadingSelector));
  // A guest who has just added his first dish would take it for lost, and add it again.
  const isChanging = useAppSelector((state) => clientStateLoadingSelector(state) && !areChangesRead());
  if (lines.length === 0)
    return isChanging ? <Loader style={styles.loader} /> : <EmptyCart openMenu={openMenu} />;

  /** Some lines have blocks of their own. What the guest pays for must be seen in any case. */
  const isShown = (line: CartProduct) => {
    if (line.ID === present?.cartProductId) return false;
    if (line.PositionType === CartItemType.Recommendation) return !isFree(line);
    if (line.PositionType !== CartItemType.Additional) return true;
    return !extras.some(({ AdditionalProductId }) => AdditionalProductId === line.ProductID);
  };
  const shown = lines.filter(isShown);
  if (shown.length === 0) return null;

  const keys = new Set<string>();
  /** With another price it is another line: an offer may have taken some of its units out. Even then two may be alike. */
  const keyOf = ({ ID, Price }: CartProduct) => {
    let key = `${ID}${Price.WithDiscount}`;
    while (keys.has(key)) key += ' again';
    keys.add(key);
    return key;
  };
  return (
    <View style={styles.card}>
      <View style={styles.lines}>
        <LinesLock value={isLocked}>
          {shown.map((line) => (
            <CartItem
              key={keyOf(line)}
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
  loader: { minHeight: 150 },
  card: { ...shadow, borderRadius: radius.card, backgroundColor: uiColors.card },
  lines: { borderRadius: radius.card, overflow: 'hidden' },
});
