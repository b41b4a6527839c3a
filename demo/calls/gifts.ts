/*
 * Answers the calls for gifts, presents, additional products and timed discounts. Nearly all of it
 * starts from specialsOf, which gives a restaurant's specials for one position, and then reshapes
 * them for the answer. What depends on the guest comes from the cart's state, the draft's lines or
 * earlier orders. Times are in seconds here, while the demo's clock and the orders use
 * milliseconds, so they are converted where the two meet.
 */
import { type Ask, type Calls, signedIn, text } from '../call';
import { advantagesOf, clientState } from '../clientState';
import { settingsOf } from '../data/restaurants';
import { basePrice, reduced } from '../prices';
import { Position, type Special, specialOf, specialsOf } from '../specials';

/**
 * Sent where an answer needs a product or option id and there is none.
 */
const NOBODY = '00000000-0000-0000-0000-000000000000';

const HOUR = 3600;
const DAY = 24 * HOUR;

/** Days before and after a birthday on which the present can be ordered. */
const AROUND_BIRTHDAY = 3;

/**
 * Being selected is not stored anywhere of its own: a present counts as selected while one of the
 * draft's lines has its product id.
 */
const presentInCart = ({ restaurant, session }: Ask): Special | undefined => {
  const lines = session.draft(restaurant.ID).lines.map((line) => line.productId);
  return specialsOf(restaurant.ID, Position.BirthdayPresent).find(({ product }) =>
    lines.includes(product.ID),
  );
};

/** The birthday nearest to `now`, both in seconds, as the first second of that day in UTC. */
function nearestBirthday(birthday: number, now: number): number {
  const born = new Date(birthday * 1000);
  const year = new Date(now * 1000).getUTCFullYear();
  // The years on both sides matter around New Year. On 2 January a birthday of 31 December is two
  // days past in last year's date, but 363 days ahead in this year's. Someone born on 29 February
  // gets 1 March in a common year, as Date.UTC rolls the day over.
  const days = [year - 1, year, year + 1].map(
    (y) => Date.UTC(y, born.getUTCMonth(), born.getUTCDate()) / 1000,
  );
  return days.reduce((best, day) => (Math.abs(day - now) < Math.abs(best - now) ? day : best));
}

/** A present was ordered on this day, by the restaurant's clock. Both in seconds. */
function hasPresentOf(ask: Ask, now: number, zone: number): boolean {
  // The zone is added before dividing, so that days change at local midnight. With a zone of 7200,
  // 22:30 UTC already belongs to the next day.
  const dayOf = (seconds: number) => Math.floor((seconds + zone) / DAY);
  return ask.demo.orders
    .of(ask.session, ask.restaurant)
    .filter((order) => order.accepted !== undefined && dayOf(order.accepted / 1000) === dayOf(now))
    .flatMap((order) => order.lines)
    .some(({ productId }) => specialOf(ask.restaurant.ID, productId)?.position === Position.BirthdayPresent);
}

function birthdayPresents(ask: Ask) {
  const { birthday } = signedIn(ask);
  const now = Math.floor(ask.demo.now() / 1000);
  // A birthday of 0 means that none is given. A day is still worked out from it, but
  // ClientDataFilled and InBirthdayPeriod are then false.
  const day = nearestBirthday(birthday, now);
  const from = day - AROUND_BIRTHDAY * DAY;
  // The end is exclusive, hence the extra day: for 10 June the period runs from 7 June 00:00 up to
  // 14 June 00:00, seven days in all.
  const to = day + (AROUND_BIRTHDAY + 1) * DAY;
  const zone = (settingsOf(ask.restaurant.ID).GMT ?? 0) * HOUR;
  // Midnight on the wall clock minus the zone is the real moment: at GMT 2, 7 June 00:00 is 6 June
  // 22:00 UTC. The further second taken from the end makes it the last one inside the period.
  return {
    Enabled: true,
    BirthdayGiftIsEnabled: true,
    ClientDataFilled: birthday !== 0,
    DailyLimitReached: hasPresentOf(ask, now, zone),
    AnnualLimitReached: false,
    InBirthdayPeriod: birthday !== 0 && from <= now + zone && now + zone < to,
    // The first pair are moments, the second one times on the wall clock.
    CanOrderGiftFrom: from - zone,
    CanOrderGiftTo: to - zone - 1,
    CanOrderFrom: from,
    CanOrderTo: to,
    Presents: specialsOf(ask.restaurant.ID, Position.BirthdayPresent).map(({ product }) => ({
      ProductID: product.ID,
      Product: product,
    })),
  };
}

