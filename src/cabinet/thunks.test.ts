import { waitFor } from '@testing-library/react-native';
import { storeWith } from '../app/storeWith';
import { fetchClientState } from '../cart/clientState/thunks';
import { CacheService } from '../core/CacheService';
import { globals } from '../core/globals';
import { Injector } from '../core/Injector';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import { alert } from '../platform/alert';
import { beginLoad } from '../store/restaurantWork';
import * as flashMessages from '../theme/flashMessages';
import { resetUserAuthCache } from './actions';
import { getBirthdayPresents } from './birthday/thunks';
import { convertProfile } from './profile';
import { keepQrCode, keptQrCode } from './qr/qrCode';
import { authSelector } from './selectors';
import { deleteAccount, followSignOut, getProfile, logout, saveProfile } from './thunks';

const cache = CacheService.getInstance();

class Analytics extends AnalyticsService {}

const anna = { UserID: 'ANNA', Name: 'Анна', Phone: '79001234567', Male: false };
const qrCode = { value: 'CODE', timerEnd: Date.now() + 60_000 };
const refusal = () => new Response(JSON.stringify({ error: { code: 1, message: 'нельзя' } }));
const stranger = () => new Response(JSON.stringify({ error: { code: 8192, message: 'Необходимо войти' } }));

const profileOf = (answer: object) => ({
  status: 200,
  statusText: 'OK',
  data: { error: { code: 0, message: '' }, answer },
});

const PROFILE = '/api/json/v2/profile';
const DELETION = '/api/json/user/deleteAccount';

/** Anna is signed in, and the phone keeps her code. */
async function signedIn(answers: FakeAnswers = {}) {
  const requests = fakeServer({ [PROFILE]: anna, '/client/state': {}, ...answers });
  const store = storeWith({});
  await store.dispatch(getProfile(profileOf(anna)));
  await keepQrCode(qrCode, 'ANNA');
  requests.length = 0;
  return { store, asked: () => requests.map(({ pathname }) => pathname) };
}

