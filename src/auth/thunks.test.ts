/*
 * Runs the sign-in thunks against a store and a faked server, and checks which requests go out and
 * what state they leave. `go` makes one such run with a new store and returns the interesting
 * parts of the state together with the requests. The sign-in ways called without `recaptchaParams`
 * put their request into the recaptcha state to wait; called with them, even empty ones, they go
 * to the server. Tests about overlapping attempts or slow answers drive the store themselves,
 * because `go` waits for its thunk to end.
 */
import { storeWith } from '../app/storeWith';
import { globals } from '../core/globals';
import { Injector } from '../core/Injector';
import { AnalyticsService } from '../core/reporting/AnalyticsService';
import { ConfigurationProvider } from '../core/server/ConfigurationProvider';
import { Failing, type FakeAnswers, fakeServer } from '../core/server/fakeServer';
import type { AppThunk } from '../store/types';
import { flashMessages } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';
import { hideRecaptcha } from './captcha/actions';
import { configureRecaptchaParameters, Token } from './captcha/recaptchaParams';
import { RecaptchaActions } from './captcha/types';
import {
  changeAuthPassword,
  changeMainContactPhoneNumber,
  changePhone,
  codeSignIn,
  passwordSignIn,
  recoverPassword,
  registerUserWithPhone,
} from './thunks';
import { BonusSystems } from './types';

/**
 * Adds nothing to the service; it gives the injector an instance to hand out.
 */
class Analytics extends AnalyticsService {}

const SEND_CODE = '/api/json/user/verifyMainContactV3';
const REGISTER = '/api/json/user/register';
const RESET = '/api/json/user/resetPassword';
const LOG_IN = '/api/json/user/logInV3';
const OLDER = '/api/json/logIn';
const PROFILE = '/api/json/v2/profile';

const phone = '+7 900 000-00-00';
const password = 'hidden7';
const code = '730194';
const { IIKOCARD5, PASSWORD } = BonusSystems;
const recaptchaParams = configureRecaptchaParameters(new Token('TOKEN', true), 'google');

/**
 * Gives a function, so that repeated requests get a new `Response` each: a body can be read just
 * once. `error` is spread last, so a test can replace the message too.
 */
const saying = (error: object, answer?: unknown) => () =>
  new Response(JSON.stringify({ error: { message: 'Нельзя', ...error }, answer }));
/** What the test runner's response can't be made of. */
const accepted = () => Promise.resolve({ status: 204, ok: true, text: async () => '' });

beforeEach(() => {
  // A spy without an implementation still prints, but it records the calls, and `go` searches them
  // for secrets.
  jest.spyOn(console, 'error');
  globals.api = {};
  globals.firebase = {};
  // The `ssid` returns in the expected addresses as `ssid=KEY`, while `go` cuts the protocol and
  // the domain off.
  ConfigurationProvider.getInstance().serverConfig = {
    protocol: 'https',
    domain: 'shop.example',
    ssid: 'KEY',
    applicationId: 'APP',
  };
  Injector.getInstance().inject(AnalyticsService, new Analytics());
});
afterEach(() => jest.restoreAllMocks());

/** Takes one of the ways, at a server that knows the guest. Nothing that he typed may stay behind. */
async function go(
  way: AppThunk,
  answers: FakeAnswers = {},
  { bonusSystem = PASSWORD, showRecaptcha = false }: { bonusSystem?: number; showRecaptcha?: boolean } = {},
) {
  // The test's own answers come last and can replace the profile, for example with a failure.
  fakeServer({ [PROFILE]: { UserID: 'ANNA', Phone: '79000000000' }, ...answers });
  // Some tests call `go` twice, and the requests of the first run must not be counted in the
  // second.
  jest.mocked(fetch).mockClear();
  const store = storeWith({ auth: { bonusSystem }, recaptcha: { showRecaptcha } });
  await store.dispatch(way);
  const { auth, authForm, cabinet, recaptcha } = store.getState();

  const sent = jest.mocked(fetch).mock.calls.map(([url, init]) => ({ url: String(url), body: init?.body }));
  const log = sent.filter(({ url }) => url.includes('/api/log'));
  // The state, the bodies sent to the log and the console's errors are joined into one string, so
  // a secret is found wherever it lies in them.
  const left = JSON.stringify([store.getState(), log, jest.mocked(console.error).mock.calls]);
  // Compares the secrets that were found with an empty list, so a failure names the one that
  // stayed behind.
  expect([password, code, 'TOKEN'].filter((secret) => left.includes(secret))).toEqual([]);

  // Keeps the calls about the user and the older login; those for the profile and the log drop
  // out. The body follows the path after a space, and a request without a body is the path alone.
  const requests = sent
    .filter(({ url }) => url.includes('/user/') || url.includes(OLDER))
    .map(({ url, body }) => [url.replace('https://shop.example', ''), body].filter(Boolean).join(' '));
  return { auth, authForm, cabinet, recaptcha, requests };
}

