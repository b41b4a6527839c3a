/*
 * Drives the buy sheets as a guest would, by the texts and labels on the screen, with a prepared
 * store and fake timers. Most tests hand the sheet an add function made by cart, and some answer
 * it by calling its callbacks; the last one goes through CustomBottomSheet down to a faked server
 * request. Expected sums follow from the prices set here: 300 for an option, 400 for the default
 * size, 50 for cheese and 80 for ham.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { getOptionsRelated } from '../../menu/options';
import type { StoredModifier, StoredOption, StoredProduct } from '../../menu/types';
import { alert } from '../../platform/alert';
import { productForTest } from '../productForTest';
import { CustomBottomSheet } from './CustomBottomSheet';
import { RelatedOptionModifiersSelect } from './RelatedOptionModifiersSelect';
import { SingleOptionModifiersSelect } from './SingleOptionModifiersSelect';

// Here no phone tells how far the sheet has moved.
jest.mock('../../platform/animation', () => ({ useNativeDriver: false }));
// The test runner can't fetch scripts.
jest.mock('../../ui/later', () => ({
  later: () => (input: object) => jest.requireActual('./ProductOptionSelector').ProductOptionSelector(input),
}));

// told and alert are shared by the tests, so their calls are cleared before each one; fake timers
// let the delays be stepped through exactly.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * The async form also lets promises settle between timers, and act has React draw what they
 * change.
 */
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

const extra = (ID: string, Price: number, ValueMax: number): StoredModifier => ({
  ...{ ID, Name: ID, Price, ValueMax },
  ...{ SortedWeight: 1, ValueMin: 0, ValueDefault: 0 },
});
const cheese = extra('Сыр', 50, 3);
/**
 * A ValueMax of 0 still lets one unit be chosen, after which the plus is off.
 */
const ham = extra('Ветчина', 80, 0);

const option = (Name: string, Description: string, fields: Partial<StoredOption['Product']> = {}) => {
  const ID = `${Name} ${Description}`.trim();
  return { ID, Name, Description, IsDefault: false, Product: { ID, Name: ID, Price: 300, ...fields } };
};

/**
 * In the replacement text of String.replace, $& stands for the match, so this name shows whether
 * the limit message keeps it literally.
 */
const dish = (fields: Partial<StoredProduct>): StoredProduct => ({
  ...productForTest('dish', { Name: 'Пицца $&', HasModifiers: true }),
  Modifiers: [cheese, ham],
  ...fields,
});

/** Shows a sheet for the dish. The menu can then be read again. */
function open(product: StoredProduct, sheet: ReactElement) {
  const store = storeWith({ data: { products: { dish: product } } });
  render(<Provider store={store}>{sheet}</Provider>);
  // Replaces the whole list of products and leaves the other data as it is; an empty object takes
  // the dish off the menu.
  return (products: Record<string, StoredProduct>) =>
    act(() => {
      store.dispatch({ ...store.getState().data, type: 'DATA_FETCH_SUCCESS', products });
    });
}

/**
 * The plus and the minus are buttons whose labels begin with these words; any other name is taken
 * for a row, which is a checkbox.
 */
const press = (name: string | RegExp) =>
  fireEvent.press(
    screen.getByRole(/^(Добавить|Удалить): /.test(String(name)) ? 'button' : 'checkbox', { name }),
  );
const pressText = (text: string) => fireEvent.press(screen.getByText(text));
const buy = () => pressText('В корзину');

/** Writes down how the add was called, and answers it as the test says. */
function cart() {
  const add = jest.fn();
  return {
    add,
    dishes: () => add.mock.calls.map(([{ option, modifiers }]) => ({ option, modifiers })),
    // Arguments 1 and 2 of the add are its success and failure callbacks; the latest call is the
    // one that gets the answer.
    succeed: () => act(() => add.mock.lastCall?.[1]()),
    fail: () => act(() => add.mock.lastCall?.[2]()),
  };
}

const told = jest.fn();
const callbacks = {
  onComplete: () => told('close'),
  successCallback: () => told('success'),
  errorCallback: () => told('error'),
};
const toldWords = () => told.mock.calls.flat();

/**
 * The 3 is a limit on all extras together, apart from the ValueMax of each.
 */
const pizza = (...options: StoredOption[]) =>
  dish({ HasOptions: true, MaxCountModifiers: 3, Options: options });
/**
 * The default comes last and costs more than the others, so falling back to it can't be mistaken
 * for taking the first.
 */
const sizes = [
  option('25 см', 'тонкое'),
  option('25 см', 'пышное'),
  option('35 см', 'тонкое'),
  { ...option('35 см', 'пышное', { Price: 400 }), IsDefault: true },
];

