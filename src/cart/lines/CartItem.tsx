import { memo, type ReactNode, type Ref, useCallback, useContext, useRef } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useAppDispatch, useSettings } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { IconButton } from '../../ui/buttons/IconButton';
import { SwipeRow, type SwipeRowHandle } from '../../ui/lists/SwipeRow';
import type { CountButtonHandle } from '../../ui/widgets/CountButton';
import { GiftIcon } from '../gifts/GiftIcon';
import type { CartProduct } from '../types';
import { useCartChange } from '../useCartChange';
import { LineCount } from './LineCount';
import { LinePicture } from './LinePicture';
import { LinesLock } from './LinesLock';
import { LineTexts } from './LineTexts';
import { getCartProductName, getLinePrice, isFree } from './lineFacts';
import { OPEN_WIDTH, SwipeItemDeleteButton } from './SwipeItemDeleteButton';
import { restoreCartItem } from './thunks';
import { useDeletion } from './useDeletion';

interface CartItemProps {
  line: CartProduct;
  orderType: number | undefined;
  /** Holds the screen still while the line is being swiped. */
  setScrollEnabled: (isEnabled: boolean) => void;
}

/** One line of the cart. */
export const CartItem = memo(function CartItem({ line, orderType, setScrollEnabled }: CartItemProps) {
  const row = useRef<SwipeRowHandle>(null);
  const isSwiped = useCallback(() => row.current?.isOpen() ?? false, []);
  const count = useRef<CountButtonHandle>(null);
  const { opacity, isDeleting, deleteAtOnce, deleteFading } = useDeletion(line, count);
  const closeAndDelete = () => {
    row.current?.close();
    deleteFading();
  };

  const name = getCartProductName(line);
  const isUnavailable = line.Active === false;
  return (
    <LineRow ref={row} line={line} setScrollEnabled={setScrollEnabled} onDelete={closeAndDelete}>
      <View style={[styles.front, isDeleting && styles.leaving]}>
        <Animated.View style={{ opacity }}>
          <View style={styles.row}>
            <LinePicture line={line} />
            <View style={styles.column}>
              <View style={(line.Removed || isUnavailable) && styles.dimmed}>
                <LineTexts line={line} orderType={orderType} isSwiped={isSwiped} />
              </View>
              <View style={styles.bottom}>
                <LinePrice line={line} />
                {line.Removed ? (
                  <RestoreButton line={line} />
                ) : (
                  !isUnavailable && <LineCount control={count} line={line} onEmpty={closeAndDelete} />
                )}
              </View>
            </View>
          </View>
          <Slots line={line} />
          <IconButton
            iconName="close-circle"
            iconSize={28}
            iconColor={colors.error}
            iconBackgroundColor={colors.onError}
            scale={0.85}
            style={styles.cross}
            onPress={deleteAtOnce}
            accessibilityLabel={`${Theme.dictionary.basic.delete}: ${name}`}
          />
          {isFree(line) && <GiftIcon style={styles.gift} />}
        </Animated.View>
      </View>
    </LineRow>
  );
});

function RestoreButton({ line }: { line: CartProduct }) {
  const dispatch = useAppDispatch();
  const [isRestoring, follow] = useCartChange();
  const { restore } = Theme.dictionary.cartItem;
  return (
    <DefaultButton
      small
      bordered
      loading={isRestoring}
      textStyle={styles.restore}
      label={restore}
      accessibilityLabel={`${restore}: ${getCartProductName(line)}`}
      onPress={() => follow(dispatch(restoreCartItem(line.ID)))}
    />
  );
}

interface LineRowProps extends Pick<CartItemProps, 'line' | 'setScrollEnabled'> {
  ref: Ref<SwipeRowHandle>;
  onDelete: () => void;
  children: ReactNode;
}

/** Is pulled aside to be deleted. */
function LineRow({ ref, line, setScrollEnabled, onDelete, children }: LineRowProps) {
  const isLocked = useContext(LinesLock);
  return (
    <SwipeRow
      ref={ref}
      openWidth={OPEN_WIDTH}
      enabled={!isLocked && !line.FixedCount}
      onSwipeBegin={() => setScrollEnabled(false)}
      onSwipeEnd={() => setScrollEnabled(true)}
      renderBack={(offset) => (
        <SwipeItemDeleteButton name={getCartProductName(line)} scrollX={offset} onPress={onDelete} />
      )}
    >
      {children}
    </SwipeRow>
  );
}

function LinePrice({ line }: { line: CartProduct }) {
  useSettings();
  const price = getLinePrice(line);
  return (
    <View style={[styles.price, line.Removed && styles.dimmed]}>
      {price?.oldTotal && <Text style={styles.oldTotal}>{price.oldTotal}</Text>}
      {price && <Text style={[styles.total, price.oldTotal ? styles.reduced : null]}>{price.total}</Text>}
    </View>
  );
}

/** The dishes of a combo. */
function Slots({ line: { Slots: slots = [] } }: { line: CartProduct }) {
  if (slots.length === 0) return null;
  return (
    <View style={styles.slots}>
      {slots.map(({ Name }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a combo may hold the same dish twice
        <Text key={index} style={styles.slot}>
          {Name}
        </Text>
      ))}
    </View>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  front: {
    padding: sizes.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.onBackground10,
    backgroundColor: uiColors.card,
  },
  leaving: { pointerEvents: 'none', opacity: 0.5 },
  row: { flexDirection: 'row', gap: sizes.padding },
  column: { flex: 1, justifyContent: 'space-between' },
  dimmed: { opacity: 0.37 },
  bottom: {
    minHeight: 46,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    gap: sizes.smallPadding,
    marginTop: sizes.smallPadding,
  },
  price: { gap: 2 },
  oldTotal: { ...fonts.caption, fontSize: 13, lineHeight: 13, textDecorationLine: 'line-through' },
  total: { ...fonts.price, fontSize: 16, color: uiColors.onCard },
  reduced: { color: colors.accent },
  restore: { fontSize: 14 },
  slots: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: sizes.halfPadding },
  slot: {
    ...fonts.caption,
    color: colors.onPrimary,
    paddingHorizontal: sizes.halfPadding,
    paddingVertical: 3,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: colors.primary,
  },
  cross: { position: 'absolute', top: -12, left: -12 },
  gift: { position: 'absolute', top: -6, left: 22 },
});
