import { drawingFigure, type Figure, menuFigures, scrollingFigure, startFigures } from './figures';
import { Lab } from './lab';

function print(figures: readonly Figure[]): void {
  const rows = [
    ['', 'aim', 'measured', 'baseline', ''],
    ...figures.map(({ name, aim = '', measured, baseline, beside }) => [
      name,
      aim,
      measured,
      baseline,
      beside,
    ]),
  ];
  const widths = rows[0]?.map((_, column) => Math.max(...rows.map((row) => row[column]?.length ?? 0))) ?? [];
  for (const row of rows)
    console.log(
      row
        .map((cell, column) => cell.padEnd(widths[column] ?? 0))
        .join('  ')
        .trimEnd(),
    );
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
    console.log('\nMeasuring for about a minute …\n');
    print([
      ...(await menuFigures(lab)),
      await drawingFigure(lab),
      await scrollingFigure(lab),
      ...(await startFigures(lab)),
    ]);
  } finally {
    await lab.close();
  }
}

main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
