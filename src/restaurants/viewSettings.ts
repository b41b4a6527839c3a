import { type CurrencyInfo, globals } from '../core/globals';
import { language } from '../theme/language';

/** The server's names, in its order. Nothing else that it sends is taken over. */
const SERVER_KEYS = `
  AccountPresentsMax ApartmentHidden ApartmentRequired DoorwayHidden DoorwayRequired CorpusHidden CorpusRequired
  BuildingHidden BuildingRequired IntercomHidden IntercomRequired FloorHidden FloorRequired
  AdditionalInfoShowAsColumn AppsUseWhiteLogo CitySelectDisplay CitySelectShowSearch CitySelectShowOnEntrance
  CitySelectShowOnce CitySelectShowCloseButton MenuNotificationLimit MenuNotificationDurationMS
  MenuPageButtonColorInvert MenuPageImageZoom ConstructorPageModsType ConstructorPageModsLayout
  ConstructorPageShowRemainingMods ConstructorPagePhotoTakeHalf ConstructorPageModsOneType
  ConstructorPageModsOneLayout ConstructorPageModsShowCount ConstructorPageShowPriceOfMods
  ConstructorPageShowHorizontalLineCategories ConstructorPageModsShowMinus ConstructorPageShowPriceOnButton
  ConstructorPageShowModDescription ConstructorPageShowRecommended CartFirstStep CartSecondStep AgreementLink
  LoginPersonalCabinetLink CartExtraProductsMax CartExtraPriceStrikethrough CartExtraUseLongNames CartExtraShowDesc
  CartShowBirthdayGifts CartSortingEnabled CartSortByTotalPrice OrderCompleteView OrderCompleteHidePrint
  OrderCompleteHideNumber OrderCompleteHideStatus OrderCompleteShowApps OrderCompleteShowSocial
  OrderCompleteShowAdditional OrderCompleteShowProductDesc OrderCompleteAdditionalBackground
  OrderCompleteAppsBackground OrderCompleteSocialBackground SavedAddressHidden SmallBasketCounterHidden
  FloatBasketAlwaysShow FloatBasketHidden FloatBasketPlaceAtBottom TotalSummaryOpenByDefault
  StreetListAutocompleteMinChars StreetListAutocompleteNumber AddressPopupShowLoginButton OrderTypeVariant
  LoginShowOnEntrance LoginShowCloseButton LoginShowUserNameInButton LoginShowAsLink PersonalInfoAskForConsent
  PersonalInfoEmailFieldHidden PersonalInfoEmailFieldRequired PersonalInfoPersonCountHidden
  PersonalInfoPersonCountRequired PersonalInfoShowNoCutleryOption CabinetShowNotifySms CabinetShowNotifyEmail
  PhoneCountry Currency PromocodeHidden ShowTerminalsAsSelect ShowDisabledTerminals ShowCityInTerminalSelect
  ShowGratuity ChangeRequired GratuityRequired ShowName ShowGender ShowEmail ShowNotifyAllow ShowSurname
  ShowPatronymic ShowBDay SmallBasketShowOnHover SmallBasketShowPromoByDefault SmallBasketHideOnClickOutside
  SmallBasketShowIcon SmallBasketShowMode SnowAmount SnowColor SnowEnabled SnowImages SnowOpacity SnowSize SnowSpeed
  SnowWind YaMapsEnableZoomOnScroll YaMapsShowSearchControl YaMapsShowZoomControl YaMapsEnableAutoDetect
  YaMapsShowTrafficControl YaMapsShowTypeSelector YaMapsPinColor YaMapsPolygonOpacity YaMapsPinIcon
  YaMapsSelectedPinColor YaMapsShowRouteButtonControl YaMapsType YaMapsZoom PhoneCodeOverride PhoneMaskOverride
  MenuLink Theme AverageTimeDisplayInCart AverageTimeDisplayInPopup AverageTimeDisplayInHeader
  AverageTimeWarningWhenThereIsDelay AverageTimeDisplayWarning AverageTimeDisplayWarningThreshold
  OrderDeliveryTypeEnable OrderDeliveryTypeShowFlat OrderDeliveryTypeShowHouse OrderDeliveryTypeShowOrg
  ReceiptSendTypes HeaderEnableSearch FeedbackShowDepartments
`
  .trim()
  .split(/\s+/);

