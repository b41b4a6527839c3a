import { Address } from '../../addresses/Address';
import { storeWith } from '../../app/storeWith';
import { fakeServer } from '../../core/server/fakeServer';
import type { Terminal } from '../../restaurants/types';
import { flashMessages } from '../../theme/flashMessages';
import { setDeliveryTerminal, setInHallTerminal, setSelfServiceTerminal } from './thunks';

const point = { ID: 'T1', Name: 'Первая' } as Terminal;
const addressOf = (terminalId: string) => new Address({ street: 'Липовая', house: '5', terminalId });

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const start = (answer: unknown = true) => {
  const requests = fakeServer({ '/cart/addressChange': answer, '/client/state': {} });
  const store = storeWith({ application: { dataLoaded: true } });
  const asked = () => requests.splice(0).map(({ pathname }) => pathname);
  return { store, requests, asked };
};

test.each([
  ['a pick-up point', setSelfServiceTerminal(point), 'terminalID=T1&isDelivery=false'],
  ['a table', setInHallTerminal(point, 7), 'terminalID=T1&isDelivery=false&isInHall=true&tableNumber=7'],
  ['the first table', setInHallTerminal(point), 'terminalID=T1&isDelivery=false&isInHall=true&tableNumber=1'],
])('%s: the server learns of it, and only its yes counts', async (_, choice, query) => {
  const { store, requests, asked } = start();
  await store.dispatch(choice);
  expect(requests[0]?.search).toMatch(new RegExp(`&${query}$`));
  await jest.advanceTimersByTimeAsync(1000);
  expect(asked()).toEqual(expect.arrayContaining(['/client/state', '/api/json/lightnomenclature']));

  const refusing = start('yes');
  await refusing.store.dispatch(choice);
  await jest.advanceTimersByTimeAsync(1000);
  expect(refusing.asked()).toEqual(['/cart/addressChange']);
  const refusal = 'Произошла ошибка при выборе терминала самовывоза';
  expect(refusing.store.getState().clientState.serverSelfServiceTerminalError).toBe(refusal);
  expect(flashMessages.current().at(-1)?.message).toBe(refusal);

  // The next choice may well be taken.
  fakeServer({ '/cart/addressChange': true });
  await refusing.store.dispatch(choice);
  expect(refusing.store.getState().clientState.serverSelfServiceTerminalError).toBeFalsy();
});

test('the menu is read anew only when another point delivers', async () => {
  const { store, asked } = start();
  const readMenuFor = async (terminalId: string) => {
    await store.dispatch(setDeliveryTerminal(addressOf(terminalId)));
    await jest.advanceTimersByTimeAsync(1000);
    const paths = asked();
    expect(paths).toContain('/client/state');
    return paths.includes('/api/json/lightnomenclature');
  };
  expect([await readMenuFor('A'), await readMenuFor('A'), await readMenuFor('B')]).toEqual([
    true,
    false,
    true,
  ]);
});