beforeEach(() => {
  globals.api = { restaurant: 'R1' };
  Injector.getInstance().inject(AnalyticsService, new Analytics());
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

describe('the code by which waiters know Anna', () => {
  test.each<[string, FakeAnswers, boolean]>([
    ['stays for her', { [PROFILE]: anna }, true],
    ['is nothing for Boris', { [PROFILE]: { ...anna, UserID: 'BORIS' } }, false],
    ['goes when she is signed out elsewhere', { [PROFILE]: refusal }, false],
  ])('%s', async (_, answers, isKept) => {
    const { store } = await signedIn();
    fakeServer(answers);
    await store.dispatch(getProfile());
    expect(await keptQrCode('ANNA')).toEqual(isKept ? qrCode : undefined);
    expect(await cache.getQrAuthCode()).toEqual(isKept ? expect.anything() : null);
  });

  test('is nothing for another restaurant', async () => {
    const { store } = await signedIn();
    globals.api = { restaurant: 'R2' };
    expect(await keptQrCode('ANNA')).toBeUndefined();
    await store.dispatch(getProfile());
    expect(await cache.getQrAuthCode()).toBeNull();
  });

  test.each([
    ['signing out', logout],
    ['deleting the account', deleteAccount],
  ])('goes with %s, and the cart is read again', async (_, leave) => {
    const { store, asked } = await signedIn({ [DELETION]: true });
    await store.dispatch<unknown>(leave());
    expect(authSelector(store.getState())).toBe(false);
    expect(store.getState().cabinet.profile.name).toBe('');
    expect(await cache.getQrAuthCode()).toBeNull();
    expect(asked()).toContain('/client/state');
    // The next start would take his cart from him.
    await waitFor(async () => expect(await cache.getIsLeaving()).toBe(false));
  });
});

test.each([
  ['stays behind with its session, before the next guest has a cart', false, 9, 'NEXT', undefined],
  ['is typed anew by a guest who has signed in meanwhile', true, 9, 'HERS', { name: '' }],
  ['at once is emptied for him afterwards', true, 1, 'HERS', undefined],
])('an order form that can’t be emptied %s', async (_, isNextThere, refusals, session, unsentForm) => {
  let left = refusals;
  const refuse = async () => {
    if (left-- <= 0) return Response.json({ error: { code: 0 }, answer: {} });
    if (isNextThere) await store.dispatch(getProfile(profileOf({ ...anna, UserID: 'BORIS' })));
    return new Response('', { status: 500 });
  };
  const { store } = await signedIn({
    '/client/state': { StateOrderData: { Name: 'Анна' } },
    '/cart/setOrderData': refuse,
    '/api/json/newssid': 'NEXT',
  });
  await cache.cacheSession('HERS');
  globals.api = { session: 'HERS' };
  await store.dispatch(fetchClientState());
  await store.dispatch(logout());
  await waitFor(async () => expect(await cache.getIsLeaving()).toBe(false));
  expect([globals.api.session, await cache.getSession()]).toEqual([session, session]);
  expect(store.getState().order).toMatchObject({ unsentForm });
});

test.each([
  ['signing out', logout],
  ['deleting the account', deleteAccount],
])('%s has worked when only the answer got lost', async (_, leave) => {
  const { store } = await signedIn({
    '/ajax/loguot': new Failing(504),
    [DELETION]: new Failing(504),
    [PROFILE]: stranger,
  });
  const shown = jest.spyOn(flashMessages, 'showErrorMessage');
  await store.dispatch<unknown>(leave());
  expect(authSelector(store.getState())).toBe(false);
  expect(alert).not.toHaveBeenCalled();
  expect(shown).not.toHaveBeenCalled();
});

test.each([
  ['stays signed in', true, 'нельзя', refusal],
  ['has to sign in again when the server has forgotten him', false, 'Необходимо войти', stranger],
])('a guest whose account is not deleted reads why, and %s', async (_, stays, reason, answer) => {
  const { store } = await signedIn({ [DELETION]: answer, [PROFILE]: answer });
  const shown = jest.spyOn(flashMessages, 'showErrorMessage');
  const praised = jest.spyOn(flashMessages, 'showSuccessMessage');
  await store.dispatch(deleteAccount());
  expect(authSelector(store.getState())).toBe(stays);
  expect(shown).toHaveBeenCalledWith(`Произошла ошибка при попытке удалить акканут: ${reason}`);
  expect(praised).not.toHaveBeenCalled();
});

test.each([
  ['refuses', refusal],
  ['is down', new Failing(500)],
  ['says nothing', () => new Promise<Response>(() => {})],
])('who stays signed in because the server %s is told', async (_, answer) => {
  const { store } = await signedIn({ '/ajax/loguot': answer });
  jest.useFakeTimers();
  store.dispatch(logout());
  await jest.advanceTimersByTimeAsync(15_000);
  expect(authSelector(store.getState())).toBe(true);
  expect(alert).toHaveBeenCalledWith('Выйти не получилось: личный кабинет открыт. Попробуйте ещё раз');
  // The next start would take his cart from him.
  expect(await cache.getIsLeaving()).toBe(false);
});

test.each<[string, unknown, string | undefined]>([
  ['refuses', refusal, undefined],
  ['is down', new Failing(503), 'Попробуйте еще раз'],
])('a profile that is not saved because the server %s is told', async (_, answer, message) => {
  const { store } = await signedIn();
  fakeServer({ [PROFILE]: answer });
  await store.dispatch(saveProfile({ ...store.getState().cabinet.profile, name: 'Аня' }));
  expect(store.getState().cabinet).toMatchObject({ profileSaving: false, profile: { name: 'Анна' } });
  expect(alert).toHaveBeenCalledWith('Произошла ошибка при сохранении профиля', message, [{ text: 'ОК' }]);
});

test.each([
  ['stays', { ...anna, Name: 'Аня' }, { auth: true, profile: { name: 'Аня' } }],
  ['is signed out where the server has done it already', stranger, { auth: false, profile: { name: '' } }],
])('who saves his profile after a sign-out that failed %s', async (_, answer, cabinet) => {
  const { store } = await signedIn({ [PROFILE]: answer, '/ajax/loguot': {} });
  await cache.cacheIsLeaving('ANNA');
  await store.dispatch(saveProfile({ ...convertProfile(anna), name: 'Аня' }));
  expect(store.getState().cabinet).toMatchObject(cabinet);
});

test('a profile that is saved after the guest was told that it is not is his profile', async () => {
  const { store } = await signedIn();
  jest.useFakeTimers();
  let save = () => {};
  const saved = { ...anna, Name: 'Аня' };
  const answer = () => new Response(JSON.stringify({ error: { code: 0, message: '' }, answer: saved }));
  fakeServer({ [PROFILE]: () => new Promise<Response>((resolve) => (save = () => resolve(answer()))) });
  const saving = store.dispatch(saveProfile(convertProfile(saved)));
  await jest.advanceTimersByTimeAsync(15_000);
  await saving;
  expect(alert).toHaveBeenCalled();
  const late = save;
  fakeServer({ [PROFILE]: saved });
  late();
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState().cabinet.profile.name).toBe('Аня');
});

test('a profile of the restaurant that the guest has left signs nobody in', async () => {
  fakeServer({ [PROFILE]: anna });
  const store = storeWith({});
  const isSignedIn = store.dispatch(getProfile());
  beginLoad(store.dispatch, store.getState);
  expect(await isSignedIn).toBe(false);
  expect(authSelector(store.getState())).toBe(false);
});

test.each([
  ['read', () => getProfile()],
  ['saved', () => saveProfile({ ...convertProfile(anna), name: 'Аня' })],
])('a profile that is %s while the guest leaves comes back to nobody', async (_, work) => {
  const { store } = await signedIn();
  const late = store.dispatch<unknown>(work());
  store.dispatch(resetUserAuthCache());
  await late;
  expect(store.getState().cabinet).toMatchObject({
    auth: false,
    profileSaving: false,
    profile: { name: '' },
  });
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  ['signed out in another tab of the browser', () => cache.cacheIsSignedIn(false)],
  ['closed the tab before the answer', () => cache.cacheIsLeaving('ANNA')],
])('who has %s is signed out in the other one too', async (_, leaveBehind) => {
  const { store, asked } = await signedIn();
  // The guest before him may still be leaving.
  await cache.cacheIsLeaving(true);
  await store.dispatch(followSignOut());
  expect(authSelector(store.getState())).toBe(true);
  await leaveBehind();
  await store.dispatch(followSignOut());
  expect(store.getState().cabinet).toMatchObject({ auth: false, profile: { name: '', phone: '' } });
  expect(asked()).toContain('/client/state');
});

test.each([
  ['he was signed in here too', false],
  ['nobody was signed in here', true],
])(
  'what he had said at the restaurant of this tab goes when he has signed out at another one: %s',
  async (_, isStranger) => {
    const { store, asked } = await signedIn({ '/client/state': { StateOrderData: { Name: 'Анна' } } });
    if (isStranger) store.dispatch(resetUserAuthCache(true));
    store.dispatch({ type: 'RESTAURANT_SELECTED', restaurant: 'R1', domain: '' });
    store.dispatch({ type: 'DATA_LOAD_SUCCESS' });
    await store.dispatch(fetchClientState());
    await Promise.all([cache.cacheIsSignedIn(false), cache.cacheLeftForms(['R1', 'R3'])]);
    await store.dispatch(followSignOut());
    await waitFor(async () => expect(await cache.getLeftForms()).toEqual(['R3']));
    expect(asked()).toContain('/cart/setOrderData');
  },
);

test('who has signed in in another tab is signed in here too, and nobody else', async () => {
  const { store } = await signedIn();
  store.dispatch(resetUserAuthCache(true));
  store.dispatch({ type: 'DATA_LOAD_SUCCESS' });
  // In the old session the last guest is still signed in.
  const boris = { ...anna, UserID: 'BORIS', Name: 'Борис' };
  const profile = ({ searchParams }: URL) =>
    Response.json({ error: { code: 0 }, answer: searchParams.get('session') === 'NEXT' ? boris : anna });
  const requests = fakeServer({ [PROFILE]: profile, '/client/state': {} });
  globals.api = { restaurant: 'R1', session: 'HERS' };
  await Promise.all([cache.cacheSession('NEXT'), cache.cacheIsSignedIn(false)]);
  await store.dispatch(followSignOut());
  expect(requests).toEqual([]);
  await cache.cacheIsSignedIn('BORIS');
  await store.dispatch(followSignOut());
  expect(store.getState().cabinet).toMatchObject({ auth: true, profile: { name: 'Борис' } });
  // What he says of his order would go out with her name.
  expect(requests.map(({ pathname }) => pathname)).toContain('/client/state');
});

test.each([
  ['shows', () => followSignOut()],
  ['saves', () => saveProfile({ ...convertProfile(anna), name: 'Аня' })],
])('a tab %s nothing of the last guest once another one has signed in in the next tab', async (_, work) => {
  const { store } = await signedIn();
  const requests = fakeServer({
    [PROFILE]: { ...anna, UserID: 'BORIS', Name: 'Борис' },
    '/client/state': {},
  });
  await cache.cacheIsSignedIn('BORIS');
  await store.dispatch<unknown>(work());
  expect(store.getState().cabinet).toMatchObject({ auth: true, profile: { name: 'Борис' } });
  expect(requests.map(({ pathname }) => pathname)).toContain('/client/state');
  expect(requests.filter(({ pathname }) => pathname === PROFILE)).toHaveLength(1);
});

test.each([
  ['signing out', '/ajax/loguot', logout],
  ['deleting the account', DELETION, deleteAccount],
])('a late answer to %s leaves the next guest where he is', async (_, path, leave) => {
  let answer = (_response: Response) => {};
  const { store } = await signedIn({ [path]: () => new Promise<Response>((done) => (answer = done)) });
  const late = store.dispatch<unknown>(leave());
  store.dispatch(resetUserAuthCache());
  fakeServer({ [PROFILE]: { ...anna, UserID: 'BORIS', Name: 'Борис' } });
  await store.dispatch(getProfile());
  answer(new Response(JSON.stringify({ error: { code: 0, message: '' }, answer: true })));
  await late;
  expect(store.getState().cabinet).toMatchObject({ auth: true, profile: { name: 'Борис' } });
});

test('who signs in while another guest is signed in finds nothing of him, be it on the device', async () => {
  const { store } = await signedIn({ '/api/json/birthday-presents': { Enabled: true } });
  const payload = { code: { text: 'АННА' }, ordersCount: 1, ordersSum: 500 };
  store.dispatch({ type: 'POST_REFERRAL_CODE_SUCCESS', payload });
  await store.dispatch(getBirthdayPresents());
  expect(store.getState().bdayPresents.enabled).toBe(true);

  await cache.cacheLastOrderAnalyticsData({ transaction_id: 'hers' });
  fakeServer({ [PROFILE]: { ...anna, UserID: 'BORIS' }, '/api/json/birthday-presents': refusal });
  await store.dispatch(getProfile());
  expect(await cache.getLastOrderAnalyticsData()).toBeNull();
  expect(store.getState()).toMatchObject({
    cabinet: { auth: true, profile: { userId: 'BORIS' } },
    referral: { code: {}, ordersSum: 0 },
    bdayPresents: { enabled: false, settings: null },
  });
});

test('a profile without anything new is the same object: whoever edits it keeps his changes', async () => {
  const { store } = await signedIn();
  const { profile } = store.getState().cabinet;
  await store.dispatch(getProfile());
  expect(store.getState().cabinet.profile).toBe(profile);
});

test('an answer without a profile signs nobody in', async () => {
  fakeServer({});
  const store = storeWith({});
  expect(await store.dispatch(getProfile())).toBe(false);
  expect(authSelector(store.getState())).toBe(false);
});
