import type { Calls } from '../call';
import { groupPicturesOf, menuOf } from '../stopgap';

export const menuCalls: Calls = {
  'GET /api/json/lightnomenclature': ({ restaurant }) => menuOf(restaurant.ID),
  'GET /api/json/menu/groups': ({ restaurant }) => groupPicturesOf(restaurant.ID),
  'GET /api/json/productStickers': () => [],
  'GET /api/json/discountTime': () => ({ Active: false, AllItems: [] }),
  'GET /api/json/favorites': ({ session }) => [...session.favorites],
  'POST /api/json/favorites': ({ query, session }) => {
    if (query.ProductID) session.favorites.add(query.ProductID);
    return true;
  },
  'DELETE /api/json/favorites': ({ query, session }) => {
    session.favorites.delete(query.ProductID ?? '');
    return true;
  },
};
