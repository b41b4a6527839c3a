import { ClientSettings } from '../../../client/settings';
import { ru } from './ru';
import type { Texts } from './texts';
import { ua } from './ua';

/** All texts and formats of one language. */
export type Dictionary = Texts<typeof ru>;

export const dictionary: { readonly RU: Dictionary; readonly UA: Dictionary } = { RU: ru, UA: ua };

export const langDefault: string = ClientSettings.settings.country;
