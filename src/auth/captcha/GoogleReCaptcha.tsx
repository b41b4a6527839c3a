import { useMemo } from 'react';
import { recaptchaScript } from '../../../client/captcha';
import { addressPart, attributeValue } from '../../platform/pageText';
import { type CaptchaPageProps, CaptchaView } from './CaptchaView';
import { captchaDocument, centred } from './captchaDocument';

/** In ms. The guest sees that his tick was taken, then that his request is under way. */
const SOLVED_SHOWN = 1500;

/** A box to tick, with pictures to choose from where the service has its doubts. */
export function GoogleReCaptcha({ siteKey, languageCode, ...props }: CaptchaPageProps) {
  const html = useMemo(() => checkboxPage(siteKey, languageCode || 'en'), [siteKey, languageCode]);
  return <CaptchaView {...props} html={html} contentInset={{ top: 100 }} automaticallyAdjustContentInsets />;
}

const checkboxPage = (siteKey: string, language: string): string =>
  captchaDocument({
    address: `${recaptchaScript}?explicit&hl=${addressPart(language)}`,
    style: `${centred}\n.g-recaptcha { display: inline-block; height: auto; }`,
    body: `<div id="captcha"><div class="g-recaptcha widget" data-sitekey=${attributeValue(siteKey)}
data-callback="onSolved" data-expired-callback="onExpired" data-error-callback="onFailed"></div></div>`,
    script: `
function onSolved(token) {
  say(token);
  setTimeout(() => { document.getElementById('captcha').hidden = true; }, ${SOLVED_SHOWN});
}
function onExpired() { say('expired'); }
function onFailed() { say('error'); }
addEventListener('DOMContentLoaded', () => window.grecaptcha || fail());`,
  });
