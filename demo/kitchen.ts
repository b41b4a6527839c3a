/*
 * Judges one dish against the menu in three separate questions: misfit finds what was chosen
 * wrongly, missing finds what is still to be chosen, and canCook tells whether everything in it
 * can be had now. The first two answer with a message in Russian and Ukrainian, or undefined.
 * Bounds on the dish, its modifier groups and its constructor's steps are brought to one shape,
 * whose upper ends misfit checks and whose lower ends missing checks. As missing doesn't test
 * whether chosen ids exist, its silence means little until misfit is silent too. No state is kept
 * here.
 */
import type { MenuModifier, MenuProduct, Nomenclature } from '../src/menu/types';
import { lookUp } from './call';
import type { Text } from './data/languages';
import { optionRecord } from './prices';
import type { Line } from './state';

/** A dish as a guest wants it. */
export type Dish = Omit<Line, 'id' | 'count'>;

type Part = MenuProduct | MenuModifier;

/** How many units the guest may take of some of the parts that a dish offers. */
interface Limits {
  name: string;
  parts: readonly string[];
  least: number;
  /** 0: any number. */
  most: number;
}

/** How a constructor numbers what a step asks for. */
const REQUIRED = [1, 3];
/**
 * Read together with REQUIRED: 1 asks for at least one unit and at most one, 2 for at most one, 3
 * for at least one. With other numbers only the step's own minimum and maximum count.
 */
const SINGLE = [1, 2];

const named = (name: string, [ru, ua]: Text): Text => [`«${name}»: ${ru}`, `«${name}»: ${ua}`];

/** Halves have a set of slots for each size. */
const slotsOf = (menu: Nomenclature, { productId, optionId }: Dish) =>
  lookUp(menu.ProductsMap, optionId ?? '')?.Slots ?? lookUp(menu.ProductsMap, productId)?.Slots ?? [];

const stepsOf = (menu: Nomenclature, { productId }: Dish) =>
  lookUp(menu.ConstructorsMap, productId)?.Categories ?? [];

/** Ids of all that may be added or left out. Some parts of a constructor come with one option only. */
function offeredBy(menu: Nomenclature, dish: Dish): readonly string[] {
  const owners = [dish.productId, dish.optionId];
  // Step parts that belong to neither the dish nor the chosen option. They are taken out below
  // even if the dish's own list names them.
  const elsewhere = stepsOf(menu, dish)
    .flatMap((step) => step.Modifiers)
    .filter((part) => !owners.includes(part.ProductAttachedTo))
    .map((part) => part.ModifierID);
  return owners
    .flatMap((id) => lookUp(menu.ProductsMap, id ?? '')?.ModifiersID ?? [])
    .filter((id) => !elsewhere.includes(id));
}

/** What is left out of a dish doesn't count. */
function limitsOf(menu: Nomenclature, dish: Dish): readonly Limits[] {
  const product = lookUp(menu.ProductsMap, dish.productId);
  if (!product) return [];
  // These ids are modifiers too, so wrongModifier accepts them, but leaving something out must not
  // help to reach a minimum or use up a maximum.
  const leftOut = product.RemovableIngredients?.map((ingredient) => ingredient.ModifierId) ?? [];
  const added = offeredBy(menu, dish).filter((id) => !leftOut.includes(id));
  // The order decides which message the guest sees, as callers take the first broken limit: the
  // dish as a whole, then its groups, then the steps.
  return [
    { name: product.Name, parts: added, least: product.MinCountModifiers, most: product.MaxCountModifiers },
    ...(product.ModifierGroups ?? []).map(({ Id, ValueMin, ValueMax }) => ({
      name: lookUp(menu.GroupsMap, Id)?.Name ?? product.Name,
      parts: added.filter((id) => menu.ModifiersMap[id]?.GroupID === Id),
      least: ValueMin,
      most: ValueMax,
    })),
    ...stepsOf(menu, dish).map(({ Name, TypeRequire, IngredientsMin, IngredientsMax, Modifiers }) => ({
      name: Name,
      parts: Modifiers.map((part) => part.ModifierID ?? ''),
      least: Math.max(IngredientsMin, REQUIRED.includes(TypeRequire) ? 1 : 0),
      most: SINGLE.includes(TypeRequire) ? 1 : IngredientsMax,
    })),
  ];
}

const unitsOf = ({ modifiers }: Dish, { parts }: Limits): number =>
  parts.reduce((sum, id) => sum + (lookUp(modifiers, id) ?? 0), 0);

/** Records without a group only carry the price of an option or of a combo's part. */
export function isListed(menu: Nomenclature, productId: string): boolean {
  const product = lookUp(menu.ProductsMap, productId);
  return product?.Active === true && lookUp(menu.GroupsMap, product.GroupID) !== undefined;
}

