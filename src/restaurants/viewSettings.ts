import { setting } from '../core/appConfig/setting';
import { type CurrencyInfo, globals } from '../core/globals';
import { number, records, type UnknownRecord } from '../core/outsideData';
import { language } from '../theme/language';

/** The settings that screens act on, one line each. A switch that the server doesn't send is off. */
const readFields = (sent: UnknownRecord) => ({
  // Fields of a delivery address: left out, or must be filled in
  apartmentHidden: setting.flag(sent.ApartmentHidden),
  apartmentRequired: setting.flag(sent.ApartmentRequired),
  corpusHidden: setting.flag(sent.CorpusHidden),
  corpusRequired: setting.flag(sent.CorpusRequired),
  doorwayHidden: setting.flag(sent.DoorwayHidden),
  doorwayRequired: setting.flag(sent.DoorwayRequired),
  floorHidden: setting.flag(sent.FloorHidden),
  floorRequired: setting.flag(sent.FloorRequired),
  intercomHidden: setting.flag(sent.IntercomHidden),
  intercomRequired: setting.flag(sent.IntercomRequired),

  // Whether a delivery address says what kind it is, and the kinds to choose from: without one nobody could answer
  orderDeliveryTypeEnable: Boolean(
    sent.OrderDeliveryTypeEnable &&
      (sent.OrderDeliveryTypeShowFlat || sent.OrderDeliveryTypeShowHouse || sent.OrderDeliveryTypeShowOrg),
  ),
  orderDeliveryTypeShowFlat: setting.flag(sent.OrderDeliveryTypeShowFlat) ?? false,
  orderDeliveryTypeShowHouse: setting.flag(sent.OrderDeliveryTypeShowHouse) ?? false,
  orderDeliveryTypeShowOrg: setting.flag(sent.OrderDeliveryTypeShowOrg) ?? false,

  // Menu and cart
  showMenuSearch: setting.flag(sent.HeaderEnableSearch) ?? false,
  CartExtraPriceStrikethrough: setting.flag(sent.CartExtraPriceStrikethrough),
  cartExtraUseLongNames: setting.flag(sent.CartExtraUseLongNames),
  cartExtraShowDesc: setting.flag(sent.CartExtraShowDesc),
  promocodeHidden: setting.flag(sent.PromocodeHidden),
  theme: setting.record(sent.Theme, (theme) => ({
    OfferCartMessageTextBackgroundColor: setting.text(theme.OfferCartMessageTextBackgroundColor),
    OfferCartMessageTextColor: setting.text(theme.OfferCartMessageTextColor),
    SearchHighlightBackgroundColor: setting.text(theme.SearchHighlightBackgroundColor),
  })),

  // The order
  personalInfoEmailFieldHidden: setting.flag(sent.PersonalInfoEmailFieldHidden),
  personalInfoEmailFieldRequired: setting.flag(sent.PersonalInfoEmailFieldRequired),
  personalInfoPersonCountHidden: setting.flag(sent.PersonalInfoPersonCountHidden),
  personalInfoShowNoCutleryOption: setting.flag(sent.PersonalInfoShowNoCutleryOption),
  receiptSendTypes: records(sent.ReceiptSendTypes, ({ SortWeight, Type }) => ({
    SortWeight: number(SortWeight) ?? 0,
    Type: number(Type) ?? 0,
  })),
  currency: setting.text(sent.Currency),

  // Delays
  averageTimeWarningWhenThereIsDelay: setting.flag(sent.AverageTimeWarningWhenThereIsDelay) ?? false,
  averageTimeDisplayWarning: setting.flag(sent.AverageTimeDisplayWarning) ?? false,
  /** Minutes of delay from which on the guest is warned. */
  averageTimeDisplayWarningThreshold: setting.number(sent.AverageTimeDisplayWarningThreshold) ?? 0,

  // The guest's own pages, and his reviews
  cabinetShowNotifySms: setting.flag(sent.CabinetShowNotifySms),
  cabinetShowNotifyEmail: setting.flag(sent.CabinetShowNotifyEmail),
  feedbackShowDepartments: setting.flag(sent.FeedbackShowDepartments) ?? false,
});

const TENGE: CurrencyInfo = {
  main: { usual: 'тенге', short: 'тг', sign: '₸', icon: 'tenge' },
  points: { sign: 'Б' },
};

/** Gives the service the fields, which `setSettings` fills. */
const SettingsRecord = class {} as new () => Partial<ReturnType<typeof readFields>>;

/** What a restaurant's shop shows, decided on its server. */
export abstract class ViewSettingsService extends SettingsRecord {
  /** The server's record with all that it holds, for support staff. */
  sent: UnknownRecord = {};

  constructor() {
    super();
    if (new.target === ViewSettingsService) {
      throw new TypeError('Cannot construct View Settings Service directly');
    }
  }

  static _getName(): string {
    return 'viewSettingsService';
  }

  async setSettings(_settings: UnknownRecord): Promise<void> {}
}

export class ZelvosettingsService extends ViewSettingsService {
  /** What the server no longer sends becomes unset again. */
  override async setSettings(sent: UnknownRecord): Promise<void> {
    Object.assign(this, readFields(sent), { sent });
    globals.currency = this.currency === 'tenge' ? TENGE : language.dictionary.currency;
  }
}
