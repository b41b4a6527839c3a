// npm start: the browser version and the demo restaurants at one address. With --dev the page reloads as code changes,
// with --streets guests type their addresses, rather than pick them on the map.
import { createServer } from 'node:net';
import { DEMO_WEB, demoServices, exportDemo, installPackages, runBeside } from './prepare.mjs';

const DEMO_PORT = process.env.PORT ?? '4000';
const PAGE_PORT = '8081';

/** The wanted port, or the first free one after it. */
async function freePort(wanted) {
  for (let port = Number(wanted); ; port += 1) {
    const probe = createServer();
    const isFree = await new Promise((resolve) => {
      probe.once('error', () => resolve(false));
      probe.listen(port, () => resolve(true));
    });
    if (!isFree) continue;
    await new Promise((resolve) => probe.close(resolve));
    if (port !== Number(wanted)) console.log(`Port ${wanted} is busy, using ${port}.`);
    return String(port);
  }
}

const streets = process.argv.filter((word) => word === '--streets');

installPackages();
if (process.argv.includes('--dev')) {
  // The page is told where its server is, so both ports must be known before either starts.
  const demoPort = await freePort(DEMO_PORT);
  const pagePort = await freePort(PAGE_PORT);
  runBeside('tsx', ['watch', 'demo/main.ts', '--port', demoPort, ...streets]);
  runBeside('expo', ['start', '--web', '--port', pagePort], {
    ...demoServices,
    EXPO_PUBLIC_SERVER_PROTOCOL: 'http',
    EXPO_PUBLIC_SERVER_DOMAIN: `localhost:${demoPort}`,
  });
  console.log(`The application, following the code: http://localhost:${pagePort}`);
} else {
  exportDemo();
  runBeside('tsx', ['demo/main.ts', '--port', DEMO_PORT, '--web', DEMO_WEB, ...streets]);
}
