import type { ImageRef } from '../../src/core/pictures';
import {
  type ConstructorCategory,
  type ConstructorCategoryModifier,
  type ConstructorOption,
  type MenuConstructor,
  type MenuGroup,
  type MenuGroupInfo,
  type MenuModifier,
  type MenuProduct,
  type Nomenclature,
  ProductDescriptionType,
  type ProductOption,
  ShowProductInfo,
} from '../../src/menu/types';
import { COMMON_POINTS } from '../prices';
import { ownBowls, salads, soups } from './dishes/bowls';
import { breakfasts } from './dishes/breakfasts';
import { burgers, ownBurger } from './dishes/burgers';
import { combos } from './dishes/combos';
import {
  type Amount,
  type Builder,
  type BuilderPart,
  type BuilderStep,
  type Combine,
  type Dish,
  type DishGroup,
  type DishOption,
  type Nutrition,
  tags,
} from './dishes/dish';
import { drinks } from './dishes/drinks';
import { type Extra, type ExtraGroup, type ExtraGroupKey, extraGroups } from './dishes/extras';
import { hot } from './dishes/hot';
import { kids } from './dishes/kids';
import { pizzas } from './dishes/pizza';
import { rolls } from './dishes/rolls';
import { snacks } from './dishes/snacks';
import { desserts } from './dishes/sweets';
import { idOf } from './ids';
import { inLanguage, type Price, type Text } from './languages';
import { picture } from './pictures';
import { type DemoRestaurant, restaurantById } from './restaurants';

const NONE = '00000000-0000-0000-0000-000000000000';

/** Unit codes of the menu. */
const LITRES = 2;
const PIECES = 3;

const CONSTRUCTORS = 1;

/** How the menu numbers what a step of a constructor asks for. */
const picks: Readonly<Record<BuilderStep['pick'], number>> = {
  one: 1,
  'one or none': 2,
  'at least one': 3,
  any: 4,
};

/** In the order of the menu. */
const menuGroups: readonly DishGroup[] = [
  combos,
  pizzas,
  burgers,
  rolls,
  soups,
  salads,
  hot,
  ownBowls,
  ownBurger,
  snacks,
  breakfasts,
  kids,
  desserts,
  drinks,
];

const dishesIn = (groups: readonly DishGroup[]): readonly Dish[] =>
  groups.flatMap((group) => [...group.dishes, ...dishesIn(group.groups ?? [])]);

/** Id of a dish, or of one of its options. */
export const dishId = (restaurant: DemoRestaurant, key: string, option?: string): string =>
  idOf(restaurant.Alias, 'dish', key, ...(option ? [option] : []));

export const extraId = (restaurant: DemoRestaurant, key: string): string =>
  idOf(restaurant.Alias, 'extra', key);

/** Id of a part in a step of a constructor. */
export const partId = (restaurant: DemoRestaurant, dish: string, step: string, key: string): string =>
  idOf(restaurant.Alias, 'built', dish, step, key);

/** What has slots: the key of a dish, with the key of the option when each has its own. */
type SlotOwner = readonly string[];

export const slotId = (restaurant: DemoRestaurant, owner: SlotOwner, key: string): string =>
  idOf(restaurant.Alias, 'slot', ...owner, key);

/** Id of a dish as a part of another one. */
export const choiceId = (restaurant: DemoRestaurant, owner: SlotOwner, dish: string): string =>
  idOf(restaurant.Alias, 'part', ...owner, dish);

const groupId = (restaurant: DemoRestaurant, key: string): string => idOf(restaurant.Alias, 'group', key);

class MenuBuilder {
  private readonly groups: Record<string, MenuGroup> = {};
  private readonly products: Record<string, MenuProduct> = {};
  private readonly modifiers: Record<string, MenuModifier> = {};
  private readonly constructors: Record<string, MenuConstructor> = {};
  private readonly dishes: ReadonlyMap<string, Dish>;

  constructor(private readonly restaurant: DemoRestaurant) {
    this.dishes = new Map(dishesIn(menuGroups).map((dish) => [dish.key, dish]));
  }

  build(): Nomenclature {
    const root = groupId(this.restaurant, 'root');
    const categories = menuGroups.map((group, index) =>
      this.addGroup(group, root, index + 1, { Img: picture('groups', group.key) }),
    );
    this.groups[root] = this.group(root, 'Лисавета', NONE, { ChildGroupsID: categories });
    this.addExtras();
    return {
      GroupsMap: this.groups,
      ProductsMap: this.products,
      ModifiersMap: this.modifiers,
      ConstructorsMap: this.constructors,
      RootGroupID: root,
    };
  }

