import type { AddToCartParams } from '../../cart/types';
import type { PriceModifiedMap, PricesById } from '../../menu/discounts/types';
import { unitsIn } from '../../menu/modifiers';
import { getDefaultOption, getProductActiveOptions } from '../../menu/options';
import { getModifierPriceWithPriceModified, getProductPrice, type ProductPrice } from '../../menu/prices';
import type {
  StoredConstructor,
  StoredConstructorCategory,
  StoredConstructorModifier,
  StoredConstructorOption,
} from '../../menu/types';
import { constructorRequiredSetting } from '../../store/enums';
import { Theme } from '../../theme/Theme';

/** A part that can be chosen: its `ModifierID` is what the cart is asked for. */
export type ConstructorPart = StoredConstructorModifier & { readonly ModifierID: string };

export interface ConstructorPick {
  /** At least 1. */
  readonly count: number;
  readonly modifier: ConstructorPart;
}

/** The picks of one category by `ModifierID`, in the order of choosing. */
export type CategoryPicks = ReadonlyMap<string, ConstructorPick>;

/** What the guest has put together so far. Each change gives a new one, which shares all that hasn't changed. */
export interface ConstructorSelection {
  readonly selectedOption?: StoredConstructorOption;
  /** By category. A category is there only while something in it is picked. */
  readonly selectedModifiers: ReadonlyMap<string, CategoryPicks>;
  /** The picture of each pick by `ModifierID`, in the order in which they were laid. */
  readonly selectedModifiersImages: ReadonlyMap<string, { image: string; sortWeight: number }>;
}

export const emptySelection: ConstructorSelection = {
  selectedModifiers: new Map(),
  selectedModifiersImages: new Map(),
};

// What is on offer

/** Those that the product has too: its records tell the price. */
export function getOptions(howTo: StoredConstructor): readonly StoredConstructorOption[] {
  const sold = getProductActiveOptions(howTo.Product)?.map(({ ID }) => ID) ?? [];
  const options = getProductActiveOptions<StoredConstructorOption>(howTo) ?? [];
  return options.filter(({ ID }) => sold.includes(ID));
}

/** Parts that belong to the constructor itself often don't say so. */
const isAttachedTo = ({ ProductAttachedTo: owner }: StoredConstructorModifier, ...owners: unknown[]) =>
  !owner || owners.includes(owner);

/**
 * The parts of a category that can be had with the option.
 * @param withoutImages such constructors also show what the terminal lacks
 */
export const offeredParts = (
  { DisabledOnTerminal, Modifiers }: StoredConstructorCategory,
  constructorId: string,
  optionId: string | undefined,
  withoutImages: boolean,
): readonly ConstructorPart[] =>
  DisabledOnTerminal
    ? []
    : Modifiers.filter(
        (modifier): modifier is ConstructorPart =>
          Boolean(modifier.Active && modifier.ModifierID) &&
          (withoutImages || !modifier.DisabledOnTerminal) &&
          isAttachedTo(modifier, constructorId, optionId),
      );

/** The restaurant has no pictures of the parts, which are chosen by name then. */
export const isWithoutModifiersImages = ({ Product }: StoredConstructor): boolean =>
  Object.hasOwn(Product.Tags ?? {}, 'modifiers_no_photo');

// Changes

const without = <Value>(map: ReadonlyMap<string, Value>, ...keys: readonly string[]) =>
  new Map([...map].filter(([key]) => !keys.includes(key)));

/** The layer for so many units of a part, or else the nearest thing to it that there is. */
function layerImage({ ImageSettings = [], SingleImage }: ConstructorPart, count: number): string | undefined {
  const layers = ImageSettings.filter(({ Img }) => Img.Path && Img.Path !== '//');
  const [fullest] = [...layers].sort((one, other) => other.Count - one.Count);
  return layers.find(({ Count }) => Count === count)?.ImgResized ?? SingleImage ?? fullest?.ImgResized;
}

function withCount(
  selection: ConstructorSelection,
  { ID, Weight }: StoredConstructorCategory,
  modifier: ConstructorPart,
  count: number,
): ConstructorSelection {
  const { selectedModifiers, selectedModifiersImages } = selection;
  const id = modifier.ModifierID;
  const picks = new Map(selectedModifiers.get(ID)).set(id, { count, modifier });
  const image = layerImage(modifier, count);
  return {
    ...selection,
    selectedModifiers: new Map(selectedModifiers).set(ID, picks),
    selectedModifiersImages: image
      ? new Map(selectedModifiersImages).set(id, { image, sortWeight: Weight })
      : selectedModifiersImages,
  };
}

/** Adds one unit, whatever the limits. */
const updateSelectedModifiers = (
  selection: ConstructorSelection,
  category: StoredConstructorCategory,
  modifier: ConstructorPart,
): ConstructorSelection => {
  const pick = selection.selectedModifiers.get(category.ID)?.get(modifier.ModifierID);
  return withCount(selection, category, modifier, (pick?.count ?? 0) + 1);
};

