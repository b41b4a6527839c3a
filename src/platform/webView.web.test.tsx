import { act, createRef } from 'react';
import { AlertHost } from './alert';
import { drawForTest } from './drawForTest';
import { WebView, type WebViewHandle, type WebViewProps } from './webView';

jest.unmock('./alert');

/** The test page has no lines between frames. This one carries at once. */
class Line {
  port1 = {
    onmessage: (_: object) => {},
    postMessage: (data: unknown) => this.port2.onmessage({ data }),
    close: () => {},
  };
  port2 = {
    onmessage: (_: object) => {},
    postMessage: (data: unknown) => this.port1.onmessage({ data }),
    close: () => {},
  };
}

const frame = () => document.querySelector('iframe') as HTMLIFrameElement;

/** What the page has said to open its line. */
let key: unknown;

/** The test page loads no frames, so their documents are written into them. */
async function show(props: WebViewProps): Promise<Window> {
  await drawForTest([<WebView key="view" {...props} />, <AlertHost key="host" />]);
  const page = frame().contentWindow as Window;
  Object.assign(page, { MessageChannel: Line });
  window.postMessage = (data: unknown, _origin: unknown, ports?: unknown) => {
    key = data;
    window.dispatchEvent(
      Object.defineProperty(new MessageEvent('message', { data, source: page }), 'ports', { value: ports }),
    );
  };
  await act(async () => {
    page.document.write(frame().srcdoc);
    page.document.close();
  });
  return page;
}

test('a document of ours speaks with the application, apart from its storage', async () => {
  const onMessage = jest.fn();
  const ref = createRef<WebViewHandle>();
  localStorage.setItem('session', 'secret');
  const script = 'found = localStorage.getItem("session"); ReactNativeWebView.postMessage(found)';
  const page = await show({
    ref,
    source: { html: `<script>${script}</script>`, baseUrl: 'https://a.example/' },
    onMessage,
  });

  ref.current?.injectJavaScript('ReactNativeWebView.postMessage("injected " + document.baseURI)');
  expect(onMessage.mock.calls.map(([event]) => event.data)).toEqual(['null', 'injected https://a.example/']);
  expect(frame().getAttribute('sandbox')).not.toContain('allow-same-origin');

  await act(async () => page.alert('Карта не загрузилась'));
  expect(document.querySelector('[role="alertdialog"]')?.textContent).toContain('Карта не загрузилась');
});

test('a message from another window is no message of the page', async () => {
  const onMessage = jest.fn();
  await show({ source: { html: '' }, onMessage });
  const stranger = new Line();
  const event = new MessageEvent('message', { data: key, source: window });
  window.dispatchEvent(Object.defineProperty(event, 'ports', { value: [stranger.port2] }));
  stranger.port1.postMessage({ kind: 'message', text: 'token' });
  expect(onMessage).not.toHaveBeenCalled();
});

test("a bank's form leaves for the bank as it was filled in, whatever its fields are called", async () => {
  const sent: unknown[] = [];
  const submit = jest.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (
    this: HTMLFormElement,
  ) {
    const attribute = (name: string) => this.getAttribute(name);
    sent.push([
      attribute('action'),
      attribute('method'),
      attribute('target') === frame().name,
      [...new FormData(this)],
    ]);
  });
  const field = (name: string) => `<input name="${name}" value="&lt;${name}&gt;">`;
  const form = `<form id="Send" method="post" action="pay?a=1">${['submit', 'action', 'method'].map(field).join('')}</form>`;
  const html = `${form}<script>HTMLFormElement.prototype.submit.call(document.getElementById('Send'))</script>`;

  await show({ source: { html, baseUrl: 'https://bank.example/x/' } });
  const fields = [
    ['submit', '<submit>'],
    ['action', '<action>'],
    ['method', '<method>'],
  ];
  expect(sent).toEqual([['https://bank.example/x/pay?a=1', 'post', true, fields]]);
  submit.mockRestore();
});

test('links go where the caller lets them', async () => {
  const onNavigationStateChange = jest.fn();
  const link = (url: string) => `<a href="${url}">link</a>`;
  const page = await show({
    source: { html: ['#', 'https://blocked.example/', 'https://rules.example/'].map(link).join('') },
    onShouldStartLoadWithRequest: ({ url }) => !url.includes('blocked'),
    onNavigationStateChange,
  });
  for (const element of [...page.document.querySelectorAll('a')]) await act(async () => element.click());
  expect(onNavigationStateChange.mock.calls).toEqual([[{ url: 'https://rules.example/' }]]);
  expect(frame().src).toBe('https://rules.example/');
});

test('an address that is a script opens nothing', async () => {
  const onError = jest.fn();
  await drawForTest(
    <WebView source={{ uri: ' javascript:alert(1)' }} originWhitelist={['*']} onError={onError} />,
  );
  expect(frame()).toBeNull();
  expect(onError).toHaveBeenCalled();
});
