import type { ClientState } from '../src/cart/types';
import { inLanguage, type Language, type Text } from './data/languages';

interface Promo {
  /** Off every dish. */
  percent: number;
  /** The cart sum from which the code applies. */
  from: Readonly<Record<Language, number>>;
  /** Its time is over. */
  expired?: boolean;
}

/** The codes that a guest of the demo can try. */
const promos: ReadonlyMap<string, Promo> = new Map([
  ['LISA10', { percent: 10, from: { RU: 0, UA: 0 } }],
  ['LISA20', { percent: 20, from: { RU: 2000, UA: 800 } }],
  ['LETO', { percent: 15, from: { RU: 0, UA: 0 }, expired: true }],
]);

const normal = (code: string): string => code.trim().toUpperCase();

/** Why a code can't be taken, or nothing when it can. */
export function promoRefusal(code: string): Text | undefined {
  const promo = promos.get(normal(code));
  if (!promo) return ['Такого промокода нет', 'Такого промокоду немає'];
  if (promo.expired) return ['Срок действия промокода истёк', 'Термін дії промокоду минув'];
  return undefined;
}

export interface AppliedPromo {
  /** 0 without a code, and while the cart is too small for it. */
  percent: number;
  record: ClientState['Promo'];
}

/** What a code does to a cart of this sum. */
export function promoFor(code: string | undefined, sum: number, language: Language): AppliedPromo {
  const promo = code === undefined ? undefined : promos.get(normal(code));
  if (!code || !promo) return { percent: 0, record: undefined };
  const missing = promo.from[language] - sum;
  const applies = missing <= 0;
  const ErrorMessages = applies
    ? []
    : [
        inLanguage(language, [
          `Промокод сработает, если добавить блюд ещё на ${missing} ₽`,
          `Промокод спрацює, якщо додати страв ще на ${missing} ₴`,
        ]),
      ];
  return {
    percent: applies ? promo.percent : 0,
    record: { PromoCode: normal(code), Code: normal(code), IsPromoApplied: applies, ErrorMessages },
  };
}
