import {
  type ImageRef,
  type MenuConstructor,
  type MenuGroup,
  type MenuModifier,
  type MenuProduct,
  type Nomenclature,
  ProductDescriptionType,
  type ProductOption,
  ShowProductInfo,
} from '../../src/menu/types';
import { type Amount, type Dish, type DishGroup, type DishOption, type Nutrition, tags } from './dishes/dish';
import { type Extra, extraGroups } from './dishes/extras';
import { pizza } from './dishes/pizza';
import { idOf } from './ids';
import { inLanguage, type Price, type Text } from './languages';
import { picture } from './pictures';
import { type DemoRestaurant, restaurantById } from './restaurants';

const NO_GROUP = '00000000-0000-0000-0000-000000000000';

/** Unit codes of the menu. */
const LITRES = 2;
const PIECES = 3;

const menuGroups: readonly DishGroup[] = [pizza];

class MenuBuilder {
  private readonly groups: Record<string, MenuGroup> = {};
  private readonly products: Record<string, MenuProduct> = {};
  private readonly modifiers: Record<string, MenuModifier> = {};
  private readonly constructors: Record<string, MenuConstructor> = {};

  constructor(private readonly restaurant: DemoRestaurant) {}

  build(): Nomenclature {
    const root = this.id('group', 'root');
    const categories = menuGroups.map((group, index) => this.addGroup(group, root, index + 1));
    this.groups[root] = this.group(root, 'Меню', NO_GROUP, { ChildGroupsID: categories });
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

  private price(price: Price): number | null {
    return inLanguage(this.restaurant.language, price);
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

  private addGroup(group: DishGroup, parent: string, weight: number): string {
    const id = this.id('group', group.key);
    const dishes = group.dishes.filter((dish) => this.price(dish.price) !== null);
    this.groups[id] = this.group(id, this.text(group.name), parent, {
      SortWeight: weight,
      Img: picture('groups', group.key),
      MenuSpecialText: group.note ? this.text(group.note) : '',
      ChildGroupsID: (group.groups ?? []).map((child, index) => this.addGroup(child, id, index + 1)),
      ChildProductsID: dishes.map((dish, index) => this.addDish(dish, id, index + 1)),
    });
    return id;
  }

  private addDish(dish: Dish, groupId: string, weight: number): string {
    const id = this.id('dish', dish.key);
    const options = (dish.options ?? []).filter((option) => this.price(option.price) !== null);
    this.products[id] = {
      ...this.product(id, this.text(dish.name), this.price(dish.price) ?? 0, picture('dishes', dish.key)),
      ...measures(dish.amount, dish.nutrition),
      ...this.description(dish),
      ...this.extras(dish),
      ...this.options(dish, options),
      GroupID: groupId,
      SortWeight: weight,
      InStopList: dish.soldOut ?? false,
      CanOrderWithDelivery: dish.only !== 'pickup',
      CanOrderWithPickup: dish.only !== 'delivery',
      Tags: Object.fromEntries((dish.tags ?? []).map((tag) => [tag, this.text(tags[tag])])),
      PersonalProductMessage: dish.message ? this.text(dish.message) : '',
    };
    return id;
  }

  /** A product that stands in no group and has nothing to choose. */
  private product(id: string, name: string, price: number, image: ImageRef): MenuProduct {
    return {
      ID: id,
      Name: name,
      Description: '',
      Active: true,
      GroupID: NO_GROUP,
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
    if (!options.length) return {};
    const records: ProductOption[] = options.map((option) => {
      const id = this.id('dish', dish.key, option.key);
      const name = this.text(option.name);
      const detail = option.detail ? this.text(option.detail) : '';
      this.products[id] = {
        ...this.product(
          id,
          `${this.text(dish.name)}, ${name} ${detail}`.trim(),
          this.price(option.price) ?? 0,
          picture('dishes', dish.key),
        ),
        ...measures(option.amount, option.nutrition),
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
    if (!ingredients) return { Description: this.text(about), DescriptionType: ProductDescriptionType.Text };
    return {
      Description: this.text(about),
      DescriptionType: ProductDescriptionType.RemovableIngredients,
      RemovableIngredients: ingredients.map((ingredient, index) => {
        const text = this.text(ingredient);
        const removable = text.startsWith('-');
        const title = removable ? text.slice(1) : text;
        return {
          Title: title,
          Delimiter: index < ingredients.length - 1 ? ',' : '',
          ...(removable ? { ModifierId: this.leaveOut(key, title) } : {}),
        };
      }),
    };
  }

  /** Leaving an ingredient out is ordered like an extra that costs nothing. */
  private leaveOut(dishKey: string, ingredient: string): string {
    const id = this.id('without', dishKey, ingredient);
    this.modifiers[id] = {
      ID: id,
      Name: `${this.text(['Без:', 'Без:'])} ${ingredient}`,
      Price: 0,
      SortedWeight: 0,
      ValueMin: 0,
      ValueMax: 1,
      ValueDefault: 0,
    };
    return id;
  }

  private extras({ key, extras, ingredients = [] }: Dish): Partial<MenuProduct> {
    const removable = ingredients
      .map((ingredient) => this.text(ingredient))
      .filter((text) => text.startsWith('-'))
      .map((text) => this.id('without', key, text.slice(1)));
    const groups = Object.entries(extras?.groups ?? {});
    const offered = groups.flatMap(([group]) =>
      extraGroups[group as keyof typeof extraGroups].extras.map((extra) => this.id('extra', extra.key)),
    );
    if (!offered.length && !removable.length) return {};
    return {
      HasModifiers: true,
      ModifiersID: [...removable, ...offered],
      MinCountModifiers: extras?.min ?? 0,
      MaxCountModifiers: extras?.max ?? 0,
      ModifierGroups: groups.map(([group, limits]) => ({
        Id: this.id('extras', group),
        ValueMin: limits.min ?? 0,
        ValueMax: limits.max ?? 0,
      })),
    };
  }

  private addExtras(): void {
    let weight = 0;
    for (const [key, { name, extras }] of Object.entries(extraGroups)) {
      const groupId = this.id('extras', key);
      this.groups[groupId] = this.group(groupId, this.text(name), NO_GROUP, {});
      for (const extra of extras) this.addExtra(extra, groupId, ++weight);
    }
  }

  private addExtra(extra: Extra, groupId: string, weight: number): void {
    const id = this.id('extra', extra.key);
    this.modifiers[id] = {
      ID: id,
      Name: this.text(extra.name),
      Price: this.price(extra.price) ?? 0,
      Weight: extra.grams ?? 0,
      GroupID: groupId,
      SortedWeight: weight,
      ValueMin: 0,
      ValueMax: extra.max,
      ValueDefault: 0,
      Image: picture('extras', extra.key),
      DisabledOnTerminal: false,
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
