import { getProductPrice } from '../../src/menu/prices';
import { transformMenuResponse } from '../../src/menu/transform';

/** Times work with the menu, inside a page. There it is called `menuWork`. */

const RUNS = 7;

/** The page's clock counts in tenths of a millisecond: shorter work is done many times over. */
const TIMES = 50;

/** In ms. */
function time(work: () => unknown, times = 1): number {
  const start = performance.now();
  for (let done = 0; done < times; done += 1) work();
  return (performance.now() - start) / times;
}

const usual = (work: () => unknown, times?: number): number =>
  Array.from({ length: RUNS }, () => time(work, times)).sort((a, b) => a - b)[Math.floor(RUNS / 2)] ?? 0;

/** Only a new page shows what the first time costs. */
export async function timeMenu(address: string) {
  const text = await (await fetch(address)).text();
  let answer: { answer?: unknown } = {};
  const firstParsing = time(() => {
    answer = JSON.parse(text);
  });
  let menu: ReturnType<typeof transformMenuResponse>;
  const firstConnecting = time(() => {
    menu = transformMenuResponse(answer.answer);
  });
  const categories = [...(menu?.categories ?? [])];
  const [largest] = categories.sort((a, b) => b.ChildProducts.length - a.ChildProducts.length);
  if (!menu || !largest) throw new Error('The menu is broken');

  const { ID, ChildProducts: dishes } = largest;
  const discounts = { [ID]: Object.fromEntries(Object.keys(menu.products).map((id) => [id, 1])) };
  return {
    megabytes: text.length / 1e6,
    dishes: categories.flatMap(({ ChildProducts }) => ChildProducts).length,
    modifiers: Object.keys(menu.modifiers).length,
    largest: dishes.length,
    firstParsing,
    firstReading: firstParsing + firstConnecting,
    parsing: usual(() => JSON.parse(text)),
    reading: usual(() => transformMenuResponse(JSON.parse(text).answer)),
    listing: usual(() => dishes.map(({ Price }) => ({ price: Price })), TIMES),
    pricing: usual(() => dishes.map((dish) => getProductPrice(discounts, dish)), TIMES),
  };
}
