import { StyleSheet, Text, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/widgets/Icon';

interface ModifierCountButtonProps {
  /** Of the modifier, for screen readers: there are many of these buttons. */
  name: string;
  count: number;
  /** No more can be added. */
  isFull: boolean;
  onIncrement: () => void;
  onDecrement: () => void;
}

/** "Add", and after the first unit minus, the count and plus. */
export function ModifierCountButton({
  name,
  count,
  isFull,
  onIncrement,
  onDecrement,
}: ModifierCountButtonProps) {
  const { basic } = Theme.dictionary;
  const isChosen = count > 0;
  return (
    <View style={[styles.pill, isChosen && styles.chosen]}>
      {isChosen && (
        <>
          <PressSurface
            repeats
            hitSlop={0}
            accessibilityLabel={`${basic.delete}: ${name}`}
            onPress={onDecrement}
            style={styles.part}
          >
            <Icon type="Entypo" name="minus" size={20} color={uiColors.onButton} />
          </PressSurface>
          <View style={[styles.part, styles.count]}>
            <Text aria-live="polite" style={styles.countText}>
              {count}
            </Text>
          </View>
        </>
      )}
      {/* The same button before and after: whoever presses keys stays on it. */}
      <PressSurface
        key="add"
        repeats
        hitSlop={0}
        accessibilityLabel={`${basic.add}: ${name}`}
        disabled={isFull}
        onPress={onIncrement}
        style={styles.part}
      >
        <View style={isFull && styles.dimmed}>
          {isChosen ? (
            <Icon type="Entypo" name="plus" size={20} color={uiColors.onButton} />
          ) : (
            <Text numberOfLines={1} style={styles.add}>
              {basic.add}
            </Text>
          )}
        </View>
      </PressSurface>
    </View>
  );
}

const { fonts, radius, uiColors } = Theme;

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    height: 36,
    borderWidth: 1,
    borderColor: uiColors.button,
    borderRadius: radius.button,
    overflow: 'hidden',
  },
  chosen: { backgroundColor: uiColors.button },
  part: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  count: { borderLeftWidth: 1, borderRightWidth: 1, borderColor: getHexOpacity(uiColors.onButton, 30) },
  countText: { ...fonts.title, fontSize: 16, fontWeight: '500', color: uiColors.onButton },
  add: { ...fonts.title, fontSize: 13, fontWeight: '500', color: uiColors.button },
  dimmed: { opacity: 0.37 },
});
