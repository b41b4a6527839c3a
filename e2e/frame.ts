/*
 * Builds the stage for tests of the web view: a small application around the project's WebView,
 * bundled, served from this machine and opened in the browser. The script is bundled once for a
 * worker; ours serves it at its root, and show opens that page and then passes the view its props.
 * What the view reports gathers in window.events, which events reads, while inject goes the other
 * way through window.view. The stranger is a second Site on another port, hence of another origin.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';
import { test as base, type Page } from '@playwright/test';
import type { RefObject } from 'react';
import { bundle } from '../scripts/bench/scripts';
import type { WebViewHandle, WebViewProps } from '../src/platform/webView';
import { pressAsGuestsDo } from './test';

type Answer = string | { redirect: string };

/** A site on this machine that notes what it was asked. */
class Site {
  pages: Record<string, Answer> = {};
  asked: string[] = [];
  private server: Server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    this.asked.push(`${request.method} ${request.url} ${body}`.trim());
    // The query is cut off for the lookup, but asked keeps it. The lookup happens at each request,
    // so a test can add pages after the site has opened.
    const answer = this.pages[request.url?.split('?')[0] ?? ''];
    // A 303 makes the browser go on with GET, even after a POST.
    if (typeof answer === 'object') return response.writeHead(303, { location: answer.redirect }).end();
    response.writeHead(answer === undefined ? 404 : 200, { 'content-type': 'text/html; charset=utf-8' });
    response.end(answer ?? 'Nothing here');
  });

  async open(): Promise<this> {
    // Port 0 lets the system pick a free one, so url can be read only once open has finished.
    await new Promise<void>((resolve) => this.server.listen(0, '127.0.0.1', resolve));
    return this;
  }
  get url(): string {
    return `http://127.0.0.1:${(this.server.address() as AddressInfo).port}`;
  }
  async close(): Promise<void> {
    // The server's close calls back once no connection is left, and a browser may keep its own
    // open.
    this.server.closeAllConnections();
    await new Promise((resolve) => this.server.close(resolve));
  }
}

/** An application that only has a web view: `show` gives it its source, `events` tells what the view has told. */
const application = `
  import { createRef, useState } from 'react';
  import { AppRegistry, View } from 'react-native';
  import { AlertHost } from './src/platform/alert';
  import { WebView } from './src/platform/webView';

  window.view = createRef();
  window.events = [];
  const note = (name) => (event) => window.events.push([name, event?.data ?? event?.description ?? event?.url]);
  AppRegistry.registerComponent('frames', () => () => {
    const [props, setProps] = useState();
    window.show = setProps;
    return (
      <View style={{ height: 600 }}>
        {props && <WebView ref={view} {...props} onMessage={note('message')} onLoad={note('load')} onError={note('error')} onTouchStart={note('touch')} />}
        <AlertHost />
      </View>
    );
  });
  AppRegistry.runApplication('frames', { rootTag: document.getElementById('root') });`;

interface Frames {
  script: string;
  ours: Site;
  stranger: Site;
  show: (props: Omit<WebViewProps, 'ref'>) => Promise<void>;
}

/** A page of the application's toolkit that shows one web view, which may hold whatever the test gives it. */
export const test = base.extend<Omit<Frames, 'script'>, Pick<Frames, 'script'>>({
  script: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of the fixtures from this pattern
    async ({}, use) => {
      const resolveDir = path.join(__dirname, '..');
      await use(
        await bundle({ jsx: 'automatic', stdin: { resolveDir, loader: 'tsx', contents: application } }),
      );
    },
    { scope: 'worker' },
  ],
  // biome-ignore lint/correctness/noEmptyPattern: as above
  stranger: async ({}, use) => {
    const site = await new Site().open();
    await use(site);
    await site.close();
  },
  ours: async ({ script }, use) => {
    const site = await new Site().open();
    // A closing tag within the bundle would end the inline script early; in a string, the escaped
    // slash means the same.
    site.pages['/'] =
      `<!doctype html><div id="root"></div><script>${script.replaceAll('</script', '<\\/script')}</script>`;
    await use(site);
    await site.close();
  },
  show: async ({ page, ours }, use) => {
    await page.addInitScript(pressAsGuestsDo);
    await page.goto(ours.url);
    await page.evaluate(() => localStorage.setItem('session', 'secret'));
    // The props cross into the browser as data, so they can't hold functions. A later call
    // replaces the former props as a whole.
    await use((props) =>
      page.evaluate((shown) => (window as never as { show: (_: object) => void }).show(shown), props),
    );
  },
});

type Event = [name: string, value?: string];

/** What the web view has told, oldest first. */
export const events = (page: Page) => page.evaluate(() => (window as never as { events: Event[] }).events);

export const inject = (page: Page, script: string) =>
  page.evaluate(
    (text) => (window as never as { view: RefObject<WebViewHandle> }).view.current?.injectJavaScript(text),
    script,
  );