  private id(...words: string[]): string {
    return idOf(this.restaurant.Alias, ...words);
  }

  private text(text: Text): string {
    return inLanguage(this.restaurant.language, text);
  }

  private price(price: Price): number {
    return inLanguage(this.restaurant.language, price) ?? 0;
  }

  private isSold({ price }: { price: Price }): boolean {
    return inLanguage(this.restaurant.language, price) !== null;
  }

  private group(id: string, name: string, parent: string, rest: Partial<MenuGroup>): MenuGroup {
    return {
      ID: id,
      Name: name,
      Active: true,
      ParentGroupID: parent,
      ChildGroupsID: [],
      ChildProductsID: [],
      SortWeight: 1,
      Type: 0,
      ...rest,
    };
  }

  private addGroup(group: DishGroup, parent: string, weight: number, rest: Partial<MenuGroup> = {}): string {
    const id = groupId(this.restaurant, group.key);
    const dishes = group.dishes.filter((dish) => this.isSold(dish));
    this.groups[id] = this.group(id, this.text(group.name), parent, {
      SortWeight: weight,
      MenuSpecialText: group.note ? this.text(group.note) : '',
      Type: dishes.length > 0 && dishes.every((dish) => dish.builder) ? CONSTRUCTORS : 0,
      ChildGroupsID: (group.groups ?? []).map((child, index) => this.addGroup(child, id, index + 1)),
      ChildProductsID: dishes.map((dish, index) => this.addDish(dish, id, index + 1)),
      ...rest,
    });
    return id;
  }

  private addDish(dish: Dish, group: string, weight: number): string {
    const id = dishId(this.restaurant, dish.key);
    const options = (dish.options ?? []).filter((option) => this.isSold(option));
    this.products[id] = {
      ...this.product(id, this.text(dish.name), this.price(dish.price), picture('dishes', dish.key)),
      ...measures(dish.amount, dish.nutrition),
      ...this.description(dish),
      ...this.choice(dish),
      ...this.options(dish, options),
      ...this.combine(dish.combine, dish.key),
      ...this.contents(dish),
      GroupID: group,
      SortWeight: weight,
      InStopList: dish.soldOut ?? false,
      CanOrderWithDelivery: dish.only !== 'pickup',
      CanOrderWithPickup: dish.only !== 'delivery',
      Tags: Object.fromEntries((dish.tags ?? []).map((tag) => [tag, this.text(tags[tag])])),
      PriceInPoints: dish.points ? { [COMMON_POINTS]: dish.points } : undefined,
      PersonalProductMessage: dish.message ? this.text(dish.message) : '',
    };
    if (dish.builder) this.constructors[id] = this.builder(id, dish, dish.builder, options, weight);
    return id;
  }

  /** A product that stands in no group and has nothing to choose. */
  private product(id: string, name: string, price: number, image: ImageRef): MenuProduct {
    return {
      ID: id,
      Name: name,
      Description: '',
      Active: true,
      GroupID: NONE,
      SortWeight: 1,
      Price: price,
      PriceToPay: price,
      HasOptions: false,
      HasModifiers: false,
      ModifiersID: [],
      MinCountModifiers: 0,
      MaxCountModifiers: 0,
      InStopList: false,
      DisabledOnTerminal: false,
      CanOrderWithDelivery: true,
      CanOrderWithPickup: true,
      Weight: 0,
      Quantity: 0,
      Measure: 0,
      ShowProductInfo: ShowProductInfo.Default,
      NormalImageURL: image,
      SmallImageURL: image,
    };
  }

  /** An option's price, weight and nutrition stand in a product of its own with the option's id. */
  private options(dish: Dish, options: readonly DishOption[]): Partial<MenuProduct> {
    if (options.length === 0) return {};
    const records = options.map((option): ProductOption => {
      const id = dishId(this.restaurant, dish.key, option.key);
      const name = this.text(option.name);
      const detail = option.detail ? this.text(option.detail) : '';
      const title = `${this.text(dish.name)}, ${name} ${detail}`.trim();
      this.products[id] = {
        ...this.product(id, title, this.price(option.price), picture('dishes', dish.key)),
        ...measures(option.amount, option.nutrition),
        ...this.combine(option.combine, dish.key, option.key),
        Description: this.text(dish.about),
        InStopList: option.soldOut ?? false,
      };
      return {
        ID: id,
        Name: name,
        Description: detail,
        Active: true,
        IsDefault: option.preselected ?? false,
      };
    });
    return {
      HasOptions: true,
      OptionsID: records.map((option) => option.ID),
      Options: Object.fromEntries(records.map((option) => [option.ID, option])),
      ShowProductInfo: ShowProductInfo.Option,
    };
  }

