import { LONGEST_WAIT } from '../../core/server/answerInTime';
import { attributeValue, markupText } from '../../platform/pageText';
import { Theme } from '../../theme/Theme';

/** What a page says when there is no captcha to be had. */
export const LOAD_FAILED = 'load-failed';

interface CaptchaDocument {
  /** Of the service's script, with what it is asked for. */
  address: string;
  /** The script runs after the page has been read, and calls a function of the page. */
  isDeferred?: boolean;
  style?: string;
  body: string;
  /** Runs before the service's script. It has `say`, `fail` and `limitWait`. */
  script: string;
}

/**
 * A page for a captcha. It gives up when none comes, or when an invisible one doesn't make up its mind. Once a visible
 * one stands, the guest has all the time he needs.
 */
export function captchaDocument({ address, isDeferred, style = '', body, script }: CaptchaDocument): string {
  return `<!doctype html>
<html>
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=1">
<meta http-equiv="X-UA-Compatible" content="ie=edge">
<title>${markupText(Theme.dictionary.auth.captchaCheck)}</title>
<style>
html, body { margin: 0; background: transparent; }
${style}
</style>
<script>
const say = (text) => window.ReactNativeWebView.postMessage(String(text ?? ''));
const fail = () => say('${LOAD_FAILED}');
let waiting;
const limitWait = () => {
  clearTimeout(waiting);
  waiting = setTimeout(() => document.querySelector('.widget > *') || fail(), ${LONGEST_WAIT});
};
limitWait();
${script}
</script>
<script src=${attributeValue(address)} onerror="fail()"${isDeferred ? ' defer' : ''}></script>
</head>
<body>${body}</body>
</html>`;
}

/** The captcha in the middle of the screen, with room around it for what it may ask the guest. */
export const centred = `
body { display: flex; flex-direction: column; align-items: center; justify-content: center; min-height: 100vh; }`;