/** Fields that aren't called by the server's name with a small first letter. */
const FIELD_NAMES = new Map([
  ['CartExtraPriceStrikethrough', 'CartExtraPriceStrikethrough'],
  ['ShowName', 'registrationShowName'],
  ['ShowGender', 'registrationShowGender'],
  ['ShowEmail', 'registrationShowEmail'],
  ['ShowNotifyAllow', 'registrationShowNotifyAllow'],
  ['ShowSurname', 'registrationShowSurname'],
  ['ShowPatronymic', 'registrationShowPatronymic'],
  ['ShowBDay', 'registrationShowBDay'],
  ['HeaderEnableSearch', 'showMenuSearch'],
]);

const DEFAULTS: Partial<ViewSettingsService> = {
  averageTimeWarningWhenThereIsDelay: false,
  averageTimeDisplayWarning: false,
  averageTimeDisplayWarningThreshold: 0,
  orderDeliveryTypeEnable: false,
  orderDeliveryTypeShowFlat: false,
  orderDeliveryTypeShowHouse: false,
  orderDeliveryTypeShowOrg: false,
  showMenuSearch: false,
  feedbackShowDepartments: false,
};

const TENGE: CurrencyInfo = {
  main: { usual: 'тенге', short: 'тг', sign: '₸', icon: 'tenge' },
  points: { sign: 'Б' },
};

const fieldName = (key: string) => FIELD_NAMES.get(key) ?? key.charAt(0).toLowerCase() + key.slice(1);

/**
 * What a restaurant's shop shows, decided on its server. A switch that the server doesn't send is off.
 * Only the settings that screens act on are declared.
 */
export abstract class ViewSettingsService {
  /** Fields of a delivery address: left out, or must be filled in. */
  apartmentHidden?: boolean;
  apartmentRequired?: boolean;
  corpusHidden?: boolean;
  corpusRequired?: boolean;
  doorwayHidden?: boolean;
  doorwayRequired?: boolean;
  floorHidden?: boolean;
  floorRequired?: boolean;
  intercomHidden?: boolean;
  intercomRequired?: boolean;

  /** Cards of additional products in the cart. */
  CartExtraPriceStrikethrough?: boolean;
  cartExtraUseLongNames?: boolean;
  cartExtraShowDesc?: boolean;

  /** The guest's details in the order form. */
  personalInfoEmailFieldHidden?: boolean;
  personalInfoEmailFieldRequired?: boolean;
  personalInfoPersonCountHidden?: boolean;
  personalInfoShowNoCutleryOption?: boolean;

  cabinetShowNotifySms?: boolean;
  cabinetShowNotifyEmail?: boolean;
  currency?: string;
  promocodeHidden?: boolean;
  theme?: {
    OfferCartMessageTextBackgroundColor?: string;
    OfferCartMessageTextColor?: string;
    SearchHighlightBackgroundColor?: string;
  };

  averageTimeWarningWhenThereIsDelay?: boolean;
  averageTimeDisplayWarning?: boolean;
  /** Minutes of delay from which on the guest is warned. */
  averageTimeDisplayWarningThreshold?: number;

  /** Whether a delivery address says what kind it is, and the kinds to choose from. */
  orderDeliveryTypeEnable?: boolean;
  orderDeliveryTypeShowFlat?: boolean;
  orderDeliveryTypeShowHouse?: boolean;
  orderDeliveryTypeShowOrg?: boolean;

  receiptSendTypes?: readonly { readonly Type: number; readonly SortWeight: number }[];
  showMenuSearch?: boolean;
  feedbackShowDepartments?: boolean;

  constructor() {
    if (new.target === ViewSettingsService) {
      throw new TypeError('Cannot construct View Settings Service directly');
    }
  }

  static _getName(): string {
    return 'viewSettingsService';
  }

  async setSettings(_settings: Readonly<Record<string, unknown>>): Promise<void> {}
}

export class ZelvosettingsService extends ViewSettingsService {
  /** Takes over the server's record whole: what it no longer sends becomes unset again. */
  override async setSettings(settings: Readonly<Record<string, unknown>>): Promise<void> {
    const fields = SERVER_KEYS.map((key) => {
      const name = fieldName(key);
      return [name, settings[key] ?? DEFAULTS[name as keyof typeof DEFAULTS]];
    });
    Object.assign(this, Object.fromEntries(fields));
    globals.currency = this.currency === 'tenge' ? TENGE : language.dictionary.currency;
  }
}
