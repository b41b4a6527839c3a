import { fakeServer } from '../../core/server/fakeServer';
import { storeWith } from '../storeWith';
import { refreshInView } from './background';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['in view', 'active', ['/api/json/lightnomenclature', '/client/state', '/api/json/v2/points']],
  ['out of sight', 'background', []],
] as const)(
  'an application that has been %s for hours reads again: %s',
  async (_, backgroundState, paths) => {
    const requests = fakeServer({ '/api/json/lightnomenclature': {} });
    const store = storeWith({ application: { dataLoaded: true, backgroundState }, cabinet: { auth: true } });
    store.dispatch(refreshInView());
    // Nothing comes between the guest and the dish that he is choosing.
    expect(store.getState().data.dataLoading).toBe(false);
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(requests.map(({ pathname }) => pathname)).toEqual(
      paths.length > 0 ? expect.arrayContaining([...paths]) : [],
    );
  },
);
