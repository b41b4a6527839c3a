import { fakeServer } from '../core/server/fakeServer';
import { transformMenuResponse } from './transform';
import type { MenuRecords } from './types';

beforeEach(() => {
  jest.spyOn(console, 'error');
  fakeServer({});
});
afterEach(() => jest.restoreAllMocks());

const ROOT = 'ROOT';
const picture = (name: string) => ({ Path: `/upload/${name}` });
const scaled = (name: string) => expect.stringMatching(new RegExp(`/upload/scale/\\d+/\\d+/2/${name}$`));

const group = (SortWeight: number, ChildProductsID: string[] = [], rest = {}) => ({
  Name: `Group ${SortWeight}`,
  Active: true,
  ParentGroupID: ROOT,
  ChildGroupsID: [],
  ChildProductsID,
  SortWeight,
  Img: picture('group.png'),
  Type: 0,
  ...rest,
});
const dish = (rest = {}) => ({ Active: true, ModifiersID: [], NormalImageURL: picture('dish.png'), ...rest });

function read(maps: object, pictures?: unknown): MenuRecords {
  const answer = { GroupsMap: {}, ProductsMap: {}, RootGroupID: ROOT, ...maps };
  const menu = transformMenuResponse(answer, pictures);
  if (!menu) throw new Error('no menu');
  return menu;
}
const ids = (records: readonly { ID: string }[] | undefined) => records?.map(({ ID }) => ID).join(' ');

test('a category lists its own dishes by weight, then those of its subgroups as the server orders them', () => {
  const { categories, modifiersGroups, products } = read({
    GroupsMap: {
      LATE: group(2),
      CAT: group(1, ['W2', 'W1', 'GONE'], { ChildGroupsID: ['B', 'OFF', 'A', 'GONE'] }),
      B: group(2, ['B1', 'B2'], { ParentGroupID: 'CAT' }),
      A: group(1, ['A1'], { ParentGroupID: 'CAT' }),
      OFF: group(3, ['X'], { ParentGroupID: 'CAT', Active: false }),
      CLOSED: group(3, [], { Active: false }),
    },
    ProductsMap: {
      W2: dish({ SortWeight: 2, GroupID: 'CAT' }),
      W1: dish({ SortWeight: 1, GroupID: 'CAT' }),
      B1: dish({ SortWeight: 9, GroupID: 'B' }),
      B2: dish({ GroupID: 'B' }),
      A1: dish({ GroupID: 'A' }),
      X: dish({ GroupID: 'OFF' }),
    },
  });
  expect(ids(categories)).toBe('CAT LATE CLOSED');
  expect(ids(categories[0]?.ChildProducts)).toBe('W1 W2 B1 B2 A1');
  expect(ids(categories[0]?.ChildGroups)).toBe('A B');
  expect(ids(modifiersGroups.B?.ChildProducts)).toBe('B1 B2');
  expect(ids(Object.values(modifiersGroups))).toBe('B A OFF CLOSED');
  expect(categories[0]?.ChildProducts[0]).toBe(products.W1);
  // Discounts of all these dishes are asked for by their category.
  expect([products.W1?.priceModifiedGroupId, products.A1?.priceModifiedGroupId]).toEqual(['CAT', 'CAT']);
});

/** What servers write where there is no picture. */
const none = { Path: '//' };

test('pictures are taken from the first file that there is, each scaled once', () => {
  const pictures = [
    { ID: 'A', ImageForMobile: picture('mobile.PNG') },
    { ID: 'B', ImageForMobile: picture('mobile.svg') },
  ];
  const { categories, products } = read(
    {
      GroupsMap: { A: group(1), B: group(2), C: group(3, [], { Img: none }) },
      ProductsMap: {
        BOTH: dish({ ProductMobileURL: picture('mobile.jpg') }),
        SMALL: dish({ NormalImageURL: none, SmallImageURL: picture('small.png') }),
        NONE: dish({ NormalImageURL: none, SmallImageURL: none }),
        ROUND: dish({ CombineMobileImageURL: picture('round.webp') }),
      },
    },
    pictures,
  );
  const paths = categories.map(({ Img }) => Img.Path);
  expect(paths).toEqual([scaled('mobile.PNG'), scaled('group.png'), '']);
  expect(products.NONE?.GroupProductSmallImageURL).toBeUndefined();
  expect(products).toMatchObject({
    BOTH: {
      GroupProductSmallImageURL: { Path: scaled('mobile.jpg') },
      NormalImageURL: { Path: scaled('dish.png') },
      ProductMobileURL: { Path: scaled('mobile.jpg') },
    },
    SMALL: {
      GroupProductSmallImageURL: { Path: scaled('small.png') },
      NormalImageURL: { Path: scaled('small.png') },
    },
    NONE: { NormalImageURL: { Path: '' } },
    ROUND: { CombineMobileImageURL: { Path: scaled('round.webp') } },
  });
});

