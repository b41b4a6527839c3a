import { getProductPrice } from '../../src/menu/prices';
import { transformMenuResponse } from '../../src/menu/transform';
import { largeMenu } from './largeMenu';

const RUNS = 15;

/** In ms: the first run, as a guest has it, and the middle one of many. */
function time(work: () => unknown): { first: number; usual: number } {
  const times = Array.from({ length: RUNS }, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  const [first = 0] = times;
  return { first, usual: times.sort((a, b) => a - b)[Math.floor(RUNS / 2)] ?? 0 };
}

const text = JSON.stringify(largeMenu());
const parsed = JSON.parse(text);
const parsing = time(() => JSON.parse(text));
const connecting = time(() => transformMenuResponse(parsed, []));

const menu = transformMenuResponse(parsed, []);
if (!menu) throw new Error('The menu is broken');
const products = Object.values(menu.products);
const modifiers = Object.keys(menu.modifiers).length;
const dishes = menu.categories.flatMap((category) => category.ChildProducts);
// As large as the largest categories get.
const category = dishes.slice(0, 300);
const pricing = time(() => category.map((product) => getProductPrice({}, product)));
const drawing = time(() => category.map(({ Price, PriceToPay }) => ({ price: PriceToPay ?? Price })));

const line = (what: string, { first, usual }: { first: number; usual: number }) =>
  console.log(`${what.padEnd(46)}${first.toFixed(2).padStart(10)}${usual.toFixed(2).padStart(10)}`);

console.log(`${dishes.length} dishes, ${products.length} products in all, ${modifiers} modifiers`);
console.log(`${'ms'.padEnd(46)}${'first'.padStart(10)}${'usual'.padStart(10)}`);
line('Reading and connecting the menu', connecting);
line(`  JSON.parse of the same ${(text.length / 1e6).toFixed(1)} MB`, parsing);
line(`Prices of ${category.length} dishes`, pricing);
line('  Picking the field out of the records', drawing);
