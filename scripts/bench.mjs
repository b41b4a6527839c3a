// npm run bench: the figures that we care about, each beside a baseline measured in the same run.
import { browserPath, exportDemo, installPackages, run } from './prepare.mjs';

installPackages();
const chromium = browserPath();
if (!chromium) process.exit(1);
exportDemo();
process.exit(run('tsx', ['scripts/bench/main.ts'], { CHROMIUM: chromium }));