const captcha = 'g-recaptcha-response-v3=TOKEN';
/**
 * The number as most calls send it: '+7 900 000-00-00' loses its spaces and hyphens, and the plus
 * sign is encoded as `%2B`.
 */
const clean = 'phone=%2B79000000000';

/**
 * The older call takes the number as it was typed, so its spaces appear as `%20` and the hyphens
 * stay.
 */
const older = `${OLDER}?mobileApp=true&phone=%2B7%20900%20000-00-00`;
const signIn = `${LOG_IN}?mobileApp=true&ssid=KEY&captchaV3=true country=RU&${captcha}&${clean}&password=${password}`;

// Whole strings are compared, so the order of the fields counts. Without a variant `authVariant`
// goes out empty, while 0 is sent as 0. `ignorephonecheck` is true for a registration and for a
// change of number, where the number need not be known yet.
test.each<[string, AppThunk, string]>([
  [
    'a code',
    codeSignIn({ phone, recaptchaParams }),
    `${SEND_CODE}?mobileApp=true country=RU&${captcha}&${clean}&ignorephonecheck=false&authVariant=`,
  ],
  [
    'a code for a newcomer who has nothing to choose from',
    registerUserWithPhone({ phone, recaptchaParams, authVariant: 0 }, PASSWORD),
    `${SEND_CODE}?mobileApp=true country=RU&${captcha}&${clean}&ignorephonecheck=true&authVariant=0`,
  ],
  [
    'a code from the bot',
    recoverPassword({ phone, recaptchaParams, authVariant: 2 }),
    `${SEND_CODE}?mobileApp=true country=RU&${captcha}&${clean}&ignorephonecheck=false&authVariant=2`,
  ],
  [
    'a code to another number',
    changePhone({ phone, recaptchaParams, authVariant: 3 }),
    `${SEND_CODE}?mobileApp=true country=RU&${captcha}&${clean}&ignorephonecheck=true&authVariant=3`,
  ],
  [
    'a typed code',
    codeSignIn({ phone, code, recaptchaParams: {} }),
    `${REGISTER}?mobileApp=true&ssid=KEY country=RU&${clean}&code=${code}`,
  ],
  [
    'a code in place of the password',
    recoverPassword({ phone, code, recaptchaParams: {} }),
    `${RESET}?mobileApp=true&ssid=KEY country=RU&${clean}&code=${code}`,
  ],
  ['a password', passwordSignIn({ phone, password, recaptchaParams }), signIn],
  [
    'another number',
    changeMainContactPhoneNumber(phone, code),
    `/api/json/user/changeMainContact?mobileApp=true&ssid=KEY country=RU&phone=%2B7%20900%20000-00-00&code=${code}&ignorephonecheck=true`,
  ],
  [
    'another password',
    changeAuthPassword(password, password),
    `/api/json/user/changePassword?mobileApp=true&ssid=KEY newPassword=${password}&newPasswordRepeat=${password}`,
  ],
])('%s goes to the server as it expects it', async (_, way, expected) => {
  // A list of one, so that a second request would fail the test as well.
  expect((await go(way)).requests).toEqual([expected]);
});

test('one of the loyalty systems wants a known number', async () => {
  const { requests } = await go(
    passwordSignIn({ phone, password, recaptchaParams }),
    {},
    {
      bonusSystem: IIKOCARD5,
    },
  );
  // The same request as under the password scheme, with one more field at its end.
  expect(requests).toEqual([`${signIn}&ignorephonecheck=false`]);
});

