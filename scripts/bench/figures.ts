import { brotliCompressSync } from 'node:zlib';
import type { Locator, Page } from '@playwright/test';
import type * as InPage from './inPage';
import { type Lab, MENU } from './lab';
import { HALVES, LARGEST_CATEGORY, PARTS } from './largeMenu';
import type * as MenuWork from './menuWork';
import { allScripts, firstScripts, pageScript, smallestApplication } from './scripts';

declare const inPage: typeof InPage;
declare const menuWork: typeof MenuWork;
declare const firstShown: Promise<number>;

export interface Figure {
  name: string;
  aim?: string;
  measured: string;
  baseline: string;
  /** What the baseline is. */
  beside: string;
}

/** A page with nothing but text. */
const PLAIN = { path: '/mobile-privacy', text: 'Политика конфиденциальности' };

/** Screens and sheets that aren't needed for the menu come later, so this one has no reason to grow. */
const FIRST_SCRIPT = '1900 kB';
const FIRST_SCRIPT_SENT = '400 kB';

const FIRST_CATEGORY = 'Комбо';
const LARGEST = { name: 'Пицца', firstDish: 'Маргарита' };
const IN_HALVES = { category: 'Пицца', group: 'Половинки', dish: 'Пицца из половинок', join: 'Объединить' };
const CONSTRUCTOR = { category: 'Соберите сами', dish: 'Вок по-своему', part: /^Морковь, / };

/** Lines of a large family's cart. */
const FULL_CART = 60;

const RUNS = 5;
/** Fewer, as each takes ten seconds. */
const SCROLLS = 3;

/** Where the screen is scrolled, in points. */
const FINGER = { x: 200, y: 400 };
/** In points a second: a quick swipe. */
const SPEED = 8000;
/** In points, from one look at the end of the list to the next. */
const STRETCH = 10_000;
/** In points, as high as most dishes' cards. */
const ROW = 190;
/** In ms: longer than the server, the pictures and the animations take. */
const SETTLING = 1500;

