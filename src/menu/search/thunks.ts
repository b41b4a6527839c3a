import { messageOf, type UnknownRecord } from '../../core/outsideData';
import { menuSearch } from '../../core/server/calls/menu';
import { number, text } from '../../restaurants/readers/values';
import type { AppThunk } from '../../store/types';
import { pictureLink } from '../pictureLink';
import { readImage, records } from '../readers/values';
import type { MenuSearchResult } from './types';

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
      const items = records(answer, readResult);
      dispatch({ type: 'MENU_SEARCH_SUCCESS', payload: { searchText, items, searchGroupId } });
    } catch (error) {
      if (search === latestSearch) dispatch({ type: 'MENU_SEARCH_ERROR', payload: messageOf(error) });
    }
  };

const readResult = (sent: UnknownRecord): MenuSearchResult => ({
  ID: text(sent.ID),
  Name: text(sent.Name),
  Description: text(sent.Description),
  PriceInPoints: number(sent.PriceInPoints) ?? 0,
  PriceModified: number(sent.PriceModified) ?? 0,
  MinimalOptionPrice: number(sent.MinimalOptionPrice) ?? 0,
  image: pictureLink(readImage(sent.SmallImage)),
  GroupID: text(sent.GroupID),
});
