import { GUID_EMPTY } from '../core/globals';
import { byId } from './byId';
import type {
  ById,
  PricedRecord,
  ProductOption,
  StoredConstructor,
  StoredConstructorOption,
  StoredOption,
  StoredProduct,
} from './types';

type WithOptions = Pick<StoredProduct, 'Options'>;

/** Those of a constructor, which may be fewer than its product's. */
type ConstructorOptions = Pick<StoredConstructor, 'Options'> & { readonly Product: WithOptions };

type AnyOption = Pick<StoredOption, 'ID' | 'Active'> & { readonly Product?: PricedRecord };

/** Options that share a name and are told apart by their descriptions, such as a pizza's dough and its sizes. */
export interface RelatedOptionGroup {
  name: string;
  /** `name` is the option's description. */
  descriptions: readonly { name: string; optionId: string; sort: number }[];
  inStopList: boolean;
  sort: number;
}

/** More choices than these don't fit beside each other. */
const MOST_DESCRIPTIONS = 3;

const isActive = ({ Active, Product }: AnyOption): boolean =>
  Active !== false && Product !== undefined && Product.Active !== false && !Product.DisabledOnTerminal;

/** The options that can be had now; null when the product isn't sold in options. */
export function getProductActiveOptions<Option extends AnyOption = StoredOption>(
  product?: { readonly Options?: readonly Option[] } | null,
): readonly Option[] | null {
  return product?.Options?.length ? product.Options.filter(isActive) : null;
}

export function isProductHasActiveOption(product: WithOptions): boolean {
  if (!product) throw new Error('isProductHasActiveOption method error: product is required');
  return (getProductActiveOptions(product) ?? []).length > 0;
}

/** The product has modifiers, or one of the options that can be had now does. */
export function isProductHasModifiers(
  product?: Pick<PricedRecord, 'Options' | 'HasModifiers'> | null,
): boolean {
  if (!product) return false;
  return (
    product.HasModifiers ||
    (getProductActiveOptions(product) ?? []).some(({ Product }) => Product.HasModifiers === true)
  );
}

/** null when the product has no such option, or none at all can be had now. */
export function getProductOptionById(product: WithOptions, optionId: string): StoredOption | null {
  if (!product) throw new Error('getOptionById error: product is required');
  if (!optionId) throw new Error('getOptionById error: optionId is required');
  if (!isProductHasActiveOption(product)) return null;
  return product.Options?.find(({ ID }) => ID === optionId) ?? null;
}

const firstInStock = <Option extends AnyOption>(options: readonly Option[] | null): Option | undefined =>
  options?.find(({ Product }) => !Product?.InStopList) ?? options?.[0];

/** The option that is chosen before the guest chooses. */
export function getDefaultOption(product: WithOptions): StoredOption | undefined;
export function getDefaultOption(
  howTo: ConstructorOptions,
): StoredOption | StoredConstructorOption | undefined;
export function getDefaultOption(record: WithOptions | ConstructorOptions) {
  const options = getProductActiveOptions('Product' in record ? record.Product : record);
  const preselected = options?.find(({ IsDefault }) => IsDefault);
  if (preselected) return preselected.Product.InStopList ? firstInStock(options) : preselected;
  return firstInStock(getProductActiveOptions<StoredOption | StoredConstructorOption>(record));
}

/** Neither sold out nor missing at the selected terminal. */
export const isInStock = ({ DisabledOnTerminal, InStopList }: Partial<StoredProduct>): boolean =>
  !InStopList && !DisabledOnTerminal;

/** The product can be had now: where it is sold in options, in the named one, or else in the usual one. */
export function isProductInStock(product: PricedRecord, optionId?: string | null): boolean {
  const options = getProductActiveOptions(product);
  const option = options?.find(({ ID }) => ID === optionId) ?? getDefaultOption(product);
  return isInStock(product) && (!options || (option !== undefined && isInStock(option.Product)));
}

type OptionTexts = Partial<Pick<ProductOption, 'Name' | 'Description'>>;

export const getOptionName = (option?: OptionTexts | null): string =>
  [option?.Name, option?.Description].filter(Boolean).join(' ');

/** For cart lines, which know their option's id only. */
export function getOptionNameById(
  optionId?: string | null,
  options?: Readonly<Record<string, OptionTexts>> | null,
): string | null {
  if (optionId === GUID_EMPTY || !options) return null;
  return getOptionName(byId(options, optionId)) || null;
}

/** The menu's record of a gift: a product, or an option of one. */
export function getGiftProduct(
  products: ById<StoredProduct>,
  { GiftProductID, GiftBaseProductID }: { GiftProductID: string; GiftBaseProductID?: string },
): StoredProduct | StoredOption | null {
  const isProduct =
    !GiftBaseProductID || GiftBaseProductID === GUID_EMPTY || GiftBaseProductID === GiftProductID;
  if (isProduct) return byId(products, GiftProductID) ?? null;
  const baseProduct = byId(products, GiftBaseProductID);
  return baseProduct ? getProductOptionById(baseProduct, GiftProductID) : null;
}

/**
 * The options as a choice of name and then of description. False when there is no option to be had; null when
 * the options can't be chosen so: one of them has a name of its own, or a name has too many descriptions.
 */
export function getOptionsRelated(
  product?: WithOptions | null,
): readonly RelatedOptionGroup[] | false | null {
  const options = getProductActiveOptions(product) ?? [];
  if (options.length === 0) return false;

  const names = [...new Set(options.map(({ Name }) => Name))];
  const groups = names.map((name): RelatedOptionGroup => {
    const members = options.filter(({ Name }) => Name === name);
    const [first] = members;
    const position = options.findIndex(({ Name }) => Name === name) + 1;
    return {
      name,
      descriptions: members.map((option, index) => ({
        name: option.Description,
        optionId: option.ID,
        // Steps of a walk over all pairs of options; only their order counts.
        sort:
          index === 0 ? position : position + (position - 1) * options.length + options.indexOf(option) + 1,
      })),
      inStopList: first?.Product.InStopList ?? false,
      sort: position,
    };
  });
  const canBeShown = groups.every(
    ({ descriptions }) => descriptions.length > 1 && descriptions.length <= MOST_DESCRIPTIONS,
  );
  return canBeShown ? groups : null;
}
