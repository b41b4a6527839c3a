import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { alert } from './alert';
import { pressBack } from './backButton.web';
import { scriptValue } from './pageText';
import type { WebViewProps } from './webView';

/** Where a link or a form of a document leads. */
export interface Destination {
  url: string;
  form?: { method: string; charset: string | null; fields: [name: string, value: string][] };
}

type Report =
  | { kind: 'load' }
  | { kind: 'leave' }
  | { kind: 'touch' }
  | { kind: 'escape' }
  | { kind: 'message'; text: string }
  | { kind: 'alert'; text: string }
  | ({ kind: 'go' } & Destination);

interface DocumentFrameProps
  extends Pick<WebViewProps, 'ref' | 'sharesAddress' | 'injectedJavaScript' | 'onMessage' | 'onTouchStart'> {
  html: string;
  baseUrl: string;
  /** Gets no address when the document has turned to another page by itself. */
  onLoad: (url?: string) => void;
  onLeave: (destination: Destination) => void;
}

const RIGHTS = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/**
 * A document of ours in a frame without the rights of the application's address: it may hold a bank's markup, and
 * could otherwise read the guest's session. A script in it makes up for what the frame takes away. The document
 * stays the same for as long as the frame lives.
 */
export function DocumentFrame({
  ref,
  html,
  baseUrl,
  sharesAddress = false,
  injectedJavaScript = '',
  ...props
}: DocumentFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const line = useRef<MessagePort>(undefined);
  const hasLeft = useRef(false);
  const [{ key, text, title }] = useState(() => joinedDocument(html, baseUrl));

  const injectJavaScript = (script: string) => line.current?.postMessage(script);
  useImperativeHandle(ref, () => ({ injectJavaScript }));

  const hangUp = useEffectEvent(() => {
    line.current?.close();
    line.current = undefined;
  });
  const onReport = useEffectEvent((report: Report) => {
    if (report.kind === 'load') {
      injectJavaScript(injectedJavaScript);
      props.onLoad(baseUrl);
    } else if (report.kind === 'leave') {
      hasLeft.current = true;
      hangUp();
    } else if (report.kind === 'message') props.onMessage?.({ url: baseUrl, data: report.text });
    else if (report.kind === 'touch') props.onTouchStart?.();
    // The page around a frame hears none of its keys, and Escape would lead nowhere from there.
    else if (report.kind === 'escape') pressBack();
    else if (report.kind === 'alert') showPageDialog(baseUrl, report.text);
    else props.onLeave(report);
  });
  const pickUp = useEffectEvent((port: MessagePort) => {
    hangUp();
    hasLeft.current = false;
    line.current = port;
    port.onmessage = (event) => onReport(event.data);
  });
  // Safari runs the document as soon as the frame is in the page, and it calls only once.
  useLayoutEffect(() => {
    if (sharesAddress) {
      const { port1, port2 } = new MessageChannel();
      pickUp(port1);
      writeInto(frame.current?.contentWindow, text, { [key]: port2 });
      return () => hangUp();
    }
    const onWindowMessage = ({ source, data, ports: [port] }: MessageEvent) => {
      if (source === frame.current?.contentWindow && data === key && port) pickUp(port);
    };
    window.addEventListener('message', onWindowMessage);
    return () => {
      window.removeEventListener('message', onWindowMessage);
      hangUp();
    };
  }, [key, text, sharesAddress]);

  return (
    <iframe
      ref={frame}
      title={title || 'page'}
      srcDoc={sharesAddress ? undefined : text}
      // With our address a document could leave its sandbox; the frames of others within it can't.
      sandbox={sharesAddress ? `${RIGHTS} allow-same-origin` : RIGHTS}
      onLoad={() => hasLeft.current && props.onLoad()}
      style={frameStyle}
    />
  );
}

/** A frame has a height of its own, which it would keep in a lower place. */
export const frameStyle = { flex: 1, minHeight: 0, border: 0 };

/**
 * A document that is written takes the writer's address, which `srcdoc` would hide from its scripts.
 * @param values are in its window from the start. No other page that the frame may turn to finds them there.
 */
function writeInto(page: Window | null | undefined, text: string, values: object): void {
  if (!page) return;
  page.document.open();
  Object.assign(page, values);
  page.document.write(text);
  page.document.close();
}

let isDialogOpen = false;

