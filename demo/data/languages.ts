/** The chain's two towns speak different languages and pay in different money. */
export type Language = 'RU' | 'UA';

/** A text in Russian and in Ukrainian. */
export type Text = readonly [ru: string, ua: string];

/** A price in roubles and in hryvnias. 0: included or free; null: not sold there. */
export type Price = readonly [roubles: number | null, hryvnias: number | null];

export const inLanguage = <T>(language: Language, [ru, ua]: readonly [T, T]): T =>
  language === 'RU' ? ru : ua;
