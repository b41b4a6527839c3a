import { list, type UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

/** What servers still send and nothing acts on. Support staff see it on the debug screen. */
export const fieldsWithoutEffect = (sent: UnknownRecord) => ({
  visibleCaptcha: sent.visibleCaptcha ?? false,
  scalePresentsHeight: setting.number(sent.scalePresentsHeight) || (false as const),
  checkGiftsRangeOnCartStateChange: setting.flag(sent.checkGiftsRangeOnCartStateChange) || false,
  defaultCallbackState: setting.flag(sent.defaultCallbackState) || false,
  ignoreCallbackFor: setting.texts(sent.ignoreCallbackFor) || (false as const),
  personsCountLimit: setting.number(sent.personsCountLimit) || 10,
  orderEmailRequired: setting.flag(sent.orderEmailRequired),
  orderTimeInterval: setting.number(sent.orderTimeInterval) || 5,
  paymentMerchants: sent.paymentMerchants || false,
  googlePayMinVersion: sent.googlePayMinVersion || false,
  applePayMinVersion: sent.applePayMinVersion || false,
  alfaBankGooglePay: setting.flag(sent.alfaBankGooglePay) || false,
  ignoreSpecialPaysPriority: setting.flag(sent.ignoreSpecialPaysPriority) || false,
  useProgressOrderStatus: setting.flag(sent.useProgressOrderStatus) || false,
  constructorModifierLargeTitles: setting.flag(sent.constructorModifierLargeTitles) || false,
  feedbackScreenEnabled: setting.flag(sent.feedbackScreenEnabled) || false,
  // These two are fixed.
  singlePageMenu: false,
  hideMacrosPerWeight: true,
  customModifiersButtonName: setting.text(sent.customModifiersButtonName) || (false as const),
  customAddIngredientsMessage: setting.text(sent.customAddIngredientsMessage) || (false as const),
  forceRelatedOptions: setting.flag(sent.forceRelatedOptions),
  useRandomMapsApiKey: setting.flag(sent.useRandomMapsApiKey) || false,
  useCleanMapStreets: setting.flag(sent.useCleanMapStreets) || false,
  requiredAddressFields: list(sent.requiredAddressFields) || [],
  aggregator: setting.flag(sent.aggregator) || false,
  aggregatorSingleRestaurantId: setting.text(sent.aggregatorSingleRestaurantId) || (false as const),
  otherDeliveryName: setting.text(sent.otherDeliveryName) || (false as const),
});
