import {
  cartFigure,
  choosingFigure,
  drawingFigures,
  type Figure,
  halvesFigure,
  menuFigures,
  scrollingFigure,
  startFigures,
} from './figures';
import { Lab } from './lab';

function print(figures: readonly Figure[]): void {
  const rows = [
    ['', 'at most', 'measured', 'baseline', ''],
    ...figures.map((one) => [one.name, one.aim ?? '', one.measured, one.baseline, one.beside]),
  ];
  const widthOf = (column: number) => Math.max(...rows.map((row) => row[column]?.length ?? 0));
  for (const row of rows) {
    const cells = row.map((cell, column) => cell.padEnd(widthOf(column)));
    console.log(cells.join('  ').trimEnd());
  }
}

/** In ms. A browser that stops answering would otherwise keep the command for ever. */
const LONGEST = 300_000;

async function main(): Promise<void> {
  setTimeout(() => {
    console.error('The browser has stopped answering; nothing was measured.');
    process.exit(1);
  }, LONGEST).unref();
  const lab = await Lab.open();
  try {
    console.log('\nMeasuring for a minute and a half …\n');
    print([
      ...(await menuFigures(lab)),
      ...(await drawingFigures(lab)),
      await cartFigure(lab),
      await scrollingFigure(lab),
      await choosingFigure(lab),
      await halvesFigure(lab),
      ...(await startFigures(lab)),
    ]);
  } finally {
    await lab.close();
  }
}

main().catch((error: unknown) => {
  console.error(error);
  // What was started would keep the process.
  process.exit(1);
});
