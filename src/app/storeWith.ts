import type { RootState } from '../store/types';
import { createRootReducer } from './rootReducer';
import { type AppStore, configurationStore } from './store';

/** For tests: a store that begins with these fields in its slices. */
export function storeWith(
  fields: { readonly [Slice in keyof RootState]?: Partial<RootState[Slice]> },
): AppStore {
  const reducer = createRootReducer();
  const initial = reducer(undefined, { type: 'FULL_RESET' });
  const slices = Object.entries(initial).map(([key, slice]) => [
    key,
    { ...slice, ...fields[key as keyof RootState] },
  ]);
  const state = Object.fromEntries(slices) as RootState;
  return configurationStore((current = state, action) => reducer(current, action));
}