/** What the guest has chosen and can't have, or nothing. */
export function misfit(menu: Nomenclature, dish: Dish): Text | undefined {
  // An unknown product yields undefined, the same as a dish without fault, so callers have to look
  // for it themselves. The first finding ends the chain; tooMany comes last and so adds up only
  // counts that wrongModifier has found to be whole and positive.
  const product = lookUp(menu.ProductsMap, dish.productId);
  return (
    product &&
    (wrongOption(menu, product, dish) ??
      wrongSlot(menu, product, dish) ??
      wrongModifier(menu, product, dish) ??
      tooMany(menu, dish))
  );
}

function wrongOption(menu: Nomenclature, { Name, Options }: MenuProduct, { optionId }: Dish) {
  if (!optionId) return undefined;
  const option = lookUp(Options ?? {}, optionId);
  if (option && option.Active !== false && optionRecord(menu, optionId)?.Active !== false) return undefined;
  return named(Name, ['такого варианта нет', 'такого варіанта немає']);
}

function wrongSlot(menu: Nomenclature, { Name }: MenuProduct, dish: Dish): Text | undefined {
  const slots = slotsOf(menu, dish);
  const filled = new Set<string>();
  for (const { slotId, productId, optionId = '' } of dish.slots) {
    const slot = slots.find(({ ID }) => ID === slotId);
    if (!slot || filled.has(slotId)) {
      return named(Name, ['выбрано лишнее блюдо', 'обрано зайву страву']);
    }
    filled.add(slotId);
    const part = lookUp(menu.ProductsMap, productId);
    if (!slot.ValidProductsIds.includes(productId) || !part?.Active || optionId !== (part.OptionID ?? '')) {
      return named(slot.Name, ['такого блюда на выбор нет', 'такої страви на вибір немає']);
    }
  }
  return undefined;
}

function wrongModifier(menu: Nomenclature, { Name }: MenuProduct, dish: Dish): Text | undefined {
  const offered = offeredBy(menu, dish);
  for (const [id, count] of Object.entries(dish.modifiers)) {
    const modifier = lookUp(menu.ModifiersMap, id);
    if (!modifier || modifier.Active === false || !offered.includes(id)) {
      return named(Name, ['такой добавки нет', 'такої добавки немає']);
    }
    if (!Number.isInteger(count) || count < 1) {
      return named(modifier.Name, ['неверное количество', 'неправильна кількість']);
    }
    // 0 means no limit, like a missing value, hence || and not ??.
    const most = modifier.ValueMax || Infinity;
    if (count > most) {
      return named(modifier.Name, [`можно взять не больше ${most}`, `можна взяти не більше ${most}`]);
    }
  }
  return undefined;
}

function tooMany(menu: Nomenclature, dish: Dish): Text | undefined {
  // Two sauces of one unit each make 2, over a most of 1. A most of 0 is skipped, or any choice at
  // all would break it.
  const broken = limitsOf(menu, dish).find(
    (limits) => limits.most > 0 && unitsOf(dish, limits) > limits.most,
  );
  return (
    broken &&
    named(broken.name, [`можно выбрать не больше ${broken.most}`, `можна обрати не більше ${broken.most}`])
  );
}

/** What the guest still has to choose, or nothing. */
export function missing(menu: Nomenclature, dish: Dish): Text | undefined {
  // Asked first because the option decides which slots and parts the later checks look at.
  const product = lookUp(menu.ProductsMap, dish.productId);
  if (product?.HasOptions && !dish.optionId) {
    return named(product.Name, ['выберите вариант', 'оберіть варіант']);
  }
  const filled = dish.slots.map((slot) => slot.slotId);
  const empty = slotsOf(menu, dish).find((slot) => slot.IsRequired && !filled.includes(slot.ID));
  if (empty) return named(empty.Name, ['выберите блюдо', 'оберіть страву']);
  const broken = limitsOf(menu, dish).find((limits) => unitsOf(dish, limits) < limits.least);
  if (broken) {
    const { name, least } = broken;
    return named(name, [`нужно выбрать не меньше ${least}`, `потрібно обрати не менше ${least}`]);
  }
  // Only an empty name counts as none here; one of spaces would do, so it has to be trimmed
  // before.
  if (lookUp(menu.ConstructorsMap, dish.productId)?.MustRename && !dish.customName) {
    return ['Придумайте блюду название', 'Вигадайте страві назву'];
  }
  return undefined;
}

/** The kitchen has everything for the dish at this moment. */
export function canCook(menu: Nomenclature, { productId, optionId, slots, modifiers }: Dish): boolean {
  // Ids that the menu doesn't know stand here as undefined and make the answer false. That is why
  // the option joins only when chosen: an undefined in its place would make every dish without an
  // option impossible.
  const needed: readonly (Part | undefined)[] = [
    ...[productId, ...slots.map((slot) => slot.productId)].map((id) => lookUp(menu.ProductsMap, id)),
    ...(optionId ? [optionRecord(menu, optionId)] : []),
    ...Object.keys(modifiers).map((id) => lookUp(menu.ModifiersMap, id)),
  ];
  return needed.every(
    (part) =>
      part && part.Active !== false && !part.DisabledOnTerminal && !('InStopList' in part && part.InStopList),
  );
}