test.each<[string, string, AppThunk, string]>([
  ['a code', SEND_CODE, codeSignIn({ phone, recaptchaParams }), `${older}&country=RU`],
  [
    'a typed code',
    REGISTER,
    codeSignIn({ phone, code, recaptchaParams: {} }),
    `${older}&code=${code}&country=RU`,
  ],
])(
  '%s takes the older call where the newer one does nothing, not where it fails',
  async (_, path, way, expected) => {
    // An empty 204 says that the newer call did nothing, so the older one follows it. The 500
    // after it is a failure, and the thunk stops at that one request.
    expect((await go(way, { [path]: accepted })).requests).toEqual([expect.stringContaining(path), expected]);
    expect((await go(way, { [path]: new Failing(500) })).requests).toEqual([expect.stringContaining(path)]);
  },
);

// The last column is what has to wait in the recaptcha state: the action that tells which thunk to
// repeat, and the data to repeat it with.
test.each<[string, AppThunk, object]>([
  ['a code', codeSignIn({ phone, authVariant: 1 }), { recaptchaAction: 1, recaptchaData: { phone } }],
  [
    'a registration',
    registerUserWithPhone({ phone, authVariant: 1 }, PASSWORD),
    { recaptchaAction: 2, recaptchaData: { phone, authVariant: 1 } },
  ],
  [
    'a forgotten password',
    recoverPassword({ phone, authVariant: 0 }),
    { recaptchaAction: 3, recaptchaData: { phone, authVariant: 0 } },
  ],
  [
    'another number',
    changePhone({ phone, authVariant: 3 }),
    { recaptchaAction: 5, recaptchaData: { phone, authVariant: 3 } },
  ],
])('%s waits for the captcha, and for the visible one when the server doubts', async (_, way, expected) => {
  // Without the captcha's parameters nothing is sent yet, and the captcha that is asked for first
  // is the V3 one.
  const first = await go(way);
  expect(first.requests).toEqual([]);
  expect(first.recaptcha).toMatchObject({ showRecaptcha: true, showRecaptchaV3: true, ...expected });

  const { recaptchaData } = first.recaptcha;
  // Whatever the first run kept is used again, so a variant that got lost on the way would be
  // missing here too.
  const request = { phone, ...recaptchaData, recaptchaParams };
  // Functions, so that just the thunk that belongs to the kept action is made. The cast names the
  // four actions that the rows lead to; signing in by password isn't among them.
  const again = {
    [RecaptchaActions.SMS_LOGIN]: () => codeSignIn(request),
    [RecaptchaActions.PASSWORD_REGISTER]: () => registerUserWithPhone(request, PASSWORD),
    [RecaptchaActions.PASSWORD_RECOVER]: () => recoverPassword(request),
    [RecaptchaActions.CHANGE_PHONE]: () => changePhone(request),
  }[first.recaptcha.recaptchaAction as 1 | 2 | 3 | 5];
  // The second run has a new store, so the captcha has to be marked as shown: the guest is still
  // waiting for it. Code 14 then brings the visible one, and he is told of no error.
  const second = await go(again(), { [SEND_CODE]: saying({ code: 14 }) }, { showRecaptcha: true });
  expect(second.recaptcha).toMatchObject({ showRecaptcha: true, showRecaptchaV3: false, ...expected });
  expect(second.auth.authError).toBeNull();
});

const noAnswer = 'Не удалось получить ответ от сервера';
const noProfile = 'Произошла ошибка при авторизации. Сервер не ответил на запрос';

