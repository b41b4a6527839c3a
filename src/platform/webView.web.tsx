import { useEffect, useEffectEvent, useId, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { type Destination, DocumentFrame, frameStyle } from './documentFrame.web';
import { isOwnAddress, type PageText, readOwnPage, webAddress } from './ownPages.web';
import { mayLoad } from './pageAddresses';
import type { WebViewHandle, WebViewProps } from './webView';

type Page = { html: string; baseUrl: string } | Destination;

/**
 * A frame. Of a foreign page a browser tells only that it has loaded: neither address nor status, and no script of
 * ours runs in it. The end of a payment shows when the bank leads back to the application's own address; otherwise
 * only the server knows.
 */
export function WebView({ ref, source, style, sharesAddress, injectedJavaScript, ...props }: WebViewProps) {
  const {
    html,
    baseUrl = document.baseURI,
    uri,
  } = source as { html?: string; baseUrl?: string; uri?: string };
  const visits = useRef(0);
  const [shown, setShown] = useState<{ visit: number; page: Page }>();

  const inner = useRef<WebViewHandle>(null);
  useImperativeHandle(
    ref,
    () => ({ injectJavaScript: (script) => inner.current?.injectJavaScript(script) }),
    [],
  );

  /** Each page gets a frame of its own, so that nothing of the last one goes on. */
  const show = (page: Page) => setShown({ visit: ++visits.current, page });
  const go = (next: Destination) => {
    const { url } = next;
    if (!mayLoad(url, props)) return;
    if (webAddress(url)) {
      show(next);
      props.onNavigationStateChange?.({ url });
    } else {
      props.onError?.({ url, description: 'Not the address of a web page' });
      props.onLoadEnd?.();
    }
  };
  const openSource = useEffectEvent(() => {
    setShown(undefined);
    if (html !== undefined) show({ html, baseUrl });
    else if (uri) go({ url: uri });
  });
  useEffect(() => openSource(), [html, baseUrl, uri]);

  const onLoad = (url?: string) => {
    props.onLoad?.({ url });
    props.onLoadEnd?.();
  };

  const frameOf = ({ visit, page }: { visit: number; page: Page }) => {
    if ('html' in page) {
      const { onMessage, onTouchStart } = props;
      return (
        <DocumentFrame
          key={visit}
          ref={inner}
          {...page}
          {...{ sharesAddress, injectedJavaScript, onMessage, onTouchStart, onLoad }}
          onLeave={go}
        />
      );
    }
    if (!isOwnAddress(page.url))
      return <PageFrame key={visit} title={props.title} destination={page} onLoad={onLoad} />;
    // What is meant for a document of ours is not for the pages that it leads to.
    const scripts = uri === undefined ? {} : { ref: inner, injectedJavaScript };
    return (
      <OwnPage key={visit} {...props} {...scripts} destination={page} onPageLoad={onLoad} onLeave={go} />
    );
  };
  return <View style={[{ flex: 1 }, style]}>{shown && frameOf(shown)}</View>;
}

interface OwnPageProps extends Omit<WebViewProps, 'source'> {
  destination: Destination;
  onPageLoad: (url?: string) => void;
  onLeave: (destination: Destination) => void;
}

/**
 * A page of the application's own address. A frame with that address could read the guest's session, so the page is
 * read as a text and shown as a document without an address.
 */
function OwnPage({ ref, destination, injectedJavaScript, onPageLoad, onLeave, ...props }: OwnPageProps) {
  const [page, setPage] = useState<PageText | 'elsewhere'>();

  const onRead = useEffectEvent((read: PageText | undefined) => {
    // A form is sent once; its frame would send it again.
    if (!read && destination.form) return onFail(new Error('The form leads to another site'));
    setPage(read ?? 'elsewhere');
    if (!read) return;
    const { url, statusCode } = read;
    if (url !== destination.url) props.onNavigationStateChange?.({ url });
    if (statusCode >= 400) props.onHttpError?.({ url, statusCode });
  });
  const onFail = useEffectEvent((error: Error) => {
    props.onError?.({ url: destination.url, description: error.message });
    props.onLoadEnd?.();
  });
  useEffect(() => {
    const reading = new AbortController();
    readOwnPage(destination, reading.signal)
      .then(onRead)
      .catch((error) => reading.signal.aborted || onFail(error));
    return () => reading.abort();
  }, [destination]);

  if (!page) return null;
  if (page === 'elsewhere')
    return <PageFrame title={props.title} destination={destination} onLoad={onPageLoad} />;
  return (
    <DocumentFrame
      {...{ ref, injectedJavaScript, onLeave }}
      onTouchStart={props.onTouchStart}
      html={page.html}
      baseUrl={page.url}
      onLoad={onPageLoad}
    />
  );
}

interface PageFrameProps {
  title?: string;
  destination: Destination;
  onLoad: (url?: string) => void;
}

/**
 * A foreign page with the rights of its own address, except that it can't take over the application's tab. Where it
 * leads back to the application's address, as banks do, the page there runs with the application's rights: that host
 * must hold no pages of strangers.
 */
function PageFrame({ title, destination, onLoad }: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const name = `page${useId()}`;
  const { url, form } = destination;

  useEffect(() => {
    if (form) sendForm(name, url, form);
  }, [name, url, form]);

  const onFrameLoad = () => {
    // Null for a foreign page.
    const address = frame.current?.contentDocument?.URL;
    // The empty frame that a form is on its way to.
    if (address !== 'about:blank') onLoad(address);
  };

  return (
    <iframe
      ref={frame}
      name={name}
      title={title ?? url}
      src={form ? undefined : url}
      sandbox="allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox"
      onLoad={onFrameLoad}
      style={frameStyle}
    />
  );
}

/** Sends a form into a frame. Only its names and values come from outside, as plain texts. */
function sendForm(
  frameName: string,
  url: string,
  { method, charset, fields }: NonNullable<Destination['form']>,
) {
  const form = document.createElement('form');
  const attributes = { action: url, method, target: frameName, 'accept-charset': charset ?? 'utf-8' };
  for (const [name, value] of Object.entries(attributes)) form.setAttribute(name, value);
  for (const [name, value] of fields) {
    const field = document.createElement('input');
    Object.assign(field, { type: 'hidden', name, value });
    form.append(field);
  }
  document.body.append(form);
  // A field named "submit" hides the form's own function.
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}