describe('related options with extras', () => {
  function openPizza() {
    const { add, ...answers } = cart();
    const product = pizza(...sizes);
    const readMenuAgain = open(
      product,
      <RelatedOptionModifiersSelect
        product={product}
        showOptions
        relatedOptions={getOptionsRelated(product)}
        addProductToCart={add}
        {...callbacks}
      />,
    );
    return { ...answers, readMenuAgain };
  }

  test('the button counts what the cart gets; at the limit the guest is told; another size drops the extras', () => {
    const { dishes, succeed } = openPizza();
    expect(screen.getByText('Выберите дополнительные ингредиенты')).toBeTruthy();
    press('Сыр, +50 ₽');
    press('Добавить: Сыр');
    press('Ветчина, +80 ₽');
    expect(screen.getByText('Сыр x2 +100 ₽')).toBeTruthy();
    // 400 for the default size, 2 x 50 for cheese and 80 for ham.
    expect(screen.getByText('580 ₽')).toBeTruthy();

    // Cheese alone may go up to 3, so its plus is still open, but with ham this would be the
    // fourth extra where the dish allows 3: the guest gets a message and the count stays.
    press('Добавить: Сыр');
    const message = 'для товара "Пицца $&" максимальное кол-во модификаторов 3';
    expect(alert).toHaveBeenCalledWith('Извините, но', message);
    buy();
    succeed();
    expect(dishes()).toEqual([{ option: '35 см пышное', modifiers: { Сыр: 2, Ветчина: 1 } }]);

    pressText('25 см');
    expect(screen.getByText('300 ₽')).toBeTruthy();
    expect(screen.queryByText(/Сыр x2/)).toBeNull();
  });

  test('one press, one dish; a failure leaves everything for another press, a success closes after half a second', async () => {
    const { dishes, fail, succeed } = openPizza();
    press('Сыр, +50 ₽');
    buy();
    fail();
    buy();
    succeed();
    // 400 ms is within the half second before closing: the next press adds nothing, so only two
    // calls are counted below.
    await wait(400);
    buy();
    expect(toldWords()).toEqual(['error', 'success']);
    await wait(200);
    expect(toldWords()).toEqual(['error', 'success', 'close']);
    const wish = { option: '35 см пышное', modifiers: { Сыр: 1 } };
    expect(dishes()).toEqual([wish, wish]);
  });

  test('an option that leaves the menu gives way to the usual one, and the dish to a way out', () => {
    const { dishes, readMenuAgain } = openPizza();
    pressText('25 см');
    pressText('пышное');
    // Takes away the very option that has just been put together, so the sheet has to fall back to
    // 35 см пышное.
    readMenuAgain({ dish: pizza(...sizes.filter(({ ID }) => ID !== '25 см пышное')) });
    buy();
    expect(dishes()).toEqual([{ option: '35 см пышное', modifiers: {} }]);

    readMenuAgain({});
    expect(screen.getByText('Продукт больше не доступен')).toBeTruthy();
    pressText('ЗАКРЫТЬ');
    expect(toldWords()).toEqual(['close']);
  });
});

test('one option with extras: a plus ends at its limit, minus drops the last unit, and so does a press on the row', () => {
  const { add, dishes } = cart();
  const only = option('Порция', '');
  const product = dish({ HasOptions: true, Options: [only] });
  open(product, <SingleOptionModifiersSelect product={product} option={only} addProductToCart={add} />);

  press('Ветчина, +80 ₽');
  expect(screen.getByRole('button', { name: 'Добавить: Ветчина' })).toBeDisabled();
  press('Удалить: Ветчина');
  press('Сыр, +50 ₽');
  press('Добавить: Сыр');
  press('Добавить: Сыр');
  expect(screen.getByRole('button', { name: 'Добавить: Сыр' })).toBeDisabled();
  // Brings cheese from 3 units to 2, hence 300 + 2 x 50 = 400.
  press('Удалить: Сыр');
  expect(screen.getByText('400 ₽')).toBeTruthy();
  // One press on the row removes both units, so the cart gets no modifiers.
  press('Сыр, +50 ₽');
  buy();
  expect(dishes()).toEqual([{ option: 'Порция', modifiers: {} }]);
});

test('options that fold: those that share the extras keep them, one with its own begins anew; every end is told', async () => {
  fakeServer({
    '/cart/addProduct': { CartChanged: true, AllItemsCount: 1, TotalAmount: 350 },
  });
  const own = { HasModifiers: true, Modifiers: [extra('Мёд', 30, 1)], MaxCountModifiers: 1 };
  // This option has extras and a limit of its own instead of the dish's, which is why the sheet
  // later shows 0/1.
  const product = dish({
    HasOptions: true,
    Options: [option('Малый', ''), option('Большой', ''), option('Сладкий', '', own)],
  });
  open(
    product,
    <CustomBottomSheet product={product} {...callbacks} navigation={{ goBack: callbacks.onComplete }} />,
  );
  const choose = async (name: string) => {
    // Only the beginning is matched, because a folded row's label goes on after the name.
    fireEvent.press(screen.getByRole('radio', { name: new RegExp(`^${name}`) }));
    // What a timer changes is drawn, and moves, only after the wait.
    for (const time of [60, 140, 1500]) await wait(time);
  };
  await wait(1500);
  expect(screen.queryByText('Добавить ингредиенты')).toBeNull();

  await choose('Малый');
  press('Сыр, +50 ₽');
  // A press on the chosen row unfolds the list again, so the next option can be pressed.
  await choose('Малый');
  await choose('Большой');
  expect(screen.getByText('350 ₽')).toBeTruthy();
  await choose('Большой');
  await choose('Сладкий');
  expect(screen.getByText('0/1')).toBeTruthy();
  await choose('Сладкий');
  await choose('Малый');
  // Ticks cheese anew. Had the earlier unit survived the option in between, this press would
  // remove it and the request would carry no cheese.
  press('Сыр, +50 ₽');

  buy();
  for (const time of [100, 500, 1500]) await wait(time);
  // Without such a request the empty array keeps the destructuring from throwing, and the match
  // below fails instead.
  const [, request] = jest.mocked(fetch).mock.calls.find(([url]) => String(url).includes('addProduct')) ?? [];
  const body = new URLSearchParams(String(request?.body));
  expect(Object.fromEntries(body)).toMatchObject({
    'product[optionID]': 'Малый',
    'product[modifiers][Сыр]': '1',
  });
  expect(toldWords()).toEqual(['success', 'close', 'error']);
});