/** Takes a part out with all its units. */
export function deleteModifier(
  selection: ConstructorSelection,
  categoryId: string,
  modifierId: string,
): ConstructorSelection {
  const { selectedModifiers, selectedModifiersImages } = selection;
  const picks = selectedModifiers.get(categoryId);
  if (!picks?.has(modifierId)) return selection;
  const left = without(picks, modifierId);
  return {
    ...selection,
    selectedModifiers:
      left.size > 0
        ? new Map(selectedModifiers).set(categoryId, left)
        : without(selectedModifiers, categoryId),
    selectedModifiersImages: without(selectedModifiersImages, modifierId),
  };
}

/** Puts the part in place of everything else in its category. */
function replaceModifier(
  selection: ConstructorSelection,
  category: StoredConstructorCategory,
  modifier: ConstructorPart,
): ConstructorSelection {
  const { selectedModifiers, selectedModifiersImages } = selection;
  const replaced = selectedModifiers.get(category.ID)?.keys() ?? [];
  const emptied = {
    ...selection,
    selectedModifiers: new Map(selectedModifiers).set(category.ID, new Map()),
    selectedModifiersImages: without(selectedModifiersImages, ...replaced),
  };
  return withCount(emptied, category, modifier, 1);
}

/** Why a tap changes nothing: the title and the text of a message. */
export type Refusal = readonly [title: string, message: string];

const isSinglePick = ({ TypeRequire }: StoredConstructorCategory): boolean =>
  TypeRequire === constructorRequiredSetting.OneRequired ||
  TypeRequire === constructorRequiredSetting.OneNonRequired;

/** What a tap on a part makes of the selection. The first rule that applies decides. */
export function tapModifier(
  howTo: StoredConstructor,
  selection: ConstructorSelection,
  category: StoredConstructorCategory,
  modifier: ConstructorPart,
): ConstructorSelection | Refusal {
  const { selectedModifiers } = selection;
  const { Name, MaxCountModifiers } = howTo.Product;
  const { maxModifiers, maxModifiersForCategory, maxModifiersPrompt } = Theme.dictionary.warnings;
  const picks = selectedModifiers.get(category.ID);
  const count = picks?.get(modifier.ModifierID)?.count ?? 0;
  const remove = () => deleteModifier(selection, category.ID, modifier.ModifierID);
  const withoutImages = isWithoutModifiersImages(howTo);

  const { IngredientsMax, ID } = category;
  if (IngredientsMax > 0 && unitsIn(picks) >= IngredientsMax) {
    // Without a picture a part has no button of its own that would take it out.
    if (withoutImages && count > 0) return remove();
    const [title, message] = maxModifiersForCategory;
    return [title, message.replace('<MAX>', String(IngredientsMax))];
  }

  if (isSinglePick(category) && selectedModifiers.has(ID)) {
    return count > 0 ? remove() : replaceModifier(selection, category, modifier);
  }

  const all = [...selectedModifiers.values()].reduce((sum, chosen) => sum + unitsIn(chosen), 0);
  if (MaxCountModifiers > 0 && all >= MaxCountModifiers) {
    const message = maxModifiersPrompt
      .replace('<PRODUCT>', () => Name)
      .replace('<MAX>', String(MaxCountModifiers));
    return [maxModifiers[0], message];
  }

  const { ModifierCountMax } = modifier;
  if (ModifierCountMax !== undefined && count >= ModifierCountMax) {
    return withoutImages || ModifierCountMax === 1 ? remove() : maxModifiers;
  }
  return updateSelectedModifiers(selection, category, modifier);
}

/** Where parts differ from option to option, another option begins anew. */
export function changeOption(
  howTo: StoredConstructor,
  selection: ConstructorSelection,
  selectedOption: StoredConstructorOption,
): ConstructorSelection {
  if (selection.selectedOption?.ID === selectedOption.ID) return selection;
  const isSameForAll = howTo.Categories.every(({ Modifiers }) =>
    Modifiers.every((modifier) => isAttachedTo(modifier, howTo.ID)),
  );
  return { ...(isSameForAll ? selection : emptySelection), selectedOption };
}

/** What another menu leaves of the selection. An option that has gone gives way to the one that is chosen at first. */
export function keepOffered(howTo: StoredConstructor, selection: ConstructorSelection): ConstructorSelection {
  const options = getOptions(howTo);
  const byId = (id: string | undefined) => options.find(({ ID }) => ID === id);
  const { selectedOption: option, selectedModifiers } = selection;
  const selectedOption = option && (byId(option.ID) ?? byId(getDefaultOption(howTo)?.ID) ?? options[0]);

  let kept: ConstructorSelection = { ...emptySelection, selectedOption };
  for (const [categoryId, picks] of selectedModifiers) {
    const category = howTo.Categories.find(({ ID }) => ID === categoryId);
    if (!category) continue;
    const parts = offeredParts(category, howTo.ID, selectedOption?.ID, isWithoutModifiersImages(howTo));
    for (const [modifierId, { count }] of picks) {
      const modifier = parts.find(({ ModifierID }) => ModifierID === modifierId);
      if (modifier) kept = withCount(kept, category, modifier, count);
    }
  }
  return kept;
}

