import { type CurrencyInfo, globals } from './globals';

/** The texts that this folder says to guests. Dictionaries hold them among others. */
export interface CoreTexts {
  readonly basic: Readonly<Record<'alert' | 'cancel' | 'error' | 'ok' | 'your', string>>;
  readonly updating: Readonly<
    Record<'alert' | 'cantOpenLink' | 'newVersionAvailable' | 'required' | 'update', string>
  >;
  readonly warnings: { readonly networkRequestError: string };
  readonly service: Readonly<Record<'fetchError' | 'invalidData' | 'sendingError', string>>;
  readonly callback: Readonly<Record<'needed' | 'notNeeded' | 'title', string>>;
  readonly cityChanger: { readonly city: string };
  readonly order: { readonly serviceFee: string };
  readonly cart: { readonly delayWarning: string };
  readonly chat: Readonly<Record<'empty' | 'start' | 'tab' | 'title', string>>;
  readonly currency: CurrencyInfo;
}

/** The language in force, as this folder sees it. */
export interface Language {
  readonly dictionary: CoreTexts;
  set(code: string): unknown;
}

let language: Language | undefined;

/** Called once, at the start of a run. */
export function connectLanguage(connected: Language): void {
  language = connected;
  globals.currency = connected.dictionary.currency;
}

function connectedLanguage(): Language {
  if (!language) throw new Error('No language is connected yet: nothing may speak while modules load');
  return language;
}

/** Read it where a text is needed: the language changes during a run. */
export const words = (): CoreTexts => connectedLanguage().dictionary;

/** Prices follow the language, unless the restaurant has named a currency of its own. */
export const setLanguage = (code: string): void => {
  const { currency } = words();
  connectedLanguage().set(code);
  if (globals.currency === currency) globals.currency = words().currency;
};
