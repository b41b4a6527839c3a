import { createHash } from 'node:crypto';
import { type CartSum, type ClientState, MessageType, type OptionalService } from '../src/cart/types';
import type { Nomenclature } from '../src/menu/types';
import type { DeliveryDistrict } from '../src/restaurants/types';
import { type Basket, basketOf } from './basket';
import type { Ask } from './call';
import { restaurantInfoOf } from './data/geography';
import { inLanguage, type Language, type Text } from './data/languages';
import { type DemoRestaurant, settingsOf } from './data/restaurants';
import { pointByTerminalId } from './data/terminals';
import { GIFT_RULES } from './legalTexts';
import { isCoffeeMissing, type Offers, offersFor } from './offers';
import { deliveryTerms } from './prices';
import { type AppliedPromo, promoFor } from './promo';
import type { Draft, Session } from './state';

const DELIVERY = 0;
const PICKUP = 1;
const HALL = 2;

const NOBODY = '00000000-0000-0000-0000-000000000000';

/** Ways to pay by `sortablePaymentTypes` value, in the order of display. */
const paymentTypes: Readonly<Record<Language, readonly number[]>> = { RU: [2, 1, 3, 4], UA: [1, 3, 2] };

/** Minutes until the guest has the food, by order type. */
const averageTimes: Readonly<Record<number, number>> = { [DELIVERY]: 45, [PICKUP]: 25, [HALL]: 15 };

/** One total: nothing in the demo is left out of minimum sums and delivery prices. */
const total = (amount: number, withDiscount = amount): CartSum => ({
  Amount: amount,
  WithDiscount: withDiscount,
  ToConsider: amount,
  ToConsiderWithDiscount: withDiscount,
});

function districtOf(restaurant: DemoRestaurant, id: string | undefined): DeliveryDistrict | undefined {
  return restaurantInfoOf(restaurant.ID)
    .DeliveryTargets.flatMap((city) => city.DistrictsPrices)
    .find((district) => district.ID === id);
}

/** A service that is switched off costs nothing. */
const service = (isOn: boolean, price = 0): OptionalService => ({ Active: isOn, Cost: isOn ? price : 0 });

export interface Advantages {
  promo: AppliedPromo;
  offers: Offers;
  /** Off every dish: promo code and offer don't add up. */
  percent: number;
}

/** Whose cart it is, and where. */
type Visit = Pick<Ask, 'demo' | 'restaurant' | 'session' | 'origin'>;

/** What the promo code and the offers do to the cart. */
export function advantagesOf({ demo, restaurant, session }: Omit<Visit, 'origin'>): Advantages {
  const draft = session.draft(restaurant.ID);
  const { amount } = basketOf(restaurant, demo.stock.menuOf(restaurant.ID), draft);
  const promo = promoFor(draft.promo, amount, restaurant.language);
  const offers = offersFor(restaurant, draft, amount);
  return { promo, offers, percent: Math.max(promo.percent, offers.percent) };
}

/** Changes with everything that changes the prices of the cart or the menu. */
const hashOf = ({ lines, promo, offers, cancelledOffers }: Draft): string =>
  createHash('sha1')
    .update(JSON.stringify([lines, promo, [...offers], [...cancelledOffers]]))
    .digest('hex');

/** Points pay at most a third of the money. */
export const pointsLimit = (session: Session, toPay: number): number =>
  Math.min(session.guest?.points ?? 0, Math.floor(toPay / 3));

/** Why the cart can't be ordered as it is. */
function obstacles(session: Session, basket: Basket, partial: number): Text[] {
  if (basket.points === 0) return [];
  if (!session.guest) {
    return [
      [
        'Чтобы заказать блюда за баллы, войдите в личный кабинет',
        'Щоб замовити страви за бали, увійдіть до кабінету',
      ],
    ];
  }
  if (basket.points + partial <= session.guest.points) return [];
  return [['Баллов на эти блюда пока не хватает', 'Балів на ці страви поки не вистачає']];
}

/** What the restaurant likes to say about a cart. Guests may put it away. */
function notes({ restaurant, session, origin }: Visit, basket: Basket): { Type: number; Text: string }[] {
  const { language } = restaurant;
  const about = `${origin}${GIFT_RULES}`;
  const gifts: Text = [
    `<b>Комбо и скидки дня не приближают подарок.</b><br>Подробнее: ${about}`,
    `<b>Комбо та знижки дня не наближають подарунок.</b><br>Докладніше: ${about}`,
  ];
  const coffee: Text = [
    'Ещё одна чашка такого же кофе, и третья <b>в подарок</b>',
    'Ще одна чашка такої самої кави, і третя <b>в подарунок</b>',
  ];
  return [
    ...(basket.towardsGift < basket.withDiscount
      ? [{ Type: MessageType.Default, Text: inLanguage(language, gifts) }]
      : []),
    ...(isCoffeeMissing(restaurant, session.draft(restaurant.ID))
      ? [{ Type: MessageType.DefaultCustom, Text: inLanguage(language, coffee) }]
      : []),
  ];
}