const median = (values: readonly number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

/** One after the other, so that they don't get in each other's way. */
async function repeat<T>(times: number, measure: () => Promise<T>): Promise<T[]> {
  const results: T[] = [];
  while (results.length < times) results.push(await measure());
  return results;
}

const inMs = (times: readonly number[]): string => {
  const time = median(times);
  return `${time < 10 ? Number(time.toPrecision(2)) : Math.round(time)} ms`;
};

export async function menuFigures(lab: Lab): Promise<Figure[]> {
  const script = await pageScript('menuWork');
  const runs = await repeat(RUNS, () =>
    lab.onPage(PLAIN.path, '', async (page) => {
      await page.addScriptTag({ content: script });
      return page.evaluate((address) => menuWork.timeMenu(address), MENU);
    }),
  );
  const [{ dishes, modifiers, megabytes, largest } = { dishes: 0, modifiers: 0, megabytes: 0, largest: 0 }] =
    runs;
  const beside = `parsing its ${Math.round(megabytes)} MB alone`;
  return [
    {
      name: `Reading a menu of ${dishes} dishes, ${modifiers} modifiers`,
      aim: '2 × baseline',
      measured: inMs(runs.map((run) => run.reading)),
      baseline: inMs(runs.map((run) => run.parsing)),
      beside,
    },
    {
      name: 'The same for the first time in a page',
      measured: inMs(runs.map((run) => run.firstReading)),
      baseline: inMs(runs.map((run) => run.firstParsing)),
      beside,
    },
    {
      name: `All prices of a category of ${largest} dishes`,
      measured: inMs(runs.map((run) => run.pricing)),
      baseline: inMs(runs.map((run) => run.listing)),
      beside: 'listing one field of each',
    },
  ];
}

/** Once everything stands still and can have been read: before that the application takes no press. */
async function press(control: Locator): Promise<void> {
  await control.waitFor();
  await control.page().waitForTimeout(SETTLING);
  await control.click();
}

const openCategory = (page: Page, name: string): Promise<void> =>
  press(page.getByText(name, { exact: true }).first());

/** The button of the first dish in the cart that orders one more. */
async function openCart(page: Page): Promise<Locator> {
  await press(page.getByRole('tab', { name: 'Корзина' }));
  return page.getByRole('button', { name: /^Больше: / }).first();
}

/** @param open shows a screen and names a button on it, for the baseline */
async function drawingFigure(
  lab: Lab,
  open: (page: Page) => Promise<Locator>,
  inCart?: number,
): Promise<Pick<Figure, 'aim' | 'measured' | 'baseline'>> {
  const drawn = async (page: Page) => {
    const drawingsOf = async (work: () => Promise<void>) => {
      await page.waitForTimeout(SETTLING);
      const before = await page.evaluate(() => inPage.drawings());
      await work();
      await page.waitForTimeout(SETTLING);
      return (await page.evaluate(() => inPage.drawings())) - before;
    };
    const button = await open(page);
    await button.waitFor();
    return {
      aim: '0',
      measured: String(await drawingsOf(() => page.evaluate(() => inPage.repeatClientState()))),
      baseline: String(await drawingsOf(() => button.click())),
    };
  };
  return lab.onPage('/', 'inPage.countDrawings()', drawn, inCart);
}

export async function dishesFigure(lab: Lab): Promise<Figure> {
  const openDishes = async (page: Page) => {
    await openCategory(page, LARGEST.name);
    const dish = page.getByRole('link', { name: LARGEST.firstDish, exact: true }).first();
    return dish.getByRole('button').last();
  };
  return {
    name: 'Components drawn by an answer without news',
    ...(await drawingFigure(lab, openDishes)),
    beside: 'opening a dish',
  };
}

export async function linesFigure(lab: Lab): Promise<Figure> {
  return {
    name: `The same in a cart of ${FULL_CART} dishes`,
    ...(await drawingFigure(lab, openCart, FULL_CART)),
    beside: 'one more of a dish',
  };
}

async function scrollThrough(page: Page): Promise<void> {
  const devtools = await page.context().newCDPSession(page);
  while ((await page.evaluate(({ x, y }) => inPage.leftToScroll(x, y), FINGER)) > 1) {
    await devtools.send('Input.synthesizeScrollGesture', {
      ...FINGER,
      yDistance: -STRETCH,
      speed: SPEED,
      gestureSourceType: 'mouse',
      preventFling: true,
    });
  }
}

export async function scrollingFigure(lab: Lab): Promise<Figure> {
  const ofDishes = () =>
    lab.onPage('/', 'inPage.watchFrames()', async (page) => {
      await openCategory(page, LARGEST.name);
      const opened = await page.evaluate((dish) => inPage.whenShown(dish), LARGEST.firstDish);
      await scrollThrough(page);
      return page.evaluate((time) => inPage.longestFrameSince(time), opened);
    });
  return {
    name: `Longest frame, scrolling through ${LARGEST_CATEGORY} dishes`,
    aim: '50 ms',
    measured: inMs(await repeat(SCROLLS, ofDishes)),
    baseline: inMs(await repeat(SCROLLS, () => scrollRows(lab, LARGEST_CATEGORY))),
    beside: 'as many plain rows',
  };
}

const scrollRows = (lab: Lab, count: number): Promise<number> =>
  lab.onPage(PLAIN.path, 'inPage.watchFrames()', async (page) => {
    await page.evaluate(([rows, height]) => inPage.showRows(rows, height), [count, ROW] as const);
    const opened = await page.evaluate(() => inPage.whenShown('0'));
    await scrollThrough(page);
    return page.evaluate((time) => inPage.longestFrameSince(time), opened);
  });

export async function halvesFigure(lab: Lab): Promise<Figure> {
  const ofHalves = () =>
    lab.onPage('/', 'inPage.watchFrames()', async (page) => {
      const { category, dish, group, join } = IN_HALVES;
      await openCategory(page, category);
      await openCategory(page, group);
      await press(page.getByRole('link', { name: dish, exact: true }).first().getByRole('button').last());
      await page.getByRole('button', { name: join }).waitFor();
      await page.waitForTimeout(SETTLING);
      const start = await page.evaluate(() => performance.now());
      await scrollThrough(page);
      return page.evaluate((time) => inPage.longestFrameSince(time), start);
    });
  return {
    name: `Longest frame, scrolling through ${HALVES} halves of a pizza`,
    aim: '50 ms',
    measured: inMs(await repeat(SCROLLS, ofHalves)),
    baseline: inMs(await repeat(SCROLLS, () => scrollRows(lab, HALVES))),
    beside: 'as many plain rows',
  };
}

/** The longest frames after presses, and as many without one. */
async function framesOfPresses(page: Page, button: Pick<Locator, 'click'>): Promise<[number[], number[]]> {
  const longestFrame = async (work: () => Promise<void>) => {
    await page.waitForTimeout(SETTLING);
    const start = await page.evaluate(() => performance.now());
    await work();
    await page.waitForTimeout(SETTLING);
    return page.evaluate((time) => inPage.longestFrameSince(time), start);
  };
  return [
    await repeat(SCROLLS, () => longestFrame(() => button.click())),
    await repeat(SCROLLS, () => longestFrame(async () => {})),
  ];
}

/** With the reading of the cart that follows a press. */
export async function cartFigure(lab: Lab): Promise<Figure> {
  const ofPresses = async (page: Page) => {
    const plus = await openCart(page);
    // Found once: looking for it among so many takes longer than a frame.
    return framesOfPresses(page, (await plus.elementHandle()) ?? plus);
  };
  const [pressed, untouched] = await lab.onPage('/', 'inPage.watchFrames()', ofPresses, FULL_CART);
  return {
    name: `Longest frame, one more of a dish in that cart`,
    aim: '50 ms',
    measured: inMs(pressed),
    baseline: inMs(untouched),
    beside: 'the same without a press',
  };
}

export async function choosingFigure(lab: Lab): Promise<Figure> {
  const [pressed, untouched] = await lab.onPage('/', 'inPage.watchFrames()', async (page) => {
    await openCategory(page, CONSTRUCTOR.category);
    await press(page.getByRole('link', { name: CONSTRUCTOR.dish, exact: true }).first());
    const part = page.getByRole('button', { name: CONSTRUCTOR.part }).first();
    await part.waitFor();
    return framesOfPresses(page, part);
  });
  return {
    name: `Longest frame, choosing one of ${PARTS} parts of a dish`,
    aim: '50 ms',
    measured: inMs(pressed),
    baseline: inMs(untouched),
    beside: 'the same without a press',
  };
}

export async function startFigure(lab: Lab): Promise<Figure> {
  const opening = (path: string, text: string) =>
    repeat(RUNS, () =>
      lab.onPage(path, `globalThis.firstShown = inPage.whenShown(${JSON.stringify(text)})`, (page) =>
        page.evaluate(() => firstShown),
      ),
    );
  return {
    name: 'From the address to the first categories',
    measured: inMs(await opening('/', FIRST_CATEGORY)),
    baseline: inMs(await opening(PLAIN.path, PLAIN.text)),
    beside: 'a page of text',
  };
}

export async function scriptFigures(): Promise<Figure[]> {
  const first = firstScripts();
  const smallest = Buffer.from(await smallestApplication());
  const beside = 'an application of one word';
  return [
    {
      name: 'What the browser version starts with',
      aim: FIRST_SCRIPT,
      measured: kilobytes(first),
      baseline: kilobytes([smallest]),
      beside,
    },
    {
      name: 'The same as it is sent',
      aim: FIRST_SCRIPT_SENT,
      measured: kilobytes(first.map(sent)),
      baseline: kilobytes([sent(smallest)]),
      beside,
    },
    {
      name: 'With what comes later',
      measured: kilobytes(allScripts()),
      baseline: kilobytes(first),
      beside: 'what it starts with',
    },
  ];
}

const sent = (script: Buffer): Buffer => brotliCompressSync(script);

const kilobytes = (scripts: readonly Buffer[]): string =>
  `${Math.round(scripts.reduce((sum, { length }) => sum + length, 0) / 1000)} kB`;