// The number at the end of a row is the error code that a failed request leaves in the state: 88
// for a new password, 1 for the others.
describe.each<[string, string, AppThunk, number]>([
  ['a code', REGISTER, codeSignIn({ phone, code, recaptchaParams: {} }), 1],
  ['a password', LOG_IN, passwordSignIn({ phone, password, recaptchaParams }), 1],
  [
    'a registration',
    REGISTER,
    registerUserWithPhone({ phone, password: code, recaptchaParams: {} }, PASSWORD),
    1,
  ],
  ['a new password', RESET, recoverPassword({ phone, code, recaptchaParams: {} }), 88],
])('%s', (_, path, way, exception) => {
  test('signs the guest in', async () => {
    const { auth, cabinet, recaptcha } = await go(way);
    expect(cabinet).toMatchObject({ auth: true, profile: { userId: 'ANNA' } });
    expect(auth.authError).toBeNull();
    expect(recaptcha).toMatchObject({ showRecaptcha: false, recaptchaData: null });
  });

  test('signs him in though the line drops the first answer to who he is', async () => {
    // Turns true with the first request for the profile, which is dropped. Later ones are
    // answered, so the guest gets in just if the thunk asks again.
    let isLost = false;
    const profile = () => {
      if (isLost) return Response.json({ error: { code: 0 }, answer: { UserID: 'ANNA' } });
      isLost = true;
      throw new TypeError('Network request failed');
    };
    const { auth, cabinet } = await go(way, { [PROFILE]: profile });
    expect([auth.authError, cabinet.auth]).toEqual([null, true]);
  });

  test.each<[string, FakeAnswers, object]>([
    ['is refused', { [path]: saying({ code: 9 }) }, { code: 9 }],
    ['fails', { [path]: new Failing(500) }, { code: exception, textMessage: `${noAnswer} (500)` }],
    ['is answered with nonsense', { [path]: () => new Response('<html>') }, { textMessage: noAnswer }],
    ['brings no profile', {}, { code: 1, textMessage: noProfile }],
  ])('%s, which is told, and the guest can go on', async (__, answers, authError) => {
    // The profile fails in all four rows, but in the first three the sign-in itself goes wrong
    // before it matters. In the last one the server accepts the guest, and the missing profile is
    // what he is told of.
    const { auth, cabinet, recaptcha } = await go(way, { [PROFILE]: new Failing(503), ...answers });
    // The loading must have ended too, or he couldn't try again. `toMatchObject` compares the
    // named fields, so the row with nonsense checks the text and not the code.
    expect(auth).toMatchObject({ authError, authLoading: false });
    expect(recaptcha.showRecaptcha).toBe(false);
    expect(cabinet.auth).toBe(false);
  });
});

test('a guest who has left before the server doubts is asked nothing, and his password is gone', async () => {
  const doubting = { [LOG_IN]: saying({ code: 14 }) };
  const way = passwordSignIn({ phone, password, recaptchaParams });
  // `showRecaptcha` is false from the start here, which stands for a guest who has left. The same
  // code 14 that brings the visible captcha to a waiting guest then opens nothing, and the kept
  // data is emptied.
  const { recaptcha } = await go(way, doubting);
  expect(recaptcha).toMatchObject({ showRecaptcha: false, recaptchaData: null });
});

test.each<[string, FakeAnswers[string]]>([
  ['is refused', saying({ code: 9 })],
  ['is doubted', saying({ code: 14 })],
  ['fails', new Failing(500)],
])('a guest who has left and tries anew hears nothing when the last attempt %s', async (_, answer) => {
  fakeServer({ [LOG_IN]: answer, [SEND_CODE]: answer });
  const store = storeWith({ auth: { bonusSystem: PASSWORD } });
  for (const way of [passwordSignIn, recoverPassword]) {
    // The order matters from here on. This call sends nothing; it opens the captcha and so makes
    // the attempt that the next line carries on.
    await store.dispatch(way({ phone, password }));
    // Not awaited, so that its answer is still out while the guest leaves and begins again.
    const isOver = store.dispatch(way({ phone, password, recaptchaParams }));
    store.dispatch(hideRecaptcha());
    // The new attempt is for another number and waits for its captcha. Its recaptcha state is
    // noted before the old answer is let in.
    await store.dispatch(passwordSignIn({ phone: '+7 900 111-11-11', password }));
    const { recaptcha } = store.getState();
    await isOver;
    // The old answer may neither report an error nor touch what the new attempt has put into the
    // recaptcha state.
    expect(store.getState()).toMatchObject({ auth: { authError: null }, recaptcha });
    // Clears the new attempt away before the second way has its turn with the same store.
    store.dispatch(hideRecaptcha());
  }
});

