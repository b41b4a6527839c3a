// npm run build: the browser version in dist/web, the phones' compiled scripts in dist/phones and their native projects.
// With --web only the first.
import { exportWeb, installPackages, runOrExit } from './prepare.mjs';

/** The native projects are made from the template of the toolkit's own version. */
const TEMPLATE = 'expo-template-bare-minimum@56.0.37';

installPackages();
exportWeb({});
if (process.argv.includes('--web')) process.exit();
runOrExit('expo', ['export', '--platform', 'android', '--platform', 'ios', '--output-dir', 'dist/phones']);
runOrExit('expo', ['prebuild', '--clean', '--no-install', '--template', TEMPLATE], { CI: '1' });
console.log('\nBuilt: dist/web, dist/phones, android/, ios/');
