/*
 * Shows related options as two sliders, the groups above and the options of the current group
 * below. The parent holds one option id and nothing else; the current group is derived from it on
 * each render. Choosing a group therefore means choosing an option in it, and both sliders report
 * through the same `onChange`.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RelatedOptionGroup } from '../../menu/options';
import type { StoredOption } from '../../menu/types';
import { Theme } from '../../theme/Theme';
import { SliderSelect } from '../../ui/widgets/SliderSelect';

interface RelatedOptionSelectProps {
  relatedOptions: readonly RelatedOptionGroup[];
  /** The records behind them. */
  options: readonly StoredOption[];
  /** The id of the chosen option. */
  selectedOption?: string | null;
  onChange: (optionId: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A choice in two steps, such as a pizza's size and then its dough. */
export function RelatedOptionSelect({
  relatedOptions,
  options,
  selectedOption,
  onChange,
  style,
}: RelatedOptionSelectProps) {
  const errorMessage = Theme.dictionary.menu.inStopList;
  // An option without a record in `options` counts as available, since just a set stop flag rules
  // it out.
  const canBeHad = ({ optionId }: { optionId: string }) =>
    !options.find(({ ID }) => ID === optionId)?.Product.InStopList;
  // With no choice yet, or an id that isn't in any group, the first group shows. Without groups
  // this is undefined and the second slider gets no items.
  const chosen =
    relatedOptions.find(({ descriptions }) =>
      descriptions.some(({ optionId }) => optionId === selectedOption),
    ) ?? relatedOptions[0];
  // Moves to the group's first available option: if its first is in the stop list and its second
  // isn't, the second is chosen. Naming the current group again changes nothing; otherwise it
  // would replace the guest's option with the group's first. The comparison is by identity, so
  // `chosen` must come from the same array as the slider's items.
  const chooseGroup = (group: RelatedOptionGroup | undefined) => {
    const first = group?.descriptions.find(canBeHad);
    if (first && group !== chosen) onChange(first.optionId);
  };
  // Passes on real changes alone, so a slider that reports the current option doesn't set off
  // another update.
  const chooseOption = (optionId: string | undefined) => {
    if (optionId && optionId !== selectedOption) onChange(optionId);
  };
  // While nothing is chosen, the upper slider gets no `onAutoChange` and the lower one has its
  // automatic choice turned off, so the first choice is left to the guest.
  return (
    <View style={[styles.rows, style]}>
      <SliderSelect
        items={relatedOptions.map((group) => ({
          label: group.name,
          data: group,
          disabled: !group.descriptions.some(canBeHad),
          errorMessage,
        }))}
        selected={chosen}
        onChange={chooseGroup}
        onAutoChange={selectedOption ? chooseGroup : undefined}
        hideSingle
      />
      <SliderSelect
        items={chosen?.descriptions.map((option) => ({
          label: option.name,
          data: option.optionId,
          disabled: !canBeHad(option),
          errorMessage,
        }))}
        selected={selectedOption}
        onChange={chooseOption}
        // What shows as chosen is what is ordered, also when the chosen one is sold out.
        onAutoChange={chooseOption}
        disableAutoSelect={!selectedOption}
      />
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: Theme.sizes.halfPadding } });
