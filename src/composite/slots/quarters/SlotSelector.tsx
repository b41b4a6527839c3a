import { Platform, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../../theme/Theme';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import type { ProductSlot } from '../../types';
import { slotLabel } from '../slotTexts';
import type { SlotChoices } from '../types';

interface SlotSelectorProps {
  slots: readonly ProductSlot[];
  choices: SlotChoices;
  activeSlot: number;
  onSlotPress: (position: number) => void;
}

/** The slots with their dishes. One of them is being filled. */
export function SlotSelector({ slots, choices, activeSlot, onSlotPress }: SlotSelectorProps) {
  return (
    <View style={styles.panel}>
      {slots.map((slot, position) => {
        const dish = choices[position];
        return (
          <SlotSelectItem
            key={slot.ID}
            label={dish?.Name ?? Theme.dictionary.basic.notChosen}
            accessibilityLabel={slotLabel(slot, dish)}
            required={slot.IsRequired}
            selected={dish !== undefined}
            active={position === activeSlot}
            onPress={() => onSlotPress(position)}
          />
        );
      })}
    </View>
  );
}

interface SlotSelectItemProps {
  label: string;
  accessibilityLabel: string;
  required: boolean;
  /** It has a dish. */
  selected: boolean;
  /** It is being filled. */
  active: boolean;
  onPress: () => void;
}

const SlotSelectItem = ({
  label,
  accessibilityLabel,
  required,
  selected,
  active,
  onPress,
}: SlotSelectItemProps) => (
  <PressSurface
    hitSlop={0}
    role="radio"
    checked={active}
    accessibilityLabel={accessibilityLabel}
    unpressable={active}
    onPress={onPress}
    style={[
      styles.chip,
      required && styles.required,
      selected && styles.selected,
      active ? styles.active : styles.faded,
    ]}
  >
    <Text numberOfLines={1} style={[styles.label, selected && !active && styles.selectedLabel]}>
      {label}
    </Text>
  </PressSurface>
);

const { colors, fonts, shadow, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: sizes.halfPadding,
    padding: sizes.padding,
    backgroundColor: uiColors.card,
  },
  chip: {
    // Two in a row.
    flexGrow: 1,
    flexBasis: '40%',
    padding: sizes.halfPadding,
    borderRadius: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.onBackground,
    alignItems: 'center',
  },
  required: { borderColor: colors.error },
  selected: { borderColor: colors.success, backgroundColor: colors.success },
  active: {
    ...shadow,
    borderStyle: 'solid',
    borderColor: Platform.OS === 'android' ? 'transparent' : uiColors.button,
    backgroundColor: uiColors.card,
  },
  faded: { opacity: 0.6 },
  label: { ...fonts.caption, fontWeight: '700', color: colors.onBackground },
  selectedLabel: {
    color: colors.onSuccess,
    // Keeps white words readable on the light green.
    textShadowColor: 'rgba(0,0,0,0.35)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
