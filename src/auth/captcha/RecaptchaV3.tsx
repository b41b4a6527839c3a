import { useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { recaptchaScript } from '../../../client/captcha';
import { setCovered } from '../../platform/focus';
import { addressPart, scriptValue } from '../../platform/pageText';
import type { WebViewHandle } from '../../platform/webView';
import { type CaptchaPageProps, CaptchaView } from './CaptchaView';
import { captchaDocument } from './captchaDocument';

/** Judges the guest by itself, unseen. */
export function RecaptchaV3({ siteKey, languageCode, onMessage, style, url }: CaptchaPageProps) {
  const page = useRef<WebViewHandle>(null);
  const html = useMemo(() => invisiblePage(siteKey, languageCode || 'ru'), [siteKey, languageCode]);
  const hear = (event: { data: string }) => {
    if (event.data === 'ready') page.current?.injectJavaScript(execution(siteKey));
    else onMessage(event);
  };
  return (
    <View ref={(view) => setCovered(view, true)} pointerEvents="none" style={styles.whole}>
      <CaptchaView
        ref={page}
        html={html}
        url={url}
        onMessage={hear}
        incognito
        contentMode="desktop"
        automaticallyAdjustContentInsets
        style={[styles.unseen, style]}
      />
    </View>
  );
}

const invisiblePage = (siteKey: string, language: string): string =>
  captchaDocument({
    address: `${recaptchaScript}?render=${addressPart(siteKey)}&hl=${addressPart(language)}&trustedtypes=true`,
    style: 'body { padding-top: 100px; }',
    body: '<div id="html_element"></div>',
    script: `
addEventListener('DOMContentLoaded', () => {
  try {
    grecaptcha.ready(() => { limitWait(); say('ready'); });
  } catch {
    fail();
  }
});`,
  });

const execution = (siteKey: string): string =>
  `(async () => grecaptcha.execute(${scriptValue(siteKey)}, { action: 'login' }))().then(say, () => say('error'));
true;`;

const styles = StyleSheet.create({
  whole: StyleSheet.absoluteFill,
  unseen: { opacity: 0 },
});
