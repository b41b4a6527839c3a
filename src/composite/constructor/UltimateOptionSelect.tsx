import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDefaultOption, getOptionName, getProductActiveOptions } from '../../menu/options';
import type { StoredOption, StoredProduct } from '../../menu/types';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { Theme } from '../../theme/Theme';
import { SliderSelect } from '../../ui/widgets/SliderSelect';

interface UltimateOptionSelectProps {
  navigationService: ApplicationNavigationService;
  product: StoredProduct;
  activeOption?: StoredOption | null;
  onOptionChanged: (option: StoredOption | null) => void;
}

/** The options beside each other. The first to be chosen is the usual one. */
export function UltimateOptionSelect({ product, activeOption, onOptionChanged }: UltimateOptionSelectProps) {
  const options = getProductActiveOptions(product) ?? [];
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once
  useEffect(() => {
    if (!activeOption) onOptionChanged(getDefaultOption(product) ?? null);
  }, []);
  if (options.length === 0) return null;
  const choose = (id: string | undefined) => onOptionChanged(options.find(({ ID }) => ID === id) ?? null);
  return (
    <View style={styles.place}>
      <SliderSelect
        items={options.map((option) => ({
          label: getOptionName(option),
          data: option.ID,
          disabled: option.Product.InStopList,
          errorMessage: Theme.dictionary.menu.inStopList,
        }))}
        selected={activeOption?.ID}
        onChange={choose}
        onAutoChange={choose}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { padding: Theme.sizes.padding } });
