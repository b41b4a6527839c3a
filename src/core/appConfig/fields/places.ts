import type { UnknownRecord } from '../../outsideData';
import { setting } from '../setting';

interface ImageBanner {
  readonly type: 'image';
  readonly data: { readonly url: string; readonly width: number; readonly height: number };
}

/** A banner needs its size, to keep its place while it loads. */
const _validateAddressSelectBanner = (sent: unknown): ImageBanner | undefined =>
  setting.record(sent, (banner) =>
    setting.record(banner.data, (data): ImageBanner | undefined => {
      const url = setting.text(data.url);
      const width = setting.number(data.width);
      const height = setting.number(data.height);
      return banner.type === 'image' && url && width && height
        ? { type: 'image', data: { url, width, height } }
        : undefined;
    }),
  );

/** Maps, addresses, restaurants and what is said about delivery. */
export const placesFields = (sent: UnknownRecord) => ({
  /** Without one the application works without maps. */
  mapsApiKey: setting.text(sent.mapsApiKey) || (false as const),
  spareMapsApiKeys: setting.texts(sent.spareMapsApiKeys) || (false as const),
  /** Match streets by the older, looser rules. */
  disableStrictStreet: setting.flag(sent.disableStrictStreet),
  /** Addresses from the map of a lower version can't be used any more. */
  minAddressVersion: setting.number(sent.minAddressVersion),
  customCityFormName: setting.text(sent.customCityFormName),
  hideDeliveryMap: setting.flag(sent.hideDeliveryMap),
  hideDistrictName: setting.flag(sent.hideDistrictName),
  deliveryInactivePolygonError: setting.text(sent.deliveryInactivePolygonError),
  clarifyAddressMessage: setting.text(sent.clarifyAddressMessage),
  selectOrderDeliveryTypeMessage: setting.text(sent.selectOrderDeliveryTypeMessage),
  addressSelectBanner: _validateAddressSelectBanner(sent.addressSelectBanner),

  /** Shown in place of the name of a chain's only restaurant. */
  singleRestaurantCustomName: setting.text(sent.singleRestaurantCustomName) || null,
  showRestaurantsScreen: setting.flag(sent.showRestaurantsScreen),
  /** The blocks of a delivery page, which goes before the other two kinds. */
  deliveryScreenConstructor: sent.deliveryScreenConstructor,
  /** The delivery page is made from `customDeliveryScreen`. */
  showCustomDelivery: setting.flag(sent.showCustomDelivery) || false,
  customDeliveryScreen: sent.customDeliveryScreen,
  clickToCallEnabled: setting.flag(sent.clickToCallEnabled),
  /** Cards are taken by the courier as payment by QR code. */
  enablePaymentTypeQR: setting.flag(sent.enablePaymentTypeQR) || false,
  /** Language codes by restaurant id. */
  usedLanguage: setting.textsById(sent.usedLanguage) || null,
});