/** Pages open one dialog at a time: a queue of them would keep the guest from everything else. */
function showPageDialog(baseUrl: string, text: string): void {
  if (isDialogOpen) return;
  isDialogOpen = true;
  const onPress = () => {
    isDialogOpen = false;
  };
  alert(new URL(baseUrl).host, text, [{ text: 'OK', onPress }]);
}

/** The text of the document, and the random key by which it shows that it is this one when it opens the line. */
function joinedDocument(html: string, baseUrl: string): { key: string; text: string; title: string } {
  const key = crypto.getRandomValues(new Uint32Array(4)).join('-');
  const page = new DOMParser().parseFromString(html, 'text/html');

  // A document's own redirection can be reported only if the browser never sees it.
  const refresh = page.querySelector('meta[http-equiv="refresh" i]');
  const [, seconds, url] =
    /^\s*(\d+)\s*[;,]\s*url\s*=\s*(.+)$/i.exec(refresh?.getAttribute('content') ?? '') ?? [];
  if (url) refresh?.remove();

  const base = page.createElement('base');
  base.href = baseUrl;
  const script = page.createElement('script');
  script.textContent = `(${joinApplication})(${scriptValue({ key, url, delay: Number(seconds) * 1000 })})`;
  page.head.prepend(base, script);
  return {
    key,
    title: page.title,
    text: (page.doctype ? '<!doctype html>' : '') + page.documentElement.outerHTML,
  };
}

/**
 * Gives the document what it would find on a phone: the way to send messages, dialogs, and storage, here for as
 * long as it lives, unless it has the application's. Its links and forms are reported, not followed. It is a text because it runs elsewhere and
 * must not lean on anything of this file.
 */
const joinApplication = `function ({ key, url, delay }) {
  // No later script may find the key and take it along to another page.
  document.currentScript.remove();
  const ownLine = window[key];
  delete window[key];
  const { port1, port2 } = new MessageChannel();
  const line = ownLine ?? port1;
  if (!ownLine) parent.postMessage(key, '*', [port2]);
  const tell = line.postMessage.bind(line);
  window.addEventListener('pagehide', () => tell({ kind: 'leave' }));
  line.onmessage = (event) => {
    const script = document.createElement('script');
    script.textContent = event.data;
    document.head.append(script);
  };
  window.ReactNativeWebView = { postMessage: (text) => tell({ kind: 'message', text: String(text) }) };
  window.alert = (text) => tell({ kind: 'alert', text: String(text) });
  window.addEventListener('load', () => tell({ kind: 'load' }));
  window.addEventListener('pointerdown', () => tell({ kind: 'touch' }), true);
  window.addEventListener('keyup', ({ key }) => key === 'Escape' && tell({ kind: 'escape' }));

  const storage = () => {
    const kept = new Map();
    return {
      getItem: (key) => kept.get(String(key)) ?? null,
      setItem: (key, value) => void kept.set(String(key), String(value)),
      removeItem: (key) => void kept.delete(String(key)),
      clear: () => kept.clear(),
      key: (index) => [...kept.keys()][index] ?? null,
      get length() { return kept.size; },
    };
  };
  if (!ownLine) {
    Object.defineProperty(window, 'localStorage', { value: storage() });
    Object.defineProperty(window, 'sessionStorage', { value: storage() });
    Object.defineProperty(document, 'cookie', { value: '', writable: true });
  }

  const go = (url, form) => tell({ kind: 'go', url: new URL(url, document.baseURI).href, form });
  const send = (form, button) =>
    go(form.getAttribute('action') || '', {
      method: form.getAttribute('method') || 'get',
      charset: form.getAttribute('accept-charset'),
      fields: [...new FormData(form, button)].filter(([, value]) => typeof value === 'string'),
    });
  HTMLFormElement.prototype.submit = function () { send(this); };
  window.addEventListener('submit', (event) => {
    if (event.defaultPrevented) return;
    event.preventDefault();
    send(event.target, event.submitter);
  });
  window.addEventListener('click', (event) => {
    const link = event.target.closest('a[href]');
    if (!link || event.defaultPrevented || link.target === '_blank') return;
    event.preventDefault();
    const address = link.getAttribute('href');
    if (address.startsWith('#')) document.getElementById(address.slice(1))?.scrollIntoView();
    else go(address);
  });
  if (url) setTimeout(() => go(url), delay);
}`;
