import type { UnknownRecord } from '../../outsideData';
import { flag, number, text, texts } from './values';

/** Products that guests put together: constructors, halves, quarters, combos. */
export const compositeFields = (sent: UnknownRecord) => ({
  showConstructorBgImage: flag(sent.showConstructorBgImage) || false,
  /** Constructors without the background picture. */
  ignoreBigConstructorBGImageList: texts(sent.ignoreBigConstructorBGImageList) || [],
  constructorImageAddHeight: number(sent.constructorImageAddHeight) || 0,
  constructorModifierLargeTitles: flag(sent.constructorModifierLargeTitles) || false,
  constructorModifierNameRows: number(sent.constructorModifierNameRows) || 2,
  disableConstructorModifiersRemoveStyle: flag(sent.disableConstructorModifiersRemoveStyle) || false,
  constructorModifiersCategoryBackground: text(sent.constructorModifiersCategoryBackground),
  modifierBackground: text(sent.modifierBackground),
  optionSelectBackground: text(sent.optionSelectBackground),
  sliderSelectorColor: text(sent.sliderSelectorColor),
  sliderSelectorTextColor: text(sent.sliderSelectorTextColor),
  appTextColor: text(sent.appTextColor),
  /** Of screens. */
  backgroundColor: text(sent.backgroundColor),
  disableComboAutoSelect: flag(sent.disableComboAutoSelect),
  hideComboMacros: flag(sent.hideComboMacros),
  /** Share of the height that is there. */
  comboItemHeightPerc: number(sent.comboItemHeightPerc) ?? 0.7,
  /** Degrees by which the halves' picture is tilted. */
  halvesRotateX: number(sent.halvesRotateX),
  quarterRotateX: number(sent.quarterRotateX),
  /** Share of its height by which a tilted quarter is moved. */
  quarterRotatedPositionRatio: number(sent.quarterRotatedPositionRatio),
});
