import { flag, isRecord, number, text, type UnknownRecord } from '../../core/outsideData';

/** The settings that the application acts on, one line each. */
export const settingsFields = (sent: UnknownRecord) => ({
  /** A `BonusSystems` value. */
  AuthType: number(sent.AuthType),
  AuthVariants: numbers(sent.AuthVariants),
  CaptchaType: sent.CaptchaType === 'yandex' ? ('yandex' as const) : ('google' as const),
  ReCaptchaV3SiteKey: text(sent.ReCaptchaV3SiteKey),
  ReCaptchaV2SiteKey: text(sent.ReCaptchaV2SiteKey),
  ReCaptchaForceV2: flag(sent.ReCaptchaForceV2),
  YandexCaptchaClientKey: text(sent.YandexCaptchaClientKey),
  YandexCaptchaInvisible: flag(sent.YandexCaptchaInvisible),
  MindboxEnabled: flag(sent.MindboxEnabled),
  MindboxIPhoneEndpoint: text(sent.MindboxIPhoneEndpoint),
  MindboxAndroidEndpoint: text(sent.MindboxAndroidEndpoint),
  MindboxDomainApi: text(sent.MindboxDomainApi),
  AddressSelectOptions: addressSelectOptions(sent.AddressSelectOptions),
  /** Streets must be picked from the server's street list of the city. */
  LoadStreets: flag(sent.LoadStreets),
  BonusSystemEnabled: flag(sent.BonusSystemEnabled),
  YandexMapKey: text(sent.YandexMapKey),
  OneStageCart: flag(sent.OneStageCart),
  AllowDisableCallback: flag(sent.AllowDisableCallback),
  /** 0 unset, 1 call back, 2 don't call back. */
  CallbackNeeded: number(sent.CallbackNeeded),
  ServiceFeeEnabled: flag(sent.ServiceFeeEnabled),
  ServiceFeePrice: number(sent.ServiceFeePrice),
  PriorityServiceDeliveryEnabled: flag(sent.PriorityServiceDeliveryEnabled),
  PriorityServicePickupEnabled: flag(sent.PriorityServicePickupEnabled),
  PriorityServiceDeliveryPrice: number(sent.PriorityServiceDeliveryPrice),
  PriorityServicePickupPrice: number(sent.PriorityServicePickupPrice),
  /** The restaurant's offset from UTC, in hours. */
  GMT: number(sent.GMT),
  ForbiddenToChangePhoneNumber: flag(sent.ForbiddenToChangePhoneNumber),
  WebimEnabled: flag(sent.WebimEnabled),
  WebimAccountName: text(sent.WebimAccountName),
  QRAuthorizationEnabled: flag(sent.QRAuthorizationEnabled),
});

/** The others stay as sent, for the support screens. */
export const readSettings = (answer: unknown) =>
  isRecord(answer) ? { ...answer, ...settingsFields(answer) } : undefined;

function numbers(sent: unknown): readonly number[] | undefined {
  if (!Array.isArray(sent)) return undefined;
  return sent.map(number).filter((value) => value !== undefined);
}

function addressSelectOptions(sent: unknown) {
  if (!isRecord(sent)) return undefined;
  return {
    ShowAddressSelectAtEntrance: flag(sent.ShowAddressSelectAtEntrance) ?? false,
    AddressMustBeSelectedAtEntrance: flag(sent.AddressMustBeSelectedAtEntrance) ?? false,
    ShowAddressSelectBeforeProductAdded: flag(sent.ShowAddressSelectBeforeProductAdded) ?? false,
    AddressMustBeSelectedBeforeProductAdded: flag(sent.AddressMustBeSelectedBeforeProductAdded) ?? false,
    /** The delivery map keeps to this rectangle unless one of the four is 0. */
    AddressSelectMapBound: isRecord(sent.AddressSelectMapBound)
      ? mapBound(sent.AddressSelectMapBound)
      : undefined,
  };
}

/** In degrees. A corner that isn't known is 0, which means no bound. */
const mapBound = (sent: UnknownRecord) => ({
  TopLeftLat: number(sent.TopLeftLat) ?? 0,
  TopLeftLng: number(sent.TopLeftLng) ?? 0,
  BottomRightLat: number(sent.BottomRightLat) ?? 0,
  BottomRightLng: number(sent.BottomRightLng) ?? 0,
});
