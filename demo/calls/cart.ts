import type { Calls } from '../call';

export const cartCalls: Calls = {
  'GET /client/state': ({ restaurant, session }) => {
    const draft = session.draft(restaurant.ID);
    return { Cart: { Content: [] }, OrderType: draft.orderType, StateOrderData: draft.form, Hash: '0' };
  },
  'GET /cart/orderType': ({ query, restaurant, session }) => {
    session.draft(restaurant.ID).orderType = Number(query.orderType);
    return true;
  },
  'GET /api/json/gifts-ranged': () => ({ Gifts: [], AllowMultipleGifts: false }),
  'GET /api/json/offers-state': () => ({ MultipleGiftsAvailable: false }),
  'GET /api/json/additional-product': () => [],
};
