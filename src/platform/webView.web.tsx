import { useEffect, useEffectEvent, useId, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { type Destination, DocumentFrame, frameStyle } from './documentFrame.web';
import { mayLoad } from './pageAddresses';
import type { WebViewProps } from './webView';

/**
 * A frame. Of a foreign page a browser tells only that it has loaded: neither address nor status, and no script of
 * ours runs in it. The end of a payment shows when the bank leads back to the application's own address; otherwise
 * only the server knows.
 */
export function WebView({ ref, source, style, injectedJavaScript, ...props }: WebViewProps) {
  const {
    html,
    baseUrl = document.baseURI,
    uri,
  } = source as { html?: string; baseUrl?: string; uri?: string };
  const [destination, setDestination] = useState<Destination>();

  const go = (next: Destination) => {
    const { url } = next;
    if (!mayLoad(url, props)) return;
    if (/^https?:/i.test(url)) {
      setDestination(next);
      props.onNavigationStateChange?.({ url });
    } else {
      // Above all "javascript:", which would run with the rights of the application.
      props.onError?.({ url, description: 'Not the address of a web page' });
      props.onLoadEnd?.();
    }
  };
  const openSource = useEffectEvent(() => {
    setDestination(undefined);
    if (uri) go({ url: uri });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a source is another one when it says something else
  useEffect(() => openSource(), [html, baseUrl, uri]);

  const onLoad = (url?: string) => {
    props.onLoad?.({ url });
    props.onLoadEnd?.();
  };

  return (
    <View style={[{ flex: 1 }, style]}>
      {destination ? (
        <PageFrame key={destination.url} {...{ ref, destination, injectedJavaScript, onLoad }} />
      ) : (
        html !== undefined && (
          <DocumentFrame
            {...{ ref, html, baseUrl, injectedJavaScript }}
            onMessage={props.onMessage}
            onLoad={() => onLoad(baseUrl)}
            onLeave={go}
          />
        )
      )}
    </View>
  );
}

interface PageFrameProps extends Pick<WebViewProps, 'ref' | 'injectedJavaScript'> {
  destination: Destination;
  onLoad: (url?: string) => void;
}

/** A page with the rights of its own address, except that it can't take over the application's tab. */
function PageFrame({ ref, destination, injectedJavaScript = '', onLoad }: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const name = `page${useId()}`;
  const { url, form } = destination;

  const injectJavaScript = (code: string) => {
    // Null for a foreign page.
    const page = frame.current?.contentDocument;
    if (!page) return;
    const script = page.createElement('script');
    script.textContent = code;
    page.head.append(script);
  };
  useImperativeHandle(ref, () => ({ injectJavaScript }));

  useEffect(() => {
    if (form) sendForm(name, url, form);
  }, [name, url, form]);

  const onFrameLoad = () => {
    const address = frame.current?.contentDocument?.URL;
    // The empty frame that a form is on its way to.
    if (address === 'about:blank') return;
    injectJavaScript(injectedJavaScript);
    onLoad(address);
  };

  return (
    <iframe
      ref={frame}
      name={name}
      title={url}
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
