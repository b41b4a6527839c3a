import type { Calls } from '../call';

const NOBODY = '00000000-0000-0000-0000-000000000000';

export const giftCalls: Calls = {
  'GET /api/json/gifts-ranged': () => ({ Gifts: [], AllowMultipleGifts: false }),
  'GET /api/json/offers-state': () => ({ MultipleGiftsAvailable: false }),
  'GET /api/json/gifts-multiple': () => ({ Gifts: [] }),
  'GET /api/json/additional-product': () => [],
  'GET /api/json/presents': () => [],
  'GET /api/json/birthday-presents': () => ({ Enabled: false, Presents: [] }),
  'GET /api/json/birthday-selected-present': () => ({ ProductID: NOBODY }),
  'PATCH /api/json/birthday-selected-present': () => true,
};
