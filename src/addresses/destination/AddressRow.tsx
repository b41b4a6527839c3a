import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { SwipeRow, type SwipeRowHandle } from '../../ui/lists/SwipeRow';
import { Icon } from '../../ui/widgets/Icon';
import type { Address } from '../Address';
import { RadioMark } from './RadioMark';

interface AddressRowProps {
  address: Address;
  /** Undefined where there is nothing to choose. */
  isChosen?: boolean;
  /** Its deletion is under way. */
  isLeaving: boolean;
  onPress: () => void;
  onEdit: () => void;
  onDelete: () => void;
  onSwipeBegin: (row: SwipeRowHandle | null) => void;
  onSwipeEnd: () => void;
}

/** A saved address. Pulled aside it uncovers its deletion. */
export function AddressRow({
  address,
  isChosen,
  isLeaving,
  onPress,
  onEdit,
  onDelete,
  onSwipeBegin,
  onSwipeEnd,
}: AddressRowProps) {
  const row = useRef<SwipeRowHandle>(null);
  /** A press on an open row means no more than "close". */
  const unlessOpen = (act: () => void) => () => (row.current?.isOpen() ? row.current.close() : act());
  const remove = () => {
    row.current?.close();
    onDelete();
  };

  const { basic } = Theme.dictionary;
  const title = address.decorator.getViewTitle();
  const subtitle = address.decorator.getViewSubtitle();
  const isActive = address.isActive();
  const color = isChosen ? fonts.title.color : fonts.description.color;
  return (
    <SwipeRow
      ref={row}
      openWidth={OPEN_WIDTH}
      onSwipeBegin={() => onSwipeBegin(row.current)}
      onSwipeEnd={onSwipeEnd}
      renderBack={() => (
        <PressSurface
          hitSlop={0}
          onPress={remove}
          accessibilityLabel={`${basic.delete}: ${title}`}
          style={styles.back}
        >
          <Icon type="material" name="delete" size={30} color={colors.error} />
        </PressSurface>
      )}
    >
      <View style={[styles.row, isLeaving && styles.leaving]}>
        <PressSurface
          role={isChosen === undefined ? 'button' : 'radio'}
          checked={isChosen}
          hitSlop={0}
          onPress={unlessOpen(onPress)}
          onLongPress={remove}
          style={[styles.address, !isActive && styles.inactive]}
        >
          {isChosen !== undefined && <RadioMark isChosen={isChosen} />}
          <View style={styles.texts}>
            <Text style={[fonts.title, { color }]}>{title}</Text>
            {subtitle ? (
              <Text numberOfLines={isActive ? 4 : 1} style={[fonts.caption, isChosen && { color }]}>
                {subtitle}
              </Text>
            ) : null}
          </View>
        </PressSurface>
        <PressSurface
          hitSlop={0}
          onPress={unlessOpen(remove)}
          accessibilityLabel={`${basic.delete}: ${title}`}
          style={styles.delete}
        >
          <Icon type="material" name="delete-outline" size={22} color={fonts.caption.color} />
        </PressSurface>
        <PressSurface
          hitSlop={0}
          onPress={unlessOpen(onEdit)}
          onLongPress={remove}
          accessibilityLabel={`${basic.alter}: ${title}`}
          style={styles.edit}
        >
          <Icon type="community" name="pencil" size={20} color={fonts.caption.color} />
        </PressSurface>
      </View>
    </SwipeRow>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const OPEN_WIDTH = 2 * sizes.padding + 30;

const styles = StyleSheet.create({
  back: { flex: 1, alignSelf: 'flex-end', width: OPEN_WIDTH, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', minHeight: 60, backgroundColor: uiColors.card },
  leaving: { opacity: 0.5, pointerEvents: 'none' },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.padding,
    paddingLeft: sizes.padding,
    paddingVertical: sizes.halfPadding,
  },
  inactive: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  delete: { width: 40, alignItems: 'center', justifyContent: 'center' },
  edit: { width: 70, alignItems: 'center', justifyContent: 'center' },
});
