import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { RelatedOptionGroup } from '../../menu/options';
import { Theme } from '../../theme/Theme';
import { SliderSelect } from '../../ui/widgets/SliderSelect';

interface RelatedOptionSelectProps {
  relatedOptions: readonly RelatedOptionGroup[];
  /** The id of the chosen option. */
  selectedOption?: string | null;
  onChange: (optionId: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A choice in two steps, such as a pizza's size and then its dough. */
export function RelatedOptionSelect({
  relatedOptions,
  selectedOption,
  onChange,
  style,
}: RelatedOptionSelectProps) {
  const chosen =
    relatedOptions.find(({ descriptions }) =>
      descriptions.some(({ optionId }) => optionId === selectedOption),
    ) ?? relatedOptions[0];
  const chooseGroup = (group: RelatedOptionGroup | undefined) => {
    const [first] = group?.descriptions ?? [];
    if (first && group !== chosen) onChange(first.optionId);
  };
  const chooseOption = (optionId: string | undefined) => {
    if (optionId && optionId !== selectedOption) onChange(optionId);
  };
  return (
    <View style={[styles.rows, style]}>
      <SliderSelect
        items={relatedOptions.map((group) => ({ label: group.name, data: group }))}
        selected={chosen}
        onChange={chooseGroup}
        hideSingle
      />
      <SliderSelect
        items={chosen?.descriptions.map(({ name, optionId }) => ({ label: name, data: optionId }))}
        selected={selectedOption}
        onChange={chooseOption}
      />
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: Theme.sizes.halfPadding } });