test('options stand in their order with the records that carry their prices', () => {
  const option = { Active: true };
  const { products, modifiers } = read({
    ProductsMap: {
      D: dish({
        PriceToPay: 20,
        Options: { O1: option, O2: option, M: option },
        OptionsID: ['M', 'GONE', 'O1'],
      }),
      O1: dish({ Price: 0 }),
      O2: dish({ Price: 150 }),
    },
    ModifiersMap: { M: { Price: 100 } },
  });
  expect(ids(products.D?.Options)).toBe('M O1');
  expect(products.D?.Options?.[0]).toMatchObject({ Product: modifiers.M, Modifier: modifiers.M });
  expect(products.D?.minPrice).toBe(120);
});

test('settings beside the ids change the modifiers of one dish', () => {
  const { products, modifiers } = read({
    ProductsMap: {
      D: dish({
        ModifiersID: ['A', 'GONE', 'B', 'NEW'],
        ModifiersSettings: [null, null, { ID: 'B', Name: '', Price: 5 }, { ID: 'NEW', Name: 'New' }],
      }),
    },
    ModifiersMap: {
      A: { Name: 'A', SortedWeight: 2, Price: 1 },
      B: { Name: 'B', SortedWeight: 1, Price: 9 },
    },
  });
  expect(products.D?.Modifiers).toMatchObject([
    { ID: 'NEW', Name: 'New', Price: 0, hidden: true },
    { ID: 'B', Name: 'B', Price: 5, hidden: false },
    { ID: 'A', Price: 1 },
  ]);
  expect(products.D?.Modifiers[2]).toBe(modifiers.A);
  expect(modifiers.B?.Price).toBe(9);
});

test('a dish asks only for extras that the menu has a group of', () => {
  const { products } = read({
    GroupsMap: { SAUCES: group(1, [], { ParentGroupID: '' }) },
    ProductsMap: { D: dish({ ModifierGroups: [{ Id: 'GONE', ValueMin: 1 }, { Id: 'SAUCES' }] }) },
  });
  expect(products.D?.ModifierGroups).toMatchObject([{ Id: 'SAUCES' }]);
});

test('combos are known to their parts, and halves offer only what is sold', () => {
  const combo = { DescriptionType: -1, UseIngredientsRatherDescriptions: true, Name: 'Set', Price: 300 };
  const IngredientsIDsWithOptionID = { A: '', GONE: '' };
  const slots = (count: number) =>
    dish({ Slots: Array(count).fill({ ValidProductsIds: ['A', 'OFF', 'GONE'] }) });
  const { products } = read({
    ProductsMap: {
      SET: dish({ ...combo, IngredientsIDsWithOptionID }),
      OLD: dish({ ...combo, IngredientsIDsWithOptionID, Active: false }),
      A: dish(),
      OFF: dish({ Active: undefined }),
      TWO: slots(2),
      FOUR: slots(4),
    },
  });
  expect(products.A?.partOfCombo).toEqual([
    { id: 'SET', name: 'Set', price: 300, image: scaled('dish.png'), product: products.SET },
  ]);
  expect(products.TWO?.Slots?.map((slot) => slot.ValidProductsIds)).toEqual([['A'], ['A']]);
  expect(products.FOUR?.Slots?.[3]?.ValidProductsIds).toEqual(['A', 'OFF', 'GONE']);
});

test('constructors belong to their dish and its group', () => {
  const images = { SmallImage: picture('small.png'), BigImage: picture('big.png') };
  const howTo = (ProductID: string, SortWeight: number) => ({
    ProductID,
    SortWeight,
    Options: [{ ID: 'O', ProductID: 'O', BigImage: picture('big.png') }],
    Categories: [{ Modifiers: [] }, { Modifiers: [{ ModifierID: 'M', ...images }] }],
  });
  const { categories, constructors, products, modifiers } = read({
    GroupsMap: {
      MANY: group(1, ['C1', 'C2', 'PLAIN'], { Type: 1 }),
      ONE: group(2, ['C1'], { Type: 1 }),
      MIXED: group(3, ['PLAIN'], { ChildGroupsID: ['SUB'] }),
      SUB: group(1, ['C1'], { Type: 1, ParentGroupID: 'MIXED' }),
    },
    ProductsMap: {
      C1: dish({ Options: { O: { Description: '30 cm' } }, OptionsID: ['O'] }),
      C2: dish(),
      PLAIN: dish(),
      O: dish(),
    },
    ModifiersMap: { M: { Price: 10 } },
    ConstructorsMap: { C1: howTo('C1', 2), C2: howTo('C2', 1) },
  });
  const [many, one, mixed] = categories;
  expect([ids(many?.Constructors), many?.ConstructorCards, one?.ConstructorCards]).toEqual([
    'C2 C1',
    true,
    false,
  ]);
  expect([mixed?.GroupIsConstructor, ids(mixed?.ChildGroups[0]?.Constructors)]).toEqual([false, 'C1']);

  expect(products.C1).toMatchObject({ isConstructor: true, Constructor: constructors.C1 });
  expect(constructors.C1?.Product).toBe(products.C1);
  expect(constructors.C1?.Options[0]).toMatchObject({ Description: '30 cm', image: scaled('big.png') });
  expect(constructors.C1?.Categories[1]?.Modifiers[0]).toMatchObject({
    Sort: 1,
    Modifier: modifiers.M,
    SmallImageResized: scaled('small.png'),
    SingleImage: scaled('big.png'),
  });
  expect(products.PLAIN?.Constructor).toBeUndefined();
});

