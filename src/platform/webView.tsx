import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView as NativeWebView, type WebViewProps as NativeWebViewProps } from 'react-native-webview';
import { type AddressRules, mayLoad } from './pageAddresses';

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
>;

export interface WebViewProps extends AddressRules, PhoneSettings {
  ref?: Ref<WebViewHandle>;
  source: WebViewSource;
  style?: StyleProp<ViewStyle>;
  /** Runs in each page when it has loaded. In a browser only where `injectJavaScript` does. */
  injectedJavaScript?: string;
  /** Gets the texts that a page passes to `window.ReactNativeWebView.postMessage`. */
  onMessage?: (event: PageEvent & { data: string }) => void;
  /** The view turns to another address. */
  onNavigationStateChange?: (event: PageEvent) => void;
  /** A page has loaded. */
  onLoad?: (event: PageEvent) => void;
  /** A page has loaded or failed to. */
  onLoadEnd?: () => void;
  onError?: (event: PageEvent & { description: string }) => void;
  /** Never called in a browser, which doesn't tell the status of a frame's page. */
  onHttpError?: (event: PageEvent & { statusCode: number }) => void;
}

export interface WebViewHandle {
  /**
   * Runs a script in the page; end it with `true;`, since iOS complains about other results. A browser runs it
   * in our own documents and in pages of the application's own address, never in foreign pages.
   */
  injectJavaScript(script: string): void;
}

/** Shows a page, or a document given as text. */
export function WebView({
  ref,
  originWhitelist,
  onShouldStartLoadWithRequest,
  injectedJavaScript,
  onMessage,
  onNavigationStateChange,
  onLoad,
  onLoadEnd,
  onError,
  onHttpError,
  ...settings
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(
    ref,
    () => ({ injectJavaScript: (script) => view.current?.injectJavaScript(script) }),
    [],
  );

  // iOS runs injected scripts only in a view that listens to messages. No other page needs a way to send any.
  const listens = Boolean(onMessage ?? injectedJavaScript);

  return (
    <NativeWebView
      {...settings}
      ref={view}
      domStorageEnabled
      injectedJavaScript={injectedJavaScript}
      // The list is kept by ourselves: the view would hand any address to the system, past our guard for links.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) =>
        mayLoad(url, { originWhitelist, onShouldStartLoadWithRequest })
      }
      onMessage={listens ? ({ nativeEvent: { url, data } }) => onMessage?.({ url, data }) : undefined}
      onNavigationStateChange={({ url }) => onNavigationStateChange?.({ url })}
      onLoad={({ nativeEvent: { url } }) => onLoad?.({ url })}
      onLoadEnd={() => onLoadEnd?.()}
      onError={({ nativeEvent: { url, description } }) => onError?.({ url, description })}
      onHttpError={({ nativeEvent: { url, statusCode } }) => onHttpError?.({ url, statusCode })}
    />
  );
}