test.each<[string, string, AppThunk, object]>([
  [
    'lets the guest in',
    REGISTER,
    codeSignIn({ phone, code, recaptchaParams: {} }),
    { cabinet: { auth: true } },
  ],
  [
    'sends him his code',
    SEND_CODE,
    codeSignIn({ phone, recaptchaParams }),
    { authForm: { showCodeInput: true, codeInputData: { phone } } },
  ],
])('a server that takes too long is told, and still %s when it answers', async (_, path, way, expected) => {
  jest.useFakeTimers();
  let answer = (_: Response) => {};
  // Stays open until the test calls `answer`, which the promise sets when the request is made.
  const hanging = () =>
    new Promise<Response>((resolve) => {
      answer = resolve;
    });
  fakeServer({ [path]: hanging, [PROFILE]: { UserID: 'ANNA', Phone: '79000000000' } });
  const store = storeWith({});
  const isOver = store.dispatch(way);
  // After 15 seconds of faked time the thunk gives up waiting and ends with an error, though the
  // request is still open.
  await jest.advanceTimersByTimeAsync(15_000);
  await isOver;
  expect(store.getState().auth).toMatchObject({ authLoading: false, authError: { textMessage: noAnswer } });

  // The late answer is still used. Code 0 stands for no error, so the guest is let in or gets his
  // code after he has read of the failure.
  answer(saying({ code: 0 })());
  // No time passes, but the promises that hang on the answer get their turn before the state is
  // read.
  await jest.advanceTimersByTimeAsync(0);
  expect(store.getState()).toMatchObject(expected);
  jest.useRealTimers();
});

const lost = () => Promise.reject(new Error('The line has dropped'));

test.each<[string, FakeAnswers[string]]>([
  ['is lost', lost],
  ['is lost, with a repeated request that is refused', saying({ code: 2 })],
  ['says nothing', accepted],
])('a right code lets the guest in also when the answer %s', async (_, answer) => {
  const own = { phone, code, recaptchaParams: {} };
  // Differs from the number in the faked profile by its last digit. With no usable answer to the
  // code, the profile has to decide: its `Phone` is 79000000000, which fits `own` and not this
  // one.
  const another = { ...own, phone: '+7 900 000-00-01' };
  for (const way of [codeSignIn, recoverPassword]) {
    // The older call answers in the same way, so falling back on it can't be what lets the guest
    // in.
    const answers = { [REGISTER]: answer, [OLDER]: answer, [RESET]: answer };
    const { auth, cabinet } = await go(way(own), answers);
    expect(cabinet.auth).toBe(true);
    expect(auth.authError).toBeNull();
    expect((await go(way(another), answers)).cabinet.auth).toBe(false);
  }
});

// The length must be plausible to be used: 4 is taken over, while a missing one and 1e9 both give
// six. The redirect address comes from the same answer and is kept beside the phone and the
// variant.
test.each<[string, unknown, object]>([
  [
    'as long as the server says',
    { CodeLength: 4, TelegramBotRedirectionUri: 'https://bot.example' },
    {
      passwordLength: 4,
      codeInputData: { phone, authVariant: 2, authVariantRedirect: 'https://bot.example' },
    },
  ],
  ['of six digits when it says nothing', {}, { passwordLength: 6 }],
  ['of six digits when it says nonsense', { CodeLength: 1e9 }, { passwordLength: 6 }],
])('a code %s can be typed', async (_, answer, expected) => {
  const { authForm } = await go(changePhone({ phone, authVariant: 2, recaptchaParams }), {
    [SEND_CODE]: answer,
  });
  expect(authForm).toMatchObject({ showCodeInput: true, ...expected });
});

test('a new number that is refused is told', async () => {
  await go(changeMainContactPhoneNumber(phone, code), {
    '/api/json/user/changeMainContact': saying({ code: 3 }),
  });
  // This refusal is told in a flash message, and the newest is the last in the list. With none
  // there, `message` is undefined and the comparison fails instead of the line above it throwing.
  const { message } = flashMessages.current().at(-1) ?? {};
  expect(message).toBe(Theme.dictionary.auth.clientAlredyRegistered);
});
