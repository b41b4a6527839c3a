/*
 * Works out which offers a cart gets and what they change, afresh on each call from the draft, the
 * restaurant and the sum. The draft holds the only state: the variant chosen for each group, and
 * the groups the guest has cancelled. The discount and free delivery come out of offersFor, while
 * free coffees and the dishes that come with rolls are computed by functions of their own. These
 * check the same cancellations, so a cancelled group loses its effect everywhere.
 */
import type { OfferCategory } from '../src/cart/types';
import type { ImageRef } from '../src/core/pictures';
import type { Nomenclature } from '../src/menu/types';
import { idOf } from './data/ids';
import { inLanguage, type Language, type Text } from './data/languages';
import { dishId } from './data/menu';
import { picture } from './data/pictures';
import type { DemoRestaurant } from './data/restaurants';
import { canCook } from './kitchen';
import { Position, specialsOf } from './specials';
import type { Draft, Line } from './state';

/**
 * Only the variants of the choice offer have their percent and isDeliveryFree read; the other
 * offers take effect through givenUnits and broughtLines.
 */
interface Variant {
  key: string;
  title: Text;
  image: ImageRef;
  /** Off every dish. */
  percent?: number;
  isDeliveryFree?: boolean;
}

interface Offer {
  key: string;
  name: Text;
  /** The guest chooses one; a single one applies by itself. */
  variants: readonly Variant[];
  /**
   * Reported to the page as is and also inverted as the discount flag, so free delivery counts as
   * a discount there.
   */
  addsDish: boolean;
  /** A cart of this sum gets it. */
  isDue: (restaurant: DemoRestaurant, draft: Draft, sum: number) => boolean;
  /** The application doesn't speak of it. */
  isHidden?: boolean;
}

/**
 * Lowest sums, inclusive, by the restaurant's language: a RU cart of 1000 is due the choice, one
 * of 999 is not.
 */
const CHOICE_FROM: Readonly<Record<Language, number>> = { RU: 1000, UA: 400 };

/** Larger carts come with an advantage; the guest chooses which. */
const choice: Offer = {
  key: 'choice',
  name: ['Ваша выгода', 'Ваша вигода'],
  variants: [
    {
      key: 'discount',
      title: ['Скидка 7% на блюда', 'Знижка 7% на страви'],
      image: picture('offers', 'discount'),
      percent: 7,
    },
    {
      key: 'delivery',
      title: ['Бесплатная доставка', 'Безкоштовна доставка'],
      image: picture('offers', 'delivery'),
      isDeliveryFree: true,
    },
  ],
  addsDish: false,
  isDue: ({ language }, _draft, sum) => sum >= CHOICE_FROM[language],
};

const drinkWithRolls: Offer = {
  key: 'rolls',
  name: ['К набору роллов', 'До набору ролів'],
  variants: [
    {
      key: 'cola',
      title: ['Кола к набору роллов', 'Кола до набору ролів'],
      image: picture('dishes', 'cola'),
    },
  ],
  addsDish: true,
  // Looks at the lines alone and ignores the sum, which is why broughtLines can pass 0 for it.
  isDue: (restaurant, draft) => holds(restaurant, draft, ['roll-set']),
};

const coffees = ['americano', 'cappuccino', 'latte'];

/**
 * Free units come on top of the ordered count, one for every two in a line: 2 ordered give 1 free,
 * 3 still give 1, and 4 give 2. An odd count is therefore one short of the next free unit.
 */
const thirdCoffee: Offer = {
  key: 'coffee',
  name: ['Третий кофе', 'Третя кава'],
  variants: [
    {
      key: 'third',
      title: ['Каждый третий кофе в подарок', 'Кожна третя кава в подарунок'],
      image: picture('dishes', 'cappuccino'),
    },
  ],
  addsDish: true,
  isDue: (restaurant, draft) => holds(restaurant, draft, coffees),
  isHidden: true,
};

const offers: readonly Offer[] = [choice, drinkWithRolls, thirdCoffee];

/**
 * The restaurant's alias is part of the id, so the same offer has a separate id for each
 * restaurant. Choices and cancellations in the draft are stored under this id.
 */
const groupId = (restaurant: DemoRestaurant, { key }: Offer): string => idOf('offers', restaurant.Alias, key);
const variantId = (restaurant: DemoRestaurant, { key }: Variant): string =>
  idOf('offer', restaurant.Alias, key);

const isOff = (restaurant: DemoRestaurant, draft: Draft, offer: Offer): boolean =>
  draft.cancelledOffers.has(groupId(restaurant, offer));

/**
 * Lines that the guest has taken out stay in the draft but don't count, so an offer stops being
 * due once its last matching line is out.
 */
