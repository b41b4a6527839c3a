import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef } from 'react';
import { alert } from './alert';
import { scriptValue } from './pageText';
import type { WebViewProps } from './webView';

/** Where a link or a form of a document leads. */
export interface Destination {
  url: string;
  form?: { method: string; charset: string | null; fields: [name: string, value: string][] };
}

type Report =
  | { kind: 'load' }
  | { kind: 'message'; text: string }
  | { kind: 'alert'; text: string }
  | ({ kind: 'go' } & Destination);

interface DocumentFrameProps extends Pick<WebViewProps, 'ref' | 'injectedJavaScript' | 'onMessage'> {
  html: string;
  baseUrl: string;
  onLoad: () => void;
  onLeave: (destination: Destination) => void;
}

/**
 * A document of ours in a frame without the rights of the application's address: it may hold a bank's markup, and
 * could otherwise read the guest's session. A script in it makes up for what the frame takes away.
 */
export function DocumentFrame({ ref, html, baseUrl, injectedJavaScript = '', ...props }: DocumentFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const line = useRef<MessagePort>(undefined);
  const text = useMemo(() => joinedDocument(html, baseUrl), [html, baseUrl]);

  const injectJavaScript = (script: string) => line.current?.postMessage(script);
  useImperativeHandle(ref, () => ({ injectJavaScript }));

  const onReport = useEffectEvent((report: Report) => {
    if (report.kind === 'load') {
      injectJavaScript(injectedJavaScript);
      props.onLoad();
    } else if (report.kind === 'message') props.onMessage?.({ url: baseUrl, data: report.text });
    else if (report.kind === 'alert') alert('', report.text);
    else props.onLeave(report);
  });
  useEffect(() => {
    const onWindowMessage = ({ source, data, ports: [port] }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || data !== LINE_OPENED || !port) return;
      line.current = port;
      port.onmessage = (event) => onReport(event.data);
    };
    window.addEventListener('message', onWindowMessage);
    return () => window.removeEventListener('message', onWindowMessage);
  }, []);

  return (
    <iframe
      ref={frame}
      title="page"
      srcDoc={text}
      sandbox="allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox"
      style={frameStyle}
    />
  );
}

export const frameStyle = { flex: 1, border: 0 };

/** With this the document hands over its end of the line. */
const LINE_OPENED = 'line opened';

function joinedDocument(html: string, baseUrl: string): string {
  const page = new DOMParser().parseFromString(html, 'text/html');

  // A document's own redirection can be reported only if the browser never sees it.
  const refresh = page.querySelector('meta[http-equiv="refresh" i]');
  const [, seconds, url] =
    /^\s*(\d+)\s*[;,]\s*url\s*=\s*(.+)$/i.exec(refresh?.getAttribute('content') ?? '') ?? [];
  if (url) refresh?.remove();

  const base = page.createElement('base');
  base.href = baseUrl;
  const script = page.createElement('script');
  script.textContent = `(${joinApplication})(${scriptValue({ LINE_OPENED, url, delay: Number(seconds) * 1000 })})`;
  page.head.prepend(base, script);
  return (page.doctype ? '<!doctype html>' : '') + page.documentElement.outerHTML;
}

/**
 * Gives the document what it would find on a phone: the way to send messages, dialogs, and storage, here for as
 * long as it lives. Its links and forms are reported, not followed. It is a text because it runs elsewhere and
 * must not lean on anything of this file.
 */
const joinApplication = `function ({ LINE_OPENED, url, delay }) {
  const line = new MessageChannel();
  const tell = (report) => line.port1.postMessage(report);
  parent.postMessage(LINE_OPENED, '*', [line.port2]);
  line.port1.onmessage = (event) => {
    const script = document.createElement('script');
    script.textContent = event.data;
    document.head.append(script);
  };
  window.ReactNativeWebView = { postMessage: (text) => tell({ kind: 'message', text: String(text) }) };
  window.alert = (text) => tell({ kind: 'alert', text: String(text) });
  window.addEventListener('load', () => tell({ kind: 'load' }));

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
  Object.defineProperty(window, 'localStorage', { value: storage() });
  Object.defineProperty(window, 'sessionStorage', { value: storage() });
  Object.defineProperty(document, 'cookie', { value: '', writable: true });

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
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const address = link.getAttribute('href');
    if (address.startsWith('#')) document.getElementById(address.slice(1))?.scrollIntoView();
    else go(address);
  });
  if (url) setTimeout(() => go(url), delay);
}`;
