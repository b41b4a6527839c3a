import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView, type WebViewHandle, type WebViewProps } from '../../platform/webView';
import { LOAD_FAILED } from './captchaDocument';

export interface CaptchaPageProps {
  /** Gets the token of a guest who has passed, or a word for what has happened instead. */
  onMessage: (event: { data: string }) => void;
  siteKey: string;
  /** Where the page says that it lives: the key is bound to it. */
  url: string;
  languageCode?: string;
  style?: StyleProp<ViewStyle>;
}

interface CaptchaViewProps
  extends Pick<CaptchaPageProps, 'onMessage' | 'url' | 'style'>,
    Omit<WebViewProps, 'source' | 'onMessage' | 'ref'> {
  ref?: Ref<WebViewHandle>;
  html: string;
}

/** Services look whether the way out of their page is the browser's own. */
const disguisePostMessage = `{
  const bridge = window.ReactNativeWebView;
  const postMessage = (...values) => bridge.postMessage(...values);
  postMessage.toString = () => String(Object.hasOwnProperty).replace('hasOwnProperty', 'postMessage');
  window.ReactNativeWebView = { postMessage };
}
true;`;

/** What the pages of all captchas have in common. */
export function CaptchaView({ ref, html, url, onMessage, style, ...settings }: CaptchaViewProps) {
  return (
    <WebView
      {...settings}
      ref={ref}
      source={{ html, baseUrl: url }}
      sharesAddress
      // What the page wants to open, such as its terms of use, opens outside.
      originWhitelist={[]}
      injectedJavaScript={disguisePostMessage}
      onMessage={onMessage}
      // A page without an address is one that a browser's frame has turned to by itself.
      onLoad={({ url: shown }) => shown === undefined && onMessage({ data: LOAD_FAILED })}
      style={[{ backgroundColor: 'transparent' }, style]}
    />
  );
}
