import type { OfferCategory } from '../src/cart/types';
import { idOf } from './data/ids';
import { inLanguage, type Language, type Text } from './data/languages';
import { picture } from './data/pictures';
import type { DemoRestaurant } from './data/restaurants';
import type { Draft } from './state';

interface Variant {
  key: string;
  title: Text;
  /** Off every dish. */
  percent?: number;
  isDeliveryFree?: boolean;
}

/** Larger carts come with an advantage; the guest chooses which. */
const choice = {
  name: ['Ваша выгода', 'Ваша вигода'] as Text,
  from: { RU: 1000, UA: 400 } as Readonly<Record<Language, number>>,
  variants: [
    { key: 'discount', title: ['Скидка 7% на блюда', 'Знижка 7% на страви'], percent: 7 },
    { key: 'delivery', title: ['Бесплатная доставка', 'Безкоштовна доставка'], isDeliveryFree: true },
  ] as readonly Variant[],
};

const groupId = (restaurant: DemoRestaurant): string => idOf('offers', restaurant.Alias);
const variantId = (restaurant: DemoRestaurant, { key }: Variant): string =>
  idOf('offer', restaurant.Alias, key);

export interface Offers {
  groups: readonly OfferCategory[];
  percent: number;
  isDeliveryFree: boolean;
}

/** The offers that a cart of this sum gets, and what the chosen one does. */
export function offersFor(restaurant: DemoRestaurant, draft: Draft, sum: number): Offers {
  const { language } = restaurant;
  if (sum < choice.from[language]) return { groups: [], percent: 0, isDeliveryFree: false };
  const ID = groupId(restaurant);
  const isOff = draft.cancelledOffers.has(ID);
  const chosen = choice.variants.find((variant) => draft.offers.get(ID) === variantId(restaurant, variant));
  const group: OfferCategory = {
    ID,
    Name: inLanguage(language, choice.name),
    OffersSpecifiers: choice.variants.map((variant) => ({
      OfferID: variantId(restaurant, variant),
      SiteTitle: inLanguage(language, variant.title),
      OfferImage: picture('offers', variant.key),
      IsSelected: variant === chosen,
      HideOnSite: false,
    })),
    IsOfferAddItem: false,
    IsOfferSetDiscount: true,
    UserCanceledOffers: isOff,
  };
  const active = isOff ? undefined : chosen;
  return {
    groups: [group],
    percent: active?.percent ?? 0,
    isDeliveryFree: active?.isDeliveryFree ?? false,
  };
}

/** False when there is no such offer. */
export function chooseOffer(restaurant: DemoRestaurant, draft: Draft, group = '', offer = ''): boolean {
  const exists = choice.variants.some((variant) => variantId(restaurant, variant) === offer);
  if (group !== groupId(restaurant) || !exists) return false;
  draft.offers.set(group, offer);
  draft.cancelledOffers.delete(group);
  return true;
}
