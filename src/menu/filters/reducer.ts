import type { AppAction } from '../../store/types';
import type { FilterItem, MenuFiltersState } from './types';

const initialState: MenuFiltersState = { tags: [], stickers: [], filterItems: [] };

export function menuFilters(state = initialState, action: AppAction): MenuFiltersState {
  switch (action.type) {
    case 'TOGGLE_TAG_FILTER':
      return toggle(state, 'tags', action.payload);
    case 'TOGGLE_STICKER_FILTER':
      return toggle(state, 'stickers', {
        value: action.payload.getTagId(),
        label: action.payload.getTitle(),
      });
    case 'REMOVE_FILTER_ITEM_BY_VALUE': {
      const isOther = (tag: string) => tag !== action.payload;
      return {
        tags: state.tags.filter(isOther),
        stickers: state.stickers.filter(isOther),
        filterItems: state.filterItems.filter(({ value }) => isOther(value)),
      };
    }
    case 'RESET_ALL_FILTERS':
      return initialState;
    default:
      return state;
  }
}

const toggle = (state: MenuFiltersState, kind: 'tags' | 'stickers', item: FilterItem): MenuFiltersState =>
  state[kind].includes(item.value)
    ? {
        ...state,
        [kind]: state[kind].filter((tag) => tag !== item.value),
        filterItems: state.filterItems.filter(({ value }) => value !== item.value),
      }
    : { ...state, [kind]: [...state[kind], item.value], filterItems: [...state.filterItems, item] };
