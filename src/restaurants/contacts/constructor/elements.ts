import { asText, isRecord, number, ownField, textOf, type UnknownRecord } from '../../../core/outsideData';

export const DELIVERY_CONTACTS_TYPES = {
  row: 'row',
  section: 'section',
  text: 'text',
  column: 'column',
  space: 'space',
} as const;

const DELIVERY_CONTACTS_TEXT_STYLE = {
  default: 'default',
  bold: 'bold',
  italic: 'italic',
  warning: 'warning',
} as const;
type TextStyleName = keyof typeof DELIVERY_CONTACTS_TEXT_STYLE;

/** A piece of the page that a restaurant lays out in its configuration. */
export interface DeliveryContactsElement {
  /** One of `DELIVERY_CONTACTS_TYPES`, or whatever was sent. */
  type: string;
  sort?: number;
  /** Of a space: its height. */
  value: string;
  label: string;
  style: TextStyleName;
  circleColor?: string;
  icon?: { type: string; name: string; size: number };
}

const ICON_SIZE = 22;

/**
 * The page of this restaurant, in the order in which it is shown. The setting is one page for all restaurants, or a
 * page for each by its id. Nothing when there is no page for this one.
 */
export function deliveryContactsElements(
  settings: unknown,
  restaurantId: string,
): readonly DeliveryContactsElement[] | undefined {
  const list = Array.isArray(settings) ? settings : ownField(settings, restaurantId);
  if (!Array.isArray(list)) return undefined;
  const place = ({ sort }: DeliveryContactsElement) => sort ?? Number.MAX_VALUE;
  return list
    .filter(isRecord)
    .map(readElement)
    .sort((a, b) => place(a) - place(b));
}

const readElement = (sent: UnknownRecord): DeliveryContactsElement => ({
  type: String(sent.type),
  sort: number(sent.sort),
  value: textOf(sent.value),
  label: textOf(sent.label),
  style: Object.hasOwn(DELIVERY_CONTACTS_TEXT_STYLE, String(sent.style))
    ? (sent.style as TextStyleName)
    : 'default',
  circleColor: asText(sent.circleColor) || undefined,
  icon: readIcon(sent.icon),
});

function readIcon(sent: unknown): DeliveryContactsElement['icon'] {
  const { type, name, size } = isRecord(sent) ? sent : {};
  if (typeof type !== 'string' || typeof name !== 'string' || !type || !name) return undefined;
  return { type, name, size: Number.parseInt(String(size), 10) || ICON_SIZE };
}