// What becomes of it

/** The pictures that lie on each other, the lowest first. */
export const getLayers = ({
  selectedOption,
  selectedModifiersImages,
}: ConstructorSelection): readonly { id: string; image: string }[] => [
  ...(selectedOption ? [{ id: 'option', image: selectedOption.image }] : []),
  ...[...selectedModifiersImages]
    .sort(([, one], [, other]) => one.sortWeight - other.sortWeight)
    .map(([id, { image }]) => ({ id, image })),
];

/** By `ModifierID`: a part that was picked in two categories counts once, as it was met last. */
const allPicks = ({ selectedModifiers }: ConstructorSelection): CategoryPicks =>
  new Map([...selectedModifiers.values()].flatMap((picks) => [...picks]));

/** @param modifiersPriceModified modified prices within this product */
export function getConstructorTotalPrice(
  howTo: StoredConstructor,
  selection: ConstructorSelection,
  priceModified: PriceModifiedMap,
  modifiersPriceModified: PricesById | undefined,
): ProductPrice {
  const picks = [...allPicks(selection)].map(([id, { count, modifier }]) => [
    id,
    { id, count, price: modifier.Price },
  ]);
  return getProductPrice(
    priceModified,
    howTo.Product,
    selection.selectedOption?.ID,
    Object.fromEntries(picks),
    modifiersPriceModified,
  );
}

/** The first category in which the guest still has to choose something, with the words that say so. */
export function validateRequiredModifiers(
  { Categories }: StoredConstructor,
  { selectedModifiers }: ConstructorSelection,
): { categoryId: string; message: string } | null {
  const { product, warnings } = Theme.dictionary;
  const empty = Categories.find(
    ({ ID, TypeRequire }) => isRequired(TypeRequire) && !selectedModifiers.has(ID),
  );
  if (empty) {
    const message = `${warnings.requiredIngredients} ${product.chooseReqIngFromCategory} "${empty.Name}"`;
    return { categoryId: empty.ID, message };
  }

  const short = Categories.find(
    ({ ID, IngredientsMin }) => unitsIn(selectedModifiers.get(ID)) < IngredientsMin,
  );
  if (!short) return null;
  const message = warnings.minModifiersPrompt.replace('<NAME>', () => `"${short.Name}"`);
  const count = `(${unitsIn(selectedModifiers.get(short.ID))}/${short.IngredientsMin})`;
  return { categoryId: short.ID, message: `${message} ${count}` };
}

export const isRequired = (typeRequire: number): boolean =>
  typeRequire === constructorRequiredSetting.OneRequired ||
  typeRequire === constructorRequiredSetting.OneAndMoreRequired;

/**
 * The dish as the cart is asked for it.
 * @param removedModifiers ids of the modifiers that leave out an ingredient
 */
export function transformProductForCart(
  { ID: productId }: StoredConstructor,
  selection: ConstructorSelection,
  customName: string,
  removedModifiers: readonly string[],
): AddToCartParams {
  const counts = [...allPicks(selection)].map(([id, { count }]) => [id, count]);
  return {
    productId,
    modifiers: Object.fromEntries([...counts, ...removedModifiers.map((id) => [id, 1])]),
    count: 1,
    customName: customName || undefined,
    option: selection.selectedOption?.ID,
  };
}

/** What one unit of a part costs. */
export const getPartPrice = (
  { Modifier, ModifierID: ID, Price }: ConstructorPart,
  modifiersPriceModified: PricesById | undefined,
): ReturnType<typeof getModifierPriceWithPriceModified> =>
  getModifierPriceWithPriceModified(Modifier ?? { ID, Price }, modifiersPriceModified);

/** How many units a category wants, such as "2-4"; empty where it doesn't say. */
export function getCategoryMaxModifiers({
  IngredientsMax: max,
  IngredientsMin: min,
  TypeRequire,
}: Pick<StoredConstructorCategory, 'IngredientsMax' | 'IngredientsMin' | 'TypeRequire'>): string {
  if (min && max <= 0) return `${min}+`;
  if (min && max > min) return `${min}-${max}`;
  if (max && (!min || max === min)) return String(max);
  if (TypeRequire === constructorRequiredSetting.OneRequired) return '1';
  return TypeRequire === constructorRequiredSetting.OneAndMoreRequired ? '1+' : '';
}
