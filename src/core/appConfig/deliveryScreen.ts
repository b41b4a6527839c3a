import { asRecord, list } from '../outsideData';
import { setting } from './setting';

/** The names of the page's icons. */
type Icon = 'free' | 'hours' | 'car' | 'money' | 'lunch' | 'carTime' | 'cash' | 'card' | 'online';

/** A block of the page: its title, then pairs of a title and a description, each with the icon of its place. */
function block(value: unknown, icons: readonly Icon[]) {
  const [title, ...rows] = list(value) ?? [];
  return {
    title: setting.text(title) ?? '',
    data: icons.flatMap((icon, place) => {
      const [rowTitle, description] = list(rows[place]) ?? [];
      return rowTitle
        ? [{ title: setting.text(rowTitle) ?? '', description: setting.text(description) ?? '', icon }]
        : [];
    }),
  };
}

const workingTimeRow = (value: unknown) =>
  setting.record(value, (row) => ({
    sort: setting.number(row.sort) ?? 0,
    color: setting.text(row.color),
    title: setting.text(row.title) ?? '',
    value: setting.text(row.value) ?? '',
  }));

/** The delivery page that a restaurant writes itself. Blocks and rows that it leaves out are missing on the page too. */
export function customDeliveryScreenInfo(sent: unknown) {
  const { workingTime, terms, variants, payment } = asRecord(sent);
  return {
    workingTime: list(workingTime)?.flatMap((row) => workingTimeRow(row) ?? []),
    deliveryCondition: block(terms, ['free', 'hours', 'car', 'money']),
    deliveryVariants: block(variants, ['car', 'lunch', 'carTime']),
    payment: block(payment, ['cash', 'card', 'online']),
  };
}