  private description({ key, about, ingredients }: Dish): Partial<MenuProduct> {
    const Description = this.text(about);
    if (!ingredients) return { Description, DescriptionType: ProductDescriptionType.Text };
    return {
      Description,
      DescriptionType: ProductDescriptionType.RemovableIngredients,
      RemovableIngredients: ingredients.map((ingredient, index) => {
        const { title, canGo } = this.ingredient(ingredient);
        return {
          Title: title,
          Delimiter: index < ingredients.length - 1 ? ',' : '',
          ...(canGo ? { ModifierId: this.id('without', key, title) } : {}),
        };
      }),
    };
  }

  private ingredient(ingredient: Text): { title: string; canGo: boolean } {
    const text = this.text(ingredient);
    return { title: text.replace(/^-/, ''), canGo: text.startsWith('-') };
  }

  /** What may be added or left out. Leaving out is ordered like an extra that costs nothing. */
  private choice({ key, extras, ingredients = [], builder }: Dish): Partial<MenuProduct> {
    const leftOut = ingredients
      .map((ingredient) => this.ingredient(ingredient))
      .filter(({ canGo }) => canGo)
      .map(({ title }) =>
        this.modifier(this.id('without', key, title), `${this.text(['Убрать', 'Прибрати'])}: ${title}`),
      );
    const groups = Object.entries(extras?.groups ?? {});
    const added = groups.flatMap(([group]) =>
      extraGroups[group as ExtraGroupKey].extras.map((extra) => extraId(this.restaurant, extra.key)),
    );
    const built = (builder?.steps ?? []).flatMap((step) =>
      step.parts.map((part) => partId(this.restaurant, key, step.key, part.key)),
    );
    if (leftOut.length + added.length + built.length === 0) return {};
    return {
      HasModifiers: true,
      ModifiersID: [...leftOut, ...added, ...built],
      MinCountModifiers: extras?.min ?? 0,
      MaxCountModifiers: extras?.max ?? 0,
      ModifierGroups: groups.map(([group, limits]) => ({
        Id: this.id('extras', group),
        ValueMin: limits.min ?? 0,
        ValueMax: limits.max ?? 0,
      })),
    };
  }

  private modifier(id: string, name: string, rest: Partial<MenuModifier> = {}): string {
    this.modifiers[id] = {
      ID: id,
      Name: name,
      Price: 0,
      SortedWeight: 0,
      ValueMin: 0,
      ValueMax: 1,
      ValueDefault: 0,
      DisabledOnTerminal: false,
      ...rest,
    };
    return id;
  }

  private addExtras(): void {
    for (const [index, [key, { name, extras }]] of Object.entries<ExtraGroup>(extraGroups).entries()) {
      const group = this.id('extras', key);
      if (name) this.groups[group] = this.group(group, this.text(name), NONE, {});
      for (const [place, extra] of extras.entries()) this.addExtra(extra, group, (index + 1) * 100 + place);
    }
  }

  private addExtra(extra: Extra, group: string, weight: number): void {
    this.modifier(extraId(this.restaurant, extra.key), this.text(extra.name), {
      Price: this.price(extra.price),
      Weight: extra.grams ?? 0,
      GroupID: group,
      SortedWeight: weight,
      ValueMax: extra.max,
      Image: picture('extras', extra.key),
    });
  }

  /** A dish taken into another one is a record of its own: its price is what it adds there. */
  private combine(combine: Combine | undefined, ...owner: SlotOwner): Partial<MenuProduct> {
    if (!combine) return {};
    const { type, slots } = combine;
    return {
      IsCombine: true,
      TypeOfCombine: type,
      Slots: slots.map((slot) => ({
        ID: slotId(this.restaurant, owner, slot.key),
        Name: this.text(slot.name),
        IsRequired: !slot.optional,
        ValidProductsIds: slot.choices
          .filter((choice) => this.isSold(this.dish(choice.dish)))
          .map((choice) => this.part(this.dish(choice.dish), choice.price, type, owner)),
        Image: picture('slots', type === 'Lunch' ? slot.key : 'pizza'),
      })),
    };
  }

  private dish(key: string): Dish {
    const dish = this.dishes.get(key);
    if (!dish) throw new Error(`No dish ${key}`);
    return dish;
  }

