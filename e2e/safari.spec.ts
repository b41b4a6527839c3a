import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { buildSync } from 'esbuild';
import { startDemo } from '../demo/server';
import { expect, test as journey, setHour } from './test';

/** What the browser's driver calls an element. */
const ELEMENT = 'element-6066-11e4-a52e-4f735466cecf';

/** A guest looks at what has come before he presses it. */
const LOOK = 'requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(arguments[0], 800)))';

const TAB = '\uE004';
const ENTER = '\uE007';

const test = journey.extend<{ command: (path: string, body?: object) => Promise<unknown> }>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of the fixtures from this pattern
  server: async ({}, use) => {
    const server = await startDemo({ webRoot: 'dist/demo', maps: true });
    await use(server);
    await server.close();
  },
  /** Tells WebKit what to do, by way of its own driver: the runner has none for it. */
  command: async ({ server }, use, { skip }) => {
    skip(spawnSync('which', ['WebKitWebDriver', 'Xvfb']).status !== 0, 'WebKit is not installed');
    const screen = spawn('Xvfb', ['-displayfd', '1'], { stdio: ['ignore', 'pipe', 'ignore'] });
    const display = Number(await once(screen.stdout, 'data'));
    const port = 20_000 + display;
    // Without a graphics card its drawing on several threads crashes now and then.
    const env = { ...process.env, DISPLAY: `:${display}`, WEBKIT_SKIA_ENABLE_CPU_RENDERING: '1' };
    const driver = spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'ignore' });
    let session = '';
    const command = async (path: string, body = {}) => {
      const address = `http://127.0.0.1:${port}/session${session}${path}`;
      const response = await fetch(address, { method: 'POST', body: JSON.stringify(body) });
      const { value } = await response.json();
      if (!response.ok) throw new Error(`${path}: ${value.error}`);
      return value;
    };
    try {
      await expect(async () => {
        session = `/${(await command('', { capabilities: {} })).sessionId}`;
      }).toPass();
      await command('/window/rect', { width: 390, height: 844 });
      await command('/url', { url: server.url });
      await use(command);
    } finally {
      driver.kill();
      screen.kill();
    }
  },
});

test('in WebKit: a dish with a promo code, the address on the map, and the payment at the bank', async ({
  command,
  server,
}) => {
  // At night only one kitchen of the town is at work.
  setHour(server, 12);
  const find = async (name: string) => {
    const value = `(//*[text()="${name}" or @aria-label="${name}" or @title="${name}"])[last()]`;
    return (await command('/element', { using: 'xpath', value })) as { [ELEMENT]: string };
  };
  const see = (name: string) => expect(() => find(name)).toPass();
  const press = (name: string) =>
    expect(async () => {
      const { [ELEMENT]: id } = await find(name);
      await command('/execute/async', { script: LOOK, args: [] });
      await command(`/element/${id}/click`);
    }).toPass();
  const type = async (name: string, text: string) => {
    await press(name);
    const strokes = [...text].flatMap((value) => ['keyDown', 'keyUp'].map((kind) => ({ type: kind, value })));
    await command('/actions', { actions: [{ type: 'key', id: 'keyboard', actions: strokes }] });
  };

  await press('Лисавета в Тихоречье');
  await press('Быстрый заказ');
  // The circle that turns until the script is there would take its width from every screen.
  const script = 'return document.querySelector("#root > *").clientWidth === document.body.clientWidth';
  expect(await command('/execute/sync', { script, args: [] })).toBe(true);
  await press('Меню');
  await press('Роллы и суши');
  await press('Филадельфия');
  await press('В корзину');

  await press('Корзина');
  await press('ВВЕСТИ ПРОМОКОД');
  await type('Введите промокод', `LISA10${ENTER}`);
  await see('LISA10');
  await press('Оформить заказ');

  await press('Куда доставить?');
  await press('Добавить адрес');
  await press('Поиск');
  await type('Куда доставить?', 'липовая 5');
  await press('Липовая улица, 5');
  await press('ДАЛЕЕ');
  await press('Частный дом');
  await press('Сохранить');
  await press('Выбрать');

  await press('Телефон *');
  await type('Телефон', '9161234567');
  await type('Имя', 'Аня');
  await press('СОХРАНИТЬ');
  await press('Не перезванивать');
  await press('ДАЛЕЕ');

  await press('Печатный чек с заказом');
  await press('ЗАКАЗАТЬ');
  await type('Учебный банк', [TAB, '4000 0000 0000 0001', TAB, '12', TAB, '30', TAB, '123', ENTER].join(''));
  await see('Ваш заказ уже начали готовить!');
});

test('Safari 15.4 can read every script', () => {
  const linesFor = (target: string) =>
    buildSync({
      entryPoints: ['dist/demo/**/*.js'],
      outdir: 'dist',
      write: false,
      target,
      // It lacks only the newest of these.
      supported: { 'regexp-unicode-property-escapes': true },
    }).outputFiles.flatMap(({ text }) => text.split('\n'));
  const readable = new Set(linesFor('safari15.4'));
  expect(linesFor('esnext').filter((line) => !readable.has(line))).toEqual([]);
});
