import { Theme } from '../../../theme/Theme';
import type { UnknownRecord } from '../../outsideData';
import { record, text } from './values';

function customCallback(sent: unknown) {
  const own = record(sent, (fields) => fields);
  const { title, needed, notNeeded } = Theme.dictionary.callback;
  return {
    title: text(own?.title) || title,
    positive: text(own?.positive) || needed,
    negative: text(own?.negative) || notNeeded,
  };
}

function customCityName(sent: unknown): string {
  const { basic, cityChanger } = Theme.dictionary;
  return text(sent)?.replace(basic.your, '') || cityChanger.city;
}

/** Texts that come from the dictionary where the restaurant has none of its own, so they change with the language. */
export const wordFields = (sent: UnknownRecord) => ({
  customCallback: customCallback(sent.customCallback),
  customCityName: customCityName(sent.customCityName),
  serviceFeeName: text(sent.serviceFeeName) ?? Theme.dictionary.order.serviceFee,
});
