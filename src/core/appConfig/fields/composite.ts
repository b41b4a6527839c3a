import type { UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** Products that guests put together: constructors, halves, quarters, combos. */
export const compositeFields = (sent: UnknownRecord) => ({
  showConstructorBgImage: setting.flag(sent.showConstructorBgImage) || false,
  /** Constructors without the background picture. */
  ignoreBigConstructorBGImageList: setting.texts(sent.ignoreBigConstructorBGImageList) || [],
  constructorImageAddHeight: setting.number(sent.constructorImageAddHeight) || 0,
  constructorModifierNameRows: setting.number(sent.constructorModifierNameRows) || 2,
  disableConstructorModifiersRemoveStyle: setting.flag(sent.disableConstructorModifiersRemoveStyle) || false,
  constructorModifiersCategoryBackground: setting.text(sent.constructorModifiersCategoryBackground),
  modifierBackground: setting.text(sent.modifierBackground),
  optionSelectBackground: setting.text(sent.optionSelectBackground),
  sliderSelectorColor: setting.text(sent.sliderSelectorColor),
  sliderSelectorTextColor: setting.text(sent.sliderSelectorTextColor),
  appTextColor: setting.text(sent.appTextColor),
  /** Of screens. */
  backgroundColor: setting.color(sent.backgroundColor),
  disableComboAutoSelect: setting.flag(sent.disableComboAutoSelect),
  hideComboMacros: setting.flag(sent.hideComboMacros),
  /** Share of the height that is there. */
  comboItemHeightPerc: setting.number(sent.comboItemHeightPerc) ?? 0.7,
  /** Degrees by which the halves' picture is tilted. */
  halvesRotateX: setting.number(sent.halvesRotateX),
  quarterRotateX: setting.number(sent.quarterRotateX),
  /** Share of its height by which a tilted quarter is moved. */
  quarterRotatedPositionRatio: setting.number(sent.quarterRotatedPositionRatio),
});
