import { runInNewContext } from 'node:vm';
import { act, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView, type WebViewSource } from './webView';

jest.mock('./device', () => ({ isIOS: false }));

const kafe = 'https://kafe.example';
const withBase = { html: '<p>', baseUrl: `${kafe}/` };
const withoutBase = { html: '<p>' };

test.each<[who: string, source: WebViewSource, shown: string, sender: string, isHeard: boolean]>([
  ['the document', withBase, `${kafe}/`, kafe, true],
  ['the document of a phone that hides its base', withBase, 'about:blank', 'about:blank', true],
  ['a document without a base', withoutBase, 'about:blank', 'null', true],
  ['a site that the document turned to', withBase, 'https://a.example/', 'https://a.example', false],
  ['a site that hides its address', withoutBase, 'https://a.example/', 'null', false],
  ['another site within the document', withBase, `${kafe}/`, 'https://a.example', false],
  ['a page that was asked for by its address', { uri: kafe }, kafe, kafe, false],
])('messages of %s', (_, source, shown, sender, isHeard) => {
  const onMessage = jest.fn();
  render(<WebView source={source} onMessage={onMessage} />);
  const { props } = screen.root;
  props.onNavigationStateChange({ url: shown });
  props.onMessage({ nativeEvent: { url: sender, data: 'token' } });
  expect(onMessage.mock.calls).toEqual(isHeard ? [[{ url: sender, data: 'token' }]] : []);
});

test.each<[source: WebViewSource, origin: string, runs: boolean]>([
  [withBase, kafe, true],
  [withBase, 'https://a.example', false],
  [withoutBase, 'null', true],
  [withoutBase, 'https://a.example', false],
  [{ uri: kafe }, 'https://a.example', true],
])('a script meant for %j, in a page of %s: %s', (source, origin, runs) => {
  render(<WebView source={source} injectedJavaScript="ran = true; // the end" />);
  const page = { location: { origin }, ran: false };
  runInNewContext(screen.root.props.injectedJavaScript, page);
  expect(page.ran).toBe(runs);
});

test('what a page opens in a new window passes the guard for links', () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  render(<WebView source={{ uri: kafe }} />);
  for (const targetUrl of ['https://a.example/', 'intent://a#Intent;scheme=file;end', '']) {
    screen.root.props.onOpenWindow({ nativeEvent: { targetUrl } });
  }
  expect(open.mock.calls).toEqual([['https://a.example/']]);
});

test.each(['onContentProcessDidTerminate', 'onRenderProcessGone'])(
  'a page that the phone has ended begins anew (%s), unless that is heard',
  (event) => {
    const onEnded = jest.fn();
    for (const heard of [{}, { onEnded }]) {
      render(<WebView source={withBase} {...heard} />);
      const first = screen.root;
      act(() => first.props[event]({ nativeEvent: {} }));
      expect(screen.root === first).toBe('onEnded' in heard);
    }
    expect(onEnded).toHaveBeenCalledTimes(1);
  },
);
