import { createHash } from 'node:crypto';
import type { CartProduct, CartSum, ClientState, OptionalService } from '../src/cart/types';
import { MessageType } from '../src/cart/types';
import type { MenuProduct, Nomenclature } from '../src/menu/types';
import type { DeliveryDistrict } from '../src/restaurants/types';
import { restaurantInfoOf } from './data/geography';
import { inLanguage, type Language } from './data/languages';
import { menuOf } from './data/menu';
import { type DemoRestaurant, settingsOf } from './data/restaurants';
import { deliveryTerms, optionRecord, unitPrice } from './prices';
import { type AppliedPromo, promoFor } from './promo';
import type { Draft, Line, Session } from './state';

const DELIVERY = 0;
const PICKUP = 1;
const HALL = 2;

const NOBODY = '00000000-0000-0000-0000-000000000000';

/** Ways to pay by `sortablePaymentTypes` value, in the order of display. */
const paymentTypes: Readonly<Record<Language, readonly number[]>> = { RU: [2, 1, 3, 4], UA: [1, 3, 2] };

function cartLine(
  menu: Nomenclature,
  line: Line,
  draft: Draft,
  percent: number,
  language: Language,
): CartProduct {
  const product: MenuProduct | undefined = menu.ProductsMap[line.productId];
  const option = product?.Options?.[line.optionId ?? ''];
  const optionProduct = optionRecord(menu, line.optionId);
  const price = unitPrice(menu, line, percent);
  const isSold = product?.Active === true && !product.InStopList && !product.DisabledOnTerminal;
  const AllowCourier = product?.CanOrderWithDelivery ?? false;
  const AllowPickup = product?.CanOrderWithPickup ?? false;
  const isWrongWay =
    (draft.orderType === DELIVERY && !AllowCourier) || (draft.orderType === PICKUP && !AllowPickup);
  return {
    ID: line.id,
    ProductID: line.productId,
    Product: product ?? {
      ID: line.productId,
      Name: inLanguage(language, ['Блюдо снято с продажи', 'Страву знято з продажу']),
    },
    Option: option ? { ...option, Product: optionProduct as MenuProduct } : null,
    OptionID: line.optionId ?? null,
    Name: line.customName || product?.Name || '',
    Count: line.count,
    RealCount: line.count,
    Price: { Amount: price.amount, WithDiscount: price.withDiscount },
    FullPrice: price.amount * line.count,
    Free: price.withDiscount === 0 && price.points === 0,
    FixedCount: false,
    PositionType: price.points > 0 ? 3 : 0,
    Active: isSold,
    Removed: false,
    Forbidden: false,
    Invalid: !isSold || isWrongWay,
    AllowCourier,
    AllowPickup,
    AllowInHall: true,
    Modifiers: Object.entries(line.modifiers).map(([ID, Count]) => ({
      ID,
      Name: menu.ModifiersMap[ID]?.Name ?? '',
      Count,
    })),
    Slots: line.slots.map((slot) => ({ Name: menu.ProductsMap[slot.productId]?.Name ?? '' })),
    ProductComposition: product?.Description ?? '',
  };
}

/** One total: nothing in the demo is left out of minimum sums and delivery prices. */
const sum = (amount: number, withDiscount = amount): CartSum => ({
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

const service = (isOn: boolean, price = 0): OptionalService => ({ Active: isOn, Cost: isOn ? price : 0 });

const fullPrice = (menu: Nomenclature, draft: Draft): number =>
  draft.lines.reduce((total, line) => total + unitPrice(menu, line).amount * line.count, 0);

/** What the promo code of the cart takes off its dishes. */
export function discountOf(restaurant: DemoRestaurant, session: Session): AppliedPromo {
  const draft = session.draft(restaurant.ID);
  return promoFor(draft.promo, fullPrice(menuOf(restaurant.ID), draft), restaurant.language);
}

export function clientState(restaurant: DemoRestaurant, session: Session): ClientState {
  const { language } = restaurant;
  const menu = menuOf(restaurant.ID);
  const settings = settingsOf(restaurant.ID);
  const draft = session.draft(restaurant.ID);
  const full = fullPrice(menu, draft);
  const { percent, record: Promo } = discountOf(restaurant, session);

  const Content = draft.lines.map((line) => cartLine(menu, line, draft, percent, language));
  const toPay = Content.reduce((total, line) => total + line.Price.WithDiscount * line.Count, 0);
  const points = draft.lines.reduce((total, line) => total + unitPrice(menu, line).points * line.count, 0);
  const partial = Math.min(draft.points, pointsLimit(session, toPay));

  const messages: { Type: number; Text: string }[] = [];
  const block = (text: readonly [string, string]) =>
    messages.push({ Type: MessageType.Important, Text: inLanguage(language, text) });
  if (points > 0 && !session.guest) {
    block([
      'Чтобы заказать блюда за баллы, войдите в личный кабинет',
      'Щоб замовити страви за бали, увійдіть до кабінету',
    ]);
  } else if (points > 0 && points + partial > (session.guest?.points ?? 0)) {
    block(['Баллов на эти блюда пока не хватает', 'Балів на ці страви поки не вистачає']);
  }

  const district = districtOf(restaurant, draft.address?.DistrictID);
  const terms = draft.orderType === DELIVERY && district ? deliveryTerms(district, toPay) : undefined;
  const isPriorityPriced = draft.orderType === DELIVERY;

  return {
    Cart: {
      Content,
      Forbidden: false,
      ToPayWithMoneyActive: sum(full, toPay),
      ToPayWithPoints: sum(points),
      ToPayWithPartialPayPoints: sum(partial),
      PartialPayPoints: partial,
      ToPayWithMoneyWithoutExcludedItems: toPay,
    },
    Invalid: Content.some((line) => line.Invalid),
    Forbidden: false,
    Messages: messages.map((message) => message.Text),
    MessagesV2: messages,
    Promo,
    Hash: createHash('sha1')
      .update(JSON.stringify([draft.lines, draft.promo]))
      .digest('hex'),
    OrderType: draft.orderType,
    OffersInUsed: [],
    RecommendationsList: [],
    AvailablePaymentTypes: paymentTypes[language].map((Type, index) => ({ Type, SortWeight: index + 1 })),
    StateOrderData: draft.form,
    SelectedSelfserviceTerminalID: draft.pickupTerminalId ?? NOBODY,
    SelectedInHall: draft.hall ?? { TerminalID: NOBODY, TableNumber: 0 },
    SelectedDeliveryAddress: draft.address ?? { DistrictID: NOBODY, TerminalID: NOBODY },
    AverageTimeSec: (draft.orderType === DELIVERY ? 45 : draft.orderType === HALL ? 15 : 25) * 60,
    DelayTimeSec: 0,
    ServiceFee: service(draft.serviceFee, settings.ServiceFeePrice),
    PriorityService: service(
      draft.priority,
      isPriorityPriced ? settings.PriorityServiceDeliveryPrice : settings.PriorityServicePickupPrice,
    ),
    DeliveryPaymentInfo: terms && { ModifiedDeliveryCost: terms.price, ModifiedMinSum: terms.minimum },
    UserOrderedCallback: draft.callback,
  };
}

/** Points pay at most a third of the money. */
export const pointsLimit = (session: Session, toPay: number): number =>
  Math.min(session.guest?.points ?? 0, Math.floor(toPay / 3));