function holds(restaurant: DemoRestaurant, draft: Draft, dishes: readonly string[]): boolean {
  const ids = dishes.map((dish) => dishId(restaurant, dish));
  return draft.lines.some((line) => !line.isTakenOut && ids.includes(line.productId));
}

/**
 * Compares the product alone and doesn't look at isTakenOut; callers that care must check it
 * themselves.
 */
const isCoffee = (restaurant: DemoRestaurant, { productId }: Line): boolean =>
  coffees.some((dish) => dishId(restaurant, dish) === productId);

/** Units that come free on top of those that the guest has ordered. */
export const givenUnits = (restaurant: DemoRestaurant, draft: Draft, line: Line): number =>
  isCoffee(restaurant, line) && !isOff(restaurant, draft, thirdCoffee) ? Math.floor(line.count / 2) : 0;

export const coffeeNote = (restaurant: DemoRestaurant): string =>
  inLanguage(restaurant.language, ['Каждый третий в подарок', 'Кожна третя в подарунок']);

/** One more coffee brings another one. */
export const isCoffeeMissing = (restaurant: DemoRestaurant, draft: Draft): boolean =>
  !isOff(restaurant, draft, thirdCoffee) &&
  draft.lines.some((line) => !line.isTakenOut && isCoffee(restaurant, line) && line.count % 2 === 1);

/** Lines that stand in the cart only because an offer puts them there. */
export function broughtLines(restaurant: DemoRestaurant, menu: Nomenclature, draft: Draft): Line[] {
  if (isOff(restaurant, draft, drinkWithRolls) || !drinkWithRolls.isDue(restaurant, draft, 0)) return [];
  // The line id is derived from the product, not drawn at random, so that the same line can be
  // recognised when the cart is computed again. Dishes that canCook turns down are left out.
  return specialsOf(restaurant.ID, Position.Default)
    .map(({ product }) => ({
      id: idOf('brought', product.ID),
      productId: product.ID,
      count: 1,
      modifiers: {},
      slots: [],
    }))
    .filter((line) => canCook(menu, line));
}

/** A guest who takes such a line out doesn't want its offer. */
export const declineBrought = (restaurant: DemoRestaurant, draft: Draft): void => {
  // Cancels the whole group, so all the brought lines go together. Choosing the offer again
  // through chooseOffer brings them back.
  draft.cancelledOffers.add(groupId(restaurant, drinkWithRolls));
};

export interface Offers {
  groups: readonly OfferCategory[];
  percent: number;
  isDeliveryFree: boolean;
}

/** The offers that a cart of this sum gets, and what the chosen ones do. */
export function offersFor(restaurant: DemoRestaurant, draft: Draft, sum: number): Offers {
  const { language } = restaurant;
  const due = offers.filter((offer) => offer.isDue(restaurant, draft, sum));
  // The draft keeps a choice even when the sum has since dropped, so a variant found here isn't
  // necessarily in force.
  const chosen = choice.variants.find(
    (variant) => draft.offers.get(groupId(restaurant, choice)) === variantId(restaurant, variant),
  );
  // A RU guest who picks the discount at 1200 and then goes down to 900 gets percent 0; back at
  // 1000 the 7 applies again without a new choice. The includes test compares objects, so it
  // relies on offers holding this very choice.
  const active = due.includes(choice) && !isOff(restaurant, draft, choice) ? chosen : undefined;
  // Cancelled groups that are due stay in the list, marked as such, and a single variant still
  // shows as selected there.
  return {
    groups: due.map((offer) => ({
      ID: groupId(restaurant, offer),
      Name: inLanguage(language, offer.name),
      OffersSpecifiers: offer.variants.map((variant) => ({
        OfferID: variantId(restaurant, variant),
        SiteTitle: inLanguage(language, variant.title),
        OfferImage: variant.image,
        IsSelected: offer.variants.length === 1 || variant === chosen,
        HideOnSite: offer.isHidden ?? false,
      })),
      IsOfferAddItem: offer.addsDish,
      IsOfferSetDiscount: !offer.addsDish,
      UserCanceledOffers: isOff(restaurant, draft, offer),
    })),
    percent: active?.percent ?? 0,
    isDeliveryFree: active?.isDeliveryFree ?? false,
  };
}

/** False when there is no such offer. */
export function chooseOffer(restaurant: DemoRestaurant, draft: Draft, group = '', variant = ''): boolean {
  // The variant must belong to the named group. Whether the offer is due isn't checked here, as
  // offersFor decides that each time.
  const exists = offers.some(
    (offer) =>
      groupId(restaurant, offer) === group &&
      offer.variants.some((one) => variantId(restaurant, one) === variant),
  );
  if (!exists) return false;
  draft.offers.set(group, variant);
  // Choosing takes back an earlier cancellation; without this the new choice would be stored but
  // have no effect.
  draft.cancelledOffers.delete(group);
  return true;
}
