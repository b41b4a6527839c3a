import { configurationStore } from '../../app/store';
import { AppConfigService } from '../../core/AppConfigService';
import { globals } from '../../core/globals';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { postPromoCode, removePromoCode } from './thunks';

afterEach(() => {
  jest.restoreAllMocks();
  AppConfigService.getInstance().debugModeKey = undefined;
  globals.debug = {};
});

async function post(code: string, answer?: unknown) {
  const requests = fakeServer({ '/cart/activePromo': answer, '/client/state': {} });
  const store = configurationStore();
  await store.dispatch(postPromoCode(code));
  const { postPromoSuccess, postPromoError, postPromoErrorMessage } = store.getState().cart;
  return {
    isDebugging: store.getState().application.isDebugMode,
    sent: requests.slice(0, 2).map((url) => url.searchParams.get('promo') ?? url.pathname),
    result: postPromoSuccess ? 'success' : postPromoError && postPromoErrorMessage,
  };
}

test.each([
  ['taken', { PromoCode: 'TEN' }, ['ten', '/client/state'], 'success'],
  ['refused', () => Response.json({ error: { code: 1, message: 'Too old' } }), ['ten'], 'Too old'],
  [
    'refused without a word',
    () => Response.json({ error: { code: 1, message: '' } }),
    ['ten'],
    new Error(''),
  ],
  ['not answered', new Failing(500), ['ten'], new Error('Не удалось получить ответ от сервера (500)')],
  [
    'answered with something else',
    () => new Response('busy'),
    ['ten'],
    new Error('Не удалось получить ответ от сервера'),
  ],
])('a promo code is %s', async (_, answer, sent, result) => {
  expect(await post('ten', answer)).toMatchObject({ sent, result });
});

test('a promo code whose answer got lost is taken when the cart holds it', async () => {
  fakeServer({
    '/cart/activePromo': () => Promise.reject(new Error('lost')),
    '/client/state': { Cart: { Content: [] }, Promo: { PromoCode: 'TEN' } },
  });
  const store = configurationStore();
  await store.dispatch(postPromoCode('ten'));
  expect(store.getState().cart.postPromoSuccess).toBe(true);
});

test('the field also takes commands of support staff, in any case, and the server never sees them', async () => {
  const config = AppConfigService.getInstance();
  config.debugModeKey = 'Open-1';
  expect(await post('OPEN-1')).toEqual({ isDebugging: true, sent: [], result: 'success' });

  globals.debug = { pushNotificationToken: 'secret' };
  const warn = jest.spyOn(console, 'warn');
  expect(await post('#PENTOKRY')).toMatchObject({ sent: [], result: false });
  const [, data] = warn.mock.lastCall ?? [];
  expect(data).toMatchObject({ notificationToken: 'Present' });

  config.debugModeKey = '';
  expect(await post('', { PromoCode: '' })).toMatchObject({
    isDebugging: false,
    sent: ['', '/client/state'],
  });
});

test.each([
  [true, ['/cart/disablePromo', '/client/state']],
  [new Failing(500), ['/cart/disablePromo']],
])('a dropped code is gone once the cart has been read again', async (answer, sent) => {
  const requests = fakeServer({ '/cart/disablePromo': answer, '/client/state': {} });
  await configurationStore().dispatch(removePromoCode());
  expect(requests.slice(0, 2).map(({ pathname }) => pathname)).toEqual(sent);
});
