import {
  cartFigure,
  choosingFigure,
  dishesFigure,
  type Figure,
  halvesFigure,
  linesFigure,
  menuFigures,
  scriptFigures,
  scrollingFigure,
  startFigure,
} from './figures';
import { Lab } from './lab';

/** In the order in which they are measured: each is printed as it comes, and none waits for another. */
const measurements: readonly ((lab: Lab) => Promise<Figure | Figure[]>)[] = [
  menuFigures,
  dishesFigure,
  linesFigure,
  cartFigure,
  scrollingFigure,
  choosingFigure,
  halvesFigure,
  startFigure,
  scriptFigures,
];

/** In letters: the name and three figures. */
const WIDTHS = [58, 12, 8, 8];

function print(...row: string[]): void {
  console.log(
    row
      .map((cell, column) => cell.padEnd(WIDTHS[column] ?? 0))
      .join('  ')
      .trimEnd(),
  );
}

/** In ms, for one of them. A browser that stops answering would otherwise keep the command for ever. */
const LONGEST = 300_000;

async function main(): Promise<void> {
  const limit = setTimeout(() => {
    console.error('The browser has stopped answering.');
    process.exit(1);
  }, LONGEST).unref();
  const lab = await Lab.open();
  console.log('\nMeasuring for two minutes …\n');
  print('', 'at most', 'measured', 'baseline');
  for (const measure of measurements) {
    limit.refresh();
    try {
      for (const { name, aim = '', measured, baseline, beside } of [await measure(lab)].flat()) {
        print(name, aim, measured, baseline, beside);
      }
    } catch (error) {
      console.error(error);
      process.exitCode = 1;
    }
  }
  await lab.close();
}

main().catch((error: unknown) => {
  console.error(error);
  // What was started would keep the process.
  process.exit(1);
});
