/*
 * Lists the categories of modifiers for a dish and shows which minimums are met and which limits
 * are reached. The selection belongs to the parent: on each render the counts are worked out from
 * it anew, and a tap goes back as a function that turns the old selection into the next. The
 * limits are enforced here, by telling a category that it is full, because `updateModifiersState`
 * doesn't check them. `missingRef` lands on a single place, so that the parent can find what is
 * still to be chosen.
 */
import { type Ref, useCallback } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { triggerLight } from '../../platform/haptics';
import { Theme } from '../../theme/Theme';
import { Icon } from '../../ui/widgets/Icon';
import type { ChangeModifier } from './Modifier';
import { ModifiersCategory } from './ModifiersCategory';
import {
  getProductSelectedModifiersCategoryTotalCount,
  getProductSelectedModifiersTotalCount,
  type ModifierGroupEntry,
  type ModifierSelection,
  updateModifiersState,
} from './selection';
import { WarningMessage } from './WarningMessage';

interface ModifiersPickerProps {
  categories: ReadonlyMap<string, ModifierGroupEntry>;
  /**
   * Its outer keys are the category ids, the same as those of `categories`.
   */
  selectedModifiers: ModifierSelection;
  /** Like the setter of a state. */
  onModifiersCountChanged: (change: (selection: ModifierSelection) => ModifierSelection) => void;
  /** Of all categories together; 0: no limit. */
  totalMin: number;
  totalMax: number;
  /** The first place where something is missing that the guest must choose. */
  missingRef?: Ref<View>;
  style?: StyleProp<ViewStyle>;
}

/**
 * A limit of 0 is never reached, whatever the count; with a limit of 3, a count of 3 is enough.
 */
const isReached = (limit: number, count: number) => limit > 0 && count >= limit;

/** What the guest may add to a dish. */
export function ModifiersPicker({
  categories,
  selectedModifiers,
  onModifiersCountChanged,
  totalMin,
  totalMax,
  missingRef,
  style,
}: ModifiersPickerProps) {
  // `change` holds the category id, the modifier and the step, in the order in which
  // `updateModifiersState` takes them after the selection.
  const onChange: ChangeModifier = useCallback(
    (...change) => {
      triggerLight();
      // Works on the selection that the setter hands in and not on the one last drawn, so two
      // quick taps both count.
      onModifiersCountChanged((selection) => updateModifiersState(selection, ...change));
    },
    [onModifiersCountChanged],
  );
  // Must stay below `useCallback`: hooks have to run in the same order on each render, also when
  // there are no categories.
  if (categories.size === 0) return null;

  const total = getProductSelectedModifiersTotalCount(selectedModifiers);
  const countOf = (id: string) => getProductSelectedModifiersCategoryTotalCount(id, selectedModifiers);
  const list = [...categories.values()];
  // The first category in display order with fewer units than its minimum. A minimum of 0 can't be
  // missed, since counts don't go below 0. When no category falls short, the header takes the ref
  // instead, as the total may still be too low.
  const missing = list.find(({ id, min }) => countOf(id) < min);
  return (
    <View style={[styles.list, style]}>
      <View ref={missing ? undefined : missingRef} style={styles.header}>
        <View style={styles.title}>
          <Icon type="Entypo" name="plus" size={16} color={fonts.caption.color} />
          <Text role="heading" aria-level={2} style={styles.titleText}>
            {Theme.dictionary.product.additionalIngredients}
          </Text>
        </View>
        {totalMin > 0 && <WarningMessage message={atLeast(totalMin)} success={total >= totalMin} />}
      </View>
      {list.map((category) => {
        // A category is full by its own limit or by the common one. With 2 of 2 here and 4 of 5 in
        // all, this one is closed while others can still take a unit.
        const { id, max, min } = category;
        const count = countOf(id);
        return (
          <ModifiersCategory
            key={id}
            ref={category === missing ? missingRef : undefined}
            category={category}
            selectedModifiers={selectedModifiers.get(id)}
            modifiersTotalMax={isReached(totalMax, total) || isReached(max, count)}
            message={min > 0 && <WarningMessage message={minimumText(min)} success={count >= min} />}
            onChange={onChange}
          />
        );
      })}
    </View>
  );
}

/**
 * The replacement is a function so that its result goes in literally, without the special meaning
 * that `$` has in a replacement string.
 */
const atLeast = (min: number): string =>
  Theme.dictionary.warnings.minIngredients[1].replace('<MIN>', () => String(min));

/**
 * A minimum of one has a text of its own, without a number to fill in.
 */
const minimumText = (min: number): string =>
  min === 1 ? Theme.dictionary.warnings.minIngredients[0] : atLeast(min);

const { fonts, sizes } = Theme;

const styles = StyleSheet.create({
  list: { gap: sizes.padding },
  header: { gap: sizes.smallPadding, paddingHorizontal: sizes.padding },
  title: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  titleText: { ...fonts.caption, fontWeight: '500' },
});
