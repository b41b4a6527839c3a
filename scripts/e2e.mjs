// npm run e2e: journeys through the code as it is now; what follows "--" chooses some, as in `npm run e2e -- menu`.
import { browserPath, exportDemo, installPackages, installWebKit, run } from './prepare.mjs';

installPackages();
const chromium = browserPath();
if (!chromium) process.exit(1);
const chosen = process.argv.slice(2);
// An option may choose anything.
if (chosen.length === 0 || chosen.some((word) => /^-|safari/.test(word))) installWebKit();
exportDemo();
process.exit(run('playwright', ['test', ...chosen], { CHROMIUM: chromium }));