test('texts are tidied, but not those of dishes that are off the menu', () => {
  const texts = { Description: ' рис <b>и</b> соус .', PersonalProductMessage: 'остро<br>' };
  const { products } = read({ ProductsMap: { ON: dish(texts), OFF: dish({ ...texts, Active: false }) } });
  expect(products).toMatchObject({
    ON: { Description: 'Рис и соус.', PersonalProductMessage: 'Остро' },
    OFF: texts,
  });
});

test.each([undefined, 'text', { ProductsMap: {} }, { GroupsMap: {}, ProductsMap: {} }])(
  'an answer that is no menu gives none: %j',
  (answer) => {
    expect(transformMenuResponse(answer)).toBeUndefined();
    expect(console.error).toHaveBeenCalledWith('transform menu error', expect.any(Error));
  },
);

const everything = 'pizza L S, wok, soup';

test.each<[field: string, value: unknown, sold: string, line?: string]>([
  ['GroupsMap.CAT.Img', null, everything],
  ['ProductsMap.soup.NormalImageURL', null, everything],
  ['ProductsMap.soup.NormalImageURL', none, everything],
  ['ProductsMap.soup.ModifiersID', null, 'pizza L S, wok', 'ModifiersID of soup is missing'],
  ['ProductsMap.L', null, 'pizza S, wok, soup', 'the record of option L is missing'],
  [
    'ProductsMap.pizza.Options',
    { A: {}, B: {} },
    'wok, soup',
    'the record of option A is missing, the record of option B is missing, no option of pizza is left',
  ],
  ['ProductsMap.pizza.OptionsID', null, 'wok, soup', 'no option of pizza is left'],
  ['ConstructorsMap.GONE', { ProductID: 'GONE' }, everything, 'Product of constructor GONE is missing'],
  ['ConstructorsMap.wok.Options', null, 'pizza L S, soup', 'Options of constructor wok is missing'],
  ['ConstructorsMap.wok.Options.0.BigImage', null, everything],
  ['ConstructorsMap.wok.Categories', null, 'pizza L S, soup', 'Categories of constructor wok is missing'],
  ['ConstructorsMap.wok.Categories.0.Modifiers', null, 'pizza L S, soup', 'Modifiers of Соусы is missing'],
  ['ConstructorsMap.wok.Categories.0.Modifiers.0.SmallImage', null, everything],
  ['ConstructorsMap.wok.Categories.0.Modifiers.0.BigImage', null, everything],
  ['ConstructorsMap.wok.Categories.0.Modifiers.0.ImageSettings', [{ Count: 1 }], everything],
])('one odd record costs no other: with %s as %j there is %s', (field, value, sold, line = '') => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  const sent = {
    GroupsMap: { CAT: group(1, ['pizza', 'wok', 'soup']) },
    ProductsMap: {
      pizza: dish({ Options: { L: {}, S: {} }, OptionsID: ['L', 'S'] }),
      L: dish(),
      S: dish(),
      wok: dish(),
      soup: dish(),
    },
    ConstructorsMap: {
      wok: {
        ProductID: 'wok',
        Options: [{ ID: 'O', BigImage: picture('big.png') }],
        Categories: [
          { Name: 'Соусы', Modifiers: [{ SmallImage: picture('small.png'), BigImage: picture('big.png') }] },
        ],
      },
    },
  };
  const path = field.split('.');
  const last = path.pop() ?? '';
  // biome-ignore lint/suspicious/noExplicitAny: any depth of the answer
  const owner = path.reduce<any>((record, key) => record[key], sent);
  owner[last] = value;

  const dishes = read(sent).categories[0]?.ChildProducts.filter(({ Active }) => Active);
  expect(dishes?.map(({ ID, Options }) => [ID, ids(Options)].filter(Boolean).join(' ')).join(', ')).toBe(
    sold,
  );
  expect(warn.mock.calls.map(([, reasons]) => reasons)).toEqual(line ? [line] : []);
});
