// npm test: style and import cycles, types, unit tests, journeys in a real browser. Runs all and tells what failed.
import { browserPath, exportDemo, installPackages, installWebKit, run } from './prepare.mjs';

installPackages();
const chromium = browserPath();
installWebKit();

/** A shared machine may stop for so long that a test runs out of its time: there, what failed gets another try by itself. */
function unitTests() {
  const code = run('jest', ['--silent']);
  if (code === 0 || !process.env.CI) return code;
  console.log('\nOnce more, what failed:');
  return run('jest', ['--onlyFailures', '--runInBand']);
}

const steps = [
  ['style and import cycles', () => run('biome', ['check', '.', '--error-on-warnings'])],
  ['types', () => run('tsc', ['--noEmit'])],
  ['unit tests', unitTests],
  [
    'journeys',
    () => {
      if (!chromium) return 1;
      exportDemo();
      return run('playwright', ['test'], { CHROMIUM: chromium });
    },
  ],
];

const failed = steps.filter(([name, step]) => {
  console.log(`\n— ${name}`);
  return step() !== 0;
});

if (failed.length > 0) {
  console.error(`\nFailed: ${failed.map(([name]) => name).join(', ')}`);
  process.exit(1);
}
console.log('\nAll is well.');
