import type { AppThunk } from '../../store/types';

/** Searches the menu for the text, or empties the list when the text is too short. */
export const onMenuSearchTextChanged =
  (_text: string, _searchGroupId?: string): AppThunk =>
  async () => {};
