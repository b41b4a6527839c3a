import { AppConfigService } from '../../core/AppConfigService';

/** Some restaurants have their own colours for the choice between a dish's options. */
export function optionSliderLooks() {
  const { optionSelectBackground, sliderSelectorColor, sliderSelectorTextColor } =
    AppConfigService.getInstance();
  return {
    ...(optionSelectBackground && { style: { backgroundColor: optionSelectBackground } }),
    ...(sliderSelectorColor && { sliderStyle: { backgroundColor: sliderSelectorColor } }),
    ...(sliderSelectorTextColor && { activeTextColor: sliderSelectorTextColor }),
  };
}
