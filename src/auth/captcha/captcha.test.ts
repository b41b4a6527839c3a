import type { AppAction } from '../../store/types';
import {
  hideRecaptcha,
  resetRecaptcha,
  setRecaptchaSettings,
  showRecaptcha,
  showRecaptchaV2,
} from './actions';
import { configureRecaptchaParameters, Token } from './recaptchaParams';
import { recaptcha } from './reducer';
import { RecaptchaActions, type RecaptchaSettings } from './types';

const after = (...actions: AppAction[]) =>
  actions.reduce(recaptcha, recaptcha(undefined, { type: 'FULL_RESET' }));

const keys = { recaptchaV2SiteKey: 'V2', recaptchaV3SiteKey: 'V3' };

test.each<[RecaptchaSettings, boolean]>([
  [{ captchaType: 'google', ...keys }, false],
  [{ captchaType: 'google', recaptchaV3SiteKey: 'V3' }, true],
  [{ captchaType: 'yandex', yandexCaptchaClientKey: 'Y' }, false],
  [{ captchaType: 'yandex', ...keys }, true],
])('after another restaurant, %j lacks a key: %s', (settings, isMissing) => {
  const before = setRecaptchaSettings({ captchaType: 'google', ...keys, yandexCaptchaClientKey: 'OLD' });
  const state = after(before, setRecaptchaSettings(settings));
  expect(state.recaptchaSiteKeyError).toBe(isMissing);
  expect(state.yandexCaptchaClientKey).toBe(settings.yandexCaptchaClientKey);
});

test('each request begins with the invisible captcha; the restaurant keeps its keys', () => {
  const asked = [setRecaptchaSettings(keys), showRecaptcha(RecaptchaActions.SMS_LOGIN, { phone: '1' })];
  expect(after(...asked, showRecaptchaV2())).toMatchObject({ showRecaptcha: true, showRecaptchaV3: false });
  expect(after(...asked, showRecaptchaV2(), hideRecaptcha())).toMatchObject({
    showRecaptcha: false,
    recaptchaAction: null,
    recaptchaData: null,
    showRecaptchaV3: true,
  });
  expect(after(...asked, resetRecaptcha())).toEqual(after(setRecaptchaSettings(keys)));
});

test.each([
  ['google', new Token('T', true), { 'g-recaptcha-response-v3': 'T' }, true],
  ['google', new Token('T', false), { 'g-recaptcha-response': 'T' }, false],
  ['yandex', new Token('T', false), { 'y-smart-captcha-response': 'T' }, false],
  ['google', new Token('', true), {}, true],
] as const)('a token of %s travels as the server expects it', (captchaType, token, postParams, captchaV3) => {
  expect(configureRecaptchaParameters(token, captchaType)).toMatchObject({
    postParams,
    getParams: { captchaV3 },
  });
});
