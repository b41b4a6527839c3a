/*
 * Starts the demo restaurants from the command line and prints where to reach them. The options go
 * to startDemo, and the messages are built from the server it gives back, so they can appear only
 * once it runs.
 */
import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { PASSWORD } from './regulars';
import { startDemo } from './server';

async function main(): Promise<void> {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '4000' },
      'second-port': { type: 'string' },
      web: { type: 'string' },
      latency: { type: 'string', default: '20' },
      streets: { type: 'boolean', default: false },
    },
  });
  const webRoot = values.web;
  // Only a warning: the start goes on with the same folder.
  if (webRoot && !existsSync(path.join(webRoot, 'index.html'))) {
    console.error(`There is no browser version in ${webRoot} yet: build it first, or leave out --web.`);
  }
  const server = await startDemo({
    port: Number(values.port),
    secondPort: values['second-port'] ? Number(values['second-port']) : undefined,
    webRoot,
    latency: Number(values.latency),
    maps: !values.streets,
    stories: true,
    log: (text) => console.log(text),
  });

  // Taken from the address that the server reports, and used for the other devices' links as well.
  const { port } = new URL(server.url);
  const neighbours = Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter((address) => address.family === 'IPv4' && !address.internal)
    .map((address) => `http://${address.address}:${port}`);
  if (!webRoot) return console.log(`The demo restaurants answer calls at ${server.url}`);
  console.log(`The demo restaurants are open: ${server.url}`);
  console.log(
    `Sign in as +7 901 010-10-10, password ${PASSWORD}: this guest has past orders, and a birthday today.`,
  );
  if (neighbours.length > 0) console.log(`From other devices in the network: ${neighbours.join(', ')}`);
}

// Setting exitCode instead of calling exit lets pending output get out before the process ends.
main().catch((error: unknown) => {
  console.error(error);
  process.exitCode = 1;
});
