import { latest } from '../../core/latest';
import { list, messageOf } from '../../core/outsideData';
import { menuSearch } from '../../core/server/calls/menu';
import { bind } from '../../store/restaurantWork';
import type { AppThunk } from '../../store/types';

/** Shorter texts would find half the menu. */
export const SHORTEST = 3;

/** Answers may overtake each other: only the one for the guest's latest text counts. */
const beginSearch = latest();

/** Searches the menu for the text, or empties the list when the text is too short. */
export const onMenuSearchTextChanged =
  (searchText: string, searchGroupId?: string): AppThunk =>
  async (dispatch, getState) => {
    const show = bind(dispatch, getState, beginSearch());
    if (searchText.length < SHORTEST) {
      show({ type: 'MENU_SEARCH_SUCCESS', payload: [] });
      return;
    }
    show({ type: 'MENU_SEARCH_START' });
    try {
      const { data } = await menuSearch(searchText);
      const { answer, error } = data;
      if (!answer && error.code !== 0) {
        show({ type: 'MENU_SEARCH_ERROR', payload: error });
        return;
      }
      const items = list(answer) ?? [];
      show({ type: 'MENU_SEARCH_SUCCESS', payload: { searchText, items, searchGroupId } });
    } catch (error) {
      show({ type: 'MENU_SEARCH_ERROR', payload: messageOf(error) });
    }
  };
