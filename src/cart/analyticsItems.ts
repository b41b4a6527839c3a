import type { AnalyticsItem } from '../core/reporting/types';
import type { CartProduct } from './types';

export const mapCartProductToAnalytics = (products: readonly CartProduct[]): AnalyticsItem[] =>
  products.map((line) => ({
    item_name: line.Name,
    item_id: line.Product.ID,
    quantity: line.Count,
    price: line.Price?.WithDiscount ?? 0,
    item_variant: variantOf(line),
    item_list_id: line.Product.GroupID,
  }));

/** Large 30 cm [Cheese, Bacon] { Cola, Fries } */
function variantOf({ OptionID, Product, Modifiers, Slots }: CartProduct): string {
  const options = Product.Options ?? {};
  const option = OptionID && Object.hasOwn(options, OptionID) ? options[OptionID] : undefined;
  const names = (list: readonly { Name: string }[]) => list.map(({ Name }) => Name).join(', ');
  const parts = [
    option?.Name,
    option?.Description,
    Modifiers?.length && `[${names(Modifiers)}]`,
    Slots?.length && `{ ${names(Slots)} }`,
  ];
  return parts.filter(Boolean).join(' ');
}