/** Those of which this cart may have one. */
function severalGifts(ask: Ask): readonly Special[] {
  // Without a cart the sum is 0, which leaves just the gifts whose threshold is 0 or not set.
  const sum = clientState(ask).Cart?.ToPayWithMoneyWithoutExcludedItems ?? 0;
  return specialsOf(ask.restaurant.ID, Position.OneOfSeveral).filter(({ from = 0 }) => sum >= from);
}

/** Pieces of one dish that a timed discount offers, and hours that it lasts. */
const TIMED = { pieces: 20, hours: 2 };

function timedDiscounts({ demo, restaurant }: Ask) {
  const now = Math.floor(demo.now() / 1000);
  const lasts = TIMED.hours * HOUR;
  // Periods are counted from the epoch, so they are the same for all guests. At second 10000 the
  // period began at 7200 and ends at 14400, with 4400 left. Exactly at 14400 the next one starts,
  // so TimeLeft doesn't reach 0.
  const end = (Math.floor(now / lasts) + 1) * lasts;
  // Sales are counted from the start of the current period, in milliseconds, so the pieces are
  // full again when a new one begins. Selling more than 20 leaves 0, not a negative number.
  const AllItems = specialsOf(restaurant.ID, Position.TimedDiscount).map(({ product, source, most }) => ({
    ID: product.ID,
    Active: true,
    DiscountProductID: product.ID,
    SourceProductID: source.ID,
    SourceOptionID: NOBODY,
    DiscountCount: TIMED.pieces,
    DiscountCountLeft: Math.max(0, TIMED.pieces - demo.orders.soldSince(product.ID, (end - lasts) * 1000)),
    MaxAmountInOneCart: most,
    DiscountEnd: end,
    TimeLeft: end - now,
  }));
  return { Active: AllItems.length > 0, AllItems };
}

/**
 * Ranged gifts are listed whatever the cart's sum, with the threshold beside them, whereas
 * gifts-multiple lists those already reached. The PATCH of the selected present echoes the id and
 * changes nothing; the GET looks into the cart.
 */
export const giftCalls: Calls = {
  'GET /api/json/gifts-ranged': ({ restaurant }) => ({
    Gifts: specialsOf(restaurant.ID, Position.RangedGift).map(({ product, base, from, most }) => ({
      GiftProductID: product.ID,
      GiftBaseProductID: base?.ID ?? NOBODY,
      AvailableFromCartSum: from,
      MaxCount: most,
    })),
    AllowMultipleGifts: false,
  }),
  'GET /api/json/discountTime': timedDiscounts,
  'GET /api/json/presents': ({ restaurant }) =>
    specialsOf(restaurant.ID, Position.ForPoints).map(({ product }) => ({ ProductID: product.ID })),
  'GET /api/json/additional-product': (ask) =>
    specialsOf(ask.restaurant.ID, Position.Additional).map(({ product, free }) => ({
      AdditionalProductId: product.ID,
      Product: { ...product, Price: reduced(basePrice(product), advantagesOf(ask).percent) },
      DefaultCount: 0,
      FreeCount: free,
    })),

  'GET /api/json/birthday-presents': birthdayPresents,
  'GET /api/json/birthday-selected-present': (ask) => ({
    ProductID: presentInCart(ask)?.product.ID ?? NOBODY,
  }),
  'PATCH /api/json/birthday-selected-present': ({ body }) => ({ ProductID: text(body.ProductID) || NOBODY }),

  'GET /api/json/offers-state': (ask) => ({ MultipleGiftsAvailable: severalGifts(ask).length > 0 }),
  'GET /api/json/gifts-multiple': (ask) => ({
    Gifts: severalGifts(ask).map(({ product, most }) => ({ GiftProductID: product.ID, MaxCount: most })),
  }),
};