/** The point that the order goes to. */
const chosenPoint = ({ address, hall, orderType, pickupTerminalId }: Draft) =>
  pointByTerminalId([address?.TerminalID, pickupTerminalId, hall?.TerminalID][orderType ?? DELIVERY] ?? '');

/** Popular dishes that the cart doesn't hold yet. */
function recommendations(menu: Nomenclature, draft: Draft): string[] {
  if (draft.lines.length === 0) return [];
  const inCart = new Set(draft.lines.map((line) => line.productId));
  return Object.values(menu.ProductsMap)
    .filter((dish) => dish.Tags && 'hit' in dish.Tags && !dish.InStopList && !inCart.has(dish.ID))
    .slice(0, 6)
    .map((dish) => dish.ID);
}

/** The order form; what the guest hasn't told yet comes from the account. */
function orderData({ form }: Draft, { guest }: Session): NonNullable<ClientState['StateOrderData']> {
  return {
    ...form,
    Name: form.Name || guest?.name || '',
    Phone: form.Phone || guest?.phone || '',
    Email: form.Email || guest?.email || '',
  };
}

export function clientState(visit: Visit): ClientState {
  const { demo, restaurant, session } = visit;
  const menu = demo.stock.menuOf(restaurant.ID);
  const draft = session.draft(restaurant.ID);
  const settings = settingsOf(restaurant.ID);
  const { promo, offers, percent } = advantagesOf(visit);
  const basket = basketOf(restaurant, menu, draft, percent);
  const partial = Math.min(draft.points, pointsLimit(session, basket.withDiscount));
  const messages = obstacles(session, basket, partial).map((text) => inLanguage(restaurant.language, text));

  const isDelivery = draft.orderType === DELIVERY;
  const district = isDelivery ? districtOf(restaurant, draft.address?.DistrictID) : undefined;
  const terms = district && deliveryTerms(district, basket.withDiscount);
  const delay = chosenPoint(draft)?.delay ?? 0;
  const late: Text = [
    `Заказов сейчас много: Ваш задержится на ${delay} минут`,
    `Замовлень зараз багато: Ваше затримається на ${delay} хвилин`,
  ];
  return {
    Cart: {
      Content: basket.content,
      Forbidden: false,
      ToPayWithMoneyActive: total(basket.amount, basket.withDiscount),
      ToPayWithPoints: total(basket.points),
      ToPayWithPartialPayPoints: total(partial),
      PartialPayPoints: partial,
      ToPayWithMoneyWithoutExcludedItems: basket.towardsGift,
    },
    Invalid: basket.content.some((line) => line.Invalid || line.Forbidden),
    Forbidden: false,
    Messages: messages,
    MessagesV2: [
      ...messages.map((Text) => ({ Type: MessageType.Important, Text })),
      ...(delay > 0
        ? [{ Type: MessageType.ImportantNotBlocking, Text: inLanguage(restaurant.language, late) }]
        : []),
      ...notes(visit, basket),
    ],
    Promo: promo.record,
    Hash: hashOf(draft),
    OrderType: draft.orderType,
    OffersInUsed: offers.groups,
    RecommendationsList: recommendations(menu, draft),
    AvailablePaymentTypes: paymentTypes[restaurant.language].map((Type, index) => ({
      Type,
      SortWeight: index + 1,
    })),
    StateOrderData: orderData(draft, session),
    SelectedSelfserviceTerminalID: draft.pickupTerminalId ?? NOBODY,
    SelectedInHall: draft.hall ?? { TerminalID: NOBODY, TableNumber: 0 },
    // An address without ids would make the application forget the one that it has chosen.
    SelectedDeliveryAddress: draft.address,
    AverageTimeSec: (averageTimes[draft.orderType ?? DELIVERY] ?? 0) * 60,
    DelayTimeSec: delay * 60,
    ServiceFee: service(draft.serviceFee, settings.ServiceFeePrice),
    PriorityService: service(
      draft.priority,
      isDelivery ? settings.PriorityServiceDeliveryPrice : settings.PriorityServicePickupPrice,
    ),
    DeliveryPaymentInfo: terms && {
      DeliveryCost: terms.price,
      ModifiedDeliveryCost: offers.isDeliveryFree ? 0 : terms.price,
      ModifiedMinSum: terms.minimum,
    },
    UserOrderedCallback: draft.callback,
  };
}
