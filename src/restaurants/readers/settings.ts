import { flag, isRecord, number, text, type UnknownRecord } from '../../core/outsideData';
import type { AddressSelectOptions, RestaurantSettings } from '../types';

/** The settings that the application acts on, checked; the others stay as sent, for the support screens. */
export function readSettings(answer: unknown): RestaurantSettings | undefined {
  if (!isRecord(answer)) return undefined;
  return {
    ...answer,
    AuthType: number(answer.AuthType),
    AuthVariants: numbers(answer.AuthVariants),
    CaptchaType: answer.CaptchaType === 'yandex' ? 'yandex' : 'google',
    ReCaptchaV3SiteKey: text(answer.ReCaptchaV3SiteKey),
    ReCaptchaV2SiteKey: text(answer.ReCaptchaV2SiteKey),
    ReCaptchaForceV2: flag(answer.ReCaptchaForceV2),
    YandexCaptchaClientKey: text(answer.YandexCaptchaClientKey),
    YandexCaptchaInvisible: flag(answer.YandexCaptchaInvisible),
    MindboxEnabled: flag(answer.MindboxEnabled),
    MindboxIPhoneEndpoint: text(answer.MindboxIPhoneEndpoint),
    MindboxAndroidEndpoint: text(answer.MindboxAndroidEndpoint),
    MindboxDomainApi: text(answer.MindboxDomainApi),
    AddressSelectOptions: addressSelectOptions(answer.AddressSelectOptions),
    LoadStreets: flag(answer.LoadStreets),
    BonusSystemEnabled: flag(answer.BonusSystemEnabled),
    YandexMapKey: text(answer.YandexMapKey),
    OneStageCart: flag(answer.OneStageCart),
    AllowDisableCallback: flag(answer.AllowDisableCallback),
    CallbackNeeded: number(answer.CallbackNeeded),
    ServiceFeeEnabled: flag(answer.ServiceFeeEnabled),
    ServiceFeePrice: number(answer.ServiceFeePrice),
    PriorityServiceDeliveryEnabled: flag(answer.PriorityServiceDeliveryEnabled),
    PriorityServicePickupEnabled: flag(answer.PriorityServicePickupEnabled),
    PriorityServiceDeliveryPrice: number(answer.PriorityServiceDeliveryPrice),
    PriorityServicePickupPrice: number(answer.PriorityServicePickupPrice),
    GMT: number(answer.GMT),
    ForbiddenToChangePhoneNumber: flag(answer.ForbiddenToChangePhoneNumber),
    WebimEnabled: flag(answer.WebimEnabled),
    WebimAccountName: text(answer.WebimAccountName),
    QRAuthorizationEnabled: flag(answer.QRAuthorizationEnabled),
  };
}

function numbers(sent: unknown): readonly number[] | undefined {
  if (!Array.isArray(sent)) return undefined;
  return sent.map(number).filter((value) => value !== undefined);
}

function addressSelectOptions(sent: unknown): AddressSelectOptions | undefined {
  if (!isRecord(sent)) return undefined;
  return {
    ShowAddressSelectAtEntrance: flag(sent.ShowAddressSelectAtEntrance) ?? false,
    AddressMustBeSelectedAtEntrance: flag(sent.AddressMustBeSelectedAtEntrance) ?? false,
    ShowAddressSelectBeforeProductAdded: flag(sent.ShowAddressSelectBeforeProductAdded) ?? false,
    AddressMustBeSelectedBeforeProductAdded: flag(sent.AddressMustBeSelectedBeforeProductAdded) ?? false,
    ...(isRecord(sent.AddressSelectMapBound) && {
      AddressSelectMapBound: mapBound(sent.AddressSelectMapBound),
    }),
  };
}

/** A corner that isn't known is 0, which means no bound. */
const mapBound = (sent: UnknownRecord) => ({
  TopLeftLat: number(sent.TopLeftLat) ?? 0,
  TopLeftLng: number(sent.TopLeftLng) ?? 0,
  BottomRightLat: number(sent.BottomRightLat) ?? 0,
  BottomRightLng: number(sent.BottomRightLng) ?? 0,
});
