import { list, type UnknownRecord } from '../../outsideData';
import { flag, number, record, text, texts, textsById } from './values';

interface ImageBanner {
  readonly type: 'image';
  readonly data: { readonly url: string; readonly width: number; readonly height: number };
}

/** A banner needs its size, to keep its place while it loads. */
const _validateAddressSelectBanner = (sent: unknown): ImageBanner | undefined =>
  record(sent, (banner) =>
    record(banner.data, (data): ImageBanner | undefined => {
      const url = text(data.url);
      const width = number(data.width);
      const height = number(data.height);
      return banner.type === 'image' && url && width && height
        ? { type: 'image', data: { url, width, height } }
        : undefined;
    }),
  );

/** Maps, addresses, restaurants and what is said about delivery. */
export const placesFields = (sent: UnknownRecord) => ({
  /** Without one the application works without maps. */
  mapsApiKey: text(sent.mapsApiKey) || (false as const),
  spareMapsApiKeys: texts(sent.spareMapsApiKeys) || (false as const),
  useRandomMapsApiKey: flag(sent.useRandomMapsApiKey) || false,
  /** Match streets by the older, looser rules. */
  disableStrictStreet: flag(sent.disableStrictStreet),
  useCleanMapStreets: flag(sent.useCleanMapStreets) || false,
  /** Addresses from the map of a lower version can't be used any more. */
  minAddressVersion: number(sent.minAddressVersion),
  requiredAddressFields: list(sent.requiredAddressFields) || [],
  customCityFormName: text(sent.customCityFormName),
  hideDeliveryMap: flag(sent.hideDeliveryMap),
  hideDistrictName: flag(sent.hideDistrictName),
  deliveryInactivePolygonError: text(sent.deliveryInactivePolygonError),
  clarifyAddressMessage: text(sent.clarifyAddressMessage),
  selectOrderDeliveryTypeMessage: text(sent.selectOrderDeliveryTypeMessage),
  addressSelectBanner: _validateAddressSelectBanner(sent.addressSelectBanner),

  aggregator: flag(sent.aggregator) || false,
  aggregatorSingleRestaurantId: text(sent.aggregatorSingleRestaurantId) || (false as const),
  /** Shown in place of the name of a chain's only restaurant. */
  singleRestaurantCustomName: text(sent.singleRestaurantCustomName) || null,
  showRestaurantsScreen: flag(sent.showRestaurantsScreen),
  /** The blocks of a delivery page, which goes before the other two kinds. */
  deliveryScreenConstructor: sent.deliveryScreenConstructor,
  /** The delivery page is made from `customDeliveryScreen`. */
  showCustomDelivery: flag(sent.showCustomDelivery) || false,
  customDeliveryScreen: sent.customDeliveryScreen,
  clickToCallEnabled: flag(sent.clickToCallEnabled),
  /** Cards are taken by the courier as payment by QR code. */
  enablePaymentTypeQR: flag(sent.enablePaymentTypeQR) || false,
  otherDeliveryName: text(sent.otherDeliveryName) || (false as const),
  /** Language codes by restaurant id. */
  usedLanguage: textsById(sent.usedLanguage) || null,
});
