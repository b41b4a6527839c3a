import { useMemo } from 'react';
import { smartCaptchaScript } from '../../../client/captcha';
import { serverLog } from '../../core/logging';
import { scriptValue } from '../../platform/pageText';
import { type CaptchaPageProps, CaptchaView } from './CaptchaView';
import { captchaDocument, centred, LOAD_FAILED } from './captchaDocument';

/** What the widget tells of, and what its page says then. With "success" comes the token, which is said instead. */
export const SubscribeEventTypes = {
  success: 'success',
  error: 'network-error',
  hidden: 'challenge-hidden',
  visible: 'challenge-visible',
} as const;

const { success, ...events } = SubscribeEventTypes;
const words: readonly string[] = [...Object.values(events), LOAD_FAILED];

/** A box to tick, with a task where the service has its doubts. */
export function RecaptchaYandex({ siteKey, languageCode, onMessage, ...props }: CaptchaPageProps) {
  const html = useMemo(() => widgetPage(siteKey, languageCode), [siteKey, languageCode]);
  const hear = (event: { data: string }) => {
    // Whoever reads the log mustn't find a token that still works.
    serverLog('YandexCaptcha event', words.includes(event.data) ? event.data : success);
    onMessage(event);
  };
  return (
    <CaptchaView
      {...props}
      html={html}
      onMessage={hear}
      scrollEnabled={false}
      automaticallyAdjustContentInsets={false}
    />
  );
}

function widgetPage(sitekey: string, hl: string | undefined): string {
  const options = { sitekey, invisible: false, hideShield: false, hl, shieldPosition: 'top-left' };
  return captchaDocument({
    address: `${smartCaptchaScript}?render=onload&onload=smartCaptchaInit`,
    isDeferred: true,
    style: `${centred}\n#captcha-container { width: 100%; max-width: 400px; min-height: 100px; }`,
    body: '<div id="captcha-container" class="widget"></div>',
    script: `
function smartCaptchaInit() {
  try {
    const widget = smartCaptcha.render('captcha-container', ${scriptValue(options)});
    smartCaptcha.subscribe(widget, '${success}', say);
    for (const event of ${scriptValue(Object.values(events))}) {
      smartCaptcha.subscribe(widget, event, () => say(event));
    }
  } catch {
    fail();
  }
}`,
  });
}
