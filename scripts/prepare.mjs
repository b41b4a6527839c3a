import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { brotliCompressSync, gzipSync } from 'node:zlib';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** The bundler would otherwise look for its maker's servers. */
export const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

const bin = (name) => join(root, 'node_modules', '.bin', process.platform === 'win32' ? `${name}.cmd` : name);

/** Runs a command of the installed packages to its end and gives its exit code. */
export function run(name, args, extraEnv = {}) {
  const { status, error } = spawnSync(bin(name), args, {
    cwd: root,
    env: { ...env, ...extraEnv },
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (error) console.error(`${name}: ${error.message}`);
  return status ?? 1;
}

export function runOrExit(name, args, extraEnv) {
  const code = run(name, args, extraEnv);
  if (code !== 0) process.exit(code);
}

/** Starts a command that goes on; it ends with this process. */
export function runBeside(name, args, extraEnv = {}) {
  const child = spawn(bin(name), args, { cwd: root, env: { ...env, ...extraEnv }, stdio: 'inherit' });
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  process.on('exit', () => child.kill());
  return child;
}

/** Installs the packages unless those of the lock file are there already. */
export function installPackages() {
  const lock = join(root, 'package-lock.json');
  const installed = join(root, 'node_modules', '.package-lock.json');
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing packages …');
  const { status } = spawnSync('npm', ['ci'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (status !== 0) process.exit(status ?? 1);
}

const onPath = (name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout?.trim() || undefined;

/** The first one shows no window, and takes a third less time. */
const BROWSERS = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const findBrowser = () => process.env.CHROMIUM || BROWSERS.map(onPath).find(Boolean);

/** Installs packages of the system where this may be done without asking. */
function installForSystem(title, names) {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return;
  console.log(`Installing ${title} …`);
  const quiet = {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  };
  spawnSync('apt-get', ['update', '-qq'], quiet);
  spawnSync('apt-get', ['install', '-y', '-qq', ...names], quiet);
}

/** The browser that the journeys run in; installs the system's where it can. */
export function browserPath() {
  if (!findBrowser()) installForSystem('Chromium', [...BROWSERS.slice(0, 2), 'fonts-noto-core']);
  const found = findBrowser();
  if (found) return found;
  console.error(
    'The journeys need Chromium. Install it (Debian, Ubuntu: "sudo apt-get install chromium"; macOS: "brew install --cask chromium")\n' +
      'or name one in the environment variable CHROMIUM, then run "npm test" again.',
  );
  return undefined;
}

/** Whether the system's packages can be had now. Left to itself, an installation without a network tries for minutes. */
function arePackagesInReach() {
  const { stdout } = spawnSync('apt-get', ['update', '-o', 'Acquire::Retries=0'], {
    encoding: 'utf8',
    env: { ...process.env, LC_ALL: 'C' },
    timeout: 10_000,
  });
  return /^(Get|Hit):/m.test(stdout);
}

/** What one journey needs to run in WebKit, as every browser on an iPhone does. Without it that one is left out. */
export function installWebKit() {
  const isThere = () => onPath('WebKitWebDriver') && onPath('Xvfb');
  if (!isThere() && arePackagesInReach()) installForSystem('WebKit', ['webkit2gtk-driver', 'xvfb']);
  if (!isThere()) {
    console.warn(
      'The journey in WebKit is left out. Debian, Ubuntu: "sudo apt-get install webkit2gtk-driver xvfb"',
    );
  }
}

/** What the demo and the tests run; `dist/web` is the client's own, and stays as it was built. */
export const DEMO_WEB = 'dist/demo';

/** Lays `name.br` and `name.gz` beside what gets much smaller, for servers to send: over a phone's connection it saves seconds. */
function compressWeb(folder) {
  for (const name of readdirSync(join(root, folder), { recursive: true })) {
    if (!/\.(js|ttf|html)$/.test(name)) continue;
    const file = join(root, folder, name);
    const content = readFileSync(file);
    writeFileSync(`${file}.br`, brotliCompressSync(content));
    writeFileSync(`${file}.gz`, gzipSync(content));
  }
}

/**
 * The bundler lets the page load what several later scripts share, though nothing of it is needed for the first screen.
 * The page then only names it, for `src/platform/sharedScript.web.ts`.
 */
function postponeSharedScript(folder) {
  const page = join(root, folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const shared = /<script src="([^"]*__common-[^"]*)" defer><\/script>/;
  writeFileSync(
    page,
    html.replace(shared, (_, address) => `<meta name="shared-script" content="${address}" />`),
  );
}

/** The demo restaurants, whose server is a maps service too, and both captchas. The client's own `.env` is left aside. */
export const demoServices = {
  EXPO_NO_DOTENV: '1',
  EXPO_PUBLIC_SERVER_KEY: 'de300000-0000-4000-8000-000000000001',
  EXPO_PUBLIC_APPLICATION_ID: 'de300000-0000-4000-8000-000000000002',
  EXPO_PUBLIC_MAPS_LIBRARY: '/2.1/',
  EXPO_PUBLIC_MAPS_GEOCODER: '/1.x/',
  EXPO_PUBLIC_RECAPTCHA_SCRIPT: '/captcha/script.js',
  EXPO_PUBLIC_SMARTCAPTCHA_SCRIPT: '/captcha/script.js',
};

/** The browser version, ready to be served; with other settings than the environment's where they are given. */
export function exportWeb(settings, folder = 'dist/web') {
  runOrExit('expo', ['export', '--platform', 'web', '--output-dir', folder], settings);
  postponeSharedScript(folder);
  compressWeb(folder);
}

export const exportDemo = () => exportWeb(demoServices, DEMO_WEB);
