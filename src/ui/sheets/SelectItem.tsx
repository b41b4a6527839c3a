import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';

export const SELECT_ITEM_HEIGHT = 56;

export interface SelectRow<Value extends string | number = string | number> {
  label: string;
  /** Tells the row from the others of its list. */
  value: Value;
  disabled?: boolean;
  onPress?: () => void;
  /** Draws the row's right end. */
  rightComponent?: () => ReactNode;
}

interface SelectItemProps {
  item: Pick<SelectRow, 'label' | 'onPress' | 'rightComponent'>;
  /** The place in the list. */
  index?: number;
  /** The list's heading, which takes no presses. */
  isTitle?: boolean;
  /** Called after the row's own `onPress`. */
  onPress?: () => void;
  disabled?: boolean;
}

/** A row of a list sheet. */
export function SelectItem({ item, isTitle, onPress, disabled = false }: SelectItemProps) {
  const [rightWidth, setRightWidth] = useState(0);
  const press = () => {
    item.onPress?.();
    onPress?.();
  };
  return (
    <PressSurface
      onPress={isTitle ? undefined : press}
      disabled={disabled}
      hitSlop={0}
      style={[styles.row, disabled && !isTitle && styles.disabled]}
    >
      <View style={{ marginRight: rightWidth }}>
        <Text
          numberOfLines={2}
          role={isTitle ? 'heading' : undefined}
          style={[fonts.title, isTitle && styles.title]}
        >
          {item.label}
        </Text>
        {disabled && !isTitle && <Text style={styles.disabledNote}>{Theme.dictionary.menu.inStopList}</Text>}
      </View>
      {item.rightComponent && (
        <View style={styles.right} onLayout={(event) => setRightWidth(event.nativeEvent.layout.width)}>
          {item.rightComponent()}
        </View>
      )}
    </PressSurface>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  row: {
    height: SELECT_ITEM_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: sizes.padding,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: uiColors.divider,
  },
  title: { fontWeight: '700' },
  disabled: { opacity: 0.5 },
  disabledNote: { ...fonts.caption, color: colors.error },
  right: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: sizes.padding,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: uiColors.card,
  },
});
