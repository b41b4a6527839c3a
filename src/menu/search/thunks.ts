import { list, messageOf } from '../../core/outsideData';
import { menuSearch } from '../../core/server/calls/menu';
import type { AppThunk } from '../../store/types';

/** Shorter texts would find half the menu. */
export const SHORTEST = 3;

/** Answers may overtake each other: only the one for the guest's latest text counts. */
let latestSearch = 0;

/** Searches the menu for the text, or empties the list when the text is too short. */
export const onMenuSearchTextChanged =
  (searchText: string, searchGroupId?: string): AppThunk =>
  async (dispatch) => {
    latestSearch += 1;
    const search = latestSearch;
    if (searchText.length < SHORTEST) {
      dispatch({ type: 'MENU_SEARCH_SUCCESS', payload: [] });
      return;
    }
    dispatch({ type: 'MENU_SEARCH_START' });
    try {
      const { data } = await menuSearch(searchText);
      if (search !== latestSearch) return;
      const { answer, error } = data;
      if (!answer && error.code !== 0) {
        dispatch({ type: 'MENU_SEARCH_ERROR', payload: error });
        return;
      }
      const items = list(answer) ?? [];
      dispatch({ type: 'MENU_SEARCH_SUCCESS', payload: { searchText, items, searchGroupId } });
    } catch (error) {
      if (search === latestSearch) dispatch({ type: 'MENU_SEARCH_ERROR', payload: messageOf(error) });
    }
  };
