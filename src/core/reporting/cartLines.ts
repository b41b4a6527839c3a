/*
 * Converts cart lines into the items that analytics events carry, with option, modifiers and combo
 * products joined into one variant text.
 */
import type { AnalyticsItem } from './types';

/** What reports tell of a cart line. */
export interface ReportedLine {
  readonly Name: string;
  readonly Count: number;
  /**
   * For one piece; the count is not multiplied in.
   */
  readonly Price?: { readonly WithDiscount: number };
  readonly OptionID?: string | null;
  readonly Product: {
    readonly ID: string;
    readonly GroupID?: string;
    readonly Options?: Readonly<Record<string, { readonly Name?: string; readonly Description?: string }>>;
  };
  readonly Modifiers?: readonly { readonly Name: string }[];
  readonly Slots?: readonly { readonly Name: string }[];
}

/**
 * Keeps the order of the lines and does not merge equal ones. A line without a price is reported
 * with 0.
 */
export const mapCartProductToAnalytics = (products: readonly ReportedLine[]): AnalyticsItem[] =>
  products.map((line) => ({
    item_name: line.Name,
    item_id: line.Product.ID,
    quantity: line.Count,
    price: line.Price?.WithDiscount ?? 0,
    item_variant: variantOf(line),
    item_list_id: line.Product.GroupID,
  }));

/** Large 30 cm [Cheese, Bacon] { Cola, Fries } */
function variantOf({ OptionID, Product, Modifiers, Slots }: ReportedLine): string {
  const options = Product.Options ?? {};
  // Only the product's own keys count: an id such as "constructor" would otherwise find an
  // inherited member. An unknown id simply adds no option text.
  const option = OptionID && Object.hasOwn(options, OptionID) ? options[OptionID] : undefined;
  const names = (list: readonly { Name: string }[]) => list.map(({ Name }) => Name).join(', ');
  const parts = [
    option?.Name,
    option?.Description,
    Modifiers?.length && `[${names(Modifiers)}]`,
    Slots?.length && `{ ${names(Slots)} }`,
  ];
  // Drops missing names, empty descriptions and the 0 that an empty list yields, so no double
  // spaces or empty brackets appear.
  return parts.filter(Boolean).join(' ');
}
