import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';

interface SelectItemProps {
  title: string;
  index: number;
  selected: boolean;
  enabled?: boolean;
  onPress?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** One of several answers to the question when the order is wanted. */
export const SelectItem = memo(function SelectItem({
  title,
  index,
  selected,
  enabled = true,
  onPress,
  style,
}: SelectItemProps) {
  return (
    <PressSurface
      role="radio"
      checked={selected}
      disabled={!enabled}
      onPress={onPress && (() => onPress(index))}
      hitSlop={0}
      style={[styles.tile, selected && styles.selected, !enabled && styles.disabled, style]}
    >
      <Text style={styles.title}>{title}</Text>
    </PressSurface>
  );
});

const { fonts, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  tile: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: sizes.halfPadding,
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  selected: { borderColor: uiColors.button },
  disabled: { opacity: 0.37 },
  title: { ...fonts.description, fontVariant: ['tabular-nums'], textAlign: 'center' },
});
