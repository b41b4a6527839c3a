/*
 * Feeds server answers to `fetchActions` and looks at the first action it dispatches. The thunk is
 * called directly with a dispatch that only collects, so no store is needed. One test follows a
 * good list through reading, choosing and sorting out banners, and the other checks the failures.
 */
import type { AppAction } from '../../store/types';
import { fetchActions } from './thunks';

beforeEach(() => {
  // The answer is handed in ready-made, so any request at all would be a mistake and is refused.
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('no network'));
});
afterEach(() => jest.restoreAllMocks());

const fetched = (answer: unknown, settings?: { GMT: number }) => {
  const actions: AppAction[] = [];
  const data = { error: { code: 0, message: '' }, answer };
  const dispatch = (action: AppAction) => actions.push(action);
  fetchActions({ status: 200, statusText: 'OK', data }, settings)(dispatch as never, () => ({}) as never);
  return actions[0];
};

/**
 * With no dates both are read as 0, so this has begun, and being perpetual it doesn't end.
 */
const perpetual = { Active: { Enable: 1 }, Perpetual: true };
/**
 * Has both forms of the small picture; the expected addresses show that the record wins over the
 * old path.
 */
const banner = {
  ...perpetual,
  ID: 'A',
  Tags: [{ LabelKey: 'ev_banner_left' }],
  ImageSmallEventInfo: { Domain: 'https://pictures.example', Path: '/upload/small.png' },
  ImageSmallEvent: '/upload/old.png',
  ImageMobileBanner: '/upload/banner.png',
};

test('promotions that run are kept with their pictures, and those with a banner stand apart too', () => {
  // 'never' has no activity and so doesn't run, and 'odd' isn't a record; neither spoils the rest
  // of the list.
  const action = fetched([banner, { ...perpetual, ID: 'B' }, { ID: 'never' }, 'odd'], { GMT: 3 });
  expect(action).toMatchObject({
    type: 'FETCH_ACTIONS_SUCCESS',
    banners: [{ ID: 'A' }],
    activeActions: [
      {
        ID: 'A',
        ImageSmallEventOrigin: 'https://pictures.example/upload/small.png',
        ImageSmallEventCrop: expect.stringMatching(
          /^https:\/\/pictures\.example\/upload\/scale\/.*\/small\.png$/,
        ),
        ImageMobileBanner: expect.stringMatching(/\/upload\/scale\/.*\/banner\.png$/),
      },
      { ID: 'B', ImageSmallEventOrigin: null, ImageMobileBanner: '' },
    ],
  });
});

// Both cases throw inside the thunk before the success action, so the reducer gets no empty list.
test.each([
  ['an answer without a list', null, { GMT: 3 }],
  ['no settings', [banner], undefined],
])('%s replaces nothing', (_, answer, settings) => {
  expect(fetched(answer, settings)?.type).toBe('FETCH_ACTIONS_ERROR');
});
