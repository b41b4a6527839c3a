import { records } from '../../core/outsideData';
import type { AppMiddleware } from '../../store/types';
import { searchRow } from './rows';

/** Turns what the server has found into the rows of the search screen. */
export const menuSearchMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) => {
    if (action.type !== 'MENU_SEARCH_SUCCESS' || !('searchText' in action.payload)) return next(action);
    const { items, searchText } = action.payload;
    const { categories } = getState().data;
    const payload = records(items, (found) => searchRow(found, searchText, categories));
    return next({ type: 'MENU_SEARCH_SUCCESS', payload });
  };
