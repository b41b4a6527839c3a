import { type Browser, type BrowserContextOptions, chromium, type Page } from '@playwright/test';
import { menuOf } from '../../demo/data/menu';
import { restaurants } from '../../demo/data/restaurants';
import { type DemoServer, startDemo } from '../../demo/server';
import { largeMenu } from './largeMenu';
import { pageScript, webRoot } from './scripts';

const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: 'ru-RU',
  timezoneId: 'Europe/Moscow',
};

export const MENU = '/api/json/lightnomenclature';
const CONFIG = '/api/json/appconfig';

/** The demo restaurants with a large menu, and a browser that forgets everything between two pages. */
export class Lab {
  private constructor(
    private readonly server: DemoServer,
    private readonly browser: Browser,
    private readonly helpers: string,
  ) {}

  static async open(): Promise<Lab> {
    const server = await startDemo({ webRoot });
    const { switches } = server.demo;
    const menu = JSON.stringify({ error: { code: 0, message: '' }, answer: largeMenu() });
    // Servers name the host of each picture.
    switches.set({ path: MENU, body: menu.replaceAll('{"Path":', `{"Domain":"${server.url}","Path":`) });
    const { answer } = await (await fetch(server.url + CONFIG)).json();
    switches.set({ path: CONFIG, answer: { config: { ...answer.config, useMenuFirst: true } } });
    // Large carts would lead on to a choice of gifts by themselves.
    switches.set({ path: '/api/json/offers-state', answer: { MultipleGiftsAvailable: false } });
    // The entrance would ask which of their offers holds.
    switches.set({ path: '/client/state', merge: { OffersInUsed: [] } });
    const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
    return new Lab(server, browser, await pageScript('inPage'));
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.close();
  }

  /**
   * Gives the work a new page, which closes after it.
   * @param prepare runs in the page before anything else does
   * @param inCart how many dishes lie in the guest's cart, one of each
   */
  async onPage<T>(path: string, prepare: string, work: (page: Page) => Promise<T>, inCart = 0): Promise<T> {
    const context = await this.browser.newContext({ ...phone, storageState: this.signedIn(inCart) });
    try {
      await context.addInitScript(`${this.helpers}\n${prepare}`);
      const page = await context.newPage();
      await page.goto(this.server.url + path, { waitUntil: 'commit' });
      return await work(page);
    } finally {
      await context.close();
    }
  }

  /** What the device of a guest remembers who has been here before: the way to the menu asks him nothing. */
  private signedIn(inCart: number): BrowserContextOptions['storageState'] {
    const { guests, sessions } = this.server.demo;
    const session = sessions.create();
    session.guest = guests.create('79990000000', '');
    const [restaurant] = restaurants;
    const id = restaurant?.ID ?? '';
    const dishes = Object.values(menuOf(id).ProductsMap).slice(0, inCart);
    session.draft(id).lines = dishes.map(({ ID, Options = {} }) => {
      const [optionId] = Object.keys(Options);
      return { id: ID, productId: ID, optionId, count: 1, modifiers: {}, slots: [] };
    });
    const remembered = {
      userSession: session.id,
      restaurant: { id, name: restaurant?.Name },
    };
    const localStorage = Object.entries(remembered).map(([key, data]) => ({
      name: `cache:${key}`,
      value: JSON.stringify({ data, saved: Date.now() }),
    }));
    return { cookies: [], origins: [{ origin: this.server.url, localStorage }] };
  }
}
