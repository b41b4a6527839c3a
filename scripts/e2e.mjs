// npm run e2e: journeys through the code as it is now; what follows "--" chooses some, as in `npm run e2e -- menu`.
import { browserPath, exportDemo, installPackages, installWebKit, run } from './prepare.mjs';

installPackages();
const chromium = browserPath();
if (!chromium) process.exit(1);
installWebKit();
exportDemo();
process.exit(run('playwright', ['test', ...process.argv.slice(2)], { CHROMIUM: chromium }));
