import { getOptionName } from '../../menu/options';
import type { StoredOption, StoredProduct } from '../../menu/types';
import type { ApplicationNavigationService } from '../../navigation/ApplicationNavigationService';
import { Theme } from '../../theme/Theme';
import { SelectInput } from '../../ui/widgets/SelectInput';
import { SliderSelect } from '../../ui/widgets/SliderSelect';
import { showProductOptionSelectBottomSheet } from '../opening';
import { optionSliderLooks } from './optionSliderLooks';

interface OptionSelectProps {
  navigationService: ApplicationNavigationService;
  product: StoredProduct;
  options: readonly StoredOption[];
  /** The id of the chosen option. */
  selectedOption?: string | null;
  onChange: (optionId: string | null | undefined) => void;
}

/** More options than these don't fit beside each other. */
const MOST_SEGMENTS = 3;

/** Two or three options side by side. More of them show in a sheet, and here only the chosen one. */
export function OptionSelect({
  navigationService,
  product,
  options,
  selectedOption,
  onChange,
}: OptionSelectProps) {
  const { menu, product: texts } = Theme.dictionary;
  const hasChoice = options.length > 1;
  // Names often end in a blank.
  const labelOf = (option: StoredOption) => getOptionName(option).replace('  ', ' ');

  if (hasChoice && options.length <= MOST_SEGMENTS) {
    return (
      <SliderSelect
        {...optionSliderLooks()}
        items={options.map((option) => ({
          label: labelOf(option),
          data: option.ID,
          disabled: option.Product.InStopList,
          errorMessage: menu.inStopList,
        }))}
        selected={selectedOption}
        onChange={onChange}
        // What shows as chosen is what is ordered, also when the usual option is sold out.
        onAutoChange={onChange}
        disableAutoSelect={!selectedOption}
      />
    );
  }
  return (
    <SelectInput
      singleSliderItem
      data={options.map((option) => ({ label: labelOf(option), value: option.ID }))}
      value={selectedOption}
      rightButtonText={hasChoice ? texts.allOptions : undefined}
      disabled={!hasChoice}
      onPress={() =>
        showProductOptionSelectBottomSheet(navigationService, product, ({ option }) => onChange(option))
      }
    />
  );
}
