import { asRecord, list } from '../outsideData';
import { number, record, text } from './fields/values';

/** The names of the page's icons. */
type Icon = 'free' | 'hours' | 'car' | 'money' | 'lunch' | 'carTime' | 'cash' | 'card' | 'online';

/** A block of the page: its title, then pairs of a title and a description, each with the icon of its place. */
function block(value: unknown, icons: readonly Icon[]) {
  const [title, ...rows] = list(value) ?? [];
  return {
    title: text(title) ?? '',
    data: icons.flatMap((icon, place) => {
      const [rowTitle, description] = list(rows[place]) ?? [];
      return rowTitle ? [{ title: text(rowTitle) ?? '', description: text(description) ?? '', icon }] : [];
    }),
  };
}

const workingTimeRow = (value: unknown) =>
  record(value, (row) => ({
    sort: number(row.sort) ?? 0,
    color: text(row.color),
    title: text(row.title) ?? '',
    value: text(row.value) ?? '',
  }));

/** The delivery page that a restaurant writes itself. Blocks and rows that it leaves out are missing on the page too. */
export function customDeliveryScreenInfo(setting: unknown) {
  const { workingTime, terms, variants, payment } = asRecord(setting);
  return {
    workingTime: list(workingTime)?.flatMap((row) => workingTimeRow(row) ?? []),
    deliveryCondition: block(terms, ['free', 'hours', 'car', 'money']),
    deliveryVariants: block(variants, ['car', 'lunch', 'carTime']),
    payment: block(payment, ['cash', 'card', 'online']),
  };
}
