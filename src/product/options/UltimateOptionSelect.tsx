/*
 * Works out which of the product's options is chosen and hands the list to one of two selectors:
 * the related one when the options form such a group, the plain one otherwise. The choice itself
 * is held by the parent: presses and the default go out through onOptionChanged and return as
 * activeOption.
 */
import { useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  getDefaultOption,
  getOptionsRelated,
  getProductActiveOptions,
  getProductOptionById,
} from '../../menu/options';
import type { StoredOption, StoredProduct } from '../../menu/types';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { Theme } from '../../theme/Theme';
import { OptionSelect } from './OptionSelect';
import { RelatedOptionSelect } from './RelatedOptionSelect';

interface UltimateOptionSelectProps {
  navigationService: ApplicationNavigationService;
  product: StoredProduct;
  activeOption?: StoredOption | null;
  /** Also hears of the option that is chosen before the guest chooses, and in place of one that has gone. */
  onOptionChanged: (option: StoredOption | null) => void;
  style?: StyleProp<ViewStyle>;
}

/** The choice among a product's options, in the form that suits them. */
export function UltimateOptionSelect({
  navigationService,
  product,
  activeOption,
  onOptionChanged,
  style,
}: UltimateOptionSelectProps) {
  const options = getProductActiveOptions(product) ?? [];
  const relatedOptions = getOptionsRelated(product);
  // Looked up by ID in the present list, so an option that has gone counts as no choice and the
  // effect below replaces it.
  const selectedOption = options.find(({ ID }) => ID === activeOption?.ID)?.ID;
  // Lets the effect call the latest callback without depending on it; a parent that passes a new
  // function on each render doesn't set the effect off again.
  const tell = useEffectEvent(onOptionChanged);
  useEffect(() => {
    const option = getDefaultOption(product);
    if (!selectedOption && option) tell(option);
  }, [product, selectedOption]);

  // Must stay below the hooks, which have to run in the same order on every render.
  if (options.length === 0) return null;
  const choose = (id: string | null | undefined) =>
    onOptionChanged(id ? getProductOptionById(product, id) : null);
  return (
    <View style={[styles.block, style]}>
      {relatedOptions ? (
        <RelatedOptionSelect
          relatedOptions={relatedOptions}
          options={options}
          selectedOption={selectedOption}
          onChange={choose}
        />
      ) : (
        <OptionSelect
          navigationService={navigationService}
          product={product}
          options={options}
          selectedOption={selectedOption}
          onChange={choose}
        />
      )}
    </View>
  );
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({ block: { padding: sizes.padding, backgroundColor: uiColors.card } });
