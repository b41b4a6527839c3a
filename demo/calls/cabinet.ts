/*
 * Answers the calls of the personal account: profile, points, rank, sign-in code, referral code
 * and deletion. Except for the plain table of ranks, each call starts with `signedIn`, which
 * throws when the session has no guest. Changes are written straight into that guest record, so
 * later calls see them at once.
 */
import { randomInt } from 'node:crypto';
import { type Ask, type Calls, isTrue, Refusal, signedIn, text } from '../call';
import { inLanguage } from '../data/languages';
import type { Guest } from '../guests';
import { totalsOf } from '../orders';

const CODE_TAKEN = 64;

/** Shares of an order that come back as points, by what a guest has ordered so far. */
const ranksOf = ({ restaurant }: Ask) => [
  { ID: 1, Title: '5%', Benchmark: 0 },
  { ID: 2, Title: '7%', Benchmark: inLanguage(restaurant.language, [10_000, 4_000]) },
  { ID: 3, Title: '10%', Benchmark: inLanguage(restaurant.language, [30_000, 12_000]) },
];

/**
 * A birthday of 0 means that none was given. An unknown sex goes out as `Male: false` together
 * with `Male_is_null: true`, so the first can't be read without the second.
 */
const profile = (guest: Guest) => ({
  UserID: guest.id,
  Name: guest.name,
  Surname: guest.surname,
  Patronymic: guest.patronymic,
  Email: guest.email,
  Phone: guest.phone,
  Birthday: guest.birthday,
  BirthDayHasBeenChanged: guest.birthday !== 0,
  Male: guest.male ?? false,
  Male_is_null: guest.male === undefined,
  RecieveNewsEmail: guest.newsByEmail,
  RecieveNewsSms: guest.newsBySms,
});

/**
 * A field that isn't sent stays as it is, while one sent empty is cleared. `male_is_null` counts
 * only when `male` is sent along, and then wins over it.
 */
function changeProfile(guest: Guest, body: Readonly<Record<string, unknown>>): void {
  if ('name' in body) guest.name = text(body.name);
  if ('surname' in body) guest.surname = text(body.surname);
  if ('email' in body) guest.email = text(body.email);
  if ('male' in body) guest.male = text(body.male_is_null) === '1' ? undefined : isTrue(body.male);
  if ('recive_email' in body) guest.newsByEmail = isTrue(body.recive_email);
  if ('recive_sms' in body) guest.newsBySms = isTrue(body.recive_sms);
  // Only the leading date is used; a time after it is dropped.
  const day = /^\d{4}-\d\d-\d\d/.exec(text(body.bday))?.[0];
  // Noon is the same day on every device from Hawaii to Kamchatka.
  const birthday = day ? Date.parse(`${day}T12:00:00Z`) / 1000 : Number.NaN;
  // The birthday can be set once. A missing or impossible date gives NaN and changes nothing. Noon
  // also keeps 1970-01-01 apart from the unset value: it becomes 43200, not 0.
  if (guest.birthday === 0 && Number.isFinite(birthday)) guest.birthday = birthday;
}

export const cabinetCalls: Calls = {
  'GET /api/json/v2/profile': (ask) => profile(signedIn(ask)),
  'PATCH /api/json/v2/profile': (ask) => {
    const guest = signedIn(ask);
    changeProfile(guest, ask.body);
    return profile(guest);
  },
  'POST /api/json/user/deleteAccount': (ask) => {
    ask.demo.guests.remove(signedIn(ask));
    ask.session.guest = undefined;
    return true;
  },

  'GET /api/json/v2/points': (ask) => ({ Balance: signedIn(ask).points, BalanceLoaded: true }),
  'GET /api/json/ranks': (ask) => ({ Ranks: ranksOf(ask) }),
  'GET /api/json/client-rank': (ask) => {
    // Called for its refusal alone; the guest it returns isn't needed here.
    signedIn(ask);
    const Sum = ask.demo.orders
      .of(ask.session, ask.restaurant)
      .filter((order) => order.accepted !== undefined)
      .reduce((sum, order) => sum + totalsOf(order).withDiscount, 0);
    // The ranks ascend by benchmark, so the last one reached is the highest. With benchmarks of 0,
    // 10 000 and 30 000, a sum of 12 000 gives 7% and exactly 30 000 gives 10%.
    const { ID, Title } =
      ranksOf(ask)
        .filter((rank) => rank.Benchmark <= Sum)
        .at(-1) ?? {};
    return { Status: { ID, Title }, Sum, SumWOAdditional: Sum };
  },
  'GET /api/json/qrAuthorizationCode': (ask) => {
    signedIn(ask);
    // The upper bound is exclusive, so the number has at most 8 digits; padding turns 42 into
    // '00000042'.
    const Code = String(randomInt(10 ** 8)).padStart(8, '0');
    return { Code, EndDate: Math.floor(ask.demo.now() / 1000) + 120 };
  },

  'GET /api/json/referral-code': (ask) => {
    const { referralCode } = signedIn(ask);
    return referralCode && { Code: referralCode, OrdersCount: 0, OrdersSum: 0 };
  },
  'POST /api/json/referral-code': (ask) => {
    const guest = signedIn(ask);
    const Text = text(ask.body.code).trim().toUpperCase();
    if (Text === '') throw new Refusal(1, 'The code is empty');
    if (ask.demo.guests.isReferralCodeTaken(Text, guest)) throw new Refusal(CODE_TAKEN, 'The code is taken');
    // The first code stays. A guest who has 'ANNA' and sends 'ANNA2' is answered with the record
    // of 'ANNA'.
    guest.referralCode ??= { Text, Created: Math.floor(ask.demo.now() / 1000) };
    return { Code: guest.referralCode, OrdersCount: 0, OrdersSum: 0 };
  },
};
