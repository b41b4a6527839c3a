import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { type BuildOptions, build } from 'esbuild';

const root = path.join(__dirname, '../..');

/** The browser's version of some code, in one script for a page. */
export async function bundle(options: BuildOptions): Promise<string> {
  const { outputFiles = [] } = await build({
    bundle: true,
    write: false,
    platform: 'browser',
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    alias: { 'react-native': 'react-native-web' },
    loader: { '.js': 'jsx', '.jpg': 'empty', '.png': 'empty', '.webp': 'empty', '.ttf': 'empty' },
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env': '{}',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
    },
    logLevel: 'error',
    ...options,
  });
  return outputFiles[0]?.text ?? '';
}

/** Gives a page what the file exports, under the file's name. */
export const pageScript = (name: 'inPage' | 'menuWork'): Promise<string> =>
  bundle({
    entryPoints: [path.join(__dirname, `${name}.ts`)],
    globalName: name,
    footer: { js: `globalThis.${name} = ${name};` },
  });

/** An application of the same toolkit that only says a word. */
export const smallestApplication = (): Promise<string> =>
  bundle({
    minify: true,
    jsx: 'automatic',
    stdin: {
      resolveDir: __dirname,
      loader: 'tsx',
      contents: `
        import { AppRegistry, Text } from 'react-native';
        AppRegistry.registerComponent('smallest', () => () => <Text>Word</Text>);
        AppRegistry.runApplication('smallest', { rootTag: document.body });`,
    },
  });

export const webRoot = path.join(root, 'dist/demo');

const read = (file: string): Buffer => readFileSync(path.join(webRoot, file));

/** What the browser version's page names: nothing shows before it has come. */
export function firstScripts(): Buffer[] {
  const addresses = read('index.html')
    .toString()
    .matchAll(/<script src="([^"]+)"/g);
  const scripts = [...addresses].map(([, address = '']) => read(address));
  if (scripts.length === 0) throw new Error('The browser version has no script');
  return scripts;
}

/** Those included that come when they are needed. */
export const allScripts = (): Buffer[] =>
  readdirSync(webRoot, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.js'))
    .map(read);
