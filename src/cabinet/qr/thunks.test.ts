import { storeWith } from '../../app/storeWith';
import { globals } from '../../core/globals';
import { Failing, fakeServer } from '../../core/server/fakeServer';
import { resetUserAuthCache } from '../actions';
import { dropOldQrCode, keptQrCode } from './qrCode';
import { getQRCodeValue } from './thunks';

const QR = '/api/json/qrAuthorizationCode';
const MINUTE = 60_000;
/** The device's clock is two minutes fast. */
const diff = -2 * MINUTE;
const endsIn = (time: number) => Math.ceil((Date.now() + diff + time) / 1000);

beforeEach(async () => {
  globals.api = { restaurant: 'R1' };
  await dropOldQrCode();
});
afterEach(() => jest.restoreAllMocks());

const guest = (userId = 'ANNA') =>
  storeWith({ cabinet: { auth: true, profile: { ...noTexts, userId } }, order: { diff } });
const noTexts = {
  name: '',
  surname: '',
  patronymic: '',
  email: '',
  phone: '',
  gender: null,
  receive_email: true,
  receive_sms: true,
};

test('a code is good for as long as the server says, and is asked for once', async () => {
  const requests = fakeServer({ [QR]: () => json({ Code: 'C1', EndDate: endsIn(MINUTE) }) });
  const store = guest();
  await store.dispatch(getQRCodeValue());
  const { qrCode } = store.getState().cabinet;
  expect(qrCode).toMatchObject({ value: 'C1' });
  const timeLeft = (qrCode && 'timerEnd' in qrCode ? qrCode.timerEnd : 0) - Date.now();
  expect(timeLeft).toBeGreaterThan(MINUTE - 2000);
  expect(timeLeft).toBeLessThan(MINUTE + 2000);

  await store.dispatch(getQRCodeValue());
  expect(store.getState().cabinet.qrCode).toEqual(qrCode);
  expect(requests).toHaveLength(1);

  await guest('BORIS').dispatch(getQRCodeValue());
  expect(requests).toHaveLength(2);
});

test("a code that comes after its guest has left is kept for nobody's waiter", async () => {
  fakeServer({ [QR]: () => json({ Code: 'C1', EndDate: endsIn(MINUTE) }) });
  const store = guest();
  const late = store.dispatch(getQRCodeValue());
  store.dispatch(resetUserAuthCache());
  await late;
  expect(store.getState().cabinet.qrCode).toBeUndefined();
  expect(await keptQrCode('ANNA')).toBeUndefined();
});

test.each([
  ['a refusal with a code in it', () => json({ Code: 'SECRET' }, 1), 'нет'],
  ['a code without an end', () => json({ Code: 'SECRET' }), 'server error'],
  ['a failure', new Failing(500), expect.stringMatching(/./)],
])('%s leaves only its reason, also in the log', async (_, answer, error) => {
  fakeServer({ [QR]: answer });
  const store = guest();
  await store.dispatch(getQRCodeValue());
  expect(store.getState().cabinet.qrCode).toEqual({ error });
  const logged = JSON.stringify(jest.mocked(globalThis.fetch).mock.calls);
  expect(logged).toContain('zuvaDuzoza');
  expect(logged).not.toContain('SECRET');
});

const json = (answer: unknown, code = 0) =>
  new Response(JSON.stringify({ error: { code, message: code ? 'нет' : '' }, answer }));
