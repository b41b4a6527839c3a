import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView as NativeWebView, type WebViewProps as NativeWebViewProps } from 'react-native-webview';
import { isIOS } from './device';
import { openLink } from './links';
import { type AddressRules, mayLoad, originOf } from './pageAddresses';
import { scriptValue } from './pageText';

/** A page by its address, or a document of our own with the address that its relative links count from. */
export type WebViewSource =
  { uri: string; headers?: Record<string, string> } | { html: string; baseUrl?: string };

/** Absent where a browser doesn't tell the address of a foreign page. */
export interface PageEvent {
  url?: string;
}

/** Settings that only a phone's web view has; a browser passes over them. */
type PhoneSettings = Pick<
  NativeWebViewProps,
  | 'allowsBackForwardNavigationGestures'
  | 'automaticallyAdjustContentInsets'
  | 'contentInset'
  | 'contentMode'
  | 'incognito'
  | 'mixedContentMode'
  | 'nestedScrollEnabled'
  | 'scrollEnabled'
  | 'setSupportMultipleWindows'
>;

export interface WebViewProps extends AddressRules, PhoneSettings {
  ref?: Ref<WebViewHandle>;
  source: WebViewSource;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the view. Documents in a browser have a title of their own. */
  title?: string;
  /**
   * Gives the source's document the application's own address and storage in a browser, and with them all rights of
   * the application. Only for a captcha, whose key is bound to a site: its script must come from an address fixed in the
   * build. On a phone `baseUrl` does this.
   */
  sharesAddress?: boolean;
  /** Runs when a page has loaded, in the pages where `injectJavaScript` does. */
  injectedJavaScript?: string;
  /**
   * Gets the texts that a document given as `html` passes to `window.ReactNativeWebView.postMessage`, as long as the
   * view shows it. Pages with addresses have no say.
   */
  onMessage?: (event: PageEvent & { data: string }) => void;
  /** The guest touches the view. In a browser only documents tell it, and nothing around the view hears of it. */
  onTouchStart?: () => void;
  /** The view turns to another address. */
  onNavigationStateChange?: (event: PageEvent) => void;
  /** A page has loaded. */
  onLoad?: (event: PageEvent) => void;
  /** A page has loaded or failed to. */
  onLoadEnd?: () => void;
  onError?: (event: PageEvent & { description: string }) => void;
  /** A browser doesn't tell the status of a foreign page. */
  onHttpError?: (event: PageEvent & { statusCode: number }) => void;
  /**
   * A phone short of memory has ended the page, as while the guest was in another application: only white is left of it.
   * Unless this is heard, the view begins anew by itself.
   */
  onEnded?: () => void;
}

export interface WebViewHandle {
  /**
   * Runs a script in the page; end it with `true;`, since iOS complains about other results. A view with a document
   * runs it in that document alone: it may hold keys. A view with a page's address runs it in each page; a browser
   * only in those of the application's own address.
   */
  injectJavaScript(script: string): void;
}

/** Shows a page, or a document given as text. */
export function WebView(props: WebViewProps) {
  const { source } = props;
  const [endings, setEndings] = useState(0);
  // A new document gets a new view: the last one could still send messages.
  const document = 'html' in source ? source.html : '';
  return <PageView key={endings + document} onEnded={() => setEndings(endings + 1)} {...props} />;
}

function PageView({
  ref,
  originWhitelist,
  onShouldStartLoadWithRequest,
  sharesAddress: _,
  title,
  injectedJavaScript,
  onMessage,
  onNavigationStateChange,
  onLoad,
  onLoadEnd,
  onError,
  onHttpError,
  onEnded,
  ...settings
}: WebViewProps) {
  const view = useRef<NativeWebView<unknown>>(null);
  const { source } = settings;
  const documentOrigin = 'html' in source ? originOf(source.baseUrl ?? '') : undefined;
  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: (script) => view.current?.injectJavaScript(guardedScript(script, documentOrigin)),
    }),
    [documentOrigin],
  );

  const rules = { originWhitelist, onShouldStartLoadWithRequest };
  const hasLoaded = useRef(false);
  /** iOS asks about the document itself too, by its base address. */
  const isDocumentItself = (url: string) =>
    documentOrigin !== undefined && !hasLoaded.current && originOf(url) === documentOrigin;

  const shownUrl = useRef('');
  const isDocument = (url: string) => !/^https?:/i.test(url) || originOf(url) === documentOrigin;
  const hear = ({ url, data }: { url: string; data: string }) => {
    // The sender's address alone won't do: a page can keep it to itself.
    if (documentOrigin !== undefined && isDocument(url) && isDocument(shownUrl.current)) {
      onMessage?.({ url, data });
    }
  };

  // iOS runs injected scripts only in a view that listens to messages. No other page needs a way to send any.
  const listens = Boolean(onMessage ?? injectedJavaScript);

  return (
    <NativeWebView<unknown>
      {...settings}
      ref={view}
      accessibilityLabel={title}
      domStorageEnabled
      injectedJavaScript={injectedJavaScript && guardedScript(injectedJavaScript, documentOrigin)}
      // The list is kept by ourselves: the view would hand any address to the system, past our guard for links.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        isDocumentItself(url) || mayLoad(url, rules, isTopFrame)
      }
      // A new window that doesn't stay in the view is for the system: on Android, which would hand it over past our guard
      // for links, and on iOS where no page may load.
      onOpenWindow={
        isIOS && originWhitelist?.length !== 0
          ? undefined
          : ({ nativeEvent }) => openWindow(nativeEvent.targetUrl)
      }
      onMessage={listens ? ({ nativeEvent }) => hear(nativeEvent) : undefined}
      onNavigationStateChange={({ url }) => {
        shownUrl.current = url;
        onNavigationStateChange?.({ url });
      }}
      onLoad={({ nativeEvent: { url } }) => {
        hasLoaded.current = true;
        onLoad?.({ url });
      }}
      onLoadEnd={() => onLoadEnd?.()}
      onError={({ nativeEvent: { url, description } }) => onError?.({ url, description })}
      onHttpError={({ nativeEvent: { url, statusCode } }) => onHttpError?.({ url, statusCode })}
      onContentProcessDidTerminate={onEnded}
      onRenderProcessGone={onEnded}
    />
  );
}

const openWindow = (url: string): void => {
  openLink(url).catch(() => undefined);
};

/**
 * A script for a document runs in no other page. The page itself is asked, at the moment when the script would run:
 * it can forge neither its origin nor the comparison. Without a base address the document's origin is "null".
 */
function guardedScript(script: string, documentOrigin: string | undefined): string {
  if (documentOrigin === undefined) return script;
  return `if (location.origin === 'null' || location.origin === ${scriptValue(documentOrigin)}) {\n${script}\n}`;
}