  private part(dish: Dish, price: Price, type: Combine['type'], owner: SlotOwner): string {
    const id = choiceId(this.restaurant, owner, dish.key);
    const usual = dish.options?.find((option) => option.preselected) ?? dish;
    this.products[id] = {
      ...this.product(id, this.text(dish.name), this.price(price), picture('dishes', dish.key)),
      ...(type === 'Lunch' ? measures(usual.amount, usual.nutrition) : {}),
      Description: this.text(dish.about),
      InStopList: dish.soldOut ?? false,
      ...(type === 'Lunch' ? {} : { CombineMobileImageURL: picture('round', dish.key) }),
    };
    return id;
  }

  private contents({ contains }: Dish): Partial<MenuProduct> {
    if (!contains) return {};
    return {
      DescriptionType: ProductDescriptionType.Ingredients,
      UseIngredientsRatherDescriptions: true,
      IngredientsIDsWithOptionID: Object.fromEntries(
        contains.map(({ dish, option }) => [
          dishId(this.restaurant, dish),
          option ? dishId(this.restaurant, dish, option) : NONE,
        ]),
      ),
    };
  }

  private builder(
    id: string,
    dish: Dish,
    { big = false, named = false, from, steps }: Builder,
    options: readonly DishOption[],
    weight: number,
  ): MenuConstructor {
    const optionRecords = options.map((option): ConstructorOption & { Active: boolean } => {
      const optionId = dishId(this.restaurant, dish.key, option.key);
      return {
        ID: optionId,
        ProductID: optionId,
        Active: true,
        BigImage: big ? picture('layers', `${dish.key}-${option.key}`) : picture('dishes', dish.key),
      };
    });
    const record: MenuConstructor & { ID: string } = {
      ID: id,
      ProductID: id,
      SortWeight: weight,
      IsBig: big,
      MinPrice: this.price(from),
      MustRename: named,
      Options: optionRecords,
      Categories: steps.map(
        (step, index): ConstructorCategory => ({
          ID: this.id('step', dish.key, step.key),
          Name: this.text(step.name),
          Weight: index + 1,
          TypeRequire: picks[step.pick],
          IngredientsMin: step.min ?? 0,
          IngredientsMax: step.max ?? 0,
          DisabledOnTerminal: false,
          Modifiers: step.parts.map((part) => this.builderPart(dish, step, part, big)),
        }),
      ),
    };
    return record;
  }

  private builderPart(
    dish: Dish,
    step: BuilderStep,
    part: BuilderPart,
    big: boolean,
  ): ConstructorCategoryModifier & { Active: boolean } {
    const { key, max = 1, onlyWith } = part;
    const Name = this.text(part.name);
    const Price = this.price(part.price);
    const layer = (count: number) => picture('layers', `${key}-${count}`);
    return {
      ModifierID: this.modifier(partId(this.restaurant, dish.key, step.key, key), Name, {
        Price,
        ValueMax: max,
      }),
      Name,
      Price,
      Active: true,
      ModifierCountMax: max,
      ProductAttachedTo: dishId(this.restaurant, dish.key, onlyWith),
      SmallImage: picture('extras', key),
      BigImage: big ? layer(1) : picture('extras', key),
      ImageSettings:
        big && max > 1 ? Array.from({ length: max }, (_, i) => ({ Count: i + 1, Img: layer(i + 1) })) : [],
    };
  }
}

function measures(amount: Amount | undefined, nutrition: Nutrition | undefined): Partial<MenuProduct> {
  const [EnergyAmount = 0, ProteinsAmount = 0, FatAmount = 0, CarbohydrateAmount = 0] = nutrition ?? [];
  return {
    ...(amount && 'g' in amount ? { Weight: amount.g } : {}),
    ...(amount && 'l' in amount ? { Quantity: amount.l, Measure: LITRES } : {}),
    ...(amount && 'pcs' in amount ? { Quantity: amount.pcs, Measure: PIECES } : {}),
    EnergyAmount,
    ProteinsAmount,
    FatAmount,
    CarbohydrateAmount,
  };
}

const menus = new Map<string, Nomenclature>();

export function menuOf(restaurantId: string): Nomenclature {
  const restaurant = restaurantById(restaurantId);
  const known = menus.get(restaurant.ID);
  if (known) return known;
  const menu = new MenuBuilder(restaurant).build();
  menus.set(restaurant.ID, menu);
  return menu;
}

/** Pictures of the categories that are meant for the application. */
export const groupPicturesOf = (restaurantId: string): readonly MenuGroupInfo[] =>
  menuGroups.map(({ key }) => ({
    ID: groupId(restaurantById(restaurantId), key),
    ImageForMobile: picture('groups', key),
  }));
