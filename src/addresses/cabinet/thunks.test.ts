/*
 * Runs the tidying thunk against a fake server and reads from the requested ids which addresses it
 * tried to delete.
 */
import { configurationStore } from '../../app/store';
import { fakeServer } from '../../core/server/fakeServer';
import { getAddressList } from './thunks';

afterEach(() => jest.restoreAllMocks());

test('addresses that no courier finds are to go, and one that stays keeps no other', async () => {
  // The lengths are 0, 1, 10 and 11: the two in the middle are within the limits and stay.
  const houses = ['', '5', '1234567890', '12345678901'];
  const requests = fakeServer({
    '/api/json/cabinetAddress': (url: URL) => {
      if (url.searchParams.has('id')) return Response.json({ error: { code: 1, message: 'no' } });
      return Response.json({
        error: { code: 0 },
        answer: houses.map((House) => ({ Id: `id${House}`, House })),
      });
    },
  });
  await configurationStore().dispatch(getAddressList());
  expect(requests.map((url) => url.searchParams.get('id'))).toEqual([null, 'id', 'id12345678901']);
});
