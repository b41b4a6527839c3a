// npm start: the browser version and the demo restaurants at one address. With --dev the page reloads as code changes.
import { exportWeb, installPackages, runBeside } from './prepare.mjs';

const DEMO_PORT = process.env.PORT ?? '4000';

installPackages();
if (process.argv.includes('--dev')) {
  runBeside('tsx', ['watch', 'demo/main.ts', '--port', DEMO_PORT]);
  runBeside('expo', ['start', '--web', '--port', '8081'], {
    EXPO_PUBLIC_SERVER_PROTOCOL: 'http',
    EXPO_PUBLIC_SERVER_DOMAIN: `localhost:${DEMO_PORT}`,
  });
} else {
  exportWeb();
  runBeside('tsx', ['demo/main.ts', '--port', DEMO_PORT, '--web', 'dist/web']);
}
