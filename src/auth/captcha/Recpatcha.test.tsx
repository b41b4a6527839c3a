import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import type { AppStore } from '../../app/store';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import { WebView } from '../../platform/webView';
import { showRecaptcha } from './actions';
import { Recpatcha } from './Recpatcha';
import { RecaptchaActions } from './types';

jest.mock('../../platform/webView', () => ({ WebView: jest.fn(() => null) }));

const keys = { recaptchaV2SiteKey: 'V2', recaptchaV3SiteKey: 'V3', yandexCaptchaClientKey: 'Y' };

const wait = (store: AppStore) =>
  act(async () => {
    store.dispatch(showRecaptcha(RecaptchaActions.PASSWORD_LOGIN, { phone: '+7 900', password: 'secret' }));
  });
const say = (data: string) => act(async () => jest.mocked(WebView).mock.lastCall?.[0].onMessage?.({ data }));
const isShown = () => screen.toJSON() !== null;

function draw(store: AppStore) {
  return render(
    <Provider store={store}>
      <Recpatcha />
    </Provider>,
  );
}

beforeEach(() => jest.mocked(WebView).mockClear());
afterEach(() => jest.restoreAllMocks());

test('a page has one answer, and what it says later changes nothing', async () => {
  const requests = fakeServer({ '/api/json/user/logInV3': () => new Promise(() => {}) });
  const store = storeWith({ recaptcha: { captchaType: 'google', forceRecaptchaV2: true, ...keys } });
  draw(store);
  await wait(store);
  for (const text of ['', 'token', 'expired', 'another token']) await say(text);
  expect(requests.map(({ pathname, searchParams }) => [pathname, searchParams.get('captchaV3')])).toEqual([
    ['/api/json/user/logInV3', 'false'],
  ]);
  expect(isShown()).toBe(true);
});

test('a request that waits when its screen goes is forgotten, with its password', async () => {
  const store = storeWith({ recaptcha: { captchaType: 'yandex', ...keys } });
  const first = draw(store);
  await wait(store);
  expect(isShown()).toBe(true);
  first.unmount();
  expect(JSON.stringify(store.getState())).not.toContain('secret');

  // The server's doubts about it may come later still.
  await wait(store);
  draw(store);
  expect(isShown()).toBe(false);
});
