import { logError } from '../../core/logging';
import { messageOf, records } from '../../core/outsideData';
import type { AppMiddleware } from '../../store/types';
import type { MenuCategory } from '../types';
import type { FoundProducts, MenuSearchAction } from './actions';
import { searchRow } from './rows';

/** Turns what the server has found into the rows of the search screen. */
export const menuSearchMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action) =>
    next(
      action.type === 'MENU_SEARCH_SUCCESS' && 'searchText' in action.payload
        ? withRows(action.payload, getState().data.categories)
        : action,
    );

function withRows(
  { items, searchText }: FoundProducts,
  categories: readonly MenuCategory[],
): MenuSearchAction {
  try {
    const payload = records(items, (found) => searchRow(found, searchText, categories));
    return { type: 'MENU_SEARCH_SUCCESS', payload };
  } catch (error) {
    logError('search exception', messageOf(error));
    return { type: 'MENU_SEARCH_ERROR', payload: messageOf(error) };
  }
}
